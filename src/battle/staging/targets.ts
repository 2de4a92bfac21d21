import type { Flight } from '../../core/fx/flying'
import type { SkillDefinition } from '../../data/skills/skill'
import type { Battle } from '../battle'
import type { Fighter } from '../fighter'
import { heightOf } from '../scene/figures'

/** Whom a skill of this fighter will meet. Who was chosen and has fallen since gives way to the first who stands. */
export function targetsOf(battle: Battle, actor: Fighter, skill: SkillDefinition, chosen?: Fighter): Fighter[] {
  const { allies, enemies } = battle
  const [own, foes] = actor.side === 'enemy' ? [enemies, allies] : [allies, enemies]
  switch (skill.target) {
    case 'allEnemy':
      return foes.filter(({ alive }) => alive)
    case 'allAlly':
      return own.filter(({ alive }) => alive)
    case 'self':
      return [actor]
    case 'lowestAlly':
      return [battle.lowestHp(own) ?? actor]
    case 'deadAlly':
      return chosen && !chosen.alive ? [chosen] : own.filter(({ alive }) => !alive)
    case 'enemy':
    case 'ally': {
      const target = chosen?.alive ? chosen : battle.firstAlive(skill.target === 'enemy' ? foes : own)
      return target ? [target] : []
    }
  }
}

/** The middle of a fighter's body: there he gathers power, and there he is struck. */
export function heartOf(unit: Fighter): { x: number; y: number } {
  return { x: unit.bx, y: unit.by - heightOf(unit) / 2 }
}

/** The way from one fighter to another. */
export function flight(from: Fighter, to: Fighter): Flight {
  const [start, end] = [heartOf(from), heartOf(to)]
  return { x0: start.x, y0: start.y, x1: end.x, y1: end.y }
}
