import { shade, table } from '../../../core'
import { fs, layerTone } from '../../shading'
import type { Ctx, Figure } from './figure'
import { inked, line, type Segment, shape } from './outlines'
import type { TailKind } from './spec'

/** One piece of a tail, in units of the body. */
type Piece = (ctx: Ctx, bw: number, bh: number, tone: string) => void

/** Bare and equally thick from root to tip. */
function cord(width: number, ...segments: Segment[]): Piece {
  return (ctx, bw, bh, tone) => {
    line(...segments)(ctx, bw, bh)
    fs(ctx, null, tone, width)
  }
}

/** Hair, feathers or a fin, lightened by an amount. */
function plume(ink: number, lighter: number, ...segments: Segment[]): Piece {
  return (ctx, bw, bh, tone) => {
    shape(...segments)(ctx, bw, bh)
    inked(ctx, shade(tone, lighter), ink)
  }
}

/** From the lowest of three to the highest. */
const three = (piece: (i: number) => Piece): Piece[] => [-1, 0, 1].map(piece)

/** What a tail is made of. The outer points sway by `w`, the root stays. */
// biome-ignore format: tables
export const TAILS = table<(w: number) => Piece[]>({
  thin,
  bushy: (w) => [
    plume(1.2, 0, [-0.38, -0.75], [-0.95, -1 + w, -0.72, -1.75 + w], [-0.5, -1.5 + w, -0.34, -0.45]),
  ],
  fish: (w) => [
    plume(1.1, 0, [-0.36, -0.5], [-0.8, -1.1 + w, -0.62, -1.6 + w],  [-0.75, -0.7 + w, -0.36, -0.1]),
    plume(1.1, 0, [-0.36, -0.5], [-0.8, -0.1 + w, -0.66, -0.85 + w], [-0.6, -0.35 + w, -0.36, -0.1]),
  ],
  curl: (w) => [
    cord(3.4, [-0.4, -0.4], [-0.95, -0.9 + w, -0.2, -1.6 + w, -0.85, -1.15 + w]),
  ],
  fan: (w) => three((i) =>
    plume(1, 0.03 * i,
      [-0.36, -0.52],
      [-0.95 - 0.16 * i, -1 - 0.09 * i + w, -0.7 - 0.34 * i, -1.7 - 0.17 * i + w],
      [-0.5 - 0.08 * i, -0.85 + w, -0.32, -0.26 + w / 2])),
  dragon: (w) => [
    cord(3.6, [-0.4, -0.4], [-1.05, -0.7 + w, -0.3, -1.35 + w, -0.92, -1.05 + w]),
    ...three((i) =>
      plume(1, 0.03 * i,
        [-0.92, -1.05 + w],
        [-1.28 - 0.06 * i, -1.24 - 0.14 * i + w, -1.1 - 0.14 * i, -0.8 - 0.16 * i + w])),
  ],
} satisfies { [kind in TailKind]: (w: number) => Piece[] })

function thin(w: number): Piece[] {
  return [cord(2.6, [-0.42, -0.35], [-0.85, -0.7 + w, -0.95, -1.25 + w])]
}

export function tail(ctx: Ctx, { spec, t, bw, bh, bc }: Figure): void {
  const { type, color = bc } = spec.tail ?? {}
  if (!type || type === 'none') return
  const pieces = TAILS[type] ?? thin
  const sway = 4 * Math.sin(2.4 * t)
  for (const piece of pieces(sway / bh)) piece(ctx, bw, bh, layerTone(color, -0.1))
}
