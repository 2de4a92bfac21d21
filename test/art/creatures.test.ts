/*
 * Paints creatures on small canvases and checks the pixels, so the drawing code can change freely
 * while its pictures keep their promises. Most tests go through `drawn`, which gives the raw
 * pixels of one figure, and `differences`, which turns two such pictures into a list of places in
 * figure units. An empty list means two records look alike; a long one proves that a part, pose or
 * marking really showed. The later tests cover failed drawings, portraits and the measuring behind
 * them, where spies on the canvas prototype forge or count pixel reads.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Art } from '../../src/art'
import { bodyPath } from '../../src/art/figures/creature/body'
import type { CreaturePose, CreatureSpec } from '../../src/art/figures/creature/spec'
import { canvas, context } from '../../src/core'
import { DATA } from '../../src/data'

// Two tests spy on the prototype that the pixel helpers here read through, so a spy left in place
// would reach into the tests after it.
afterEach(() => vi.restoreAllMocks())

const [W, H] = [180, 200]

interface Moment {
  t?: number
  boss?: boolean
  pose?: CreaturePose
}

/** The pixels of a creature at scale 2, its feet at (90, 160). Records may name parts that nobody paints. */
function drawn(spec: object, { t = 0, boss = false, pose }: Moment = {}): Uint8ClampedArray {
  const ctx = context(canvas(W, H))
  Art.creature(ctx, 90, 160, spec as CreatureSpec, t, 2, boss, pose)
  return ctx.getImageData(0, 0, W, H).data
}

/** Where two pictures differ, in units of the figure. */
function differences(a: Uint8ClampedArray, b: Uint8ClampedArray): [x: number, y: number][] {
  const places = new Set<number>()
  a.forEach((value, i) => {
    // The index counts channels, four to a pixel, so 4 to 7 all give pixel 1. The set keeps a
    // pixel once even if several of its channels differ.
    if (value !== b[i]) places.add(i >> 2)
  })
  // Takes the middle of the pixel, moves the origin to the feet and undoes the scale of 2: the
  // pixel at column 100, row 150 becomes (5.25, -4.75). Negative y is above the ground.
  return [...places].map((p) => [((p % W) + 0.5 - 90) / 2, (Math.floor(p / W) + 0.5 - 160) / 2])
}

/** Nobody paints a part of this kind, though every plain object has a member of this name. */
const odd = { type: 'constructor', shape: 'constructor' }
const none = { type: 'none' }
/**
 * The sizes an empty record falls back to, written out. The first row of the table below compares
 * the two, so a changed default has to be changed here too.
 */
const full = { body: { w: 26, h: 18, color: '#9A7A55' }, head: { r: 9, x: 0, y: -11.16 }, eyes: { n: 2, size: 2.6 } }

// biome-ignore format: tables
test.each([
  ['an empty record',       {},                                                                    full],
  ['sizes of 0',            { body: { w: 0, h: 0 }, head: { r: 0 }, eyes: { size: 0 } },           {}],
  ['counts of 0',           { legs: { n: 0 }, spikes: {} },                                        {}],
  ['odd body and head',     { body: odd, head: odd },                                              {}],
  ['an odd marking',        { pattern: odd.type },                                                 {}],
  ['odd ornaments',         { ears: odd, horns: odd, feature: odd.type, mouth: odd.type },         {}],
  ['no parts, on purpose',  { ears: none, horns: none, tail: none, wings: none, aura: none.type }, {}],
  ['an odd tail',           { tail: odd },                                                         { tail: { type: 'thin' } }],
  ['an odd aura',           { aura: odd.type },                                                    { aura: 'holy' }],
  ['three legs',            { legs: { n: 3 } },                                                    { legs: {} }],
])('%s: the stated fallback', (_, spec, same) => {
  // Both records must give identical pixels, down to the last channel. Comparing with an empty
  // list makes a failure print the places that differ.
  expect(differences(drawn(spec), drawn(same))).toEqual([])
})

// biome-ignore format: tables
test.each([
  ['no eyes',              { eyes: { n: 0 } },                             {}],
  ['a head on the ground', { head: { y: 0 } },                             {}],
  ['an odd tail',          { tail: odd },                                  {}],
  ['odd wings',            { wings: odd },                                 {}],
  ['four legs',            { legs: { n: 4 } },                             { legs: { n: 2 } }],
  ['a crest with a beak',  { head: { shape: 'crest' }, beak: '#E8A22B' },  { head: { shape: 'crest' } }],
])('%s: not taken for the default', (_, spec, other) => {
  // The opposite of the table above: a 0 or an unknown type here must change the picture. More
  // than 20 differing pixels are asked for, so a stray one does not count as proof.
  expect(differences(drawn(spec), drawn(other)).length).toBeGreaterThan(20)
})

