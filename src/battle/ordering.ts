import { emit } from '../core'
import { DATA } from '../data'
import type { SkillDefinition } from '../data/skills/skill'
import { E } from '../rules'
import type { Battle } from './battle'
import type { BattleCommand, TargetingState } from './commands'
import type { Fighter } from './fighter'
import { sfx } from './staging/sound'

// How the player commands: what is refused, what asks for a target, and how one is chosen.

/** Takes a command, or asks for its target. False when it is refused. */
export function submit(battle: Battle, command: BattleCommand): boolean {
  if (battle.phase !== 'command') return false
  if (command.targetUnit) return take(battle, command)
  switch (command.type) {
    case 'attack':
    case 'capture':
      return askForTarget(battle, command, 'enemy')
    case 'skill':
      return submitSkill(battle, command)
    case 'item':
      return submitItem(battle, command)
    case 'summon':
      return canSummon(battle, command.petUid) ? take(battle, command) : refuse(battle, '无法召唤！')
    default:
      return take(battle, command)
  }
}

function submitSkill(battle: Battle, command: BattleCommand): boolean {
  const skill = skillOf(command)
  if (!skill) return false
  if (battle.playerUnit.mp < skill.cost) return refuse(battle, '魔法不足！')
  switch (skill.target) {
    case 'enemy':
    case 'allEnemy':
      return askForTarget(battle, command, 'enemy')
    case 'ally':
    case 'lowestAlly':
    case 'deadAlly':
      return askForTarget(battle, command, 'ally')
    default:
      return take(battle, command)
  }
}

function submitItem(battle: Battle, command: BattleCommand): boolean {
  const item = DATA.item(command.itemId ?? '')
  if (!item) return false
  if (!E.bagCount(battle.player, item.id)) return refuse(battle, '道具不足！')
  if (!item.battle) return refuse(battle, '此物战斗中无用！')
  return askForTarget(battle, command, item.use?.revive ? 'deadAlly' : 'ally')
}

/** A pet that can stand, and doesn't fight already. */
function canSummon({ player, allies }: Battle, uid = ''): boolean {
  const pet = E.findPet(player, uid)
  return pet !== null && pet.hp > 0 && !allies.some(({ petUid }) => petUid === uid)
}

function skillOf({ skillId = '' }: Pick<BattleCommand, 'skillId'>): SkillDefinition | undefined {
  return DATA.SKILLS[skillId]
}

function refuse(battle: Battle, reason: string): false {
  battle.say(reason)
  sfx('error')
  return false
}

/** With the hero's command the round begins. */
function take(battle: Battle, command: BattleCommand): true {
  battle.rememberCmd(command)
  battle.playerCmd = command
  battle.buildRound()
  return true
}

function askForTarget(battle: Battle, cmd: BattleCommand, side: TargetingState['side']): true {
  battle.targeting = { cmd, side }
  emit('battle:target', battle.targeting)
  return true
}

/** The last command once more, against whoever comes first. What can't be repeated becomes an attack. */
export function repeatLast(battle: Battle): boolean {
  if (battle.phase !== 'command') return false
  const command = repeated(battle)
  return battle.submit({ ...command, targetUnit: usualTarget(battle, command) })
}

function repeated({ lastCmd, playerUnit, player }: Battle): BattleCommand {
  const { type, skillId, itemId } = lastCmd ?? {}
  const skill = skillOf({ skillId })
  if (type === 'skill' && skill && playerUnit.mp >= skill.cost) return { type, skillId }
  if (type === 'item' && itemId && E.bagCount(player, itemId)) return { type, itemId }
  if (type === 'capture') return { type, itemId }
  return { type: 'attack' }
}

function usualTarget(battle: Battle, command: BattleCommand): Fighter | undefined {
  if (command.type === 'item') return undefined
  switch (skillOf(command)?.target ?? 'enemy') {
    case 'enemy':
    case 'allEnemy':
      return battle.firstAlive(battle.enemies) ?? undefined
    case 'ally':
    case 'lowestAlly':
    case 'self':
      return battle.firstAlive(battle.allies) ?? battle.playerUnit
    default:
      return undefined
  }
}

/** The fighter whose body is nearest to a point of the screen, within a radius. */
export function hitUnit(x: number, y: number, list: Fighter[], radius = 92): Fighter | null {
  let nearest: Fighter | null = null
  let least = Number.POSITIVE_INFINITY
  for (const unit of list) {
    const distance = Math.hypot(x - unit.bx - unit.ox, y - unit.by - unit.oy + 46 * unit.scale)
    if (distance < least) [nearest, least] = [unit, distance]
  }
  return least <= radius ? nearest : null
}

/** A tap that hits nobody leaves the choice open. */
export function pickTargetAt(battle: Battle, x: number, y: number): boolean {
  return battle.pickTargetUnit(battle.hitUnit(x, y, choices(battle)))
}

export function pickTargetUnit(battle: Battle, unit?: Fighter | null): boolean {
  const { targeting } = battle
  if (!targeting || !unit || !choices(battle).includes(unit)) return false
  return take(battle, { ...targeting.cmd, targetUnit: unit })
}

/** Who may be chosen now. */
function choices({ phase, targeting, enemies, allies }: Battle): Fighter[] {
  if (phase !== 'command' || !targeting) return []
  const { side, cmd } = targeting
  if (side === 'enemy') return enemies.filter(({ alive }) => alive)
  if (side === 'deadAlly') return allies.filter(({ alive }) => !alive)
  const revives = skillOf(cmd)?.target === 'deadAlly'
  return allies.filter(({ alive }) => alive || revives)
}

/** The command phase is over, and with it the choice of a target. */
export function closeCommands(battle: Battle): void {
  if (battle.targeting) battle.cancelTarget()
  battle.actor = null
}
