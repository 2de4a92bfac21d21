import { fx, kept } from '../../core'
import type { Battle } from '../battle'
import { placeOf } from './place'
import { drawShatter } from './shatter'
import { drawBadges, drawMessage } from './texts'

/** Draws the fight as the player sees it. What comes later lies above. */
export function draw(battle: Battle, ctx: CanvasRenderingContext2D, w: number, h: number): void {
  const { units, shakeT, shakeD, shakeP } = battle
  kept(ctx, () => {
    if (shakeT > 0) {
      // Where the shaken picture leaves an edge bare, the same place shows.
      ctx.drawImage(placeOf(battle, w, h), 0, 0)
      fx.shake(ctx, shakeP, 1 - shakeT / shakeD)
    }
    battle.drawBG(ctx, w, h)
    fx.draw(ctx, w, h, 'behind')
    battle.drawOrderStrip(ctx, w)
    for (const unit of [...units].sort((a, b) => a.by + a.oy - (b.by + b.oy))) battle.drawUnit(ctx, unit)
    fx.draw(ctx, w, h, 'front')
    if (battle._shatter) drawShatter(battle, ctx, w)
    drawMessage(battle, ctx, w, h)
    drawBadges(battle, ctx, w)
  })
}
