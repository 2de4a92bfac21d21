import { kept, lerp, shade, table } from '../../../core'
import { softAO } from '../../light'
import { fs } from '../../shading'
import type { Ctx, Figure } from './figure'
import { flat, inked, line, oval, shape } from './outlines'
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
  kept(ctx, () => {
    ctx.translate(hx, hy)
    for (const i of [-1, 1]) {
      line([0.7 * i, 0.2], [1.5 * i, 1.1, 1.3 * i, 2.4])(ctx, hr, hr)
      fs(ctx, null, color, 1.3)
    }
  })
}

const FINS = FIVE.map((u) => {
  const x = lerp(-0.24, 0.16, u)
  return shape([x - 0.07, -0.87], [x, -1.1], [x + 0.07, -0.87])
})

function finridge(ctx: Ctx, { bw, bh }: Figure, color: string): void {
  for (const fin of FINS) {
    fin(ctx, bw, bh)
    flat(ctx, color)
    inked(ctx, null, 1)
  }
}

/** Fanned out behind the head, from low to high. */
const TUFTS = FIVE.map((u) => {
  const a = lerp(-0.95, -1.95, u)
  const at = (turn: number, r: number) => [Math.sin(a + turn) * r, Math.cos(a + turn) * r] as const
  return shape(at(0, 0.95), [...at(-0.3, 1.5), ...at(0, 1.95)], [...at(0.3, 1.5), ...at(0, 0.95)])
})

function mane(ctx: Ctx, { hr, hx, hy }: Figure, color: string): void {
  kept(ctx, () => {
    ctx.translate(hx, hy)
    for (const tuft of TUFTS) {
      tuft(ctx, hr, hr)
      flat(ctx, color)
      inked(ctx, null, 1)
    }
  })
}

const DOME = oval(0, -0.55, 0.52, 0.5)

/** A dome over the back, its plates parted by rings and spokes. */
export function shell(ctx: Ctx, { spec, bw, bh }: Figure): void {
  if (!spec.shell) return
  const color = spec.shell.color || '#5B8C3A'
  const top = -0.55 * bh
  DOME(ctx, bw, bh)
  inked(ctx, color, 1.4, 'stone')
  ctx.beginPath()
  for (const r of [0.16, 0.32, 0.48]) {
    ctx.moveTo(-r * bw, top)
    ctx.arc(0, top, r * bw, Math.PI, 2 * Math.PI)
  }
  for (const turn of [1, 1.25, 1.5, 1.75, 2]) {
    ctx.moveTo(0, top)
    ctx.lineTo(Math.cos(turn * Math.PI) * 0.52 * bw, top + Math.sin(turn * Math.PI) * 0.5 * bh)
  }
  fs(ctx, null, shade(color, -0.3), 1.2)
  softAO(ctx, 0, -0.08 * bh, 0.44 * bw, 0.09 * bh, 0.22)
}

/** A row of spikes along the back, lowest in the middle. */
export function spikes(ctx: Ctx, { spec, bw, bh }: Figure): void {
  const { count = 0, color = '#E4D9BE' } = spec.spikes ?? {}
  for (let i = 0; i < count; i++) {
    const along = (i + 0.5) / count
    const x = lerp(-0.36, 0.36, along)
    const y = -(0.98 - 0.12 * Math.sin(Math.PI * along))
    shape([x - 0.09, y], [x + 0.09, y], [x, y - 0.45])(ctx, bw, bh)
    inked(ctx, color, 1, 'stone')
  }
}
