import { clamp, fx } from '../../core'
import { DATA } from '../../data'
import type { Battle } from '../battle'
import type { BattleCommand, CommandType } from '../commands'
import type { Fighter } from '../fighter'
import { comesTooLate } from '../items'
import { BAL } from '../tuning'
import { sfx } from './sound'
import { strike } from './strikes'
import { flight, heartOf } from './targets'

// What each command looks like. The rules speak at the end of a step; only a guard and a summon act at its start.

type Staging = (battle: Battle, actor: Fighter, command: BattleCommand) => void

/** How the log calls each command, unless it is a skill with a name of its own, and how it is played. */
// biome-ignore format: a table
const ACTIONS: { readonly [type in CommandType]: { name: string; stage: Staging } } = {
  attack:  { name: '攻击',     stage: attack },
  skill:   { name: '法术',     stage: attack },
  item:    { name: '使用道具', stage: useItem },
  capture: { name: '捕捉',     stage: capture },
  summon:  { name: '召唤',     stage: summon },
  defend:  { name: '防御',     stage: defend },
  flee:    { name: '逃跑',     stage: flee },
  charge:  { name: '蓄力',     stage: charge },
  sulk:    { name: '闹脾气',   stage: sulk },
}

/** Queues the steps in which a unit carries out its command. */
export function enqueue(battle: Battle, actor: Fighter, command?: BattleCommand | null): void {
  if (!command || !actor.alive) return
  const { type } = command
  // Whatever no action is called is told by its own name, and the round goes on.
  const { name, stage } = ACTIONS[type] ?? { name: type }
  const skill = type === 'skill' ? skillOf(command) : undefined
  battle.pushLog(`${actor.name}：${skill?.name ?? name}`)
  stage?.(battle, actor, command)
}

function skillOf({ type, skillId = '' }: BattleCommand) {
  return DATA.SKILLS[type === 'attack' ? 'atk' : skillId]
}

function attack(battle: Battle, actor: Fighter, command: BattleCommand): void {
  const skill = skillOf(command)
  if (skill) strike(battle, actor, skill, command)
}

function useItem(battle: Battle, actor: Fighter, { itemId = '', targetUnit: target = actor }: BattleCommand): void {
  const item = DATA.ITEMS[itemId]
  if (!item) return
  battle.addStep(
    () => {
      if (comesTooLate(item, target)) return
      battle.say(`${actor.name} 使用了 ${item.name}！`)
      fx.pillar(target.bx, target.by, item.use?.hp ? '#8FE3B0' : '#9FD8FF', 34, 90, 0.6)
      sfx(item.use?.revive ? 'revive' : 'heal')
    },
    0.45,
    () => battle.applyItem(actor, item, target),
  )
}

/** The throw ends as it was rolled when the round was built; the ball's wobbles give it away. */
function capture(battle: Battle, actor: Fighter, { targetUnit: target, itemId }: BattleCommand): void {
  const check = battle.computeCapture(actor, target, itemId)
  if (check.invalid) {
    battle.addStep(() => {
      battle.say(check.msg)
      sfx('captureFail')
    }, 0.5)
    return
  }
  const tool = DATA.ITEMS[check.itemId]
  if (!target || !tool) return
  battle.addStep(
    () => {
      battle.say(`${actor.name} 抛出了${tool.name}！`)
      target.capturing = true
      target.captureStart = battle.time
      fx.ball({
        ...flight(actor, target),
        color: tool.color,
        life: 1.5,
        wob: check.success ? 3 : 2,
      })
      sfx('page')
    },
    1.5,
    () => {
      target.capturing = false
      battle.doCapture(actor, target, check.success, check.itemId)
    },
  )
}

function summon(battle: Battle, actor: Fighter, { petUid = '' }: BattleCommand): void {
  battle.addStep(() => battle.doSummon(actor, petUid), 0.5)
}

function defend(battle: Battle, actor: Fighter): void {
  battle.addStep(() => {
    // The end of a round takes the guard only from those who stand.
    actor.guarding = actor.alive
    battle.say(`${actor.name} 摆出防御姿态`)
    const { x, y } = heartOf(actor)
    fx.ring(x, y, '#BFE4FF', 40, 0.5)
  }, 0.45)
}

function charge(battle: Battle, actor: Fighter): void {
  battle.addStep(() => {
    const { name, bx, by, scale } = actor
    const { x, y } = heartOf(actor)
    sfx('buff')
    battle.say(`${name} 正在蓄力——下一击威力倍增！`)
    actor.castPose = 1
    fx.ring(x, y, '#FF9A5A', 64, 0.9)
    fx.text(bx, by - 80 * scale, '蓄力', '#FFB060', { size: 24, rise: 34 })
  }, 0.7)
}

function sulk(battle: Battle, actor: Fighter): void {
  battle.addStep(() => {
    sfx('error')
    battle.say(`${actor.name} 闹起了脾气，不肯出手……`)
    fx.text(actor.bx, actor.by - 46, '💢', '#F0A0A0', { size: 18 })
  }, 0.6)
}

function flee(battle: Battle, actor: Fighter): void {
  // The last round's skill names would look like part of the flight.
  fx.clearBanners()
  battle.addStep(
    () => battle.say(`${actor.name} 想要逃跑…`),
    0.35,
    () => tryToFlee(battle),
  )
}

function tryToFlee(battle: Battle): void {
  const succeeds = Math.random() < fleeChance(battle)
  battle.escapeAttempts += 1
  if (!succeeds) {
    battle.say('逃跑失败！', 1)
    sfx('error')
    return
  }
  sfx('flee')
  battle.say('成功逃走了！', 1.2)
  // Ahead of everything that the enemies still have in mind.
  battle.steps.unshift({ dur: 0.8, post: () => battle.finish('flee'), actor: null })
}

function fleeChance({ isBoss, allies, enemies, escapeAttempts }: Battle): number {
  if (isBoss) return 0
  const lead = meanSpeed(allies) - meanSpeed(enemies)
  return clamp(BAL.fleeBase + lead * BAL.fleeSpd + escapeAttempts * BAL.fleeTry, BAL.fleeMin, BAL.fleeMax)
}

/** Of those who stand. */
function meanSpeed(side: Fighter[]): number {
  const standing = side.filter(({ alive }) => alive)
  return standing.reduce((sum, { spd }) => sum + spd, 0) / (standing.length || 1)
}
