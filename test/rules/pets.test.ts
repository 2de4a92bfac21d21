/*
 * Follows pets from creation through teaching, evolution and fusion to team, release and the dex.
 * A pet knows four skills at most; `taught` marks which of them were learned, and the rules keep
 * both lists in step. Pets are changed in place, and the owner's record supplies numbers,
 * materials and the team, which refers to pets by `uid`.
 */
import { expect, test } from 'vitest'
import { DATA } from '../../src/data'
import { E } from '../../src/rules'
import type { PetRecord } from '../../src/rules/records'
import { draws, hero, pet, refuses } from './characters'

test('a pet comes at the asked level, up to the highest', () => {
  expect([E.newPet('xuelang').lv, E.newPet('xuelang', 5).lv, E.newPet('xuelang', 200).lv]).toEqual([20, 5, 70])
  const owner = hero()
  // The owner's counter holds the last number given out. An unknown kind becomes a `paopao` and
  // still uses up a number, so the counter ends at 2.
  expect([E.newPet('paopao', 1, owner).uid, E.newPet('constructor', 1, owner).mid, owner.petSeq]).toEqual([
    'p1',
    'paopao',
    2,
  ])
})

test('evolution keeps what fits of the taught skills', () => {
  const p = hero()
  const caterpillar = pet({ mid: 'haimaochong', lv: 19, taught: ['howl', 'venom', 'flame', 'soul'], exp: 7 })
  refuses(p, 'low-lv', () => E.petEvolve(caterpillar, p))
  caterpillar.lv = 20
  caterpillar.skills = [...DATA.monster('haimaochong').skills, 'soul', 'gust', 'thunderbolt']
  // `gust` is no loss, because the new form has it by nature.
  expect(E.lostByEvolving(caterpillar)).toEqual(['soul', 'thunderbolt'])
  expect(E.petEvolve(caterpillar, p)).toEqual({ ok: true, evolved: 'hudie', name: '彩蝶仙子' })
  // The new form brings `gust` and `venom`, which leaves two places. `venom` stops counting as
  // taught, `howl` and `flame` fill the places in order, and `soul` finds none.
  expect(caterpillar).toMatchObject({
    uid: 'p1',
    lv: 20,
    exp: 7,
    taught: ['howl', 'flame'],
    skills: ['gust', 'venom', 'howl', 'flame'],
  })
  expect([p.evolved, E.petArt(caterpillar), p.petDex]).toEqual([1, DATA.monster('hudie').art, { hudie: true }])
})

test('a scroll never displaces what an advanced scroll taught', () => {
  const p = hero()
  const pupil = pet({ skills: ['gqiangli', 'bite', 'leiyu', 'howl'], taught: ['gqiangli', 'howl'] })
  refuses(p, 'no-item', () => E.teachPetSkill(p, pupil, 'mj_soul'))
  E.bagAdd(p, 'mj_soul', 2)
  // The draw chooses among the skills that may go. 0.99 picks the last of them, `howl`, and
  // `taught` loses it too.
  expect(E.teachPetSkill(p, pupil, 'mj_soul', draws(0.99))).toMatchObject({ learned: 'soul', replaced: 'howl' })
  expect([pupil.skills, pupil.taught]).toEqual([
    ['gqiangli', 'bite', 'leiyu', 'soul'],
    ['gqiangli', 'soul'],
  ])
  refuses(p, 'known', () => E.teachPetSkill(p, pupil, 'mj_soul'))
  E.bagAdd(p, 'mj_qiangli')
  // The stronger `gqiangli` already covers what this scroll teaches.
  refuses(p, 'known', () => E.teachPetSkill(p, pupil, 'mj_qiangli'))
  pupil.skills = ['gqiangli', 'gbishe', 'leiyu', 'shenyou']
  refuses(p, 'full', () => E.teachPetSkill(p, pupil, 'mj_soul'))
})

