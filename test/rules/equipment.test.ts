/*
 * Drives the equipment rules through the rules object `E`, from rolling a piece to bag, body,
 * bench, shop and sale. A test builds a hero record, changes it by calls that alter that record in
 * place, and compares the outcome and what is left of purse and bag. Many purses and stocks hold
 * the exact sum of the steps, so a changed cost shows up as a refusal or a remainder. Steps within
 * a test build on each other and can't be reordered. Refusals go through `refuses`, which also
 * demands that the record stays as it was, and scripted draws replace chance where a single roll
 * matters.
 */
import { expect, test } from 'vitest'
import { off, on } from '../../src/core'
import { DATA } from '../../src/data'
import { E } from '../../src/rules'
import { chance } from '../harness'
import { draws, hero, piece, refuses } from './characters'

// The literals pin the generator and the seed. A piece follows from numbers in the record, so
// other arithmetic here would give the same record different pieces.
test('the generator of equipment never changes', () => {
  const draw = E.lcg(0)
  expect([draw(), draw()]).toEqual([0.8928830837830901, 0.4511020209174603])
  expect(E.seedOf({ lv: 1, eqSeq: 0 }, 'drop#1')).toBe(1978783438)
})

test('a random piece follows from the record alone', () => {
  // Each call builds a fresh hero, because the piece takes its number from the record's counter:
  // `eqSeq` 41 yields `e42`. With one shared hero the second piece would have another number and
  // the comparison would fail.
  const make = () => E.newInst('w_blade_7', { p: hero({ lv: 45, eqSeq: 41 }), random: true })
  expect(make()).toEqual(make())
  expect(make()).toMatchObject({ uid: 'e42', q: 4, enh: 0 })
  // Two lines of the first quality, then the socket: each line takes two draws.
  const rng = draws(0.99, 0.25, 0, 0.9, 0.99, 0.5)
  // No hero is passed here, so the numbers come from `rng`. Six are supplied, and a seventh draw
  // would throw, which also pins how many draws a piece may take.
  expect(E.newInst('a_0', { random: true, rng })).toMatchObject({
    aff: [
      { k: 'atk', v: 1 },
      { k: 'crit', v: 1 },
    ],
    sock: 1,
  })
  // A quality outside the range is pulled back into it: 7 becomes 4, and -2 becomes 1 for `a_2`.
  // The id `constructor` stands for names that plain objects inherit; a lookup that ignored this
  // would find a function instead of nothing.
  expect([E.newInst('a_0', { q: 7 })?.q, E.newInst('a_2', { q: -2 })?.q, E.newInst('constructor')]).toEqual([
    4,
    1,
    null,
  ])
})

test('each kind enters the bag in its own way', () => {
  const p = hero({
    bag: [
      { id: 'jc1', n: 1 },
      { id: 'baozi', n: 2 },
      { id: 'jc1', n: 2 },
    ],
  })
  // The five go onto the first stack of that id, 1 + 5 = 6, and the second stack keeps its 2.
  // Equipment never stacks, because each piece needs its own number; treasure maps take an entry
  // each too, but without a number.
  E.bagAdd(p, 'jc1', 5)
  E.bagAdd(p, 'a_0', 2)
  E.bagAdd(p, 'p_tmap', 2)
  expect(p.bag.map(({ id, n, uid }) => [id, n, uid])).toEqual([
    ['jc1', 6, undefined],
    ['baozi', 2, undefined],
    ['jc1', 2, undefined],
    ['a_0', 1, 'e1'],
    ['a_0', 1, 'e2'],
    ['p_tmap', 1, undefined],
    ['p_tmap', 1, undefined],
  ])
  // Removal counts across stacks: 6 + 2 = 8. Asking for 9 takes nothing at all, which the next
  // call proves, since 7 can still be removed and 1 remains.
  expect([E.bagRemove(p, 'jc1', 9), E.bagRemove(p, 'jc1', 7), E.bagCount(p, 'jc1')]).toEqual([false, true, 1])
  expect([E.bagAdd(p, 'constructor'), E.bagRemoveAt(p, 0, 3), E.bagRemoveAt(p, 99)]).toEqual([false, false, false])
})

