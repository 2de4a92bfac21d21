/*
 * Plays the tower by pressing buttons by their words, in one game that beforeAll starts. The steps
 * build on each other: the keeper's panel, two floors won, the weekly chest, then a defeat on
 * floor 11. After each fight the test waits for the state it needs before it presses on.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { closeGames } from '../harness'
import { wholeStory } from '../rules/characters'
import { byHand } from './by-hand'

let game: Awaited<ReturnType<typeof byHand>>
beforeAll(async () => {
  game = await byHand()
})
afterAll(closeGames)

test('a hero goes down the well floor by floor, and wakes up in town when he falls', () => {
  const { YT, player, finger, until, talkTo, fight, isPanelOpen } = game
  player.quests = wholeStory()
  talkTo('towerkeep', '镇魔井')
  for (const floor of [1, 2]) {
    // The second one leads to the first king.
    if (floor === 2) YT.Tower?.gmJump(10)
    finger(`挑战第 ${floor} 层`)
    fight()
    until(isPanelOpen, 'the next floor')
  }
  expect(player.tower).toMatchObject({ best: 10, cur: 11, weekBest: 10, ms: { 10: true } })
  finger('领取周常宝箱（龙鳞×1 + 银两 6000）')

  finger('挑战第 11 层')
  until(() => YT.Game.battle?.phase === 'command', 'the fight')
  // Read just before the defeat, so equal values afterwards show that it costs and earns nothing.
  const { money, exp } = player
  YT.Game.battle?.finish('lose')
  until(() => YT.UI?._battleResult !== null, 'the result')
  finger('确认')
  expect([player.money, player.exp, player.tower?.cur, YT.World?.map?.id]).toEqual([money, exp, 11, 'jianye'])
  until(() => YT.World?.fade === 0, 'the town')
  expect(isPanelOpen()).toBe(false)
})
