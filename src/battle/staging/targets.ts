import type { Flight } from '../../core/fx/flying'
import type { SkillDefinition } from '../../data/skills/skill'
import type { Battle } from '../battle'
import type { Fighter } from '../fighter'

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

/** The way from one figure to another, from and to a height on their bodies. */
export function flight(from: Fighter, start: number, to: Fighter, end: number): Flight {
  return { x0: from.bx, y0: from.by - start * from.scale, x1: to.bx, y1: to.by - end * to.scale }
}
