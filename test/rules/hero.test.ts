/*
 * Checks how a hero's record turns into figures and how it grows: creation, derived figures,
 * levels, points, medicine, skills, looks, and the unit that goes into a fight. `E.derived`
 * computes the figures from the record, and `E.makeUnit` brings the record's pools into line with
 * them. Calls alter the record in place, so later expectations in a test depend on earlier ones.
 * Refusals also compare the whole record before and after.
 */
import { expect, test } from 'vitest'
import { off, on } from '../../src/core'
import { DATA } from '../../src/data'
import { E } from '../../src/rules'
import type { PetRecord } from '../../src/rules/records'
import { hero, pet, refuses } from './characters'

test('a new hero has the sect’s start and full pools', () => {
  const p = E.newPlayer('', 'longgong', 'f')
  expect(p).toMatchObject({ name: '无名少侠', hp: 150, mp: 118, money: 1000, x: 832, y: 768 })
  // A record has to survive being stored as JSON. A NaN, for example, would come back as null and
  // fail here.
  expect(JSON.parse(JSON.stringify(p))).toEqual(p)
  expect(E.newPlayer('阿岚', 'nobody', null)).toMatchObject({ sect: 'datang', gender: 'm' })
  expect(E.derived(hero())).toEqual({
    maxHp: 164,
    maxMp: 63,
    atk: 42,
    def: 28,
    spd: 20,
    spr: 21,
    hit: 95,
    dodge: 2,
    crit: 0.05,
  })
})

test('equipment adds up as it is and is rounded once, passives round again', () => {
  const p = hero({ skills: { ph_atk: 11 } })
  const aff = [
    { k: 'atk' as const, v: 5 },
    { k: 'crit' as const, v: 3 },
  ]
  p.equip.weapon = { uid: 'e1', id: 'w_blade_0', q: 0, enh: 3, aff, sock: 1, gems: [{ id: 'g_hugu1' }], lock: [] }
  // 14 + 2 + 25.6, the blade's 8 × 1.3, a line of 5 and a gem of 3: 60; then a fifth more.
  expect(E.derived(p)).toMatchObject({ atk: 72, spr: 24 })
  // Crit is a fraction and not rounded to a whole number, so the floating-point sum is compared
  // with a tolerance.
  expect(E.derived(p).crit).toBeCloseTo(0.05 + 0.04)
})

test('a damaged record still fights with sound figures', () => {
  // Four kinds of damage at once: no number as level, no attributes, a worn id that plain objects
  // inherit, and an instance of unknown equipment. One NaN that slipped through would spread into
  // each figure computed from it.
  const p = hero({
    lv: Number.NaN,
    base: {} as never,
    equip: { weapon: 'constructor', armor: { uid: 'e1', id: 'x' } as never },
  })
  expect(Object.values(E.derived(p)).every((figure) => Number.isFinite(figure) && figure >= 0)).toBe(true)
})

test('experience brings levels, points and full pools, and ends at the cap', () => {
  const told: unknown[] = []
  const up = on('levelup', ({ ups }) => told.push(ups))
  const cap = on('levelCap', () => told.push('cap'))
  const p = hero({ hp: 1 })
  // The first level costs 113, so 300 leaves 187 towards the next.
  expect([E.gainExp(p, 300), p.lv, p.exp, p.points]).toEqual([1, 2, 187, 5])
  expect(p.hp).toBe(E.derived(p).maxHp)
  const master = hero({ lv: 69 })
  // One level is missing to the cap. The rest of the million is dropped instead of being stored,
  // and a further gain changes nothing.
  expect([E.gainExp(master, 1e6), E.gainExp(master, 50), master.lv, master.exp]).toEqual([1, 0, 70, 0])
  // The cap is announced once, although the master gains experience twice.
  expect(told).toEqual([1, 1, 'cap'])
  off('levelup', up)
  off('levelCap', cap)
})

