import { kept, table } from '../../../core'
import { spec } from '../../light'
import { TOK } from '../../tokens'
import type { Ctx, Figure } from './figure'
import { oval } from './outlines'
import type { Aura } from './spec'

const LAVENDER = 'rgba(200,160,255,0.28)'
const GOLD = 'rgba(255,200,90,0.26)'

const AURAS = table<string>({
  fire: 'rgba(255,140,40,0.30)',
  ghost: 'rgba(150,220,255,0.28)',
  holy: LAVENDER,
  dark: LAVENDER,
} satisfies { [aura in Aura]: string })

/** Light around the middle of the body, as wide and as high as the factors say. */
function halo(ctx: Ctx, { bw, bh }: Figure, from: string, to: string, wide: number, high: number): void {
  const light = ctx.createRadialGradient(0, -0.5 * bh, 2, 0, -0.5 * bh, wide * bw)
  light.addColorStop(0, from)
  light.addColorStop(1, to)
  ctx.fillStyle = light
  oval(0, -0.5, wide, high)(ctx, bw, bh)
  ctx.fill()
}

/** The faint light that sets every creature off from what is behind it. */
export function backHalo(ctx: Ctx, it: Figure): void {
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    halo(ctx, it, 'rgba(170,205,255,0.10)', 'rgba(170,205,255,0)', 0.95, 1.1)
  })
}

/** Its own aura, or else the gold of a boss. */
export function aura(ctx: Ctx, it: Figure): void {
  const kind = it.spec.aura
  if (kind && kind !== 'none') halo(ctx, it, AURAS[kind] ?? LAVENDER, 'rgba(0,0,0,0)', 0.95, 1.1)
  else if (it.boss) halo(ctx, it, GOLD, 'rgba(0,0,0,0)', 1.15, 1.3)
}

/** The spell that gathers over its head. */
export function castGlow(ctx: Ctx, { hr, cast }: Figure): void {
  if (cast <= 0.05) return
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    spec(ctx, 0, -1.25 * hr, 1.9 * hr, TOK.cast.glow, TOK.cast.alpha * cast)
  })
}
