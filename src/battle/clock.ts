import type { ActionStep, Battle } from './battle'
import type { Fighter } from './fighter'
import { updateShatter } from './scene/shatter'

/** Seconds before the first round. */
const INTRO = 0.75

/** Seconds for which the bar still shows a loss. */
const GHOST_HOLD = 0.45

/** One frame of the battle, so many seconds after the last. At most one step begins in it, and at most one ends. */
export function advance(battle: Battle, frameTime: number): void {
  if (battle.ended) {
    battle.steps = []
    battle.cur = null
  }
  if (battle.hitStop > 0) {
    battle.hitStop -= frameTime
    return
  }
  const dt = battleTime(battle, frameTime)
  battle.time += dt
  if (battle.msgTimer > 0) battle.msgTimer -= dt
  if (battle.shakeT > 0) battle.shakeT -= dt
  playSteps(battle, dt)
  for (const unit of battle.units) relax(unit, dt)
  if (battle._shatter) updateShatter(battle, dt)
  movePhase(battle, dt)
}

/** Slow motion lasts so long for the player, at whatever speed the battle runs. */
function battleTime(battle: Battle, frameTime: number): number {
  const speed = battle.speed || 1
  if (battle.slowT <= 0) return frameTime * speed
  battle.slowT -= frameTime
  return frameTime * battle.slowFactor * speed
}

function playSteps(battle: Battle, dt: number): void {
  const next = battle.cur ? undefined : nextStep(battle)
  if (next) {
    if (next.actor) battle._curActor = next.actor
    attempt(next.pre)
    battle.cur = { t: 0, dur: next.dur, post: next.post }
  }
  const { cur } = battle
  if (!cur) return
  cur.t += dt
  if (cur.t < cur.dur) return
  battle.cur = null
  attempt(cur.post)
}

/** The fallen do nothing more, and nobody strikes where no foe is left: what they had in mind is not waited for. */
function nextStep(battle: Battle): ActionStep | undefined {
  const next = battle.steps.shift()
  const { actor, needsFoe } = next ?? {}
  if (!actor) return next
  const foes = actor.side === 'enemy' ? battle.allies : battle.enemies
  if (actor.alive && (!needsFoe || battle.firstAlive(foes))) return next
  battle.steps = battle.steps.filter((step) => step.actor !== actor)
  return nextStep(battle)
}

/** Whatever fails in a step, the fight goes on. */
function attempt(act?: (() => void) | null): void {
  try {
    act?.()
  } catch (error) {
    console.error('[battle]', error)
  }
}

const HOME = { x: 0, y: 0 }

/** A figure is drawn to its aim or back to its place, and its bar follows its health. */
function relax(unit: Fighter, dt: number): void {
  if (!unit.alive) unit.rush = null
  const { x, y } = unit.rush ?? HOME
  const spring = 0.0006 ** dt
  unit.ox = x + (unit.ox - x) * spring
  unit.oy = y + (unit.oy - y) * spring
  trailBar(unit, dt)
  unit.atkPose = fading(unit.atkPose * 0.02 ** dt)
  unit.castPose = fading(unit.castPose * 0.04 ** dt)
  unit.hurtPose = fading(unit.hurtPose * 0.006 ** dt)
  if (unit.flash > 0) unit.flash -= 3.2 * dt
  if (unit.bubble) {
    unit.bubble.t += dt
    if (unit.bubble.t >= unit.bubble.life) unit.bubble = null
  }
  if (!unit.alive) unit.alpha = Math.max(0, unit.alpha - 1.6 * dt)
}

function fading(pose: number): number {
  return Math.abs(pose) < 0.02 ? 0 : pose
}

function trailBar(unit: Fighter, dt: number): void {
  const { hp } = unit
  if (hp < unit._hpPrev) unit._ghostHold = GHOST_HOLD
  unit._hpPrev = hp
  if (hp > unit.hpGhost) unit.hpGhost = hp
  if (unit._ghostHold > 0) unit._ghostHold -= dt
  else unit.hpGhost -= (unit.hpGhost - hp) * Math.min(1, 4 * dt)
}

function movePhase(battle: Battle, dt: number): void {
  switch (battle.phase) {
    case 'intro':
      battle.timer += dt
      if (battle.timer > INTRO && !battle.busy()) battle.startRound()
      break
    case 'resolve':
      if (!battle.busy()) battle.endRound()
      break
    case 'result':
      battle.timer += dt
  }
}