test('points are handed out by the sect’s plan and taken back for a fee', () => {
  const p = hero({ points: 7, money: 4999 })
  expect(E.allocPlan(p).list.map(({ k, add }) => [k, add])).toEqual([
    ['str', 2],
    ['end', 2],
    ['con', 1],
    ['agi', 1],
    ['mag', 1],
  ])
  // With nothing spent the reason is `nothing`, even though the money is short as well: that check
  // comes first.
  refuses(p, 'nothing', () => E.resetAlloc(p))
  expect([E.autoAllocate(p), p.points, p.base.str]).toEqual([7, 0, 18])
  refuses(p, 'no-money', () => E.resetAlloc(p))
  p.money = 5000
  expect(E.resetAlloc(p)).toEqual({ ok: true, refunded: 7 })
  expect([p.money, p.points, p.base.str]).toEqual([0, 7, 16])
  p.hp = 10
  // A point of `con` also adds its 7 health to the current pool, 10 to 17. The name `toString` is
  // inherited by any plain object and must not pass as an attribute.
  expect([E.addPoint(p, 'con'), p.hp, E.addPoint(p, 'toString')]).toEqual([true, 17, false])
  const { maxHp } = E.derived(p)
  p.hp = maxHp
  // The first call undoes the point just added. The second would go below the starting value and
  // is refused. Lowering the maximum pulls the full pool down with it.
  expect([E.takeBackPoint(p, 'con'), E.takeBackPoint(p, 'con')], 'down to the start, for nothing').toEqual([
    true,
    false,
  ])
  expect([p.points, p.hp < maxHp, p.money]).toEqual([7, true, 0])
})

test('a medicine heals up to the maximum, and is kept by whoever needs none', () => {
  // Both pets are owned but just `p1` is in the team, which separates the two cases below.
  const pets = [pet({ hp: 1, mp: 1 }), pet({ uid: 'p2', hp: 1, mp: 1 })]
  const p = hero({ lv: 20, pets, team: ['p1'], bag: [] })
  const { maxHp, maxMp } = E.derived(p)
  for (const id of ['jc1', 'guiwan', 'dadao', 'jiuzhuan', 'lingliang', 'xldan']) E.bagAdd(p, id)
  const refused = (id: string, reason: string) => refuses(p, reason, () => E.useMedicine(p, id))
  Object.assign(p, { hp: maxHp, mp: maxMp })
  refused('jc1', 'full-hp')
  refused('guiwan', 'full-mp')
  refused('jiuzhuan', 'fight-only')
  refused('lingliang', 'no-use')
  refused('baozi', 'no-item')
  // 50 are missing, and the medicine fills them without passing the maximum.
  p.hp = maxHp - 50
  E.useMedicine(p, 'jc1')
  expect([p.hp, E.bagCount(p, 'jc1')]).toEqual([maxHp, 0])
  expect(E.useMedicine(p, 'dadao').ok, 'whoever heals all asks nobody').toBe(true)
  const { maxHp: health, maxMp: mana } = E.derived(pets[0] as PetRecord)
  // The pet in the team gains up to 600 health and 200 mana, starting from 1 and limited by its
  // own maximum. The one outside the team gets nothing.
  expect(pets.map(({ hp, mp }) => [hp, mp])).toEqual([
    [Math.min(health, 601), Math.min(mana, 201)],
    [1, 1],
  ])
  // The hero's record holds this same pet object, so raising its level here is seen by the next
  // call.
  Object.assign(pets[0] ?? {}, { lv: E.LV_CAP })
  refused('xldan', 'pet-max')
  p.team = []
  refused('xldan', 'no-pet')
})

test('a skill of the sect grows for silver, up to the hero’s own level', () => {
  const p = hero({ lv: 2, money: 1599 })
  expect([E.upSectSkill(p, 'hfrz'), p.money, p.skills.hfrz]).toEqual([{ ok: true, lv: 2 }, 799, 2])
  // The skill has reached level 2, the hero's own level. That reason comes before the missing
  // money, 799 of 800.
  refuses(p, 'max', () => E.upSectSkill(p, 'hfrz'))
  refuses(p, 'no-skill', () => E.upSectSkill(p, 'hsqj'))
  p.lv = 3
  refuses(p, 'no-money', () => E.upSectSkill(p, 'hfrz'))
  // A pet's skills are a list of names without levels, so its multiplier stays at 1.
  expect([E.skillMul({ skills: { atk: 11 } } as never, DATA.ATTACK), E.skillMul(pet(), DATA.ATTACK)]).toEqual([1.6, 1])
})

