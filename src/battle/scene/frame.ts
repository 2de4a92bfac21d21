import { fx, kept } from '../../core'
import type { Battle } from '../battle'
import { placeOf } from './place/picture'
import { drawShatter } from './shatter'
import { drawBadges, drawMessage } from './texts'

/** Draws the fight as the player sees it. What comes later lies above. */
export function draw(battle: Battle, ctx: GameContext, w: number, h: number): void {
  const { shakeT, shakeD, shakeP, _shatter: entry } = battle
  kept(ctx, () => {
    if (shakeT > 0) {
      // Where the shaken picture leaves an edge bare, the same place shows.
      ctx.drawImage(placeOf(battle, w, h), 0, 0)
      fx.shake(ctx, shakeP, 1 - shakeT / shakeD)
    }
    if (entry?.snap) drawPart(battle, ctx, w, h, entry.frames++)
    else drawScene(battle, ctx, w, h)
    if (entry) drawShatter(battle, ctx, w)
    drawMessage(battle, ctx, w, h)
    drawBadges(battle, ctx, w)
  })
}

function drawScene(battle: Battle, ctx: GameContext, w: number, h: number): void {
  battle.drawBG(ctx, w, h)
  fx.draw(ctx, w, h, 'behind')
  battle.drawOrderStrip(ctx, w)
  for (const unit of [...battle.units].sort((a, b) => a.by + a.oy - (b.by + b.oy))) battle.drawUnit(ctx, unit)
  fx.draw(ctx, w, h, 'front')
}

/**
 * Draws one part of the scene in each frame in which the world still hides it. What is drawn for the first time takes
 * long: all at once it would hold the game up.
 */
function drawPart(battle: Battle, ctx: GameContext, w: number, h: number, frame: number): void {
  const unit = battle.units[(frame % (battle.units.length + 1)) - 1]
  if (unit) battle.drawUnit(ctx, unit)
  else battle.drawBG(ctx, w, h)
}
