import { emit, rand, round } from '../core'
import { E } from '../rules'
import type { Battle } from './battle'
import type { BattleCommand } from './commands'
import type { Fighter } from './fighter'
import { mend } from './health'
import { closeCommands } from './ordering'
import { showGain, showLoss } from './staging/marks'
import { sfx } from './staging/sound'

/** Who acts in this round, the fastest first. The exhausted sit it out, and have then rested, even if they were sealed. */
export function roundOrder({ units }: Battle): Fighter[] {
  const order: { unit: Fighter; speed: number }[] = []
  for (const unit of units) {
    if (!unit.alive) continue
    if (unit.resting) unit._restSkip = true
    if (!hindrance(unit)) order.push({ unit, speed: unit.spd * rand(0.9, 1.1) })
  }
  return order.sort((a, b) => b.speed - a.speed).map(({ unit }) => unit)
}

/** What keeps a living unit from acting. */
function hindrance(unit: Fighter): string | null {
  return unit.resting ? '力竭，休息一回合' : E.holdOf(unit)
}

/** The hero is asked for a command, or the round goes on without one. */
export function startRound(battle: Battle): void {
  if (battle.ended) return
  const { playerUnit: hero } = battle
  battle.turn++
  battle.playerCmd = null
  battle.round = battle.roundOrder()
  const reason = hindrance(hero)
  if (hero.alive && !reason) {
    battle.phase = 'command'
    battle.actor = hero
    emit('battle:command', hero)
    return
  }
  if (hero.alive) battle.pushLog(`${hero.name} ${reason}`)
  battle.buildRound()
}

/** Decides what everybody does, and queues it. Nothing of it has happened yet when the last one decides. */
export function buildRound(battle: Battle): void {
  battle.phase = 'resolve'
  closeCommands(battle)
  if (!battle.round.length) battle.round = battle.roundOrder()
  const { playerUnit: hero } = battle
  const flees = battle.playerCmd?.type === 'flee'
  // Who flees is quicker than the fastest enemy.
  const order = flees ? [hero, ...battle.round.filter((unit) => unit !== hero)] : battle.round
  for (const unit of order) {
    if (!unit.alive) continue
    battle._pendingActor = unit
    battle.enqueue(unit, commandOf(battle, unit))
  }
  battle._pendingActor = null
}

function commandOf(battle: Battle, unit: Fighter): BattleCommand | null {
  if (unit.isPlayer) return battle.playerCmd
  return unit.side === 'ally' ? battle.petAI(unit) : battle.enemyAI(unit)
}

/** What lasts takes its effect. Then the fight is decided, or the next round begins. */
export function endRound(battle: Battle): void {
  if (battle.ended) return
  for (const unit of battle.units) if (unit.alive) closeTurn(battle, unit)
  battle.syncToPlayer()
  if (!battle.firstAlive(battle.enemies)) battle.finish('win')
  else if (!battle.firstAlive(battle.allies)) battle.finish('lose')
  else battle.startRound()
}

function closeTurn(battle: Battle, unit: Fighter): void {
  unit.guarding = false
  if (unit._restSkip) unit.resting = unit._restSkip = false
  regenerate(unit)
  sufferPoison(battle, unit)
  for (const status of unit.statuses) status.turns--
  unit.statuses = unit.statuses.filter(({ turns }) => turns > 0)
  E.applyBuffs(unit)
}

function regenerate(unit: Fighter): void {
  const share = unit.passives?.regen
  if (!share) return
  const amount = Math.max(1, round(unit.maxHp * share))
  mend(unit, amount)
  // Above what a poison takes.
  showGain(unit, amount, '#8FE3B0', { line: 1 })
}

/** Nothing shields from poison: neither invincibility nor a second life. */
function sufferPoison(battle: Battle, unit: Fighter): void {
  const poison = E.hasStatus(unit, 'poison')
  if (!poison) return
  const amount = Math.max(1, round(unit.maxHp * (poison.value ?? 0.05)))
  unit.hp = Math.max(0, (Number.isFinite(unit.hp) ? unit.hp : unit.maxHp) - amount)
  showLoss(unit, amount, '#8FC24A')
  if (unit.hp > 0) return
  unit.alive = false
  sfx('die')
  battle.say(`${unit.name} 毒发身亡！`)
}