test('a hero’s passive costs more in each band and asks for levels', () => {
  // The argument is the level already reached. Within the first band the price is 1500 × level, so
  // 5 gives 7500; at 6 the next band starts with 12000 × 6 = 72000.
  expect([0, 1, 5, 6, 11, 81, 99].map(E.heroPassiveCost)).toEqual([0, 1500, 7500, 72000, 183876, 301077000, 9935541000])
  const p = hero({ lv: 11, money: 1500 })
  refuses(p, 'no-skill', () => E.upHeroPassive(p, 'hsqj'))
  refuses(p, 'level', () => E.upHeroPassive(p, 'ph_atk'))
  p.lv = 12
  // Going from 1 to 2 takes the 1500 listed for level 1, and level 12 is just enough.
  expect([E.upHeroPassive(p, 'ph_atk'), p.money]).toEqual([{ ok: true, lv: 2 }, 0])
})

test('the look follows what is worn, but leaves the sect’s trim', () => {
  const bare = E.look(hero({}, 'huasheng'))
  expect(bare).toMatchObject({ hairStyle: 0, hatColor: null, weapon: 'none', outfit: { hat: null } })
  const worn = E.look(hero({ gender: 'f', equip: { weapon: 'w_staff_0', helm: 'h_0', armor: 'a_5' } }, 'huasheng'))
  // `robe2` is the robe's colour at seven tenths, rounded per channel: 127, 208, 255 become 89,
  // 146, 179, which is `#5992b3`.
  expect(worn).toMatchObject({
    hairStyle: 2,
    skin: '#FBE3C8',
    weapon: 'staff',
    robe: '#7FD0FF',
    robe2: '#5992b3',
    trim: '#FFF0C8',
    hatStyle: 'rujin',
    outfit: { style: 'jinzhuang', hat: { col: '#C8B898' } },
  })
})

test('a unit fights with the record’s pools, and an unhappy pet below its strength', () => {
  // A pool that is no number counts as full, and one above the maximum is cut down to it.
  expect(E.makeUnit(hero({ hp: Number.NaN, mp: 999 }), 'ally')).toMatchObject({ hp: 164, mp: 63, element: 'none' })
  const strong = { con: 10, mag: 10, str: 53.125, end: 10, agi: 10 }
  const unit = E.makeUnit(pet({ base: strong, loyalty: 60, hp: 0 }), 'ally')
  // An empty pool becomes 1, so the pet doesn't enter the fight already beaten. The loss from low
  // loyalty is in `base` too, otherwise recomputing the buffs would undo it.
  expect(unit).toMatchObject({ atk: 91, maxHp: 150, hp: 1, base: { atk: 91 } })
  const foe = E.makeUnit(E.monsterRef('paopao', 3), 'enemy')
  expect([foe.hp, foe.maxHp, E.makeUnit(E.monsterRef('paopao'), 'enemy').maxHp]).toEqual([116, 116, 88])
  expect(E.monsterRef('huoling', 30)).toMatchObject({ lv: 30, ai: 'aggressive', exp: 343 })
})

test('buffs of one kind strengthen each other, and the figures never drift', () => {
  const unit = E.makeUnit(hero(), 'ally')
  E.addStatus(unit, { type: 'buff', stat: 'atk', value: 0.2, turns: 4 })
  E.addStatus(unit, { type: 'buff', stat: 'atk', value: 0.3, turns: 3 })
  E.addStatus(unit, { type: 'buff', stat: 'crit', value: 0.25, turns: 1 })
  E.addStatus(unit, { type: 'poison', value: 0.05, turns: 3 })
  // The figures are computed from `base` each time, so repeating the call changes nothing.
  // Building on the last result would raise 42 by 1.3 three times over, to about 92.
  for (let i = 0; i < 3; i++) E.applyBuffs(unit)
  // Buffs on one stat merge into a single status with the larger value and the longer duration,
  // 0.3 and 4, even though these come from different buffs.
  expect(unit.statuses[0]).toMatchObject({ value: 0.3, turns: 4 })
  // Attack is multiplied, 42 × 1.3 = 54.6, rounded to 55, while crit is added, 0.05 + 0.25.
  expect([unit.atk, unit.crit]).toEqual([55, 0.3])
  E.addStatus(unit, { type: 'buff', value: 1, turns: 1 })
  E.applyBuffs(unit)
  // The buff without a stat stays a status of its own, and the two multiply: 42 × 1.3 × 2 = 109.2.
  // Doubling the rounded 55 would give 110.
  expect(unit.atk, 'a buff that names no stat raises the attack').toBe(109)
  E.clearDebuff(unit)
  expect(unit.statuses.map(({ type }) => type)).toEqual(['buff', 'buff', 'buff'])
})
