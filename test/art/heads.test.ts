import { expect, test, vi } from 'vitest'
import { Art } from '../../src/art'
import type { PosedLook } from '../../src/art/figures/human/look'
import { baked, canvas, context } from '../../src/core'

const S = 4
const WIDTH = 50 * S
const HEIGHT = 75 * S

type Draw = (ctx: CanvasRenderingContext2D) => void

/** What was drawn, with the feet (or a weapon's grip) at the origin of the figure units. */
function drawn(draw: Draw): { picture: string; at(x: number, y: number): string } {
  const made = baked(WIDTH, HEIGHT, (ctx) => {
    ctx.translate(25 * S, 70 * S)
    draw(ctx)
  })
  const ctx = context(made)
  return {
    picture: made.toDataURL(),
    at(x, y) {
      const [r = 0, g = 0, b = 0, a] = ctx.getImageData((25 + x) * S, (70 + y) * S, 1, 1).data
      return a ? `#${((r << 16) | (g << 8) | b).toString(16).padStart(6, '0')}` : 'nothing'
    },
  }
}

test.each([
  [undefined, '#D9DEE6'],
  [7, '#F2E6B8'],
  [6, '#F2E6B8'],
  [5, '#E8C878'],
  [3, '#D9DEE6'],
  [1, '#B8BEC4'],
  [-1, '#B8BEC4'],
])('an axe of tier %s is of the metal %s', (tier, metal) => {
  const axe = drawn((ctx) => Art.drawWeapon(ctx, 'axe', S, undefined, tier))
  expect(axe.at(6.2, -6.3)).toBe(metal.toLowerCase())
})

test('a weapon takes its tint where it is a colour, and only known weapons exist', () => {
  const weapon = (type: string, tint?: string) => drawn((ctx) => Art.drawWeapon(ctx, type, S, tint))
  expect(weapon('flag').at(5, -9)).toBe(Art.PAL.gold.toLowerCase())
  expect(weapon('flag', '#3366cc').at(5, -9)).toBe('#3366cc')
  expect(weapon('flag', 'rainbow').at(5, -9)).toBe(Art.PAL.gold.toLowerCase())
  expect(weapon('staff').at(3, -15)).toBe('nothing')
  for (const type of ['', 'spoon', 'constructor']) expect(weapon(type).picture).toBe(drawn(() => {}).picture)
})

const W = 1.7 // How a hammer leans at rest.
test.each<[PosedLook, number, number, number]>([
  [{ phase: 1 }, 13, -16.4, W + 0.05 * Math.sin(1.3)],
  [{ phase: 1, moving: true, dir: 'right' }, 15.8, -16.4 - 3 * Math.sin(1), W + 0.08 * Math.sin(1)],
  [{ atkPose: 1 }, 15.4, -16.4, W + 0.75],
  [{ atkPose: -0.4 }, 13, -16.4, W - 0.3],
  [{ cast: 1, dir: 'up' }, 13, -16.4, W + 0.55 + 0.18],
  [{ downed: 1 }, 13, -11.9, W + 0.9],
])('a hammer follows the hand of %j', (look, x, y, angle) => {
  const ctx = context(canvas(1, 1))
  const held: DOMMatrix[] = []
  vi.spyOn(ctx, 'fill').mockImplementation(() => void held.push(ctx.getTransform()))
  Art.Human.weapon(ctx, Art.Human.pose({ ...look, weapon: 'hammer', scale: 2 }))
  const { a, b, e, f } = held[0] ?? new DOMMatrix()
  expect(e / 2).toBeCloseTo(x, 4)
  expect(f / 2).toBeCloseTo(y, 4)
  expect(Math.atan2(b, a)).toBeCloseTo(angle, 4)
})
