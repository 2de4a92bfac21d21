/*
 * Picks the colour and size of the halo around a creature's body, and leaves the painting to halo.
 */
import { table } from '../../../core'
import { halo } from '../lights'
import type { Ctx, Figure } from './figure'
import type { Aura } from './spec'

const LAVENDER = 'rgba(200,160,255,0.28)'
const GOLD = 'rgba(255,200,90,0.26)'

const AURAS = table<string>({
  fire: 'rgba(255,140,40,0.30)',
  ghost: 'rgba(150,220,255,0.28)',
  holy: LAVENDER,
  dark: LAVENDER,
} satisfies { [aura in Aura]: string })

/** Its own aura, or else the gold of a boss. */
export function aura(ctx: Ctx, { spec, boss, bw, bh }: Figure): void {
  // A kind of 'none' counts as no aura, so a boss still gets its gold; any other kind replaces it.
  const kind = spec.aura
  if (kind && kind !== 'none') halo(ctx, -0.5 * bh, 0.95 * bw, 1.1 * bh, AURAS[kind] ?? LAVENDER)
  else if (boss) halo(ctx, -0.5 * bh, 1.15 * bw, 1.3 * bh, GOLD)
}
