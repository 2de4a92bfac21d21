import {
  box,
  boxOutline,
  canvas,
  clamp,
  context,
  H,
  kept,
  outline,
  type Point,
  placed,
  rand,
  randi,
  stroke,
  W,
} from '../../core'
import type { Battle } from '../battle'
import { sfx } from '../staging/sound'

/** Seconds for which the last frame of the world stands still, and for which its shards fly. */
export const SHATTER_FREEZE = 0.5
export const SHATTER_FLY = 0.75
export const SHATTER_DUR = SHATTER_FREEZE + SHATTER_FLY

/** The cells that the picture is cut into; each gives two shards. */
const SHATTER_COLS = 4
const SHATTER_ROWS = 6

/** Logical pixels a second, each second. */
const GRAVITY = 1080

/** The last frame of the world as it breaks. */
export interface ShatterState {
  shards: ShatterShard[]
  cracks: FractureLine[]
  /** Pixels of the picture per logical pixel. */
  k: number
  /** The whole picture, as long as it stands still and hides the battle. */
  snap: HTMLCanvasElement | null
  /** In how many frames it has hidden the battle. */
  frames: number
}

/** Places and speeds are logical pixels, and those a second. */
interface ShatterShard {
  c: HTMLCanvasElement
  /** Its centre, on its canvas in pixels of the picture, and on the screen. */
  ox: number
  oy: number
  x: number
  y: number
  vx: number
  vy: number
  rot: number
  vr: number
  /** Seconds that it hangs before it falls. */
  delay: number
}

interface FractureLine {
  /** In pixels of the picture, from the point of impact outwards. */
  pts: Point[]
  /** When it begins to grow, as a share of the time that the picture stands still. */
  start: number
}

/** The canvases of the shards. Battles follow one another closely, so each uses those of the last. */
const shardPool: HTMLCanvasElement[] = []

/** Cuts a picture. Without one, or when that fails, the battle begins at once. */
export function buildShatter(snap: HTMLCanvasElement | null): ShatterState | null {
  if (!snap?.width || !snap.height) return null
  try {
    return { shards: shardsOf(snap), cracks: cracksOf(snap), k: snap.width / W, snap, frames: 0 }
  } catch {
    return null
  }
}

function shardsOf(snap: HTMLCanvasElement): ShatterShard[] {
  const [w, h] = [snap.width / SHATTER_COLS, snap.height / SHATTER_ROWS]
  const shards: ShatterShard[] = []
  for (let row = 0; row < SHATTER_ROWS; row++) {
    for (let column = 0; column < SHATTER_COLS; column++) {
      const [x, y] = [column * w, row * h]
      const cell: Point[] = [
        [x, y],
        [x + w, y],
        [x + w, y + h],
        [x, y + h],
      ]
      // Half a cell lacks one corner. The cut changes its slant from cell to cell, so that cuts meet like real fractures.
      for (const lacking of (row + column) % 2 ? [3, 1] : [2, 0]) {
        const corners = cell.filter((_, corner) => corner !== lacking)
        shards.push(shard(snap, shards.length, x, y, corners))
      }
    }
  }
  return shards
}

/** Copies a triangle out of the cell that begins at a point of the picture. */
function shard(snap: HTMLCanvasElement, n: number, left: number, top: number, corners: Point[]): ShatterShard {
  const c = shardCanvas(n, Math.ceil(snap.width / SHATTER_COLS) + 2, Math.ceil(snap.height / SHATTER_ROWS) + 2)
  const ctx = context(c)
  kept(ctx, () => {
    ctx.clearRect(0, 0, c.width, c.height)
    // A pixel on each side keeps the edges soft.
    ctx.translate(1 - left, 1 - top)
    outline(ctx, ...corners)
    ctx.clip()
    ctx.drawImage(snap, 0, 0)
    stroke(ctx, 'rgba(255,244,214,0.45)', 1.5)
  })
  const k = snap.width / W
  const mean = (axis: 0 | 1) => corners.reduce((sum, corner) => sum + corner[axis], 0) / 3
  const [x, y] = [mean(0), mean(1)]
  return {
    c,
    ox: x - left + 1,
    oy: y - top + 1,
    x: x / k,
    y: y / k,
    vx: 300 * (x / snap.width - 0.5) + rand(-40, 40),
    vy: -rand(110, 300),
    rot: 0,
    vr: rand(-6.5, 6.5),
    delay: rand(0, 0.05),
  }
}

