import { Art } from '../../art'
import { fx, shade } from '../../core'
import { DATA } from '../../data'
import type { SkillDefinition } from '../../data/skills/skill'
import type { Battle } from '../battle'
import type { BattleCommand } from '../commands'
import type { Fighter } from '../fighter'
import type { ShakeTier } from './hits'
import { sfx } from './sound'
import { flight, heartOf, targetsOf } from './targets'

/** One use of a skill, as it was decided when the round was built. */
interface Strike {
  battle: Battle
  actor: Fighter
  skill: SkillDefinition
  targets: Fighter[]
  /** The first target. Every strike after the first is for it alone. */
  aim: Fighter
  /** One pixel from the actor's place towards it. */
  toward: { x: number; y: number }
  shake: ShakeTier
  charged?: boolean
}

/** Winds up, strikes by hand or from afar, strikes again, and rests, as the skill has it. */
export function strike(battle: Battle, actor: Fighter, skill: SkillDefinition, command: BattleCommand): void {
  const targets = targetsOf(battle, actor, skill, command.targetUnit)
  const [aim] = targets
  if (!aim) return
  const { charged } = command
  const shake = battle.shakeLevel(actor, skill)
  const act = { battle, actor, skill, targets, aim, toward: direction(actor, aim), shake, charged }
  const isMelee = Boolean(DATA.kindOf(skill).byHand)

  markTargets(act)
  windUp(act, isMelee)
  if (isMelee) dash(act)
  else shoot(act)
  for (let again = 1; again < skill.hits; again++) strikeAgain(act, again)
  if (skill.rest) tire(act)
}

function direction(from: Fighter, to: Fighter): Strike['toward'] {
  const [dx, dy] = [to.bx - from.bx, to.by - from.by]
  const length = Math.hypot(dx, dy) || 1
  return { x: dx / length, y: dy / length }
}

/** At once, so that the marks of a whole round appear together. */
function markTargets({ actor, skill, targets }: Strike): void {
  for (const target of targets) {
    const { x, y } = heartOf(target)
    if (target.alive) fx.omen(x, y, skill.color, actor.boss ? { life: 0.72, big: true } : { life: 0.5 })
  }
}

function windUp({ battle, actor, skill, toward }: Strike, isMelee: boolean): void {
  const duration = isMelee ? 0.48 : 0.55
  const needsFoe = skill.target === 'enemy' || skill.target === 'allEnemy'
  const prepare = () => {
    if (skill.id !== 'atk') {
      announce(actor, skill)
      actor.castPose = 1
    }
    if (isMelee) {
      actor.ox = 16 * toward.x
      actor.oy = -8
      actor.atkPose = -0.4
    } else {
      actor.oy = -12
    }
    gatherPower(actor, skill, duration + 0.06)
  }
  battle.addStep(prepare, duration, null, needsFoe)
}

/** The height at which nobody stands: between the two sides. */
const BETWEEN = 512

/** The hero's skills stand across the screen, everybody else calls theirs out. */
function announce(actor: Fighter, { name, color }: SkillDefinition): void {
  if (actor.isPlayer) fx.banner(name, color, { life: 1.15, y: BETWEEN })
  else actor.bubble = { text: name, t: 0, life: 1.3, col: color }
}

function gatherPower(actor: Fighter, { color }: SkillDefinition, life: number): void {
  const { x, y } = heartOf(actor)
  const draw = (ctx: GameContext, p: number) =>
    Art.fx(ctx, 'charge', x + actor.ox, y + actor.oy, Math.min(1, p * 1.3), shade(color, 0.35))
  fx.add({ deco: true, layer: 'behind', x, y, life, draw })
}

function dash(act: Strike): void {
  const { battle, actor, skill, aim, shake } = act
  battle.addStep(
    () => rush(actor, aim),
    0.18,
    () => {
      actor.atkPose = 1
      actor.castPose = 0
      land(act)
      // Such force is felt even when everybody evades it.
      if (DATA.kindOf(skill).heavy) battle.applyShake(shake)
    },
  )
  recover(act, 0.2)
}

/** So many pixels apart, an arm and its weapon reach the other. */
const REACH = 60

function rush(actor: Fighter, aim: Fighter): void {
  const [dx, dy] = [aim.bx - actor.bx, aim.by - actor.by]
  const way = Math.max(0, 1 - REACH / Math.hypot(dx, dy))
  actor.rush = { x: way * dx, y: way * dy }
}

function shoot(act: Strike): void {
  const { battle, actor, skill } = act
  battle.addStep(
    () => {
      const [aim = act.aim] = whoIsMet(act)
      fx.projectile({
        ...flight(actor, aim),
        color: skill.color,
        size: DATA.kindOf(skill).bright ? 13 : 11,
        life: 0.4,
        path: DATA.FX_STYLE[skill.fx].path,
      })
    },
    0.4,
    () => land(act),
  )
  recover(act, 0.18)
}

/** Help goes to whoever is the weakest now. When the round began, that may have been someone who has fallen since. */
function whoIsMet({ battle, actor, skill, targets }: Strike): Fighter[] {
  return skill.target === 'lowestAlly' ? targetsOf(battle, actor, skill) : targets
}

/** The first strike meets everybody at once. */
function land(act: Strike): void {
  const { battle, actor, skill, aim, shake, charged } = act
  const targets = whoIsMet(act)
  // Whoever fell on the way is struck no more.
  const struck = DATA.kindOf(skill).wakes ? targets : targets.filter(({ alive }) => alive)
  battle.playFx(skill, aim.bx, aim.by, struck)
  sfx(battle.sfxFor(skill))
  battle._shakeLv = shake
  battle.applySkill(actor, skill, targets, 0, charged)
}

function recover({ battle, actor, skill }: Strike, duration: number): void {
  battle.addStep(() => {
    // Who strikes again stays there.
    if (skill.hits < 2) actor.rush = null
    actor.atkPose = 0
    actor.castPose = 0
  }, duration)
}

function strikeAgain({ battle, actor, skill, aim, shake, charged }: Strike, again: number): void {
  battle.addStep(() => {
    rush(actor, aim)
    actor.atkPose = 1
  }, 0.12)
  battle.addStep(
    () => {
      if (!aim.alive) return
      battle.playFx(skill, aim.bx, aim.by, [aim])
      sfx(again % 2 ? 'hit' : 'crit')
    },
    0.14,
    () => {
      if (again === skill.hits - 1) actor.rush = null
      actor.atkPose = 0
      actor.castPose = 0
      battle._shakeLv = shake
      battle.applySkill(actor, skill, [aim], again, charged)
    },
  )
}

function tire({ battle, actor }: Strike): void {
  battle.addStep(null, 0.1, () => {
    if (!actor.alive) return
    actor.resting = true
    battle.say(`${actor.name} 力竭，需要休息一回合`)
  })
}