test('markings end where the body does', () => {
  const ctx = context(canvas(W, H))
  // The same scale and origin that `drawn` uses, so that the path built below lies exactly over
  // the painted bodies.
  ctx.setTransform(2, 0, 0, 2, 90, 160)
  const size = { w: 40, h: 36 }
  for (const shape of Art.Creature.BODY_SHAPES) {
    const body = { ...size, shape }
    const marked = (pattern: string) => drawn({ body, pattern, patternColor: '#FF00FF' })
    // Runes serve as the picture to compare with, because body and outline are the same in both
    // and cancel out. What remains belongs to one of the two markings.
    const carved = marked('runes')
    // Leaves the outline as the current path of `ctx`. It stays valid through the inner loop
    // because `drawn` paints on a canvas of its own each time.
    bodyPath(ctx, body, size.w, size.h)
    // One figure unit is two pixels here, so the stroke test below tolerates a pixel on either
    // side of the outline, where edges are smoothed.
    ctx.lineWidth = 1
    for (const pattern of ['stripes', 'spots', 'flame', 'rosette', 'scales']) {
      const places = differences(carved, marked(pattern))
      const outside = places.filter(([x, y]) => {
        // The hit tests take plain canvas pixels and ignore the transform for the point, so figure
        // units are turned back: x = 5.25 becomes 100.5.
        const at = [90 + 2 * x, 160 + 2 * y] as const
        return !ctx.isPointInPath(...at) && !ctx.isPointInStroke(...at)
      })
      // Shape and pattern stand on both sides merely to name the failing pair. The count guards
      // against a marking that is not painted at all and so could not stick out.
      expect([shape, pattern, outside, places.length > 30]).toEqual([shape, pattern, [], true])
    }
  }
})

test('whatever a creature does, its shadow stays on the ground', () => {
  const spec = { body: { w: 50, h: 30 } }
  const rest = drawn(spec)
  const moments: Moment[] = [
    { t: 0.8 },
    { t: 0.2, pose: { moving: true } },
    { pose: { cast: 1 } },
    { t: 0.1, pose: { hurt: 1 } },
    { pose: { downed: 1 } },
  ]
  for (const moment of moments) {
    const moved = differences(rest, drawn(spec, moment))
    // Makes sure the moment changed the picture; a pose without effect would pass the check below
    // for nothing.
    expect(moved.length).toBeGreaterThan(100)
    // The shadow reaches 11 below the feet; the body ends at 1 and sinks by 3 in a defeat.
    expect(moved.filter(([, y]) => y > 6)).toEqual([])
  }
})

/** The narrowest row of solid pixels from the head down to the middle of the body, in units of the figure. */
function neck(ctx: CanvasRenderingContext2D, { body = {}, head = {} }: CreatureSpec, { t, pose }: Moment): number {
  // Pixel rows at scale 2: a head at y = -30 starts at row 100, and a body 20 high has its middle
  // 10 units up, at row 140. That gives 40 rows to look at.
  const [top, end] = [160 + 2 * (head.y ?? 0), 160 - (body.h ?? 0)]
  // Reading an area without height throws, so at least one row is read even when the head sits
  // lower than the middle of the body.
  const rows = Math.max(1, end - top)
  ctx.clearRect(0, 0, W, H)
  // Only body and head are passed on, so that no wing, tail or horn can fill a gap between them.
  Art.creature(ctx, 90, 160, { body, head, eyes: { n: 0 } }, t, 2, false, pose)
  const { data } = ctx.getImageData(0, top, W, rows)
  const solid = (row: number) => {
    const pixels = data.subarray(4 * W * row, 4 * W * (row + 1))
    // Counts pixels whose alpha is above 200, which leaves out soft shadows and glows, and halves
    // the count to get figure units.
    return pixels.filter((value, i) => i % 4 === 3 && value > 200).length / 2
  }
  return Math.min(...Array.from({ length: rows }, (_, row) => solid(row)))
}

test('no spell, breath or step takes a head off its shoulders', () => {
  const ctx = context(canvas(W, H))
  const poses: CreaturePose[] = [{ moving: true }, { cast: 0.5 }, { cast: 1 }, { cast: 1, hurt: 1 }]
  // At rest, breathed out and breathed in.
  const moments = poses.flatMap((pose) => [0, 0.75, 2.24].map((t) => ({ t, pose })))
  // Fewer than 4 units, or 8 solid pixels, counts as a severed head. Names and moments are
  // collected first, so one run reports every species that fails.
  const headless = DATA.MONSTERS.flatMap(({ name, art }) =>
    moments.filter((moment) => neck(ctx, art, moment) < 4).map((moment) => `${name} ${JSON.stringify(moment)}`),
  )
  expect(headless).toEqual([])
})

test('a boss without an aura shines in gold', () => {
  /** Just outside the body. */
  const light = (spec: object) => {
    // The pixel at (126, 142), 18 units to the right of the feet and 9 above them. A default body
    // is 26 wide and ends 13 units from its middle.
    const at = 4 * (W * (160 - 18) + 90 + 36)
    const [red = 0, , blue = 0] = drawn(spec, { boss: true }).slice(at)
    return red > blue ? 'gold' : 'lavender'
  }
  expect([{}, { aura: 'none' }, { aura: 'dark' }].map(light)).toEqual(['gold', 'gold', 'lavender'])
})

