/*
 * Checks how the effect list manages its records: how long they live, when they are refused, in
 * which order they call back, and how banners and texts are placed. Time passes just by
 * `fx.update`, so the tests step through it by hand.
 */
import { afterEach, expect, test } from 'vitest'
import { FXOpts, fx, Quality } from '../../src/core'
import { chance, errorsOf } from '../harness'

afterEach(() => {
  fx.clear()
  FXOpts.resetAll()
  localStorage.clear()
})

const nothing = () => {}
const plain = (life?: number) => fx.add({ draw: nothing, life })

test('lives are kept within bounds, and a long frame ages by a tenth of a second', () => {
  // A life of 0 counts as 1 second; others are held between 0.05 and 6.
  expect([0, 10, 0.01].map((life) => plain(life).life)).toEqual([1, 6, 0.05])
  const late = fx.add({ draw: nothing, delay: 0.3, life: 1 })
  fx.update(0.5)
  // The clock starts at -0.3, and the half second counts as 0.1, which leaves -0.2.
  expect(late.t).toBeCloseTo(-0.2)
})

test('a full screen refuses decoration but never what tells the player something', () => {
  while (fx.list.length < Quality.cap('fxMax')) plain()
  expect(plain().dead).toBe(true)
  // An effect with `onDone` is admitted too: somebody waits for that call, and refusing the record
  // would leave them waiting.
  const told = [fx.text(0, 0, '-128'), fx.banner('破浪'), fx.add({ draw: nothing, onDone: nothing })]
  expect(told.map((record) => fx.list.includes(record))).toEqual([true, true, true])
})

test('with skill effects off, a hit is still timed', () => {
  FXOpts.set('skillFx', false)
  let [drawn, hits] = [0, 0]
  // The record stays in the list for the sake of `onHit`, although its drawing is skipped. The
  // next one has no such callback and is refused.
  fx.add({ deco: true, life: 0.05, draw: () => drawn++, onHit: () => hits++ })
  expect(fx.add({ deco: true, draw: nothing }).dead).toBe(true)
  fx.draw(new OffscreenCanvas(1, 1).getContext('2d') as unknown as CanvasRenderingContext2D)
  fx.update(0.1)
  expect([drawn, hits]).toEqual([0, 1])
})

test('effects that end together call back newest first, and one that fails stops none', () => {
  const ended: string[] = []
  const ending = (name: string, onDone: () => void = nothing) =>
    fx.add({
      life: 0.05,
      draw: nothing,
      onDone() {
        // The name is noted before the callback may throw, so the failing effect appears in the
        // list too. The one marked dead beforehand leaves without calling back.
        ended.push(name)
        onDone()
      },
    })
  ending('old')
  ending('broken', () => {
    throw new Error('broken')
  })
  ending('dead').dead = true
  const errors = errorsOf(() => fx.update(0.1))
  expect(ended).toEqual(['broken', 'old'])
  expect([errors.length, fx.list.length]).toEqual([1, 0])
})

test('banners stack upwards and move down when the first one ends', () => {
  const canvas = document.createElement('canvas')
  canvas.width = 540
  canvas.height = 960
  const ctx = canvas.getContext('2d', { willReadFrequently: true })
  if (!ctx) throw new Error('no canvas')
  /** The rows of the rules beside the names, 28 pixels below the middle of each. */
  const rows = () => {
    ctx.clearRect(0, 0, 540, 960)
    fx.draw(ctx, 540, 960, 'front')
    // One pixel column, 100 to the left of the centre, crosses the rules. Faint pixels are
    // dropped, and the first row of each inked run is turned back into the middle of its banner.
    const column = ctx.getImageData(270 - 100, 0, 1, 960).data
    const inked = Array.from({ length: 960 }, (_, y) => y).filter((y) => (column[4 * y + 3] ?? 0) > 120)
    return inked.filter((y) => !inked.includes(y - 1)).map((y) => y + 1 - 28)
  }
  fx.banner('一', '#ffffff', { life: 1 })
  fx.banner('二', '#ffffff', { life: 2 })
  fx.banner('三', '#ffffff', { life: 2 })
  // Seven steps of 0.1, because one long update would count as a single tenth. The first banner
  // stands lowest, at 288. After 1.1 seconds it is gone, and the other two have each come down by
  // 50.
  for (let i = 0; i < 7; i++) fx.update(0.1)
  expect(rows()).toEqual([188, 238, 288])
  for (let i = 0; i < 4; i++) fx.update(0.1)
  expect(rows()).toEqual([238, 288])
  fx.clearBanners()
  expect(fx.list).toEqual([])
})

test('texts on one target are set apart', () => {
  const low = chance(0, () => fx.text(100, 100, -1))
  const high = chance(0.999999, () => fx.text(100, 100, '-1'))
  // The lowest draw puts a text 10 pixels to the left, the highest 10 to the right.
  expect([low.x, low.y]).toEqual([90, 95])
  expect(high.x).toBeCloseTo(110, 3)
})
