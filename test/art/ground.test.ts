/*
 * Checks tiles, clouds, mist, light shafts, water and portals, partly by pixels and partly by the
 * calls a painter makes. `copies` swaps `drawImage` for a recorder, which gives exact places and
 * strengths where pixels would blur them. `view` supplies a fresh black screen, so whatever is lit
 * was painted. Quality is a global setting that decides how many pictures are drawn, which is why
 * it is set back to high after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Art } from '../../src/art'
import type { Land } from '../../src/art/scenery/land'
import { context, hash2, canvas as newCanvas, Quality } from '../../src/core'

type Ctx = CanvasRenderingContext2D

afterEach(() => {
  Quality.set('high')
  vi.restoreAllMocks()
})

function view(color = '#000'): Ctx {
  const ctx = context(newCanvas(540, 960))
  ctx.fillStyle = color
  ctx.fillRect(0, 0, 540, 960)
  return ctx
}

const pixel = (picture: HTMLCanvasElement, x: number, y: number) => [
  ...context(picture).getImageData(x, y, 1, 1).data.slice(0, 3),
]

/** Whether anything was painted on a black view in this box. */
const isLit = (ctx: Ctx, x: number, y: number, w: number, h: number) =>
  ctx.getImageData(x, y, w, h).data.some((value, i) => i % 4 < 3 && value > 0)

/** Where the middles of the pictures lie that a painter copies to the view, how wide and how strong they are. */
function copies(paint: (ctx: Ctx) => void) {
  const ctx = view()
  const seen: { x: number; y: number; w: number; alpha: number }[] = []
  // Replaces the copying, so nothing reaches the view. It reads the first three arguments and
  // takes each picture at its own size: one 168 wide at x = -334 has its middle at -250.
  vi.spyOn(ctx, 'drawImage').mockImplementation((picture: CanvasImageSource, x: number, y: number) => {
    const { width, height } = picture as HTMLCanvasElement
    seen.push({ x: x + width / 2, y: y + height / 2, w: width, alpha: ctx.globalAlpha })
  })
  paint(ctx)
  // A painter that fades or blends has to set both back, or what is drawn next would be tinted.
  expect([ctx.globalAlpha, ctx.globalCompositeOperation]).toEqual([1, 'source-over'])
  return seen
}

// biome-ignore format: a table
test.each([
  ['bone',      20, 21, [217, 209, 183]],
  ['coral',     24, 17, [223, 159, 153]],
  ['darkslate',  7, 20, [ 94,  97,  99]],
  ['dirt',      27, 19, [158, 123,  78]],
  ['gravel',    17, 22, [168, 141, 103]],
  ['lava',      22, 12, [255, 181,  75]],
  ['sha',        2,  6, [201, 176, 106]],
])('what is strewn over %s lies where players know it', (kind, x, y, color) => {
  // A precision of -1 allows a deviation of less than 5 in each channel, so 217 accepts 213 to
  // 221.
  expect(pixel(Art.tile(kind, 9), x, y)).toEqual(color.map((channel) => expect.closeTo(channel, -1)))
})

test('ground of an unknown kind is a meadow, as bright as its variant says', () => {
  const MEADOW = [0x6f, 0xa3, 0x4e]
  // Variant 15 shows the plain meadow colour, from which the steps below are counted.
  expect(pixel(Art.tile('zzzzz', 15), 0, 0)).toEqual(MEADOW)
  // How many steps of 2.2 % the first variant goes towards white depends on the length of the name.
  const steps = (kind: string) => Math.round(((pixel(Art.tile(kind), 0, 0)[2] ?? 0) - 0x4e) / (0.022 * (255 - 0x4e)))
  expect([steps('zzzzz'), steps('zzz')]).toEqual([3, 4])
  const pixels = (kind: string) => context(Art.tile(kind, 3)).getImageData(0, 0, 32, 32).data
  // Both names have eleven letters, so their brightness agrees and any difference would come from
  // `constructor` being found on a plain object.
  expect(pixels('constructor')).toEqual(pixels('elevenchars'))
})