test('a treasure map’s dig pays by weight', () => {
  // All weights together are 111; the first row has 30, the next 14.
  const dig = (r: number) => chance(r / 111, () => E.rollTreasureLoot())
  expect(dig(0)).toEqual({ money: 300, items: [], guard: false })
  expect(dig(31)).toEqual({ money: 0, items: [{ id: 'baozi', n: 2 }], guard: false })
  expect(dig(87)).toEqual({ money: 0, items: [], guard: true })
})

test('a hunter throws the cheapest tool first', () => {
  const p = hero()
  expect(E.pickCaptureItem(p)).toBe(null)
  // The tools go in out of order and with a medicine among them, so the expected list shows both
  // the sorting and the filtering.
  for (const id of ['p_fuse', 'jc1', 'p_rope', 'p_net']) E.bagAdd(p, id)
  expect([E.captureItems(p), E.pickCaptureItem(p)]).toEqual([['p_rope', 'p_net', 'p_fuse'], 'p_rope'])
})

test('a piece moves whole, and what it added to the pools goes with it', () => {
  const p = hero({ lv: 9 })
  const own = { q: 3, enh: 2, aff: [{ k: 'hp' as const, v: 50 }], sock: 1, gems: [{ id: 'g_yaogu1' }], lock: [true] }
  // The spread copies the fields, so the later comparison is with the piece as it was before it
  // was worn, not with the live entry itself.
  const dear = { ...piece(p, 'a_0', own) }
  for (const id of ['a_1', 'w_sword_0', 'jc1']) {
    E.bagAdd(p, id)
    // Too high a level, another sect's weapon and something that is no equipment are all turned
    // down with null, and the entry just added stays at the end of the bag.
    expect([E.equip(p, id), p.bag.at(-1)?.id], id).toEqual([null, id])
  }
  E.healFull(p)
  const bare = p.hp
  // Putting a piece on raises the maximum but not the current health; `healFull` has to fill the
  // difference before taking it off can show a loss.
  expect([E.equipAt(p, 0), p.hp]).toEqual([null, bare])
  E.healFull(p)
  E.bagAdd(p, 'a_0')
  // Swapping takes away just the surplus. The plain `a_0` still gives 30 health of its own, so the
  // pool falls to `bare + 30`, and to `bare` once that piece comes off as well.
  expect(E.equip(p, 'a_0')).toMatchObject({ uid: dear.uid })
  expect([p.bag.at(-1), p.hp]).toEqual([dear, bare + 30])
  expect([E.unequip(p, 'armor'), E.unequip(p, 'armor'), p.hp]).toEqual([true, false, bare])
})

test('a worn piece without a number of its own is not lost when it comes off', () => {
  const p = hero()
  // The worn instance has no `uid`. Its enhancement has to reach the bag entry all the same.
  p.equip.armor = { id: 'a_0', enh: 3 } as never
  expect([E.unequip(p, 'armor'), p.bag]).toMatchObject([true, [{ id: 'a_0', n: 1, enh: 3 }]])
})

test('each step of enhancement costs more, up to the tenth', () => {
  // The gold is 2000 × (1 + 2 + … + 10) = 110000, and 55 `rongjing` cover the ten steps, so both
  // run out exactly at the last one.
  const p = hero({ money: 110000 })
  piece(p, 'a_0')
  // The armour lies in the bag at this point, but the bench works on the slot, which is still
  // empty.
  refuses(p, 'empty', () => E.enhanceEquip(p, 'armor'))
  E.equipAt(p, 0)
  E.bagAdd(p, 'rongjing', 55)
  const { hp } = p
  for (let lv = 1; lv <= 10; lv++)
    expect(E.enhanceEquip(p, 'armor')).toEqual({ ok: true, slot: 'armor', lv, mat: 'rongjing', gold: 2000 * lv })
  expect([p.money, E.bagCount(p, 'rongjing'), p.enhCount, p.hp]).toEqual([0, 0, 10, hp])
  refuses(p, 'max', () => E.enhanceEquip(p, 'armor'))
})

