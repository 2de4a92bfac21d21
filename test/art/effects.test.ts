/*
 * Draws effects and gauges on one shared canvas and compares whole pictures as strings. `looks`
 * clears the canvas before each effect, so its result depends on the arguments alone.
 */
import { expect, test } from 'vitest'
import { Art } from '../../src/art'
import { canvas, context } from '../../src/core'

const ctx = context(canvas(260, 300))

function looks(kind: string, color: string, p = 0.3): string {
  ctx.clearRect(0, 0, 260, 300)
  Art.fx(ctx, kind, 130, 180, p, color)
  return ctx.getImageData(0, 0, 260, 300).data.join()
}

/**
 * The picture to tell a painted effect from an empty one. The second test proves that it really
 * holds nothing but zeros.
 */
const blank = looks('unknown', '#FF0000')

/** Elements that have a colour of their own. */
const COLOURED = ['fire', 'seal', 'heal', 'poison', 'wind', 'dark']

test.each(Art.FX_KINDS)('the effect "%s" moves, always in the same way', (kind) => {
  const red = looks(kind, '#FF0000')
  expect(red).not.toBe(blank)
  expect(looks(kind, '#FF0000')).toBe(red)
  expect(looks(kind, '#FF0000', 0.8)).not.toBe(red)
  // Red and green must give the same picture exactly for the kinds listed above, and different
  // ones for the rest.
  expect(looks(kind, '#00FF00') === red).toBe(COLOURED.includes(kind))
  // The very start and end must not throw, nor leave the context changed for the check below.
  for (const p of [0, 0.01, 0.99, 1]) looks(kind, '#FF0000', p)
  expect([ctx.globalAlpha, ctx.globalCompositeOperation, ctx.lineCap]).toEqual([1, 'source-over', 'butt'])
})

test('what is no effect draws nothing', () => {
  expect(looks('constructor', '#FF0000')).toBe(blank)
  expect(blank).toMatch(/^[0,]+$/)
})

test('a gauge fills as far as its ratio, and no further', () => {
  const filled = (ratio: number) => {
    ctx.clearRect(0, 0, 260, 300)
    Art.bar(ctx, 0, 0, 102, 10, ratio, '#FF0000', '#000000')
    // One row through the middle of the gauge. Of its width of 102, 100 pixels can fill, so a
    // ratio of 0.5 gives 50, 7 is held at 100 and NaN counts as 0.
    const row = ctx.getImageData(0, 5, 260, 1).data
    return row.filter((channel, i) => i % 4 === 0 && channel > 100).length
  }
  expect([0, Number.NaN, 0.5, 1, 7].map(filled)).toEqual([0, 0, 50, 100, 100])
})