test('clouds drift over the map with their shadows below them', () => {
  const clouds = (t: number, camX = 0, camY = 0) => copies((ctx) => Art.drawClouds(ctx, camX, camY, 540, 960, t))
  const shadows = (t: number) => copies((ctx) => Art.drawCloudShadows(ctx, 0, 0, 540, 960, t))
  const places = (list: { x: number; y: number }[], dx = 0, dy = 0) => list.map(({ x, y }) => [x + dx, y + dy])
  expect(clouds(0)[0]).toMatchObject({ x: -250, w: 168 })
  // A shadow lies straight below its cloud, 34 pixels down, at the same moment.
  expect(places(shadows(30))).toEqual(places(clouds(30), 0, 34))
  // Moving the camera right and down shifts the clouds left and up by the same amount.
  expect(places(clouds(30, 7, 40))).toEqual(places(clouds(30), -7, -40))
  // After 900 seconds every cloud has come round some whole times.
  expect(places(clouds(930))).toEqual(places(clouds(30)))
})

/**
 * A minimal map. Id and size stay fixed so that places which depend on them can be repeated.
 */
const land = (def: Land['def'], more: Partial<Land> = {}): Land => ({ id: 'abcd', w: 40, h: 30, def, ...more })

/** All the mist of a map, seen at once. */
const mist = (def: Land['def'], t = 7) =>
  copies((ctx) => Art.drawGroundMist(ctx, land(def), -700, -1700, 3000, 4000, t)).map((puff) => ({
    ...puff,
    x: puff.x - 700,
    y: puff.y - 1700,
  }))

test('the mist keeps its places, many of them above the map', () => {
  const heights = mist({ tint: 'ghost', weather: { fog: 1 } }, 0).map(({ y }) => y)
  const places = [648, -275, 614, -749, -174, -584, -652, -414, 158, -348, 210, -234]
  // A precision of -0.5 allows about 1.6 pixels either way. Eight of the twelve heights are
  // negative, which is above the upper edge of the map.
  expect(heights).toEqual(places.map((y) => expect.closeTo(y, -0.5)))
})

// biome-ignore format: a table
test.each([
  ['fog',                 { tint: 'ghost', weather: { mist: 0.1, fog: 0.55 } }, 7, 3],
  ['the place',           { tint: 'ghost' },                                    9, 5],
  ['a trace of mist',     { tint: 'sea', weather: { mist: 0.01 } },             6, 3],
  ['no place',            { tint: 'constructor' },                              0, 0],
  ['a place unnamed',     {},                                                   0, 0],
])('%s decides how much mist there is, and the device', (_, def, high, mobile) => {
  // Relies on high quality, which the hook at the top restores after the previous row has switched
  // to mobile.
  expect(mist(def)).toHaveLength(high)
  Quality.set('mobile')
  expect(mist(def)).toHaveLength(mobile)
})

test('light falls through the clouds, most of it in heaven', () => {
  const shafts = (tint?: string, t = 11) => copies((ctx) => Art.drawLightShafts(ctx, land({ tint }), 0, 0, 540, 960, t))
  const strength = (tint?: string) => shafts(tint)[0]?.alpha ?? 0
  // Both strengths are read at the same t, so their ratio is that of the two places, about 2.08.
  expect(strength('heaven') / strength()).toBeCloseTo(1.25 / 0.6, 2)
  expect(strength('constructor')).toBe(strength())
  // The number of shafts must not change with time, even if their places do.
  expect([shafts('heaven', 2), shafts('heaven', 20)].map((seen) => seen.length)).toEqual([3, 3])
  Quality.set('mobile')
  expect(shafts('heaven')).toHaveLength(2)
})

