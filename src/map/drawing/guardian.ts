import { Art } from '../../art'
import {
  BRUSH_FACE,
  baked,
  box,
  FXOpts,
  glow,
  H,
  kept,
  lettering,
  line,
  oval,
  path,
  RenderStats,
  stroke,
  TILE,
  tones,
  W,
} from '../../core'
import { DATA } from '../../data'
import type { MonsterDefinition } from '../../data/monsters'
import type { MapBoss } from '../definitions/definition'
import { bossSprites } from './caches'

type Ctx = GameContext

/** Draws the guardian of a map, or of whatever else has one. The world sets names above everything, and so leaves out this one. */
export function drawBoss(
  ctx: Ctx,
  { def: { boss } }: { def: { boss?: MapBoss } },
  camX: number,
  camY: number,
  time: number,
  noName = false,
): void {
  if (!boss) return
  const px = TILE * boss.x + TILE / 2 - camX
  const py = TILE * boss.y + TILE - camY
  if (px < -200 || px > W + 200 || py < -250 || py > H + 120) return
  const species = DATA.monster(boss.id)
  ctx.drawImage(bossSprite(boss.id, species, time), Math.round(px) - 100, Math.round(py) - 200)
  if (!noName) name(ctx, species.name, px, py - 92)
}

/** The guardian in its light, its feet at (100, 200). A picture serves a sixth of a second. */
function bossSprite(id: string, { art }: MonsterDefinition, time: number): HTMLCanvasElement {
  const isLit = FXOpts.on('bossFx')
  const key = `${id}|${Math.floor(6 * time)}|${Number(isLit)}`
  const known = bossSprites.use(key)
  if (known) return known
  RenderStats.bossBakes++
  const made = baked(200, 250, (ctx) => {
    if (isLit) ritual(ctx, 100, 200, time)
    Art.creature(ctx, 100, 200, art, time, 1.7 + 0.04 * Math.sin(1.6 * time), true)
  })
  return bossSprites.add(key, made)
}

/** A warm light, a column in it, two rings of runes that turn against each other, and embers. */
function ritual(ctx: Ctx, x: number, y: number, time: number): void {
  kept(ctx, () => {
    ctx.translate(x, y)
    const warmth = { 0: 'rgba(255,180,60,0.35)', 1: 'rgba(255,180,60,0)' }
    box(ctx, glow(ctx, [0, -40, 4], [0, -40, 70], warmth), -70, -110, 140, 140)
    const column = { 0: 'rgba(255,214,110,0)', 0.45: 'rgba(255,200,90,0.16)', 1: 'rgba(255,190,80,0.02)' }
    box(ctx, tones(ctx, [0, -96], [0, 0], column), -26, -96, 52, 96)
    runes(ctx, 30, 0.9 * time, 0.5)
    runes(ctx, 42, -0.6 * time, 0.3)
    for (let e = 0; e < 4; e++) {
      const risen = (0.35 * time + 0.25 * e) % 1
      ctx.globalAlpha = 1 - risen
      oval(ctx, 'rgba(255,206,110,0.75)', 22 * Math.sin(6.6 * (risen + e)), -88 * risen - 6, 1.6)
    }
  })
}

/** A ring with eight strokes across it, lying on the ground. */
function runes(ctx: Ctx, r: number, turn: number, alpha: number): void {
  const color = `rgba(255,196,88,${alpha})`
  path.ellipse(ctx, 0, -2, r, 0.42 * r)
  stroke(ctx, color, 1.4)
  for (let k = 0; k < 8; k++) {
    const angle = turn + 0.7854 * k
    const at = (distance: number) => [Math.cos(angle) * distance, 0.42 * Math.sin(angle) * distance - 2] as const
    line(ctx, color, 2.2, at(r - 4), at(r + 4))
  }
}

function name(ctx: Ctx, text: string, x: number, y: number): void {
  kept(ctx, () => {
    ctx.font = `bold 15px ${BRUSH_FACE}`
    ctx.textAlign = 'center'
    ctx.textBaseline = 'middle'
    ctx.lineJoin = 'round'
    ctx.lineWidth = 4
    ctx.strokeStyle = 'rgba(20,10,4,0.9)'
    ctx.strokeText(text, x, y)
    lettering(ctx, '#FFD24A', 15, text, x, y)
  })
}