test('a fusion hands skills on and takes the other pet', () => {
  const main = pet({ skills: ['bite', 'howl', 'gust'], loyalty: 98 })
  const other = pet({ uid: 'p2', name: '阿雷', skills: ['bite', 'soul', 'venom', 'flame'] })
  const p = hero({ money: 1500, pets: [other, main], team: ['p2', 'p1'] })
  refuses(p, 'same', () => E.fusePets(p, 'p1', 'p1'))
  refuses(p, 'no-jing', () => E.fusePets(p, 'p1', 'p2'))
  E.bagAdd(p, 'rongjing', 3)
  // soul fills the free place, venom fails, flame takes the last place.
  const done = E.fusePets(p, 'p1', 'p2', draws(0.1, 0.6, 0.59, 0.99))
  expect(done).toEqual({ ok: true, gained: ['soul', 'flame'], lost: ['soul'], name: '阿雷' })
  expect(main).toMatchObject({ skills: ['bite', 'howl', 'gust', 'flame'], taught: ['flame'], loyalty: 100 })
  expect([p.money, p.team]).toEqual([0, ['p1']])
})

test('a fusion spares what an advanced scroll taught', () => {
  const main = pet({ skills: ['gqiangli', 'bite', 'leiyu', 'shenyou'] })
  const other = pet({ uid: 'p2', skills: ['yanbao', 'soul'] })
  const p = hero({ money: 1500, pets: [main, other] })
  E.bagAdd(p, 'rongjing', 3)
  // yanbao takes the only place that may go; soul would pass, but nothing gives way to it.
  expect(E.fusePets(p, 'p1', 'p2', draws(0, 0.99, 0))).toMatchObject({ gained: ['yanbao'], lost: ['bite'] })
  expect(main.skills).toEqual(['gqiangli', 'yanbao', 'leiyu', 'shenyou'])
  expect(E.lessonsOf(main, other), 'nothing can go any more').toEqual([])
})

test('a pet joins the team while there is room, and leaves it when it is set free', () => {
  const pets = ['p1', 'p2', 'p3'].map((uid) => pet({ uid, lv: 25 }))
  const p = hero({ money: 0, pets, team: ['p1'] })
  expect(E.joinTeam(p, 'p3')).toEqual({ ok: true })
  // The team has room for two, so the third pet is turned away and the record keeps both members.
  refuses(p, 'full', () => E.joinTeam(p, 'p2'))
  const [first] = pets as [PetRecord]
  expect(E.releasePet(p, first)).toEqual({ ok: true, jing: 3, money: 750 })
  refuses(p, 'no-pet', () => E.releasePet(p, first))
  expect([p.pets.map(({ uid }) => uid), p.team, p.money, E.bagCount(p, 'rongjing')]).toEqual([
    ['p2', 'p3'],
    ['p3'],
    750,
    3,
  ])
})

test('the team has no gaps, and old games no two pets of one number', () => {
  const p = hero()
  for (const uid of ['p1', 'p2', 'p3']) E.addPet(p, pet({ uid }))
  // `p1` already has a place, so it moves instead of standing in the team twice.
  E.setTeam(p, 1, 'p1')
  expect(p.team).toEqual(['p2', 'p1'])
  p.team = ['p1']
  E.setTeam(p, 1, 'p1')
  // Moving the sole member to the second place would leave the first one empty, so it stays where
  // it is.
  expect(p.team).toEqual(['p1'])
  Object.assign(p, { petSeq: 5, team: ['p1', 'p1', 'p9'], pets: ['p1', 'p1', 'p5'].map((uid) => pet({ uid })) })
  // Numbering goes on after 5. Two pets shared `p1`, and the team's entry follows the later of
  // them to `p7`; the repeated entry and the unknown `p9` disappear.
  expect([E.reassignPetUids(p), p.pets.map(({ uid }) => uid), p.team]).toEqual([3, ['p6', 'p7', 'p8'], ['p7']])
})

test('the dex pays each milestone once', () => {
  const owned = DATA.MONSTERS.filter(({ capture }) => capture).slice(0, 20)
  const p = hero({
    money: 0,
    petDex: Object.fromEntries(['longwang', ...owned.map(({ id }) => id)].map((id) => [id, true])),
  })
  // The record has 21 entries, but `longwang` doesn't count towards the dex.
  expect(E.petDexCount(p)).toBe(20)
  expect(E.petDexRewardCheck(p).map(({ n }) => n)).toEqual([10, 20])
  // Both milestones are paid in one call, and the next call finds nothing left to pay.
  expect([p.money, E.bagCount(p, 'mj_yanbao'), E.petDexRewardCheck(p)]).toEqual([13000, 1, []])
})
