import { round } from '../../core'
import { S, type SkillDefinition, type SkillExtras } from './skill'

/** What each level above the first adds to a hero's passive, and its last level. */
export const HERO_PASSIVE_STEP = 0.02
export const HERO_PASSIVE_MAX = 100

/** In the order of the hero's page. */
// biome-ignore format: a table
export const heroPassives = [
  passive('ph_hp',  '气血充盈', 'hpMul',  '#F0A8A0', '吐纳有法，血脉绵长', '气血上限'),
  passive('ph_atk', '神力',     'atkMul', '#E0884A', '百炼筋骨，力透兵刃', '攻击'),
  passive('ph_def', '铁壁',     'defMul', '#BFE4FF', '身立如墙，刀来不退', '防御'),
  passive('ph_spr', '慧心',     'sprMul', '#A8D8F0', '心如明镜，灵台不染', '灵力'),
  passive('ph_spd', '疾风',     'spdMul', '#DDF3FF', '步起风随，先人一着', '速度'),
]

function passive(
  id: string,
  name: string,
  heroPassive: SkillExtras['heroPassive'],
  color: string,
  virtue: string,
  stat: string,
): SkillDefinition {
  const desc = `${virtue}。以 1 级为基准，每升 1 级${stat}提高 ${round(100 * HERO_PASSIVE_STEP)}%，最高 ${HERO_PASSIVE_MAX} 级。`
  return S(id, name, 1, 'passive', 0, 'self', 0, 1, 'buff', color, desc, { heroPassive })
}
