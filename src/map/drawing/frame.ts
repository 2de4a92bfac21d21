import { Art } from '../../art'
import { BakeBudget, box, FXOpts, glow, kept, TILE, tones } from '../../core'
import type { MapInstance, MapObject } from '../instance'
import { fitCanvas } from './caches'
import { drawGround } from './ground'
import { drawSky, drawSkyline } from './horizon'
import { drawMapObj } from './objects'
import { drawOutside } from './outside'
import { PORTAL_PAL, THEMES } from './themes'

type Ctx = GameContext

/** Somebody who stands on the map. */
export interface CharacterLayer {
  /** The height of the feet in the view. */
  y: number
  draw(): void
}

/**
 * Draws what a view sees of a map. (camX, camY) is the view's corner on the map, `time` the world's clock in seconds.
 * The characters are sorted from the back to the front; what stands on the map hides those behind it.
 */
export function draw(
  ctx: Ctx,
  m: MapInstance,
  camX: number,
  camY: number,
  viewW: number,
  viewH: number,
  time: number,
  extras?: { layers?: CharacterLayer[] },
): void {
  const owned = BakeBudget.openFrame()
  try {
    kept(ctx, () => {
      drawOutside(ctx, m, camX, camY, viewW, viewH)
      drawGround(ctx, m, camX, camY, viewW, viewH, time)
      if (FXOpts.on('cloud')) Art.drawCloudShadows(ctx, camX, camY, viewW, viewH, time)
      drawSunlight(ctx, viewW, viewH)
      if (FXOpts.on('water')) Art.drawWaterSurface(ctx, m, camX, camY, viewW, viewH, time)
      if (FXOpts.on('portal')) drawPortals(ctx, m, camX, camY, viewW, viewH, time)
      if (FXOpts.on('mist')) Art.drawGroundMist(ctx, m, camX, camY, viewW, viewH, time)
      drawObjects(ctx, m, camX, camY, viewW, viewH, time, extras?.layers ?? [])
      if (FXOpts.on('vignette')) drawMood(ctx, m.def.tint, viewW, viewH)
      drawSky(ctx, viewW)
      if (FXOpts.on('skyfar')) drawSkyline(ctx, m.def.tint, camX, viewW, viewH)
      if (FXOpts.on('shafts')) Art.drawLightShafts(ctx, m, camX, camY, viewW, viewH, time)
    })
  } finally {
    BakeBudget.closeFrame(owned)
  }
}

/** The light comes from the upper left. */
function drawSunlight(ctx: Ctx, viewW: number, viewH: number): void {
  const light = fitCanvas(`dirlight|${viewW}x${viewH}`, viewW, viewH, 32, 32, (on) => {
    const colors = {
      0: 'rgba(255,250,235,0.18)',
      0.35: 'rgba(255,250,235,0.08)',
      0.6: 'rgba(20,14,8,0.10)',
      1: 'rgba(20,14,8,0.22)',
    }
    box(on, tones(on, [0, 0], [32, 32], colors), 0, 0, 32, 32)
  })
  ctx.drawImage(light, 0, 0)
}

function drawPortals(
  ctx: Ctx,
  m: MapInstance,
  camX: number,
  camY: number,
  viewW: number,
  viewH: number,
  time: number,
): void {
  const palette = PORTAL_PAL[m.def.tint] ?? PORTAL_PAL.plain
  for (const portal of m.def.portals ?? []) {
    const x = TILE * portal.x + TILE / 2 - camX
    const y = TILE * portal.y + TILE / 2 - camY
    if (x > -TILE && x < viewW + TILE && y > -TILE && y < viewH + 2 * TILE) Art.drawPortal(ctx, x, y, time, palette)
  }
}

/** What stands on a map. */
interface Things {
  /** Low things, which never hide anybody. */
  low: MapObject[]
  /** The others, by the height of their root. */
  tall: MapObject[]
}

const things = new WeakMap<MapInstance, Things>()

/** The guardian has no picture here: the world draws it among the characters. */
function thingsOn(m: MapInstance): Things {
  let known = things.get(m)
  if (!known) {
    const isLow = ({ sprite }: MapObject) => sprite !== null && sprite.height <= 40
    known = {
      low: m.objs.filter(isLow),
      tall: m.objs.filter((o) => !isLow(o) && o.type !== 'boss').sort((a, b) => a.vb - b.vb),
    }
    things.set(m, known)
  }
  return known
}

/** First what lies low, then the rest from the back to the front, with the characters among it. */
function drawObjects(
  ctx: Ctx,
  m: MapInstance,
  camX: number,
  camY: number,
  viewW: number,
  viewH: number,
  time: number,
  characters: CharacterLayer[],
): void {
  const { low, tall } = thingsOn(m)
  const show = (o: MapObject) => {
    const x = TILE * o.tx + (o.ox ?? 0) - camX
    const y = TILE * o.ty + (o.oy ?? 0) - camY
    // Shadows and glows reach beyond the picture.
    const isSeen = x <= viewW + 120 && x >= -320 && y <= viewH + 200 && y >= -(o.sprite?.height ?? 40) - 170
    if (isSeen) drawMapObj(ctx, o, x, y, time)
  }
  let next = 0
  const showBehind = (y: number) => {
    for (let who = characters[next]; who && who.y < y; who = characters[++next]) who.draw()
  }
  for (const o of low) show(o)
  for (const o of tall) {
    showBehind(o.vb - camY)
    show(o)
  }
  showBehind(Number.POSITIVE_INFINITY)
}

/** The colours of a place over everything on it. */
function drawMood(ctx: Ctx, tint: string, viewW: number, viewH: number): void {
  const theme = THEMES[tint]
  if (!theme) return
  const { wash, above, below, edge } = theme
  const size = `${viewW}x${viewH}`
  box(ctx, wash, 0, 0, viewW, viewH)
  const light = fitCanvas(`tintgrad|${tint}|${size}`, viewW, viewH, 8, 64, (on) =>
    box(on, tones(on, [0, 0], [0, 64], { 0: above, 1: below }), 0, 0, 8, 64),
  )
  ctx.drawImage(light, 0, 0)
  if (!edge) return
  const shade = fitCanvas(`tintvig|${tint}|${size}`, viewW, viewH, 36, 64, (on) =>
    box(on, glow(on, [18, 32, 9], [18, 32, 39.7], { 0: 'rgba(0,0,0,0)', 1: edge }), 0, 0, 36, 64),
  )
  ctx.drawImage(shade, 0, 0)
}
