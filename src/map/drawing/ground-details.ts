import { box, hash2, kept, line, oval, TILE } from '../../core'
import type { MapInstance } from '../instance'
import { smoothNoise } from '../noise'
import { ROAD_TILE } from '../tiles'
import { groundAt } from './ground-base'

type Ctx = GameContext

/** A tile that is being painted: its place on the map, and that of its corner in the picture. */
interface Plot {
  m: MapInstance
  tx: number
  ty: number
  x: number
  y: number
}

// Places come from hashes shifted as signed numbers, so that some details lie above or to the left of their tile. The
// ground that players know looks that way.

/** Whatever lies on the bare tile. */
export function drawDetails(ctx: Ctx, plot: Plot): void {
  drawPatches(ctx, plot)
  drawPoint(ctx, plot)
  if (isRoad(plot, 0, 0)) drawRoad(ctx, plot)
  else drawCluster(ctx, plot)
}

/** Light and shade in patches many tiles wide keep large areas from looking papered. */
function drawPatches(ctx: Ctx, { tx, ty, x, y }: Plot): void {
  const small = smoothNoise(tx / 9.5, ty / 9.5, 7717) - 0.5
  const large = smoothNoise(tx / 21, ty / 21, 5171) - 0.5
  const light = 0.14 * small + 0.09 * large
  if (light > 0.006) box(ctx, `rgba(255,248,222,${Math.min(0.14, light).toFixed(3)})`, x, y, TILE, TILE)
  else if (light < -0.006) box(ctx, `rgba(10,18,44,${Math.min(0.15, -light).toFixed(3)})`, x, y, TILE, TILE)
}

/** A flower, a tuft of grass or a pebble on every fifth tile of soft ground. */
function drawPoint(ctx: Ctx, { m, tx, ty, x, y }: Plot): void {
  const kind = groundAt(m, tx, ty)
  const isMeadow = kind === 'grass' || kind === 'grassTall'
  if (!isMeadow && kind !== 'dirt' && kind !== 'sand' && kind !== 'wood') return
  const dice = hash2(3 * tx + 5, 7 * ty + 11)
  if (dice % 5 !== 0) return
  const px = x + ((dice % 17) / 17) * TILE
  const py = y + (((dice >> 4) % 17) / 17) * TILE
  if (!isMeadow) oval(ctx, 'rgba(120,110,95,0.5)', px, py, 2.4, 1.5)
  else if (dice % 9 === 0) {
    oval(ctx, dice % 2 ? 'rgba(255,205,165,0.92)' : 'rgba(255,170,195,0.92)', px, py, 2.1)
    oval(ctx, 'rgba(255,240,150,0.95)', px, py, 0.9)
  } else for (const lean of [-1.6, 1.6]) line(ctx, 'rgba(46,74,42,0.55)', 1, [px, py + 3], [px + lean, py - 2])
}

/** Moss, fallen leaves or petals, once on every third tile of every third row. */
function drawCluster(ctx: Ctx, { tx, ty, x, y }: Plot): void {
  if (tx % 3 || ty % 3) return
  const dice = hash2(7 * tx + 3, 5 * ty + 1)
  const cluster = [drawMoss, drawLeaves, drawPetals][dice % 4]
  cluster?.(ctx, dice, x + (dice % 2) * 16, y + ((dice >> 3) % 2) * 16)
}

function drawMoss(ctx: Ctx, dice: number, x: number, y: number): void {
  for (let i = 0; i < 4; i++) {
    const [px, py] = [x + ((dice >> (i + 5)) % 7) * 4, y + ((dice >> (i + 2)) % 7) * 4]
    oval(ctx, i % 2 ? 'rgba(86,116,60,0.20)' : 'rgba(60,92,52,0.24)', px, py, 3.4 + (i % 2) * 2.2)
  }
}

function drawLeaves(ctx: Ctx, dice: number, x: number, y: number): void {
  for (let i = 0; i < 5; i++) {
    const [px, py] = [x + ((dice >> (i + 4)) % 11) * 2.4, y + ((dice >> (i + 7)) % 11) * 2.4]
    const color = i % 2 ? 'rgba(136,96,46,0.45)' : 'rgba(104,74,38,0.42)'
    oval(ctx, color, px, py, 2.6, 1.3, ((dice >> i) % 8) * 0.785)
  }
}

