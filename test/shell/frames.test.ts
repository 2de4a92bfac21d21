import { afterEach, expect, test, vi } from 'vitest'
import type { Battle } from '../../src/battle/battle'
import type { BattleResult } from '../../src/battle/result'
import type { UI } from '../../src/ui/ui'
import { outcome } from '../battle/outcomes'
import { closeGames, holdGame, silence, standIn } from '../harness'
import { inWorld } from './playing'

afterEach(closeGames)

test('frames above the cap are dropped, and the next one covers their time', async () => {
  const { YT, frame } = await holdGame()
  // The first 10 ms come too soon and count for nothing, so the next frame counts for 20. The 5000
  // ms are cut to 100, which keeps a long pause from becoming one huge step, while perf.frameMs
  // tells the true length.
  const steps = [20, 10, 10, 5000].map((ms) => {
    const before = YT.Game.time
    frame(ms)
    return Math.round((YT.Game.time - before) * 1000)
  })
  expect(steps).toEqual([20, 0, 20, 100])
  expect(YT.Game.perf.frameMs).toBe(5000)
  YT.RenderOpts.setFpsCap(0)
  const { time } = YT.Game
  frame(2)
  expect(YT.Game.time - time).toBeCloseTo(0.002)
})

test('an error costs one frame', async () => {
  const { window, YT, frame } = await holdGame()
  const error = vi.spyOn((window as unknown as { console: Console }).console, 'error').mockImplementation(() => {})
  const draw = vi.fn()
  const update = vi.fn().mockImplementationOnce(() => {
    throw new Error('lost')
  })
  silence(YT.World, { update, draw })
  YT.Game.setState('world')
  frame()
  expect([error.mock.calls[0]?.[0], draw.mock.calls.length]).toEqual(['[loop]', 0])
  expect(YT.BakeBudget.openFrame(), 'the frame was closed').toBe(true)
  // The check above has opened a frame of its own, which has to be closed before the loop opens
  // the next.
  YT.BakeBudget.closeFrame(true)
  frame()
  expect(draw).toHaveBeenCalledTimes(1)
})

test('the world rests while a panel opens or fills the screen, but for the picture that a battle begins with', async () => {
  const { YT, frame } = await inWorld()
  const { UI, World } = YT
  if (!World) throw new Error('there is no world')
  const draw = vi.spyOn(World, 'draw')
  const drawn = (act: () => unknown) => {
    act()
    // Cleared after act, so that only what the frame itself draws is counted.
    draw.mockClear()
    frame()
    return draw.mock.calls.length
  }
  // Each step builds on the one before: the help, once open, lets the world be drawn again, while
  // the status panel hides it until a battle asks for its picture.
  expect(drawn(() => UI?.openHelp())).toBe(0)
  expect(drawn(() => {})).toBe(1)
  expect(drawn(() => UI?.openStatus())).toBe(0)
  expect(drawn(() => World.snapForBattle())).toBe(1)
  expect(drawn(() => UI?.closePanel())).toBe(1)
})

test('the world saves itself every 25 seconds that are spent in it', async () => {
  const { YT, frame } = await holdGame()
  const saveGame = vi.fn(() => true)
  YT.Game.saveGame = saveGame
  // A frame counts for at most 0.1 s. 249 of them make 24.9 s, the 100 in battle add nothing, and
  // two more pass 25 s. The last 248 stay short of a second save.
  for (const [state, frames, saves] of [
    ['world', 249, 0],
    ['battle', 100, 0],
    ['world', 2, 1],
    ['world', 248, 1],
  ] as const) {
    YT.Game.setState(state)
    for (let i = 0; i < frames; i++) frame(100.01)
    expect(saveGame).toHaveBeenCalledTimes(saves)
  }
})

test('a page that stays open past midnight has a new day to check in', async () => {
  const { YT, frame, player } = await inWorld()
  player.login.date = 'yesterday'
  // Makes the save due in the next frame, since the new day is noticed along with it.
  YT.Game.autoSaveT = 25
  frame()
  expect([player.login.day, YT.Save?.read(0)?.player.login.day]).toEqual([2, 2])
})

test.each([
  ['an open panel', ({ openSystem }: UI) => openSystem()],
  ['a question', ({ confirm }: UI) => confirm('？', () => {})],
])('%s stops the figure, however it is led', async (_, halt) => {
  const { YT, frame } = await inWorld()
  const { World, UI } = YT
  if (!World || !UI) throw new Error('there is no world')
  const leads = [() => World.setInput(1, 0), () => World.walkTo({ x: World.px + 200, y: World.py })]
  for (const lead of leads) {
    const start = World.px
    lead()
    frame()
    const there = World.px
    expect(there).toBeGreaterThan(start)
    halt(UI)
    frame()
    // Closing the panel must not bring the old direction or goal back.
    UI.closePanel()
    frame()
    expect(World.px).toBe(there)
  }
})

/** A battle that has just ended. */
const ended = (result: BattleResult['result']) =>
  standIn<Battle>({ phase: 'result', shown: false, result: outcome(result) })

/** What the player is told, and the battles that were ended, in order. */
async function afterBattle(battle: Battle, autoFight = false) {
  const { YT, frame, wait } = await holdGame()
  const events: string[] = []
  silence(YT.UI, {
    autoFight,
    isPanelOpen: () => false,
    toast: (text) => events.push(text),
    showBattleResult(result, confirm) {
      events.push(`card ${result.result}`)
      if (YT.UI) YT.UI._battleResult = { el: document.body, finish: confirm }
    },
  })
  YT.Game.endBattle = (result) => {
    events.push(`end ${result.result}`)
    YT.Game.battle = null
    YT.Game.state = 'world'
  }
  YT.Game.battle = battle
  YT.Game.state = 'battle'
  // Two frames with the same finished battle must still give only one card or one end.
  frame()
  frame()
  return { YT, wait, events }
}

test.each([
  ['a flight', 'flee', false, 800, ['end flee', '成功逃走了！']],
  ['a victory waits for the player', 'win', false, 9000, ['card win']],
  ['a victory under auto-battle does not', 'win', true, 1920, ['card win', 'end win']],
] as const)('%s', async (_, result, autoFight, ms, told) => {
  const { wait, events } = await afterBattle(ended(result), autoFight)
  wait(ms - 1)
  expect(events).toEqual(told.slice(0, result === 'flee' ? 0 : 1))
  wait(1)
  expect(events).toEqual(told)
})

test.each(['flee', 'win'] as const)('a result (%s) never ends the next battle', async (result) => {
  const { YT, wait, events } = await afterBattle(ended(result), true)
  // The new battle comes before any wait, so whatever was planned for the old one, its card
  // included, has to notice that its battle is gone.
  YT.Game.battle = standIn<Battle>({ phase: 'command' })
  wait(5000)
  expect(events).toEqual([])
})
