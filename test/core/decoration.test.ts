/*
 * Draws the decorative effects on real canvases and measures the pixels, since a position or an
 * offset is visible nowhere else. `middle` turns a drawing into one point, and most tests compare
 * that point with the expected place. Options, storage and the shared effect list are reset after
 * each test.
 */
import { afterEach, expect, test } from 'vitest'
import { baked, canvas, context, ease, FXOpts, fx } from '../../src/core'
import type { FxRecord } from '../../src/core/fx'
import { chance } from '../harness'

afterEach(() => {
  fx.clear()
  FXOpts.resetAll()
  localStorage.clear()
})

const white = '#FFFFFF'
const flight = { x0: 100, y0: 200, x1: 300, y1: 200 }

/**
 * Functions rather than finished records, because an effect joins the list, or is refused, at the
 * moment when it is made.
 */
const decorations: { [name: string]: () => FxRecord } = {
  ring: () => fx.ring(200, 200, white, 40),
  burst: () => fx.burst(200, 200, white),
  impact: () => fx.impact(200, 200, white),
  pillar: () => fx.pillar(200, 200, white, 20, 90),
  slash: () => fx.slash(200, 200, white),
  beam: () => fx.beam(100, 200, 300, 200, white),
  flash: () => fx.flash(),
  projectile: () => fx.projectile(flight),
  omen: () => fx.omen(200, 200, white),
  follow: () => fx.follow(200, 200, white),
}

/** The middle of what an effect draws at a progress from 0 to 1, weighted by its light. */
function middle(record: FxRecord, p: number): { x: number; y: number } {
  const { data } = context(baked(400, 400, (ctx) => record.draw(ctx, p))).getImageData(0, 0, 400, 400)
  let [light, x, y] = [0, 0, 0]
  for (let i = 0; i < 400 * 400; i++) {
    // The fourth byte of a pixel is its alpha, which serves as the weight. Adding 0.5 takes the
    // centre of the pixel instead of its corner. A drawing without any light would give 0 / 0,
    // hence NaN, and fail the comparison.
    const alpha = data[4 * i + 3] ?? 0
    light += alpha
    x += alpha * ((i % 400) + 0.5)
    y += alpha * (Math.floor(i / 400) + 0.5)
  }
  return { x: x / light, y: y / light }
}

test('with skill effects off, only the thrown ball shows', () => {
  FXOpts.set('skillFx', false)
  for (const make of Object.values(decorations)) expect(make().dead).toBe(true)
  expect(fx.list).toEqual([])
  // `fx.list` is read before the ball is made, so this also relies on the list being the same
  // array that the ball is added to.
  expect(fx.list).toEqual([fx.ball(flight)])
})

test.each(Object.entries({ ...decorations, ball: () => fx.ball(flight) }))(
  '%s can be seen, and leaves the context as it was',
  (_, make) => {
    const ctx = context(canvas(400, 400))
    const record = make()
    const state = () => [ctx.globalAlpha, ctx.globalCompositeOperation, ctx.lineWidth, ctx.getTransform().toString()]
    const before = state()
    for (const p of [0, 0.4, 0.999]) record.draw(ctx, p)
    expect(state()).toEqual(before)
    expect(ctx.getImageData(0, 0, 400, 400).data.some(Boolean)).toBe(true)
  },
)

test('what flies nowhere is drawn where it is', () => {
  // Start and end coincide, so there is no direction from which a sideways swing could be worked
  // out.
  const { x, y } = middle(fx.projectile({ x0: 50, y0: 60, x1: 50, y1: 60, path: 'wave' }), 0.5)
  expect([x, y].map(Math.round)).toEqual([50, 60])
})

// The swing is 0.16 × 200 pixels.
test.each([
  ['straight', 0.5, 0],
  ['unknown', 0.5, 0],
  ['arc', 0.5, -32],
  ['wave', 0.125, 24.48],
  ['zigzag', 0.2, 16.32],
  ['zigzag', 0, -27.2],
  ['zigzag', 1, -27.2],
  ['spiral', 0.25, -24],
  ['sink', 0.9, 23.96],
] as const)('on the path "%s" a projectile is at %f of its time %f pixels off the line', (path, p, off) => {
  // The trail is off because its light would pull the middle back behind the projectile. The swing
  // comes to 32 pixels, and negative offsets lie above the line: an arc is at its full -32 at half
  // time. A path name that is not known flies straight.
  const { x, y } = middle(fx.projectile({ ...flight, path, trail: false }), p)
  expect(Math.abs(x - 100 - 200 * ease.inQuad(p))).toBeLessThan(1)
  expect(Math.abs(y - 200 - off)).toBeLessThan(1)
})

test('a number stands clear of the one before, also when it comes right after it', () => {
  const [first, second] = chance(0.5, () => {
    const shown = fx.text(200, 200, '128')
    fx.update(0.1)
    // Both texts are made at the same point with the same draw, so the distance measured below
    // does not come from random scatter.
    return [shown, fx.text(200, 200, '96')]
  })
  fx.update(0.1)
  const height = (record: FxRecord) => middle(record, record.t / record.life).y
  expect(height(second) - height(first)).toBeGreaterThan(22)
})

test('where nothing is a choice, a zero counts', () => {
  const height = (grav?: number) => chance(0.5, () => middle(fx.impact(200, 200, white, { grav }), 0.9)).y
  // Without a value gravity pulls the sparks about 26 pixels lower (130 × 0.45²); an explicit 0
  // must not fall back to that default.
  expect(height() - height(0)).toBeCloseTo(130 * 0.45 ** 2, 0)
  // The clock starts at minus the delay. A delay of 0 therefore gives -0, which `toEqual` tells
  // apart from 0.
  expect([fx.follow(0, 0, white).t, fx.follow(0, 0, white, { delay: 0 }).t]).toEqual([-0.2, -0])
  const tilt = (ang?: number) => middle(fx.slash(200, 200, white, { ang, dir: 1 }), 0).y
  expect(tilt(0)).toBeCloseTo(200, 0)
  expect(tilt()).toBeLessThan(170)
})

test('a flash fills the view that is drawn', () => {
  fx.flash()
  const view = canvas(400, 600)
  fx.draw(context(view), 270, 480)
  const lit = (x: number, y: number) => context(view).getImageData(x, y, 1, 1).data[3] !== 0
  // The canvas is larger than the view of 270 × 480, so the last pixel inside is lit and its
  // neighbours to the right and below stay empty.
  expect([lit(269, 479), lit(270, 479), lit(269, 480)]).toEqual([true, false, false])
})
