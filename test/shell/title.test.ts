/*
 * Draws the title background on fresh canvases and judges it by its pixels, or by whether text was
 * written. The lettering is kept between calls until letterAnew drops it, so a first and a later
 * drawing can differ in work but should not in looks.
 */
import { expect, test, vi } from 'vitest'
import { canvas, context, letterAnew } from '../../src/core'
import { drawTitleBG } from '../../src/shell/title'

test('the first frame looks like the next ones, but for the petals that drift', () => {
  const frame = () => {
    const ctx = context(canvas(540, 960))
    drawTitleBG(ctx, 0, true)
    return ctx.getImageData(0, 0, 540, 960).data
  }
  const [first, next] = [frame(), frame()]
  // Every pixel has four channels, and differences of up to 3 are ignored.
  const changed = first.filter((channel, i) => Math.abs(channel - (next[i] ?? 0)) > 3)
  expect(changed.length / first.length).toBeLessThan(0.005)
})

test('the moon stands in the night, with golden lettering on the title only', () => {
  const ctx = context(canvas(540, 960))
  const look = (hasLettering: boolean) => {
    drawTitleBG(ctx, 0, hasLettering)
    const lettering = ctx.getImageData(90, 120, 360, 110).data
    // Index i is a red channel and i + 2 the blue of the same pixel, so the length counts golden
    // pixels.
    const golden = lettering.filter((red, i) => i % 4 === 0 && red > 200 && red - (lettering[i + 2] ?? 0) > 60)
    return { moon: [...ctx.getImageData(421, 396, 1, 1).data], golden: golden.length }
  }
  // Both looks share one canvas, so the second also shows that the background covers the earlier
  // lettering.
  const [title, create] = [look(true), look(false)]
  expect(title.moon[0]).toBeGreaterThan(240)
  expect(title.golden).toBeGreaterThan(1000)
  expect(create.golden).toBeLessThan(50)
})

test('the title is lettered once, and again when the game’s face comes late', () => {
  const written = vi.spyOn(CanvasRenderingContext2D.prototype, 'fillText')
  const letters = () => {
    written.mockClear()
    drawTitleBG(context(canvas(540, 960)), 0, true)
    return written.mock.calls.length > 0
  }
  // Earlier tests may have left lettering behind, so it is dropped before the first count.
  letterAnew()
  expect([letters(), letters()]).toEqual([true, false])
  letterAnew()
  expect(letters()).toBe(true)
})
