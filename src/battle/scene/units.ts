import { clamp, kept, round, W } from '../../core'
import { DATA } from '../../data'
import type { Battle } from '../battle'
import type { Fighter } from '../fighter'
import { breathOf, heightOf, phaseOf, putFigure } from './figures'
import { drawPlate } from './plate'
import { drawBubble, drawCharge, drawStatuses, drawTargetRing, drawTurnArrow } from './signals'

type Ctx = GameContext

/** Seconds in which a unit is drawn into a net. */
const CAPTURE = 1.4

/** The texts of the fight end here: what units wear over their heads stays below. */
const CROWN = 234

/** Draws a unit with everything that tells of it. The fallen fade until nothing of them is left. */
export function drawUnit(battle: Battle, ctx: Ctx, unit: Fighter): void {
  const { time } = battle
  const { alive, scale, capturing, captureStart = time, statuses, bubble } = unit
  const opacity = alive ? 1 : Math.max(unit.alpha, canReturn(battle, unit) ? 0.6 : 0)
  if (opacity <= 0) return
  const [x, y] = [unit.bx + unit.ox, unit.by + unit.oy]
  const caught = capturing ? clamp((time - captureStart) / CAPTURE, 0, 1) : Number(unit.captured ?? false)
  const feet = y - 30 * scale * caught
  kept(ctx, () => {
    ctx.globalAlpha = opacity * (1 - 0.35 * caught)
    battle.drawUnitShadow(ctx, x, y, scale)
    if (alive && unit.charging) drawCharge(ctx, time, x, y, scale)
    if (canBeChosen(battle, unit)) drawTargetRing(ctx, time, x, y, scale)
    drawBody(battle, ctx, unit, x, feet, 1 - 0.9 * caught)

    let top = Math.max(CROWN, y - heightOf(unit))
    if (battle.actor === unit && battle.phase === 'command') top = drawTurnArrow(ctx, time, x, top)
    if (statuses.length > 0) top = drawStatuses(ctx, unit, x, top)
    if (bubble && bubble.t < bubble.life) drawBubble(ctx, bubble, x, top)
    if (alive) drawPlate(ctx, unit, unit.bx + asideOf(battle, unit), unit.by + 10 * scale - 5)
  })
}

/** Whether the command that waits for its target can mean this unit. */
function canBeChosen({ targeting }: Battle, { side, alive }: Fighter): boolean {
  return targeting?.side === 'deadAlly' ? side === 'ally' && !alive : side === targeting?.side
}

/** Whether a fallen friend may be called back to life: to be chosen, he must be seen again. */
function canReturn({ targeting }: Battle, { side }: Fighter): boolean {
  if (!targeting || side !== 'ally') return false
  return targeting.side === 'deadAlly' || DATA.SKILLS[targeting.cmd.skillId ?? '']?.target === 'deadAlly'
}

/** How far the plate moves towards the edge of the screen, to show beside the head of who stands right before it. */
function asideOf({ units }: Battle, { side, bx, by }: Fighter): number {
  const isHidden = units.some(
    (other) =>
      other.side === side && other.by > by && Math.abs(other.bx - bx) < 60 && other.by - heightOf(other) < by + 44,
  )
  if (!isHidden) return 0
  return bx < W / 2 ? -34 : 34
}

function drawBody(battle: Battle, ctx: Ctx, unit: Fighter, x: number, y: number, size: number): void {
  const { alive, alpha, scale, flash, castPose, hurtPose, atkPose } = unit
  const pose = { cast: quarters(castPose), hurt: quarters(hurtPose), downed: alive ? 0 : quarters(1 - alpha) }
  const atk = quarters(atkPose)
  const breath = breathOf(battle, unit)
  // Nobody breathes calmly in a fight: a pose needs only some of the pictures.
  const isCalm = !(pose.cast || pose.hurt || pose.downed || atk)
  const phase = phaseOf(isCalm ? breath : breath % 4)
  const put = (white: boolean) => putFigure(ctx, battle.getUnitCache(unit, scale, pose, phase, atk, white), x, y, size)
  put(false)
  if (flash <= 0) return
  const opacity = ctx.globalAlpha
  ctx.globalAlpha = opacity * Math.min(1, flash) * 0.55
  put(true)
  ctx.globalAlpha = opacity
}

/** The nearest quarter of a strength, so that few pictures are needed. */
function quarters(strength = 0): number {
  return round(4 * strength) / 4
}