function shardCanvas(n: number, w: number, h: number): HTMLCanvasElement {
  const made = shardPool[n] ?? canvas(w, h)
  shardPool[n] = made
  if (made.width !== w || made.height !== h) Object.assign(made, { width: w, height: h })
  return made
}

/** Cracks that run from a point near the middle to beyond the edges. */
function cracksOf({ width: w, height: h }: HTMLCanvasElement): FractureLine[] {
  const impact: Point = [w * rand(0.42, 0.58), h * rand(0.4, 0.56)]
  const count = randi(7, 9)
  return Array.from({ length: count }, (_, i) => {
    const pts = [impact]
    let [x, y] = impact
    let heading = (i / count) * 2 * Math.PI + rand(0, 0.5)
    for (let length = 0; length < 1.25 * Math.max(w, h); ) {
      const step = w * rand(0.06, 0.11)
      heading += rand(-0.35, 0.35)
      x += Math.cos(heading) * step
      y += Math.sin(heading) * step
      length += step
      pts.push([x, y])
    }
    return { pts, start: rand(0, 0.35) }
  })
}

export function updateShatter(battle: Battle, dt: number): void {
  const { _shatter: state } = battle
  if (!state) return
  battle._shatterT += dt
  if (battle._shatterT >= SHATTER_DUR) {
    battle._shatter = null
    battle.snap = null
    return
  }
  if (battle._shatterT <= SHATTER_FREEZE) return
  if (!battle._shatterSfx) sfx('glass')
  battle._shatterSfx = true
  state.snap = null
  for (const shard of state.shards) {
    if (shard.delay > 0) shard.delay -= dt
    else fall(shard, dt)
  }
}

function fall(shard: ShatterShard, dt: number): void {
  shard.x += shard.vx * dt
  shard.y += shard.vy * dt
  shard.vy += GRAVITY * dt
  shard.rot += shard.vr * dt
}

export function drawShatter(battle: Battle, ctx: GameContext, w: number): void {
  const { _shatter: state, _shatterT: t } = battle
  if (!state) return
  kept(ctx, () => {
    if (t < SHATTER_FREEZE) drawBreaking(ctx, state, w, t)
    else drawShards(ctx, state, w, (t - SHATTER_FREEZE) / SHATTER_FLY)
  })
}

/** The picture comes a little closer, while a flash dies down and the cracks grow. */
function drawBreaking(ctx: GameContext, { snap, cracks, k }: ShatterState, w: number, t: number): void {
  const p = t / SHATTER_FREEZE
  const zoom = 1 + 0.04 * p
  if (snap) copy(ctx, snap, (w - w * zoom) / 2, (H - H * zoom) / 2, w * zoom, H * zoom)
  veil(ctx, w, 0.5 * (1 - t / 0.15))

  ctx.globalAlpha = 1
  ctx.lineCap = 'round'
  ctx.lineJoin = 'round'
  for (const { pts, start } of cracks) {
    const grown = clamp((p - start) / (1 - start), 0, 1)
    if (grown === 0) continue
    const count = Math.max(2, Math.ceil(pts.length * grown))
    ctx.beginPath()
    for (const [x, y] of pts.slice(0, count)) ctx.lineTo(x / k, y / k)
    stroke(ctx, 'rgba(28,16,6,0.6)', 4)
    stroke(ctx, 'rgba(255,244,214,0.85)', 1.6)
  }
  ctx.globalAlpha = 0.35 * p
  boxOutline(ctx, 'rgba(255,250,230,0.9)', 3, 1.5, 1.5, w - 3, H - 3)
}

/** The shards over the battle, behind the afterglow of the burst. */
function drawShards(ctx: GameContext, { shards, k }: ShatterState, w: number, f: number): void {
  ctx.globalAlpha = Math.max(0, 1 - f)
  for (const { c, ox, oy, x, y, rot } of shards) {
    placed(ctx, x, y, rot, () => copy(ctx, c, -ox / k, -oy / k, c.width / k, c.height / k))
  }
  veil(ctx, w, 0.45 * (1 - f / 0.28))
}

/** Whitens the screen; not at all below 0. */
function veil(ctx: GameContext, w: number, alpha: number): void {
  if (alpha <= 0) return
  ctx.globalAlpha = alpha
  box(ctx, '#FFF8E8', 0, 0, w, H)
}

/** A picture that can't be drawn is left out; the rest of the frame is not. */
function copy(ctx: GameContext, picture: HTMLCanvasElement, x: number, y: number, w: number, h: number): void {
  try {
    ctx.drawImage(picture, x, y, w, h)
  } catch {
    // It has no pixels.
  }
}
