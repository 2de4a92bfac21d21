/*
 * Turns one table of pet passives into skill definitions and a lookup by id. Each row of MECHS
 * calls mechanism, which gives back one or two skills, with the number converted by UNITS for the
 * effect and left raw in the description. The rows are flattened into petPassives, from which
 * PASSIVE_DEFS is drawn. All this runs while the module loads, so UNITS must stay above MECHS;
 * mechanism may stand below, because function declarations are hoisted.
 */
import { table } from '../../core'
import { type PassiveEffect, S, type SkillDefinition } from './skill'

/**
 * A lighter view of a passive; its strength stays in the skill of the same id.
 */
export interface PetPassiveEntry {
  mech: PassiveEffect
  /** 1 basic, 2 advanced. */
  tier: 1 | 2
  color: string
}

/**
 * Makes two optional fields of a skill required, so that PASSIVE_DEFS can copy them without a
 * check for undefined.
 */
interface PetPassive extends SkillDefinition {
  pvMech: PassiveEffect
  pvTier: 1 | 2
}

/** What a number of the table below means to the stats and to the battle. */
const UNITS = {
  // A share: 12 in the table becomes 0.12 in the effect, while the description still says 12.
  percent: (n: number) => n / 100,
  points: (n: number) => n,
  /** What a critical hit still adds to the damage: the smaller, the better. */
  extra: (n: number) => 1 + n / 100,
}

// biome-ignore format: a table
const MECHS = [
  mechanism('qiangli',   '强力',     'physMul',    12,   22, 'percent', '#FF9A6A', '拳爪之间自带千钧，物理伤害提高 {b}%，普通攻击也算在内。'),
  mechanism('mozxin',    '魔之心',   'magicMul',   12,   22, 'percent', '#4FA3C7', '心里养着一簇不安分的魔火，法术伤害提高 {b}%，专攻法术的灵宠最该学。'),
  mechanism('bishe',     '必杀',     'critAdd',    10,   18, 'percent', '#FFD24A', '专挑要害下口，暴击率提高 {b}%，出手越勤，赚得越多。'),
  mechanism('xunjie',    '迅捷',     'spdMul',     10,   18, 'percent', '#DDF3FF', '脚下生风，速度提高 {b}%，常能抢在敌人前头出手。'),
  mechanism('jianti',    '健体',     'hpMul',      10,   18, 'percent', '#F0A8A0', '体魄结实，气血上限提高 {b}%，打硬仗、熬久战都靠它打底。'),
  mechanism('manli',     '蛮力',     'atkMul',     10,   18, 'percent', '#E0884A', '天生一把好力气，攻击提高 {b}%，连毒液的伤害也跟着水涨船高。'),
  mechanism('jingang',   '金刚',     'defMul',     12,   20, 'percent', '#BFE4FF', '皮肉坚如铁石，防御提高 {b}%，最不怕以力压人的对手。'),
  mechanism('lingyun',   '灵韵',     'sprMul',     10,   18, 'percent', '#A8D8F0', '一身灵气养得足，灵力提高 {b}%，施法更疼，挨法术也更扛得住。'),
  mechanism('mingcha',   '明察',     'hitAdd',     12,   20, 'points',  '#FFE8A0', '看得清对手肩头的每一动，命中提高 {b} 点，夜里出战或遇上滑溜的敌人尤其管用。'),
  mechanism('qingyu',    '轻羽',     'dodgeAdd',    8,   14, 'points',  '#E8F0D0', '身子轻得像片羽毛，躲闪提高 {b} 点，多躲开一下，便多撑一回合。'),
  mechanism('ningshen',  '凝神',     'mpMul',      20,   35, 'percent', '#9FC8E8', '心神凝而不散，魔法上限提高 {b}%，施法再勤也不怕见底。'),
  mechanism('zaisheng',  '再生',     'regen',       6,   10, 'percent', '#8FE3B0', '伤口会自己合拢，每回合结束时回复 {b}% 最大气血，仗拖得越久越占便宜。'),
  mechanism('fanji',     '反击',     'counter',    30,   45, 'percent', '#E0A050', '从不白挨打，受物理攻击后有 {b}% 概率当场还手，力道为普通攻击的六成。'),
  mechanism('fenzhen',   '反震',     'thorns',     18,   30, 'percent', '#C88888', '骨头硬得硌手，受物理攻击时将所受伤害的 {b}% 震还对方，专治连击。'),
  mechanism('jixue',     '汲血',     'leech',      12,   20, 'percent', '#D87890', '尝到血味就来精神，物理攻击所造成伤害的 {b}% 会化为自身气血，越打越耐打。'),
  mechanism('zhaojia',   '招架',     'parry',      15,   25, 'percent', '#C8B88A', '爪牙也能当盾使，受物理攻击时有 {b}% 概率只伤一半，遇重击最见功夫。'),
  mechanism('xingyun',   '幸运',     'critResist', 25,   10, 'extra',   '#B8F0A0', '总在要命的一刻偏开半寸，被暴击时的额外伤害由 65% 降至 {b}%，最适合身板单薄的灵宠。'),
  mechanism('yezhan',    '夜战',     'nightMul',   15,   25, 'percent', '#8FA8D0', '夜色就是它的皮毛，从黄昏到天亮，造成的伤害提高 {b}%。'),
  mechanism('qugui',     '驱鬼',     'darkMul',    25,   40, 'percent', '#B090E0', '懂得役使幽魂，自身幽冥系技能的伤害提高 {b}%，学了「幽魂击」才用得上。'),
  mechanism('poja',      '破甲',     'defPen',     15,   25, 'percent', '#D8A860', '尖牙专找甲缝，物理攻击无视目标 {b}% 的防御，壳越厚的敌人越值得咬。'),
  mechanism('pomo',      '破魔',     'sprPen',     15,   25, 'percent', '#88B8D8', '看得穿护体灵光，施法时无视目标 {b}% 的灵力，对付老妖精正合适。'),
  mechanism('xiansheng', '先声夺人', 'firstTurn',  30, null, 'percent', '#FFE24A', '锣声未落，它已扑了出去。首回合造成的伤害提高 {b}%，速战速决时最痛快。'),
  mechanism('shiling',   '噬灵',     'killHeal',   25, null, 'percent', '#A8E0C0', '吞下败者散逸的灵气，击倒敌人时回复 {b}% 最大气血，敌人越多越经打。'),
  mechanism('shenyou',   '神佑复生', 'revive',     50, null, 'percent', '#C8FFE0', '冥冥中有神明照看，倒下时有 {b}% 概率带着一半气血重新站起，每场战斗一次。'),
]

