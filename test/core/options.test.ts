import { afterEach, expect, test, vi } from 'vitest'
import { BakeBudget, Bakes, CachePins, FXOpts, PerfTrace, Quality, RenderStats } from '../../src/core'
import type { Maps } from '../../src/map/maps'
import { YT } from '../../src/namespace'
import type { World } from '../../src/world/world'
import { closeGames, openGame, standIn } from '../harness'

afterEach(() => {
  closeGames()
  delete YT.Map
  delete YT.World
})

test('switches load by their truth value and forget strangers', async () => {
  const stored = { lxy_fxopts: '{"water":0,"mist":"","cloud":1,"bogus":false,"constructor":0}' }
  // This `FXOpts` belongs to the opened game and hides the imported one, which was loaded before
  // these stored values existed.
  const { FXOpts } = (await openGame({ stored })).YT
  const off = Object.keys(FXOpts.all()).filter((name) => !FXOpts.on(name))
  expect(off).toEqual(['water', 'mist'])
  // An unknown name counts as switched on, but it does not join the 14 switches, and neither does
  // `constructor`.
  expect([FXOpts.on('bogus'), Object.keys(FXOpts.all()).length]).toEqual([true, 14])
})

test('animated panels start off on a phone, until the player has chosen', async () => {
  const phone = await openGame({ width: 390 })
  expect([phone.YT.FXOpts.on('uiAnim'), phone.YT.Quality.get()]).toEqual([false, 'mobile'])
  expect(phone.document.documentElement.classList.contains('no-ui-anim')).toBe(true)
  phone.YT.FXOpts.set('uiAnim', true)
  // The second game gets no stored values from the test; it finds the choice made in the first,
  // which outranks the default for narrow screens.
  expect((await openGame({ width: 390 })).YT.FXOpts.on('uiAnim')).toBe(true)
})

test('a switch empties every cache that shows it, even when one fails', () => {
  const forgetFigures = vi.fn()
  const clearChunks = vi.fn(() => {
    throw new Error('no map')
  })
  Object.assign(YT, { World: standIn<World>({ forgetFigures }), Map: { clearChunks } })
  vi.spyOn(console, 'error').mockImplementation(() => {})
  expect(FXOpts.toggle('skillFx')).toBe(false)
  // The map throws when it is cleared, yet the figures must still be forgotten, or they would go
  // on showing the old setting.
  expect([clearChunks.mock.calls.length, forgetFigures.mock.calls.length]).toEqual([1, 1])
})

test('render options', async () => {
  const { RenderOpts } = (await openGame({ stored: { lxy_render_opts: '{"fpsCap":30.7,"canvasMode":7}' } })).YT
  // A fractional cap is cut to 30, and values that make no sense fall back to the defaults.
  expect([RenderOpts.fpsCap, RenderOpts.canvasMode, RenderOpts.renderScale]).toEqual([30, 'default', 0])
  RenderOpts.setRenderScale('wide')
  RenderOpts.setCanvasMode('both')
  expect([RenderOpts.renderScale, RenderOpts.ctxOptions()]).toEqual([0, { alpha: false, desynchronized: true }])
})

test('a new tier clears the ground and tells everyone, a strange one nobody', () => {
  const [clearChunks, listener] = [vi.fn(), vi.fn()]
  YT.Map = standIn<Maps>({ clearChunks })
  Quality.onChange(listener)
  // Picks the tier that is not in force, so that setting it is a real change. Setting it again,
  // like the unknown `ultra`, must bring no further call.
  const other = Quality.high() ? 'mobile' : 'high'
  expect([Quality.set('ultra'), Quality.set(other), Quality.set(other)].at(-1)).toBe(other)
  expect([clearChunks.mock.calls.length, listener.mock.calls]).toEqual([1, [[other]]])
})

test('a slow frame builds less, and what it uses is not evicted', () => {
  // Up to 14 ms a frame may build 3 pictures, up to 20 ms 2, beyond that 1. The last value stays
  // in force, which is why the second `allow` below is refused and counted as a skip.
  const limits = [0, 14, 14.5, 20, 20.01].map((ms) => {
    BakeBudget.adapt(ms)
    return BakeBudget.frameLimit
  })
  expect(limits).toEqual([3, 3, 2, 2, 1])
  RenderStats.reset()
  BakeBudget.beginFrame()
  CachePins.pin('chunk', '1,2')
  expect([BakeBudget.allow(), BakeBudget.allow(), RenderStats.bakeBudgetSkips]).toEqual([true, false, 1])
  // While a frame is running, `openFrame` cannot open another and answers false. Once it has
  // ended, a new one opens, the pin is gone and the budget is fresh. `closeFrame` gets that true
  // handed back.
  expect([BakeBudget.openFrame(), CachePins.has('chunk', '1,2')]).toEqual([false, true])
  BakeBudget.endFrame()
  expect([BakeBudget.openFrame(), CachePins.has('chunk', '1,2'), BakeBudget.allow()]).toEqual([true, false, true])
  BakeBudget.closeFrame(true)
})

test('a full cache forgets the oldest picture, but none that this frame has built or shown', () => {
  const cache = new Bakes<string>('test', 2, 1)
  const frame = (...names: string[]) => {
    BakeBudget.beginFrame()
    for (const name of names) cache.once(name, () => name)
    BakeBudget.endFrame()
    return [...cache.entries.keys()].join('')
  }
  // Room is for 2, but the first frame keeps all 3 that it built. In the second, `b` is shown and
  // `d` is built, so `a` and `c` have to go.
  expect([frame('a', 'b', 'c'), frame('b', 'd'), frame('e')]).toEqual(['abc', 'bd', 'e'])
})

test('the recorder finds the frames that stutter', () => {
  const frame = (raw: number) => PerfTrace.sample({ raw, work: 4, logic: 1, draw: 3, present: raw - 4 })
  // Recorded while the recorder is off, so it must not count among the 20.
  frame(500)
  PerfTrace.enabled = true
  for (let i = 1; i <= 20; i++) frame(i % 10 === 0 ? 80 : 16)
  PerfTrace.enabled = false
  // Frames 10 and 20 take 80 ms, which makes two hitches 10 frames apart. Their present time is 80
  // - 4 = 76; ordinary frames with 12 do not enter that average.
  expect(PerfTrace.summary()).toMatchObject({ n: 20, hitches: 2, workAvg: 4, presentAvg: 76, gapMedian: 10 })
})
