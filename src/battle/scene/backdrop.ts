import { Art } from '../../art'
import { baked, box, glow, kept, Quality } from '../../core'
import { World } from '../../world'
import type { Battle } from '../battle'
import { placeOf } from './place/picture'
import { environmentOf, stageOf } from './place/stages'

type Ctx = GameContext

/** Draws the place of the fight, and what moves through its air. */
export function drawBG(battle: Battle, ctx: Ctx, w: number, h: number): void {
  ctx.drawImage(placeOf(battle, w, h), 0, 0)
  if (stageOf(battle).far !== 'moon') kept(ctx, () => drawClouds(ctx, battle.time, w, h))
  battle.drawAmbient(ctx, w, h)
  ctx.drawImage(vignetteOf(w, h), 0, 0)
}

/** Each drifts so many pixels a second from a start, at a share of the height, in its size and opacity. */
// biome-ignore format: a table
const CLOUDS = [
  { speed: 12, start:   0, y: 0.14, size: 0.9,  opacity: 0.5,  ahead: 0 },
  { speed:  8, start: 320, y: 0.22, size: 0.65, opacity: 0.38, ahead: 2 },
  { speed:  6, start: 700, y: 0.10, size: 1.1,  opacity: 0.3,  ahead: 4 },
]

let cloud: HTMLCanvasElement | undefined

function drawClouds(ctx: Ctx, time: number, w: number, h: number): void {
  // Painted whole and let through afterwards, a cloud doesn't show of which balls it is made.
  cloud ??= baked(120, 90, (on) => Art.cloud(on, 60, 50, 1, 1, 0))
  const light = 1 - 0.65 * World.nightFactor()
  for (const { speed, start, y, size, opacity, ahead } of CLOUDS) {
    const x = ((speed * time + start) % (w + 200)) - 100
    const bob = 1.2 * Math.sin(0.5 * (time + ahead))
    ctx.globalAlpha = opacity * light
    ctx.drawImage(cloud, x - 60 * size, y * h + (bob - 50) * size, 120 * size, 90 * size)
  }
}

/** Motes of light rise through the air. */
export function drawAmbient(battle: Battle, ctx: Ctx, w: number, h: number): void {
  const { time } = battle
  const { amb, ambR } = environmentOf(battle)
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    ctx.fillStyle = amb
    for (let i = 0; i < Quality.cap('ambientMax'); i++) {
      const seed = 97.13 * i
      const x = w * (0.5 + 0.5 * Math.sin(seed)) + 18 * Math.sin(0.6 * time + seed)
      const risen = (time * (14 + 9 * (i % 5)) + 30 * seed) % (0.72 * h)
      ctx.globalAlpha = 0.16 + 0.18 * (0.5 + 0.5 * Math.sin(1.3 * time + seed))
      ctx.beginPath()
      ctx.arc(x, 0.94 * h - risen, ambR, 0, 2 * Math.PI)
      ctx.fill()
    }
  })
}

let vignette: HTMLCanvasElement | undefined

/** The edges of the view lie in the shade. */
function vignetteOf(w: number, h: number): HTMLCanvasElement {
  if (vignette?.width === w && vignette.height === h) return vignette
  vignette = baked(w, h, (ctx) => {
    ctx.scale(w / 27, h / 48)
    const shade = { 0: 'rgba(0,0,0,0)', 1: 'rgba(0,0,0,0.3)' }
    box(ctx, glow(ctx, [13.5, 24, 10.56], [13.5, 24, 38.4], shade), 0, 0, 27, 48)
  })
  return vignette
}