/** The basic passive, and the advanced one if there is one. */
function mechanism(
  stem: string,
  name: string,
  effect: PassiveEffect,
  basic: number,
  advanced: number | null,
  unit: keyof typeof UNITS,
  color: string,
  text: string,
): PetPassive[] {
  // Level 0 means that nothing locks it, and the family 'buff' gives it the element 'none'. The
  // computed key files the value under the effect's name: 'xingyun' with 25 as 'extra' yields {
  // critResist: 1.25 } and a text with 25%.
  const passive = (pvTier: 1 | 2, id: string, title: string, n: number, desc: string): PetPassive => ({
    ...S(id, title, 0, 'passive', 0, 'self', 0, 1, 'buff', color, desc.replaceAll('{b}', `${n}`), {
      passive: { [effect]: UNITS[unit](n) },
    }),
    pvMech: effect,
    pvTier,
  })
  const first = passive(1, stem, name, basic, text)
  if (advanced === null) return [first]
  // Still holds {b}, which passive fills with the advanced number. That number is the whole value,
  // not an addition: 'qiangli' has 0.12 and 'gqiangli' 0.22, so summing both would contradict this
  // sentence.
  const better = `【高级】${text}（较基础档更上一层，两档同时携带时取更强一档生效。）`
  return [first, passive(2, `g${stem}`, `高级${name}`, advanced, better)]
}

/**
 * Basic directly before advanced, row by row. A stem used twice would leave both skills here, but
 * only the later one in PASSIVE_DEFS.
 */
export const petPassives = MECHS.flat()

/** The passives that pets can have, by the skill's id. Lists of them follow this order. */
export const PASSIVE_DEFS = table<PetPassiveEntry>(
  Object.fromEntries(petPassives.map(({ id, pvMech, pvTier, color }) => [id, { mech: pvMech, tier: pvTier, color }])),
)