test('pieces of old games keep their enhancement wherever they go', () => {
  // Here the slots hold bare ids and the levels sit in `p.enh` by slot, while a bag entry carries
  // its level itself. A swap must therefore move levels between the two places.
  const p = hero({ lv: 10, enh: { weapon: 4, helm: 5 }, bag: [{ id: 'w_blade_1', n: 1, enh: 2 }] })
  Object.assign(p.equip, { weapon: 'w_blade_0', helm: 'h_0' })
  // The 20 is two points for each of ten levels, and enhancement 4 makes the blade's 8 into 8 ×
  // 1.4 = 11.2. The sum of 70.8 is rounded to 71.
  expect(E.derived(p).atk).toBe(Math.round(14 + 20 + 25.6 + 8 * 1.4))
  expect(E.equipAt(p, 0)).toBe('w_blade_0')
  // The two levels change places: the 2 from the bag goes to the slot, the 4 from the slot goes
  // with the old blade.
  expect([p.equip.weapon, p.enh?.weapon, p.bag]).toEqual(['w_blade_1', 2, [{ id: 'w_blade_0', n: 1, enh: 4 }]])
  // 12000 is the price of the sixth step, 2000 × 6. With no `rongjing` in the bag, one `yaogu`
  // serves as the material.
  Object.assign(p, { money: 12000 })
  E.bagAdd(p, 'yaogu')
  expect(E.enhanceEquip(p, 'helm')).toMatchObject({ ok: true, lv: 6, mat: 'yaogu' })
  expect([E.unequip(p, 'helm'), p.bag.at(-1)]).toEqual([true, { id: 'h_0', n: 1, enh: 6 }])
})

test('one tap puts on the best, and never a weaker piece for an enhanced one', () => {
  // The worn armour's level 10 sits in `p.enh`, not on the piece. A comparison that looked at the
  // bare id alone would prefer the `a_0` of level 5 from the bag.
  const p = hero({ lv: 10, enh: { armor: 10 } })
  p.equip.armor = 'a_0'
  piece(p, 'a_0', { enh: 5 })
  piece(p, 'w_fan_1')
  const blade = piece(p, 'w_blade_1')
  expect(E.equipBestAll(p)).toEqual({ changed: 1, names: ['玄铁刀'] })
  expect([p.equip.armor, E.eqInst(p, 'weapon')?.uid]).toEqual(['a_0', blade.uid])
  // A second tap finds nothing better, so the choice doesn't swing between pieces.
  expect(E.equipBestAll(p).changed).toBe(0)
})

test('a reroll keeps locked lines, and the next one brings others', () => {
  const p = hero({ money: 10000 })
  const aff = [1, 2, 3].map((v) => ({ k: 'hp' as const, v }))
  // `lock` is shorter than `aff`; the third line has no entry and the reroll must cope with that.
  const { uid } = piece(p, 'a_4', { aff, lock: [false, true] })
  refuses(p, 'no-yaodan', () => E.rerollAff(p, uid))
  E.bagAdd(p, 'yaodan', 3)
  const first = E.rerollAff(p, uid)
  // The clone keeps the first result apart from the entry, which the second reroll changes. Each
  // reroll costs 2000 and one `yaodan`: 10000 falls to 6000 and 3 to 1.
  const lines = structuredClone(p.bag[0]?.aff)
  expect([first.ok, lines?.length, lines?.[1]]).toEqual([true, 3, { k: 'hp', v: 2 }])
  E.rerollAff(p, uid)
  expect(p.bag[0]?.aff).not.toEqual(lines)
  expect([p.money, E.bagCount(p, 'yaodan')]).toEqual([6000, 1])
})

test('what a worn piece loses on the bench goes out of the pools', () => {
  const p = hero({ money: 2000 })
  for (const id of ['yaodan', 'fengyu']) E.bagAdd(p, id)
  const own = { aff: [{ k: 'hp' as const, v: 900 }], sock: 1, gems: [{ id: 'g_lingzhi3' }] }
  const { uid } = piece(p, 'a_0', own)
  E.equip(p, 'a_0')
  E.healFull(p)
  const full = p.hp
  E.unsocketGem(p, uid, 0)
  // The gem gave 100 health, and the pool falls by that much at once.
  expect(full - p.hp).toBe(100)
  E.rerollAff(p, uid)
  // The line of 900 goes too, and whatever replaces it gives back less than 200. The pool must end
  // exactly at the new maximum.
  expect([p.hp < full - 800, p.hp]).toEqual([true, E.derived(p).maxHp])
})

