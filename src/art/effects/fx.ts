import { kept, table } from '../../core'
import { families } from './families'
import type { Effect } from './gestures'
import { signatures } from './signatures'

const KINDS = table<Effect>({ ...families, ...signatures })

/** What a skill can look like where it strikes. */
export const FX_KINDS: readonly string[] = Object.keys(KINDS)

/** One moment of a skill's effect: p goes from 0 to 1. An unknown kind draws nothing. */
export function fx(ctx: GameContext, kind: string, x: number, y: number, p: number, color = '#FFFFFF'): void {
  const paint = KINDS[kind]
  if (!paint) return
  kept(ctx, () => {
    ctx.translate(x, y)
    ctx.lineCap = 'round'
    paint(ctx, p, color)
  })
}
