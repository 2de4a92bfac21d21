import { round, type Table, table } from '../../../core'
import { DATA } from '../../../data'
import type { PassiveEffect, SkillDefinition, SkillTarget } from '../../../data/skills/skill'

const TARGETS: Table<string> = table<string>({
  enemy: '敌方单体',
  allEnemy: '敌方全体',
  self: '自身',
  ally: '队友',
  lowestAlly: '伤势最重的队友',
  allAlly: '全体队友',
  deadAlly: '阵亡队友',
} satisfies { [target in SkillTarget]: string })

const percent = (share: number) => `${round(100 * share)}%`

/** What each effect of a passive does, in the order in which it is told. */
const EFFECTS: { readonly [effect in PassiveEffect]: (value: number) => string } = {
  physMul: (value) => `物理伤害 +${percent(value)}`,
  magicMul: (value) => `法术伤害 +${percent(value)}`,
  critAdd: (value) => `暴击率 +${percent(value)}`,
  spdMul: (value) => `速度 +${percent(value)}`,
  hpMul: (value) => `气血上限 +${percent(value)}`,
  mpMul: (value) => `魔法上限 +${percent(value)}`,
  atkMul: (value) => `攻击 +${percent(value)}`,
  defMul: (value) => `防御 +${percent(value)}`,
  sprMul: (value) => `灵力 +${percent(value)}`,
  hitAdd: (value) => `命中 +${value} 点`,
  dodgeAdd: (value) => `躲闪 +${value} 点`,
  regen: (value) => `每回合回复 ${percent(value)} 气血`,
  counter: (value) => `受物理攻击 ${percent(value)} 概率反击`,
  thorns: (value) => `受击反弹 ${percent(value)} 伤害`,
  leech: (value) => `物理攻击吸血 ${percent(value)}`,
  parry: (value) => `受物理攻击 ${percent(value)} 概率减半`,
  critResist: (value) => `被暴击额外伤害降至 ${percent(value - 1)}`,
  nightMul: (value) => `夜间伤害 +${percent(value)}`,
  darkMul: (value) => `幽冥系技能伤害 +${percent(value)}`,
  defPen: (value) => `无视防御 ${percent(value)}`,
  sprPen: (value) => `无视灵力 ${percent(value)}`,
  firstTurn: (value) => `首回合伤害 +${percent(value)}`,
  killHeal: (value) => `击杀回复 ${percent(value)} 气血`,
  revive: (value) => `阵亡 ${percent(value)} 概率复活半血（每场一次）`,
}

/** Its name; of a skill that no longer exists the id. */
export function nameOf(skill: string): string {
  return DATA.SKILLS[skill]?.name ?? skill
}

/** The colour of its name. Skills without one of their own share a gold. */
export function colorOf(skill: string): string {
  return DATA.SKILLS[skill]?.color || '#FFD98A'
}

/** What kind of skill it is, in a few words each. */
export function skillTags(skill?: SkillDefinition): string[] {
  const { target = '', power = 0, hits = 1, cost = 0 } = skill ?? {}
  if (skill?.type === 'passive') return ['被动技能', '常驻生效', '不耗魔法 · 不占行动']
  return [
    skill ? DATA.kindOf(skill).name : '—',
    TARGETS[target] ?? (target || '—'),
    power ? `威力 ${power}${hits > 1 ? ` ×${hits}段` : ''}` : '',
    cost ? `耗蓝 ${cost}` : '',
  ].filter(Boolean)
}

/** What a passive changes. */
export function effectWords({ passive = {} }: Pick<SkillDefinition, 'passive'>): string[] {
  const effects = Object.keys(EFFECTS) as PassiveEffect[]
  return effects.flatMap((effect) => (passive[effect] ? EFFECTS[effect](passive[effect]) : []))
}
