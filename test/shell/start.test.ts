/*
 * Runs the whole game in a window of its own and looks at it from outside: the loading layer as
 * time passes, the place of the stage and the size of its canvas, and the save on leaving the
 * page. Each test gets its window from holdGame, and closeGames runs after it.
 */
import { afterEach, expect, test } from 'vitest'
import { closeGames, holdGame, keyboard } from '../harness'
import { hero } from '../rules/characters'

afterEach(closeGames)

test('the loading screen invites, leaves by itself and is gone', async () => {
  const { window, wait } = await holdGame()
  const layer = window.document.getElementById('loading')
  // The waits add up, so the looks are at 0, 800, 3000 and 3600 ms. The layer is fetched once,
  // which keeps its class and text readable after it has left the document.
  const seen = [0, 800, 2200, 600].map((ms) => {
    wait(ms)
    return `${layer?.className} ${layer?.querySelector('.ld-tip')?.textContent} ${layer?.isConnected}`
  })
  expect(seen).toEqual([
    ' 正在绘制三界… true',
    'ready 点击继续 true',
    'ready hide 点击继续 true',
    'ready hide 点击继续 false',
  ])
})

test('an early key closes it without an invitation', async () => {
  const { window, wait } = await holdGame()
  const layer = window.document.getElementById('loading')
  wait(200)
  keyboard('keydown', 'x', window)
  wait(5000)
  // Had the invitation come up at some point, the class would also contain ready.
  expect([layer?.className, layer?.isConnected]).toEqual(['hide', false])
})

test.each([
  ['a phone', 390, 844, 3, [0, 75], 1],
  ['a window of the very size', 540, 960, 1, [0, 0], 1],
  ['a desktop', 1920, 1080, 1, [656, 0], 1],
  ['a dense desktop', 1920, 1080, 2, [656, 0], 2],
  ['a low window', 1000, 840, 2, [263, 0], 1],
])('%s shows the whole stage', async (_, width, height, devicePixelRatio, place, q) => {
  const { window, YT } = await holdGame({
    width,
    height,
    before: (window) => Object.defineProperty(window, 'devicePixelRatio', { value: devicePixelRatio }),
  })
  const box = window.document.getElementById('stage')?.getBoundingClientRect()
  // The stage keeps its 540 to 960 shape and is centred. On the desktop the scale is 1080 / 960 =
  // 1.125, the width 607.5, and (1920 - 607.5) / 2 rounds to 656.
  expect([Math.round(box?.left ?? -1), Math.round(box?.top ?? -1)]).toEqual(place)
  expect(YT.Game.perf.report().canvas).toEqual({ width: 540 * q, height: 960 * q, scale: q })
  // A scale set by hand replaces the derived one in every row: 540 * 1.5 = 810.
  YT.RenderOpts.setRenderScale(1.5)
  YT.Game.applyDisplayOpts()
  expect(YT.Game.perf.report().canvas).toEqual({ width: 810, height: 1440, scale: 1.5 })
})

test('a hidden page saves the game that was played, and nothing before one was', async () => {
  const { window, YT } = await holdGame()
  const saves: unknown[] = []
  // The stub notes its argument and, as push returns the new length, answers true.
  YT.Game.saveGame = (silent) => saves.push(silent) > 0
  window.dispatchEvent(new Event('pagehide'))
  YT.Game.player = hero()
  window.dispatchEvent(new Event('pagehide'))
  expect(saves).toEqual([true])
})
