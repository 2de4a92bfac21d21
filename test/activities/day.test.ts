/*
 * Lets the autopilot play whole activities in a running game, frame by frame, through walking,
 * fights and rewards. `strongHero` prepares the game and returns `run`, which starts an activity
 * and steps the clock until the autopilot stops. The test judges by the messages and by the record
 * of the hero.
 */
import { afterEach, expect, test } from 'vitest'
import type { SectRing } from '../../src/activities/daily/sect-rounds'
import type { Namespace } from '../../src/namespace'
import { closeGames } from '../harness'
import { inWorld } from '../shell/playing'

afterEach(closeGames)

/** A hero whom no monster can harm, with the luck of every run. Nothing is drawn. */
async function strongHero() {
  const { window, YT, player, frame, wait, told } = await inWorld()
  const { Battle, E, Game, Map: Maps, UI, World } = YT as Required<Namespace>
  // The luck of the page is seeded, so a failure can be repeated.
  window.Math.random = YT.seeded(1)
  World.draw = Battle.prototype.draw = Maps.preBakeChunks = Maps.miniDrawLocal = () => {}
  World.takeSnap = () => null
  Game.perf.visible = false
  UI.battleSpeed = 3
  Object.assign(player, { lv: 40, base: { con: 1e5, mag: 1e5, str: 1e5, end: 1e5, agi: 1e5 } })
  player.visited.changan = true
  // Healing comes after the new attributes, since these decide how much health is full.
  E.healFull(player)
  /** Has the autopilot do an activity to its end, and returns what the player was told. */
  const run = (sys: 'ghost' | 'sect') => {
    World.startAutoDaily(sys)
    // The autopilot sets `autoQuest` to null when it ends. The limit of 20,000 frames turns a hero
    // who is stuck into a failed expectation instead of an endless loop.
    for (let i = 0; World.autoQuest && i < 20_000; i++) {
      frame(100)
      wait(100)
    }
    return told.splice(0)
  }
  return { player, run, day: E.dateKey() }
}

test('the autopilot does the hunts of a day and the rounds of the sect by itself', { timeout: 60_000 }, async () => {
  const { player, run, day } = await strongHero()
  // Seven of ten hunts are used, which leaves three, hence three payments below.
  Object.assign(player, { ghostDay: day, ghostCount: 7 })
  const hunts = run('ghost')
  expect(hunts.slice(-2)).toEqual(['今日除祟次数已用完（10/10），明天再来', '今日除祟次数已用完，自动执行结束'])
  expect(hunts.filter((text) => text.startsWith('获得银两 '))).toHaveLength(3)
  expect([player.ghost, player.ghostCount]).toEqual([null, 10])

  const rings: SectRing[] = [
    { type: 'kill', map: 'difu', monster: 'niutou', need: 2, prog: 0 },
    { type: 'travel', map: 'longgong', need: 1, prog: 0 },
    { type: 'collect', map: 'huaguo', item: 'yaodan', need: 1, prog: 0 },
  ]
  // With an empty bag the last round can't be finished at once; the item has to be won first.
  player.bag = []
  player.sectTasks = { day, ring: 0, total: 3, rings, claimable: false }
  expect(run('sect').at(-1)).toBe('门派日课完成，奖励已领取')
  expect([player.sectDayDone, player.sectRep, player.sectTasks]).toEqual([day, 5, null])
})