/** The surface of a map that is all water but for some squares, four by four. */
function lake(island: [x: number, y: number][], t = 0): Ctx {
  // One entry for each square, row by row, 1 for water and 0 for land. The island [2, 0] clears
  // index 2.
  const waterMask = new Uint8Array(16).fill(1)
  for (const [x, y] of island) waterMask[4 * y + x] = 0
  const ctx = view()
  Art.drawWaterSurface(ctx, land({}, { w: 4, h: 4, waterMask }), 0, 0, 540, 960, t)
  return ctx
}

test('foam washes the shores of a map, not its edges', () => {
  // The upper rim of each square carries foam or nothing: highlights begin lower.
  const rim = (ctx: Ctx, x: number, y: number) => isLit(ctx, 32 * x + 8, 32 * y, 16, 5)
  // With water everywhere, the top row borders on nothing but the edge of the map and must stay
  // dark.
  expect(rim(lake([]), 2, 0)).toBe(false)
  expect(rim(lake([[2, 0]]), 2, 1)).toBe(true)
  // This square touches the island at a corner only, which makes no shore.
  expect(rim(lake([[2, 0]]), 1, 1)).toBe(false)
  const dry = view()
  // A map without a water mask gets no surface at all.
  Art.drawWaterSurface(dry, land({}), 0, 0, 540, 960, 0)
  expect(isLit(dry, 0, 0, 540, 960)).toBe(false)
})

test('the light on a sea costs hardly more paths than on a pond, and each ring is its own', () => {
  const ctx = view()
  const [fill, stroke, begin] = (['fill', 'stroke', 'moveTo'] as const).map((name) => vi.spyOn(ctx, name))
  // Water with land sprinkled in wherever the hash is a multiple of 8, so there are many shores to
  // paint among the 1600 squares.
  const waterMask = Array.from({ length: 1600 }, (_, i) => Number(hash2(i, 5) % 8 > 0))
  Art.drawWaterSurface(ctx, land({}, { w: 40, h: 40, waterMask }), 0, 0, 540, 960, 3)
  // The limit is far below the number of squares in view, so painting square by square would break
  // it.
  expect(fill?.mock.calls.length).toBeLessThan(40)
  // Each stroke may hold one start point; rings gathered into a single path would give more starts
  // than strokes.
  expect(stroke?.mock.calls.length).toBe(begin?.mock.calls.length)
})

test('a portal without a palette shines in the colours of one that names none', () => {
  const pixels = (palette?: null | object) => {
    const ctx = view()
    Art.drawPortal(ctx, 100, 100, 1, palette)
    return ctx.getImageData(70, 40, 60, 90).data.join()
  }
  expect([pixels(null), pixels()]).toEqual([pixels({}), pixels({})])
})

test('portals keep their gradients for the context that they shine on, 64 at the most', () => {
  const ctx = view()
  const made = vi.spyOn(ctx, 'createRadialGradient')
  const glowsMade = (ring: string, on = ctx) => {
    // Counts the radial gradients that one portal adds. The spy watches `ctx` alone, so calls for
    // another context return 0.
    const before = made.mock.calls.length
    Art.drawPortal(on, 100, 100, 0, { ring })
    return made.mock.calls.length - before
  }
  expect([glowsMade('#000001'), glowsMade('#000001')]).toEqual([1, 0])
  // Drawing on a second context discards what was kept for the first, hence the new gradient in
  // the next line.
  glowsMade('#000001', view())
  expect(glowsMade('#000001')).toBe(1)
  // Two gradients for each portal: with the 33rd the eldest two are gone.
  for (let i = 2; i <= 32; i++) glowsMade(`#0000${i + 10}`)
  expect(glowsMade('#000001')).toBe(0)
  glowsMade('#000099')
  // `#000001` is gone although it was used just before the 33rd ring came, so age since creation
  // decides and not the last use.
  expect([glowsMade('#000099'), glowsMade('#000001')]).toEqual([0, 1])
})