function drawPetals(ctx: Ctx, dice: number, x: number, y: number): void {
  for (let i = 0; i < 3; i++) {
    const [px, py] = [x + ((dice >> (i + 3)) % 13) * 2, y + ((dice >> (i + 6)) % 13) * 2]
    const color = i % 2 ? 'rgba(196,132,152,0.30)' : 'rgba(172,138,86,0.28)'
    oval(ctx, color, px, py, 1.7, 1, ((dice >> i) % 6) * 0.5)
  }
}

/** Whether a neighbour is paved. A road goes on beyond the edge of the map. */
function isRoad({ m, tx, ty }: Plot, dx: number, dy: number): boolean {
  const [x, y] = [tx + dx, ty + dy]
  return x < 0 || y < 0 || x >= m.w || y >= m.h || ROAD_TILE.has(m.ground[y * m.w + x] ?? -1)
}

/** Kerbs where the paving ends, and on some tiles what feet, wheels and rain have left. */
function drawRoad(ctx: Ctx, plot: Plot): void {
  const { tx, ty, x, y } = plot
  const goesUp = isRoad(plot, 0, -1)
  const goesLeft = isRoad(plot, -1, 0)
  const goesRight = isRoad(plot, 1, 0)
  if (!goesUp) {
    box(ctx, 'rgba(255,255,255,0.16)', x, y, TILE, 1.5)
    box(ctx, 'rgba(0,0,0,0.14)', x, y + 1.5, TILE, 1.5)
  }
  if (!isRoad(plot, 0, 1)) box(ctx, 'rgba(0,0,0,0.16)', x, y + 30.5, TILE, 1.5)
  if (!goesLeft) box(ctx, 'rgba(255,255,255,0.14)', x, y, 1.5, TILE)
  if (!goesRight) box(ctx, 'rgba(0,0,0,0.13)', x + 30.5, y, 1.5, TILE)

  const wear = hash2(13 * tx + 5, 11 * ty + 7)
  if (wear % 7 === 0) drawRuts(ctx, x, y, goesLeft && goesRight)
  else if (wear % 11 === 0) drawChip(ctx, x, y, wear % 2, (wear >> 2) % 2)
  else if (wear % 13 === 0) drawJointGrass(ctx, x + (wear % 26) + 3, y)
  else if (wear % 17 === 0) {
    if (!goesUp) drawGrate(ctx, x, y)
  } else if (wear % 19 === 0) drawStain(ctx, x, y)
}

function drawRuts(ctx: Ctx, x: number, y: number, runsAcross: boolean): void {
  for (const side of [11, 21]) {
    if (runsAcross) line(ctx, 'rgba(255,255,255,0.10)', 1.2, [x + 2, y + side], [x + 30, y + side])
    else line(ctx, 'rgba(255,255,255,0.10)', 1.2, [x + side, y + 2], [x + side, y + 30])
  }
}

/** A corner that has broken off. */
function drawChip(ctx: Ctx, x: number, y: number, right: number, down: number): void {
  box(ctx, 'rgba(0,0,0,0.18)', x + 24 * right, y + 24 * down, 8, 8)
  box(ctx, 'rgba(0,0,0,0.10)', x + 22 * right + 1, y + 22 * down + 1, 9, 9)
}

function drawJointGrass(ctx: Ctx, x: number, y: number): void {
  line(ctx, 'rgba(92,138,62,0.7)', 1, [x, y + 30], [x - 1.5, y + 26])
  line(ctx, 'rgba(92,138,62,0.7)', 1, [x + 3, y + 30], [x + 4.5, y + 25])
}

/** Rain runs off at the upper edge of a road. */
function drawGrate(ctx: Ctx, x: number, y: number): void {
  box(ctx, 'rgba(0,0,0,0.30)', x + 8, y + 3, 16, 7)
  for (let k = 0; k < 3; k++) box(ctx, 'rgba(255,255,255,0.12)', x + 10, y + 4.5 + 2 * k, 12, 1)
}

function drawStain(ctx: Ctx, x: number, y: number): void {
  kept(ctx, () => {
    ctx.translate(x + TILE / 2, y + TILE / 2)
    ctx.rotate(0.3)
    ctx.scale(1, 0.62)
    oval(ctx, 'rgba(140,180,205,0.16)', 0, 0, 8)
    oval(ctx, 'rgba(170,205,225,0.12)', 5, 3, 4)
  })
}
