/*
 * Makes the scroll items, either from the written list or from the definition of a passive.
 * `scroll` does the work for both: the grade sets quality, prices and whether the taught skill is
 * kept. `buildPassiveScrolls` in the catalogue uses `passiveScroll` to fill gaps, and only where
 * no item has the id yet, so a scroll written here takes precedence over a derived one.
 */
import type { SkillDefinition } from '../skills'
import { type ItemDefinition, row } from './item'

// biome-ignore format: table
const GRADES = {
  skill:           { q: 1, price:  800, sell:  260, kept: false },
  advancedSkill:   { q: 3, price: 3200, sell: 1000, kept: true },
  passive:         { q: 2, price: 1600, sell:  520, kept: false },
  advancedPassive: { q: 3, price: 3600, sell: 1150, kept: true },
} as const

/** A scroll that teaches a pet the skill of this id. */
function scroll(skill: string, name: string, grade: keyof typeof GRADES, color: string, desc: string): ItemDefinition {
  const { q, price, sell, kept } = GRADES[grade]
  // For the lower grades `mjKeep` is left out, not set to false.
  const use = kept ? { petSkill: skill, mjKeep: true } : { petSkill: skill }
  // The note follows `kept`, so the texts in the list should not mention it themselves.
  const text = kept ? `${desc}（高级秘卷：技能格满时亦不会被顶替。）` : desc
  // The prefix `mj_` and the skill id must stay as they are: `buildPassiveScrolls` looks for the
  // same key, and would add a second scroll if they differed.
  return row(`mj_${skill}`, `${name}秘卷`, 'use', q, price, sell, 'scroll', color, { use }, text)
}

// biome-ignore format: table
export const SCROLLS: readonly ItemDefinition[] = [
  scroll('bite',        '撕咬',   'skill',           '#FF9A6A', '页角留着一排牙印，看来抄书人没能躲开示范。传授「撕咬」：扑咬一名敌人，造成 1.15 倍物理伤害。'),
  scroll('waterjet',    '水柱',   'skill',           '#4FA3C7', '终年潮润的卷轴，拧一拧能滴出水来。传授「水柱」：喷水冲击一名敌人，造成 1.3 倍水系法术伤害。'),
  scroll('flame',       '烈焰',   'skill',           '#FF6A2A', '纸面摸着发烫，冬天总有人借去暖手。传授「烈焰」：吐火灼烧一名敌人，造成 1.3 倍火系法术伤害。'),
  scroll('thunderbolt', '落雷',   'skill',           '#FFE070', '翻页时指尖会轻轻一麻，好学的人头发都竖着。传授「落雷」：引雷劈中一名敌人，造成 1.3 倍金系法术伤害。'),
  scroll('venom',       '毒液',   'skill',           '#8FC24A', '墨里掺了蛇毒，读完务必洗手。传授「毒液」：对一名敌人造成 0.9 倍伤害，命中后有 82% 概率使其中毒 3 回合，每回合损失 5% 最大气血。'),
  scroll('howl',        '咆哮',   'skill',           '#E8C060', '从头到尾只有一个字：吼。传授「咆哮」：自身攻击提高 30%，持续 3 回合。'),
  scroll('gust',        '狂风',   'skill',           '#9FD8E8', '不拿镇纸压住，它自己会飞走。传授「狂风」：卷起大风扫过全体敌人，造成 0.85 倍法术伤害。'),
  scroll('soul',        '幽魂',   'skill',           '#8A2AB0', '灯下看是白纸，吹了灯，字才浮出来。传授「幽魂击」：放出幽魂穿透一名敌人，造成 1.25 倍法术伤害。'),
  scroll('defend',      '铁壁',   'skill',           '#BFE4FF', '铁皮包的封面，掉在地上能砸出坑。传授「防御」：伏身蓄力，自身攻击提高 30%，持续 3 回合。'),
  scroll('yanbao',      '炎爆',   'advancedSkill',   '#FF4A1A', '火山口拾来的残卷，边角焦黑，却怎么也烧不尽。传授「炎爆」：在一名敌人身上炸开烈火，造成 1.6 倍火系法术伤害。'),
  scroll('leiyu',       '雷狱',   'advancedSkill',   '#F0E060', '锁在铁匣里的古卷，开匣必先响一声闷雷。传授「雷狱」：落雷成牢，对全体敌人造成 1.05 倍金系法术伤害。'),
  scroll('qiangli',     '强力',   'passive',         '#FF9A6A', '举重武师的手札，一笔一画都有石锁那么粗。传授被动「强力」：物理伤害提高 12%。'),
  scroll('bishe',       '必杀',   'passive',         '#FFD24A', '薄薄一页，只画了三处要害。传授被动「必杀」：暴击率提高 10%。'),
  scroll('mozxin',      '魔之心', 'passive',         '#4FA3C7', '夜里会一下一下跳动，像揣着一颗心。传授被动「魔之心」：法术伤害提高 12%。'),
  scroll('xingyun',     '幸运',   'passive',         '#B8F0A0', '书页间夹着一朵五瓣的桂花，翻到它的人当天都走运。传授被动「幸运」：被暴击时的额外伤害由 65% 降至 25%。'),
  scroll('zaisheng',    '再生',   'passive',         '#8FE3B0', '烧掉一角，隔夜又长了回来。传授被动「再生」：每回合结束时恢复 6% 最大气血。'),
  scroll('fanji',       '反击',   'passive',         '#E0A050', '合得太急，它会反过来夹你的手。传授被动「反击」：受到物理攻击后，有 30% 概率以六成力道还手。'),
  scroll('xunjie',      '迅捷',   'passive',         '#DDF3FF', '字迹潦草，抄书的人显然赶着出门。传授被动「迅捷」：速度提高 10%。'),
  scroll('shenyou',     '神佑',   'advancedPassive', '#C8FFE0', '供在佛前的金页，水火都近不得身。传授被动「神佑复生」：倒下时有 50% 概率带着一半气血重新站起，每场战斗一次。'),
]

/** The scroll of a pet's passive, from what the skill says of itself. */
export function passiveScroll(skill: SkillDefinition, tier: 1 | 2, color: string): ItemDefinition {
  // Tier 2 leads to the grade with quality 3 and price 3600, tier 1 to quality 2 and price 1600.
  const advanced = tier === 2
  const lore = advanced ? '符纸鎏金，灵光内蕴的高阶残卷。' : '兽皮为纸、妖血为墨的传承古卷。'
  // The skill's own text may carry the mark 【高级】, which is cut out here. With a string as pattern,
  // `replace` removes only the first occurrence.
  const desc = `${lore}传授被动「${skill.name}」：${skill.desc.replace('【高级】', '')}`
  const made = scroll(skill.id, skill.name, advanced ? 'advancedPassive' : 'passive', color, desc)
  // Replaces `use` so that `mjKeep` is present in both cases, as false for tier 1, where `scroll`
  // alone would omit it. The other fields stay as `scroll` made them.
  return { ...made, use: { petSkill: skill.id, mjKeep: advanced } }
}
