/*
 * Draws heads and weapons at four pixels to the unit and asks for colours at chosen places in
 * figure units. `drawn` bakes a picture and offers three ways to read it: whole, at one point, or
 * by its highest solid row. Where position matters more than colour, the tests use a one-pixel
 * canvas and spy on `fill`, which reveals the transform at the moment of painting. A stored look
 * that is broken must come out exactly like a sound one.
 */
import { expect, test, vi } from 'vitest'
import { Art } from '../../src/art'
import type { PosedLook } from '../../src/art/figures/human/look'
import { baked, canvas, context } from '../../src/core'

const S = 4
const WIDTH = 50 * S
const HEIGHT = 75 * S
/** The centre of a head at rest, in figure units. */
const HEAD = -43.5

type Draw = (ctx: CanvasRenderingContext2D) => void

/** What was drawn, with the feet (or a weapon's grip) at the origin of the figure units. */
function drawn(draw: Draw): { picture: string; at(x: number, y: number): string; top(): number } {
  const made = baked(WIDTH, HEIGHT, (ctx) => {
    // Puts the origin at pixel (100, 280) of a canvas of 200 by 300, which leaves 70 units above
    // the feet and 5 below.
    ctx.translate(25 * S, 70 * S)
    draw(ctx)
  })
  const ctx = context(made)
  return {
    picture: made.toDataURL(),
    at(x, y) {
      const [r = 0, g = 0, b = 0, a] = ctx.getImageData((25 + x) * S, (70 + y) * S, 1, 1).data
      // Packs the channels into one number and pads it, since a pure blue would otherwise read
      // `#ff`. Letters come out small, so expected colours have to be lowered too.
      return a ? `#${((r << 16) | (g << 8) | b).toString(16).padStart(6, '0')}` : 'nothing'
    },
    /** The highest place with more than a gleam of light. */
    top() {
      // Rows are stored from the top, so the first channel that qualifies belongs to the highest
      // row. Without any, the result is -70.25, just above the canvas.
      const first = ctx.getImageData(0, 0, WIDTH, HEIGHT).data.findIndex((value, i) => i % 4 === 3 && value > 120)
      return Math.floor(first / 4 / WIDTH) / S - 70
    },
  }
}

/** A head that keeps still: only a standing figure tilts it. */
const head = (look: PosedLook) =>
  drawn((ctx) => Art.Human.head(ctx, Art.Human.pose({ scale: S, moving: true, ...look })))

/** A look as an old or broken game may have stored it. */
const stored = (look: object): PosedLook => look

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
  // A word that is no colour is dropped and the flag keeps its gold.
  expect(weapon('flag', 'rainbow').at(5, -9)).toBe(Art.PAL.gold.toLowerCase())
  expect(weapon('staff').at(3, -15)).toBe('nothing')
  // Unknown types, and names that each object inherits, must paint nothing instead of throwing.
  for (const type of ['', 'spoon', 'constructor']) expect(weapon(type).picture).toBe(drawn(() => {}).picture)
})

const W = 1.7 // How a hammer leans at rest.
// Each row gives a look, then the place of the grip in figure units and the angle in radians. For
// a raised cast the angle is 1.7 + 0.55 + 0.18 = 2.43.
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
  // Notes where each shape would be filled without painting it, so a canvas of one pixel is
  // enough.
  vi.spyOn(ctx, 'fill').mockImplementation(() => void held.push(ctx.getTransform()))
  Art.Human.weapon(ctx, Art.Human.pose({ ...look, weapon: 'hammer', scale: 2 }))
  const { a, b, e, f } = held[0] ?? new DOMMatrix()
  // `e` and `f` hold the shift in pixels, and halving them undoes the scale of 2.
  expect(e / 2).toBeCloseTo(x, 4)
  expect(f / 2).toBeCloseTo(y, 4)
  // The angle is read from the rotation part of the matrix. This works while it stays below pi;
  // the largest here is 2.6.
  expect(Math.atan2(b, a)).toBeCloseTo(angle, 4)
})

test.each([
  ['no hair style', { hairStyle: null }, { hairStyle: 1 }],
  ['a hat of the style "none"', { outfit: { hat: { style: 'none', col: '#FF0000' } } }, {}],
  ['an unknown hat', { hatColor: '#FF0000', hatStyle: 'constructor' }, { hatColor: '#FF0000', hatStyle: 'daoguan' }],
  [
    'a hat without a colour',
    { outfit: { hat: { style: 'rujin', col: 'red' } } },
    { hatColor: '#2E3B4E', hatStyle: 'rujin' },
  ],
  ['an unknown face', { face: { eyes: 3, brow: '1', mouth: -1, shape: 'constructor' } }, {}],
])('%s is drawn like the default', (_, look, usual) => {
  // Whole pictures are compared, so a fallback that differs in a single pixel fails. The hat with
  // the colour `red` shows that a colour name is not accepted there.
  expect(head(stored(look)).picture).toBe(head(stored(usual)).picture)
})

test('soft caps cover the scalp and leave the forehead free', () => {
  for (const style of ['wujin', 'sengmao'] as const) {
    const monk = head({ hairStyle: 0, outfit: { hat: { style, col: '#3366cc' } } })
    // Two points on the scalp, left and right of the middle, must show the pure colour of the cap.
    expect([monk.at(-5, HEAD - 8), monk.at(5, HEAD - 8)]).toEqual(['#3366cc', '#3366cc'])
    expect(monk.at(0, HEAD - 3.4)).not.toBe('#3366cc')
  }
})

test('a hat leaves no room for the topknot', () => {
  const above = (look: PosedLook) => head({ hairStyle: 1, ...look }).at(3, HEAD - 13.6)
  // Proves first that the topknot covers this point; without it, an empty point under a hat would
  // say nothing.
  expect(above({})).not.toBe('nothing')
  expect(above({ hatColor: '#3366cc', hatStyle: 'rujin' })).toBe('nothing')
})

test('a head ends at its crown, and that of a child grows up from its chin', () => {
  const bald = { hairStyle: 0, hair: '#000000' }
  expect(head(bald).top()).toBeCloseTo(HEAD - 9.2, 0)
  // The chin is at -43.5 + 9.2 = -34.3. A child's head is 1.42 times as high, about 26.1, so its
  // crown is near -60.4 instead of -52.7.
  expect(head({ ...bald, build: { kid: true } }).top()).toBeCloseTo(HEAD + 9.2 - 1.42 * 18.4, 0)
})

test('a drawing that fails leaves the context as it was', () => {
  for (const layer of ['head', 'weapon'] as const) {
    const ctx = context(canvas(1, 1))
    let left = 6
    vi.spyOn(ctx, 'fill').mockImplementation(() => {
      // Six fills succeed and the seventh throws, in the middle of the drawing, when the context
      // has already been changed.
      if (!left--) throw new Error('out of paint')
    })
    expect(() => Art.Human[layer](ctx, Art.Human.pose({ weapon: 'ring', dir: 'left' }))).toThrow('out of paint')
    expect([ctx.getTransform().isIdentity, ctx.lineCap]).toEqual([true, 'butt'])
  }
})