test('a locked attack line keeps its value', () => {
  const p = hero({ money: 4500 })
  const aff = (['atk', 'hp', 'atk'] as const).map((k) => ({ k, v: 1 }))
  const { uid } = piece(p, 'a_4', { aff })
  for (const id of ['pantao', 'niujiao']) E.bagAdd(p, id)
  // Three lines have the indices 0 to 2, so 3 is out of range.
  refuses(p, 'bad-line', () => E.lockLine(p, uid, 3))
  expect(E.lockLine(p, uid, 2)).toEqual({ ok: true, lock: [false, false, true] })
  refuses(p, 'locked', () => E.lockLine(p, uid, 2))
  // Armour of level 40 and 上品 takes up to 30 points of attack.
  expect(E.rerollAtk(p, uid, draws(0.6))).toMatchObject({ ok: true, aff: [{ v: 30 }, { v: 1 }, { v: 1 }] })
  expect([p.money, p.bag.map(({ id }) => id)]).toEqual([0, ['a_4']])
})

test('nobody pays for a reroll that can change nothing', () => {
  const p = hero({ money: 10000 })
  // Both materials and enough money are at hand, so the refusals can come from nothing but the
  // locked line.
  for (const id of ['yaodan', 'niujiao']) E.bagAdd(p, id)
  const { uid } = piece(p, 'a_4', { aff: [{ k: 'atk', v: 1 }], lock: [true] })
  refuses(p, 'no-aff', () => E.rerollAff(p, uid))
  refuses(p, 'no-atk', () => E.rerollAtk(p, uid))
})

test('the forge asks for an earth essence and makes a piece of its quality', () => {
  const p = hero({ lv: 25, money: 1e5 })
  for (const id of ['jc1', 'ess_dyt']) E.bagAdd(p, id)
  const forge = (essence?: string) => E.craftEquip(p, 'weapon', essence)
  refuses(p, 'no-essence', () => forge())
  // Owning the item isn't enough: `jc1` is in the bag but is no essence. The essence is checked
  // before the `rongjing`, hence the other reason on the next line.
  refuses(p, 'no-essence', () => forge('jc1'))
  refuses(p, 'no-jing', () => forge('ess_dyt'))
  E.bagAdd(p, 'rongjing', 27)
  expect(forge('ess_dyt')).toMatchObject({ ok: true, inst: { id: 'w_blade_2', q: 4 } })
  expect([E.bagCount(p, 'rongjing'), p.money]).toEqual([0, 1e5 - 2760])
  expect(E.craftEquipInfo(p, 'neck', null, 7)).toMatchObject({ tid: 'n_2', tier: 2, essence: null })
})

test('what a piece fetches and yields counts its gems and levels', () => {
  const p = hero({ money: 0 })
  const worn = piece(p, 'w_blade_0')
  E.equipAt(p, 0)
  const dear = piece(p, 'w_blade_3', { q: 3, enh: 2, sock: 1, gems: [{ id: 'g_yaogu2' }] })
  refuses(p, 'equipped', () => E.sellEquip(p, worn.uid))
  refuses(p, 'not-found', () => E.salvageEquip(p, 'e99'))
  expect([E.sellPriceOf(dear), E.salvageQtyOf(dear)]).toEqual([1334, 16])
  expect(E.salvageEquip(p, dear.uid)).toEqual({ ok: true, jing: 16, lostGems: 1 })
})

test('a purchase costs what the merchant asks, all of it or nothing', () => {
  const prices: number[] = []
  // The listener gathers what each successful purchase announces: the total in one event, not one
  // per piece, and nothing for the refusals.
  const listener = on('shop:buy', ({ price }) => prices.push(price))
  const usual = DATA.EQUIPS.a_0?.price ?? Number.NaN
  // One coin short of two pieces. Buying one and stopping would change the record, which `refuses`
  // would notice.
  const p = hero({ money: 2 * usual - 1 })
  refuses(p, 'no-money', () => E.buy(p, 'fu', { id: 'a_0' }, 2))
  for (const n of [0, Number.NaN]) refuses(p, 'nothing', () => E.buy(p, 'fu', { id: 'a_0' }, n))
  refuses(p, 'not-found', () => E.buy(p, 'fu', { id: 'constructor' }))
  p.money++
  expect(E.buy(p, 'fu', { id: 'a_0' }, 2)).toEqual({ ok: true, price: 2 * usual })
  expect(p).toMatchObject({ money: 0, bag: [{ uid: 'e1' }, { uid: 'e2' }] })

  p.money = 1000
  // The same offer object is handed in twice, because the second purchase must be turned down as
  // sold although 550 would still pay for it.
  const rare = { id: 'xldan', price: 450, sold: false }
  expect(E.buy(p, 'heishi', rare)).toEqual({ ok: true, price: 450 })
  refuses(p, 'sold', () => E.buy(p, 'heishi', rare))
  expect([p.money, p.blackBuy, E.bagCount(p, 'xldan')]).toEqual([550, 1, 1])
  off('shop:buy', listener)
  expect(prices).toEqual([2 * usual, 450])
})

