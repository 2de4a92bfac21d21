import { afterEach, expect, test } from 'vitest'
import type { Battle, BattleOptions } from '../../src/battle/battle'
import type { BattleResult } from '../../src/battle/result'
import { outcome } from '../battle/outcomes'
import { closeGames, standIn } from '../harness'
import { pet } from '../rules/characters'
import { inWorld } from './playing'

afterEach(closeGames)

test('a battle begins once, behind the last picture of the world', async () => {
  const { YT, told } = await inWorld()
  const { Game, World, E } = YT
  if (!World || !E) throw new Error('no world')
  // A fixed night makes the message predictable: hit 0.15 is told as -15%, and exp 1.35 as +35%.
  Object.assign(World, { skyName: () => '深夜', stageMods: () => ({ hit: 0.15, enc: 2, exp: 1.35 }) })
  const fight = () => {
    World.battleSnap = YT.canvas(1, 1)
    Game.startBattle([E.monsterRef('paopao')], true)
  }
  const begun: BattleOptions[] = []
  // This class only notes the options it is made with, so the number of entries in begun is the
  // number of battles that were really begun.
  YT.Battle = class {
    constructor(options: BattleOptions) {
      begun.push(options)
    }
  } as unknown as typeof Battle
  fight()
  // The second call comes while the battle state is already set. It must make no second battle and
  // tell nothing again; the one entry expected in begun has the small canvas as its snap.
  fight()
  expect([Game.state, told]).toEqual(['battle', ['夜色渐深：命中 -15%，战斗经验 +35%']])
  expect(begun).toMatchObject([{ isBoss: true, mapId: 'jianye', snap: { width: 1 }, enemies: [{ mid: 'paopao' }] }])
})

// Only what was really won is listed, and 35000 is shortened to 3.5万. After a flight nothing is
// told, so told[0] is undefined.
test.each([
  [
    outcome('win', { exp: 1200, money: 35000, newPets: [pet()], captureNames: ['大海龟'] }),
    '战斗胜利：经验 +1200，银两 +3.5万，收服 大海龟',
  ],
  [outcome('win'), '战斗胜利'],
  [outcome('flee'), undefined],
] as [BattleResult, string | undefined][])('after a battle the world comes back: %o', async (result, message) => {
  const { YT, told } = await inWorld()
  YT.Game.battle = standIn<Battle>()
  YT.Game.endBattle(result)
  expect([YT.Game.state, YT.Game.battle, told[0]]).toEqual(['world', null, message])
  expect(YT.World).toMatchObject({ noEncounter: 4.5, fade: 1, fadeDir: -1 })
})

test('the defeated wake up in the last town, weakened, and go nowhere by themselves', async () => {
  const { YT, player, told } = await inWorld()
  const { Game, World, E } = YT
  const wake = () => {
    Game.battle = standIn<Battle>()
    Game.endBattle(outcome('lose'))
    return World?.map?.id
  }
  player.pets = [pet({ hp: 0 })]
  player.ach.capture1 = 'claimed'
  player.treasureHunt = { map: 'kunlun', x: 9, y: 9, name: '雪洞' }
  // The hero falls on one map while his last city is another, which shows that the city decides
  // where he wakes up.
  Object.assign(player, { map: 'huaguo', lastCity: 'changan' })
  // wake() has to stay first: the values are worked out in order, so the treasure hunt and the hp
  // are read after the defeat. The hero wakes with half of his derived maximum, rounded.
  expect([wake(), player.treasureHunt, player.hp]).toEqual([
    'changan',
    null,
    Math.round((E?.derived(player).maxHp ?? 0) / 2),
  ])
  // The pet had 0 hp before the battle and must not stay at that.
  expect(player.pets[0]?.hp).toBeGreaterThan(0)
  expect(told).toEqual([
    '已终止藏宝图寻路（藏宝图仍在背包，可重新使用）',
    '战斗失败，已回到 长安城，可找客栈老板免费回满气血',
  ])
  // A last city that is no known map must not strand the hero, so he wakes up in jianye instead.
  Object.assign(player, { map: 'donghai', lastCity: 'atlantis' })
  expect(wake()).toBe('jianye')
})

test('auto-battle says why a wanted pet was not caught', async () => {
  const { YT, player, told } = await inWorld()
  const quest = YT.DATA?.QUESTS.find(({ type }) => type === 'capture')
  if (!quest) throw new Error('no quest asks for a pet')
  const win = (_capFull = false) => {
    YT.Game.battle = standIn<Battle>({ _capQid: quest.id, _capFull })
    YT.Game.endBattle(outcome('win'))
    // Emptying told here lets each call see only the message of its own battle.
    return told.splice(0)[0]
  }
  // The quest has not been taken yet, so the missed catch is not mentioned although the battle
  // carries its id.
  expect(win(true)).toBe('战斗胜利')
  player.quests[quest.id] = { state: 'active', prog: 0 }
  player.bag = []
  // The bag is empty in both cases, so the first one also shows the order of the reasons: a lack
  // of room for pets is named before a lack of tools.
  expect([win(true), win()]).toEqual([
    '本场未能收服：灵宠栏已满——请在灵宠面板放生后再试',
    '本场未能收服：捕捉道具已用完',
  ])
  // With a rope in the bag and room for the pet, one reason is left: the target was beaten before
  // it could be caught.
  player.bag = [{ id: 'p_rope', n: 1 }]
  expect(win()).toBe('本场未能收服：目标在收服之前就被打倒了')
})

test('a hero who is stuck gets out', async () => {
  const { YT, player, told } = await inWorld()
  YT.Game.battle = standIn<Battle>()
  YT.Game.setState('battle')
  player.lastCity = 'changan'
  YT.Game.unstuck()
  expect([YT.Game.state, YT.Game.battle, YT.World?.map?.id, told]).toEqual([
    'world',
    null,
    'changan',
    ['已脱离卡死，回到「长安城」'],
  ])
})
