import { Bakes, baked, box, tones } from '../../core'
import { YT } from '../../namespace'
import { fitCanvas } from './caches'
import { type Skyline, THEMES } from './themes'

type Ctx = GameContext

const SKY_HEIGHT = 70

/** The sky along the upper edge: warm white by day, orange at dusk, deep blue at night. */
export function drawSky(ctx: Ctx, viewW: number): void {
  const night = inSteps(YT.World?.nightFactor() ?? 0)
  // Dusk is deepest at 0.68 of the day, and reaches as far as 0.13 before and after.
  const dusk = inSteps(Math.max(0, 1 - Math.abs(((YT.World?.skyPhase ?? 0.5) - 0.68) / 0.13)))
  const r = Math.round(255 - 105 * dusk - 222 * night)
  const g = Math.round(238 - 90 * dusk - 192 * night)
  const b = Math.round(196 - 122 * dusk - 104 * night)
  const alpha = Math.min(0.5, 0.16 + 0.2 * night + 0.14 * dusk)
  const key = `skyband|${r}_${g}_${b}_${Math.round(100 * alpha)}|${viewW}`
  const band = fitCanvas(key, viewW, SKY_HEIGHT, 16, SKY_HEIGHT, (sky) => {
    const light = { 0: `rgba(${r},${g},${b},${alpha})`, 1: `rgba(${r},${g},${b},0)` }
    box(sky, tones(sky, [0, 0], [0, SKY_HEIGHT], light), 0, 0, 16, SKY_HEIGHT)
  })
  ctx.drawImage(band, 0, 0)
}

/** The day passes in steps, so that the sky is painted only now and then. */
function inSteps(v: number): number {
  return Math.round(25 * v) / 25
}

/** The upper edge of a row of hills: a point every few pixels, and how high it lies. */
interface Ridge {
  step: number
  height(at: number): number
  /** From each point on the height stays until the next one. */
  isStepped?: true
}

/** A number carried into [0, span) by whole spans. */
const within = (v: number, span: number) => v - span * Math.floor(v / span)

const battlements = (step: number, low: number, high: number): Ridge => ({
  step,
  height: (at) => (within(at, 2 * step) < step ? low : high),
  isStepped: true,
})

const peaks = (step: number, width: number, low: number, rise: number): Ridge => ({
  step,
  height: (at) => low + rise * (1 - Math.abs((2 * within(at, width)) / width - 1)),
})

const waves = (step: number, height: Ridge['height']): Ridge => ({ step, height })

// biome-ignore format: a table
const RIDGES: { readonly [shape in Skyline['shape']]: { far: Ridge; near: Ridge } } = {
  wall: { far: battlements(24, 32, 38),  near: battlements(15, 10, 6) },
  peak: { far: peaks(6, 52, 10, 26),     near: peaks(5, 34, 5, 15) },
  wave: { far: waves(26, (at) => 12 + 9 * Math.sin(0.018 * at) + 5 * Math.sin(0.043 * at)),
          near: waves(34, (at) => 7 + 6 * Math.sin(0.031 * at) + 4 * Math.cos(0.052 * at)) },
}

const BUSHES = waves(16, (at) => 5 + 7 * Math.abs(Math.sin(0.062 * at)) + 3 * Math.cos(0.11 * at))

/** What rises behind the map and grows before it. The nearer it is, the faster it passes the view. */
export function drawSkyline(ctx: Ctx, tint: string, camX: number, viewW: number, viewH: number): void {
  const theme = THEMES[tint] ?? THEMES.plain
  if (!theme) return
  const { shape, far, near, bush } = theme.skyline
  const ridges = RIDGES[shape]
  drawRow(ctx, far, 0.06 * camX, viewW, 0, 50, (row, shift, w) => {
    traceRidge(row, ridges.far, shift, w, 46, 50)
    if (shape === 'wall') traceTowers(row, shift, w)
  })
  drawRow(ctx, near, 0.16 * camX, viewW, 0, 38, (row, shift, w) => traceRidge(row, ridges.near, shift, w, 34, 38))
  drawRow(ctx, bush, 0.5 * camX, viewW, viewH - 12, 18, (row, shift, w) => traceRidge(row, BUSHES, shift, w, 18, 18))
}

/** Rows of hills: those of the view, and some that it has just left. */
const rows = new Bakes('ridge', 8, 4)
/** How much farther than the view a painted row reaches. */
const AHEAD = 256

/** Draws a row of hills that has moved to the left by `shift`. While the camera moves, the row stays the same picture. */
function drawRow(
  ctx: Ctx,
  color: string,
  shift: number,
  viewW: number,
  top: number,
  h: number,
  trace: (row: Ctx, shift: number, w: number) => void,
): void {
  const start = AHEAD * Math.floor(shift / AHEAD)
  const w = viewW + AHEAD
  // Twice as fine as the logical screen, so that its edges are sharp on a phone.
  const row = rows.once(`${color}|${h}|${start}|${w}`, () =>
    baked(2 * w, 2 * h, (on) => {
      on.scale(2, 2)
      trace(on, start, w)
      on.fillStyle = color
      on.fill()
    }),
  )
  ctx.drawImage(row, start - shift, top, w, h)
}

/**
 * Begins a path around a row of hills that has moved to the left by `shift`. Its points belong to the hills and not to
 * the view, so that the hills keep their shape while they pass.
 */
function traceRidge(ctx: Ctx, ridge: Ridge, shift: number, viewW: number, base: number, foot: number): void {
  const { step, height, isStepped } = ridge
  ctx.beginPath()
  ctx.moveTo(0, base)
  for (let at = step * Math.floor(shift / step); at < shift + viewW + step; at += step) {
    const y = base - height(at)
    ctx.lineTo(at - shift, y)
    if (isStepped) ctx.lineTo(at + step - shift, y)
  }
  ctx.lineTo(viewW, foot)
  ctx.lineTo(0, foot)
  ctx.closePath()
}

/** A tower on the wall: how far each corner lies from its middle, and how high. */
// biome-ignore format: a table
const TOWER = [
  [-16, 30], [-9, 34], [-9, 40], [-5, 42], [-5, 47], [0, 50], [5, 47], [5, 42], [9, 40], [9, 34], [16, 30],
] as const

function traceTowers(ctx: Ctx, shift: number, viewW: number): void {
  for (let x = within(190 - shift, 520) - 40; x < viewW + 40; x += 520) {
    ctx.moveTo(x - 16, 46 - 30)
    for (const [dx, up] of TOWER) ctx.lineTo(x + dx, 46 - up)
    ctx.closePath()
  }
}