test('who sells his last treasure map hunts no longer', () => {
  const p = hero({ treasureHunt: { map: 'donghai', x: 1, y: 1, name: '' } })
  E.bagAdd(p, 'p_tmap', 2)
  E.bagAdd(p, 'jc1')
  // `toReversed` gives a new array with the same entries, so selling can shrink the bag without
  // disturbing the walk. It starts with `jc1`; after the first map one is left and the hunt goes
  // on, after the second it ends.
  const hunts = p.bag.toReversed().map((entry) => [E.sellGoods(p, entry).ok, p.treasureHunt !== null])
  expect(hunts).toEqual([
    [true, true],
    [true, true],
    [true, false],
  ])
})

test('a gem is made, set, raised and taken out', () => {
  // Money and `rongjing` are the sums of what the steps take, and both must end at 0.
  const p = hero({ money: 500 + 800 + 1000 })
  const { uid } = piece(p, 'a_0')
  const stock = { ess_dh: 1, yaogu: 1, rongjing: 5 + 12 + 3, tianshu: 1, longlin: 1 }
  for (const [id, n] of Object.entries(stock)) E.bagAdd(p, id, n)
  refuses(p, 'bad-recipe', () => E.craftGem(p, 'g_yaogu', 'yaogu'))
  expect(E.craftGem(p, 'g_yaogu', 'ess_dh')).toMatchObject({ ok: true, itemId: 'g_yaogu1' })
  refuses(p, 'no-socket', () => E.socketGem(p, uid, 'g_yaogu1'))
  expect(E.expandSocket(p, uid)).toEqual({ ok: true, sock: 1, cap: 1 })
  refuses(p, 'cap', () => E.expandSocket(p, uid))
  expect(E.socketGem(p, uid, 'g_yaogu1').ok).toBe(true)
  // The gem rises in its socket, without a second gem being spent.
  expect(E.upgradeGem(p, uid, 0)).toEqual({ ok: true, gemId: 'g_yaogu2', lv: 2 })
  refuses(p, 'no-fengyu', () => E.unsocketGem(p, uid, 0))
  // The last argument lets the gem come out although there is no `fengyu`, and it still returns to
  // the bag.
  expect(E.unsocketGem(p, uid, 0, true)).toEqual({ ok: true, gemId: 'g_yaogu2' })
  expect([p.money, E.bagCount(p, 'rongjing'), E.bagCount(p, 'g_yaogu2')]).toEqual([0, 0, 1])
})

test('a boss always drops a piece for the hero’s sect and level', () => {
  const p = hero({ lv: 45 }, 'nver')
  const slots = new Set<string>()
  for (let i = 0; i < 40; i++) {
    const drop = E.rollEquipDrop(p, { boss: true })
    expect(drop?.q).toBe(3)
    expect(drop?.id).toMatch(/^(w_bow|a|h|b|n)_4$/)
    // The first letter of the id tells the slot, so five different letters mean that forty drops
    // reached each of the five slots.
    slots.add(String(drop?.id[0]))
  }
  expect([slots.size, p.dropSeq]).toEqual([5, 40])
  // A fixed reward is the plain first-tier piece despite level 45; without `fixed` the tier
  // follows the level.
  expect(E.rollQuestEquip(p, { slot: 'weapon', fixed: true })).toMatchObject({ id: 'w_bow_0', aff: [], sock: 0 })
  expect(E.rollQuestEquip(p, { slot: 'weapon', q: 3 })).toMatchObject({ id: 'w_bow_4', q: 3 })
})
