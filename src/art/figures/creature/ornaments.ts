import { lerp, line, placed, shade, table } from '../../../core'
import { softAO } from '../../light'
import { PAL } from '../../palette'
import { ell, fs } from '../../shading'
import { Brush, pair } from '../brush'
import type { Ctx, Figure } from './figure'
import type { Feature } from './spec'

type Ornament = (ctx: Ctx, figure: Figure, color: string) => void

export const FEATURES = table<Ornament>({ whiskers, finridge, mane } satisfies { [kind in Feature]: Ornament })

/** What makes a species known from afar. It breathes with the body and doesn't nod with the head. */
export function feature(ctx: Ctx, it: Figure): void {
  const { feature: kind, featureColor } = it.spec
  if (kind) FEATURES[kind]?.(ctx, it, featureColor || shade(it.bc, 0.22))
}

const FIVE = [0, 1, 2, 3, 4].map((k) => k / 4)

/** Two long ones, hanging from the sides of the jaw. */
function whiskers(ctx: Ctx, { hr, hx, hy }: Figure, color: string): void {
  placed(ctx, hx, hy, 0, () => {
    const brush = new Brush(ctx, hr)
    for (const whisker of pair([0.7, 0.2], [1.5, 1.1, 1.3, 2.4])) brush.line(...whisker).ink(1.3, color)
  })
}

function finridge(ctx: Ctx, { bw, bh }: Figure, color: string): void {
  const brush = new Brush(ctx, bw, bh)
  for (const u of FIVE) {
    const x = lerp(-0.24, 0.16, u)
    brush.outline([x - 0.07, -0.87], [x, -1.1], [x + 0.07, -0.87])
    brush.flat(color).ink(1)
  }
}

/** Tufts fanned out behind the head, from low to high. */
function mane(ctx: Ctx, { hr, hx, hy }: Figure, color: string): void {
  placed(ctx, hx, hy, 0, () => {
    const brush = new Brush(ctx, hr)
    for (const u of FIVE) {
      const a = lerp(-0.95, -1.95, u)
      const at = (turn: number, r: number) => [Math.sin(a + turn) * r, Math.cos(a + turn) * r] as const
      brush.outline(at(0, 0.95), [...at(-0.3, 1.5), ...at(0, 1.95)], [...at(0.3, 1.5), ...at(0, 0.95)])
      brush.flat(color).ink(1)
    }
  })
}

/** A dome over the back, its plates parted by rings and spokes. On a flat dome the rings are flat too. */
export function shell(ctx: Ctx, { spec, bw, bh }: Figure): void {
  if (!spec.shell) return
  const color = spec.shell.color || '#5B8C3A'
  const seam = shade(color, -0.3)
  const top = -0.55 * bh
  const [rx, ry] = [0.52 * bw, 0.5 * bh]
  ell(ctx, 0, top, rx, ry)
  fs(ctx, color, null, 0, 'stone')
  // Seams that cross are strokes of their own: in one path, browsers leave holes.
  for (const r of [0.16 * bw, 0.32 * bw, 0.48 * bw]) {
    ctx.beginPath()
    ctx.ellipse(0, top, r, r * Math.min(1, ry / rx), 0, Math.PI, 2 * Math.PI)
    fs(ctx, null, seam, 1.2)
  }
  for (const turn of [1, 1.25, 1.5, 1.75, 2]) {
    line(ctx, seam, 1.2, [0, top], [Math.cos(turn * Math.PI) * rx, top + Math.sin(turn * Math.PI) * ry])
  }
  ell(ctx, 0, top, rx, ry)
  fs(ctx, null, PAL.ink, 1.4)
  softAO(ctx, 0, -0.08 * bh, 0.44 * bw, 0.09 * bh, 0.22)
}

/** A row of spikes along the back, lowest in the middle. */
export function spikes(ctx: Ctx, { spec, bw, bh }: Figure): void {
  const { count = 0, color = '#E4D9BE' } = spec.spikes ?? {}
  const brush = new Brush(ctx, bw, bh)
  for (let i = 0; i < count; i++) {
    const along = (i + 0.5) / count
    const x = lerp(-0.36, 0.36, along)
    const y = -(0.98 - 0.12 * Math.sin(Math.PI * along))
    brush.outline([x - 0.09, y], [x + 0.09, y], [x, y - 0.45])
    brush.fill(color, 'stone').ink(1)
  }
}