test('a colour that stops the drawing leaves nothing behind', () => {
  const ctx = context(canvas(W, H))
  ctx.translate(3, 4)
  ctx.save()
  ctx.translate(30, 40)
  // In the body, its markings, a wing and the head.
  const broken: CreatureSpec[] = [
    { body: { color: '#zzz' } },
    { body: { belly: '#zzz' } },
    { wings: { type: 'butterfly', color2: '#zzz' } },
    { beak: '#zzz', head: { shape: 'beak' } },
  ]
  for (const spec of broken) {
    expect(() => Art.creature(ctx, 90, 160, spec)).toThrow()
    // The translation must still be 3 + 30 = 33, and the shared `_sr` must be null again even
    // though the drawing threw.
    expect([Art._sr, ctx.getTransform().e]).toEqual([null, 33])
  }
  // Takes back the save made by this test. Had a failed drawing left one of its own on the stack,
  // this would restore that instead and the translation would stay at 33.
  ctx.restore()
  expect(ctx.getTransform().e).toBe(3)
})

test('a portrait is filled by its creature, whatever that is built like', () => {
  const color = '#FF00FF'
  const builds: CreatureSpec[] = [
    { body: { w: 90, h: 14, color }, head: { r: 2 } },
    { body: { w: 12, h: 90, color, shape: 'tall' }, head: { r: 2 } },
    { body: { w: 20, h: 20, color }, head: { r: 10, x: 50, y: -60 } },
  ]
  for (const spec of builds) {
    const { data } = context(Art.petAvatar(spec, 100)).getImageData(0, 0, 100, 100)
    // Magenta has much red and no green, so the difference picks out the body colour, shading
    // included, and skips the background.
    const pink = Array.from({ length: 100 * 100 }, (_, p) => p).filter(
      (p) => (data[4 * p] ?? 0) - (data[4 * p + 1] ?? 0) > 90,
    )
    const columns = pink.map((p) => p % 100)
    const rows = pink.map((p) => Math.floor(p / 100))
    const [left, right, top, bottom] = [
      Math.min(...columns),
      Math.max(...columns),
      Math.min(...rows),
      Math.max(...rows),
    ]
    // The gap to each of the four edges, with 99 as the last column and row. At least 7 pixels
    // must stay free.
    expect(Math.min(left, top, 99 - right, 99 - bottom)).toBeGreaterThanOrEqual(7)
    expect(Math.max(right - left, bottom - top)).toBeGreaterThan(70)
    // Centred sideways means equal gaps: columns 10 to 89 add up to 99.
    expect(Math.abs(left + right - 99)).toBeLessThan(5)
  }
})

test('where the browser forges what a page reads of its pictures, creatures are still portraits', () => {
  // Kept before the spy replaces it, since the forged version below still needs a real picture to
  // overwrite.
  const read = CanvasRenderingContext2D.prototype.getImageData
  const forge = vi.spyOn(CanvasRenderingContext2D.prototype, 'getImageData')
  for (const { name, art } of DATA.MONSTERS.filter(({ capture }) => capture)) {
    // Measured with honest pixels, before the forgery is armed for the next single read.
    const { w, h } = Art.measureCreature(art)
    // Noise, which leaves a column at the rim empty.
    forge.mockImplementationOnce(function (this: CanvasRenderingContext2D, ...area) {
      const picture = read.apply(this, area)
      picture.data.forEach((_, i, all) => {
        // Clears the four channels of column 0 and fills the others with a fixed pattern, so the
        // noise is the same in each run.
        all[i] = i % (4 * picture.width) < 4 ? 0 : (97 * i) % 256
      })
      return picture
    })
    // The copy is needed because a measurement is remembered for the record object itself. Passing
    // `art` again would return the honest box and leave the forgery waiting for a later read.
    const usual = Art.measureCreature({ ...art })
    const share = Math.max(w, h) / Math.max(usual.w, usual.h)
    expect(share, name).toBeGreaterThan(0.4)
    expect(share, name).toBeLessThan(1.1)
  }
})

test('a species is measured once for all who show it', () => {
  const read = vi.spyOn(CanvasRenderingContext2D.prototype, 'getImageData')
  const spec: CreatureSpec = { body: { w: 30 } }
  // Two portraits of one record in different sizes; a size of 0 falls back to 76.
  for (const size of [46, 0]) expect(Art.petAvatar(spec, size).width).toBe(size || 76)
  expect(read).toHaveBeenCalledTimes(1)
  // Equal contents in a new object are measured anew, as the memory goes by identity and not by
  // value.
  Art.measureCreature({ ...spec })
  expect(read).toHaveBeenCalledTimes(2)
  expect(Art).toHaveProperty('__creatureBox', Art.measureCreature)
})
