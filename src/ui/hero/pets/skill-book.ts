/*
 * Shows a window with all skills open to pets in three sections: active, basic passive and
 * advanced passive. `section` puts a title over the rows that `entry` makes from ids, and a tap on
 * a row opens that skill's full description.
 */
import { DATA } from '../../../data'
import { YT } from '../../../namespace'
import { E } from '../../../rules'
import { chapter, h } from '../../parts/elements'
import { skillIcon } from '../../parts/icon'
import { openAbove } from '../../parts/layers'
import { layOutLater } from '../../parts/long-list'
import { row } from '../../parts/row'
import { UI } from '../../ui'
import { colorOf } from './skill-words'
import './skills.css'

/** How many characters of a description a line of the book has room for. */
const SHORT = 46

/** Lists every skill that a pet can have. */
export function openSkillBook(): void {
  const passives = Object.entries(DATA.PASSIVE_DEFS)
  // Tier 2 is advanced and everything else, a missing tier included, is basic, so each passive
  // lands in exactly one of the two sections.
  const ofGrade = (isAdvanced: boolean) =>
    passives.flatMap(([id, entry]) => ((entry?.tier === 2) === isAdvanced ? id : []))
  const note = '主动技能消耗魔法、由灵宠在战斗中施放；被动技能常驻生效、不占行动。点任意技能查看完整详情。'
  openAbove('灵宠技能全书', () => {
    const lines = [
      h('p', { class: 'note', text: note }),
      ...section('主动技能（战斗中施放）', E.PET_ACTIVE_SKILLS),
      ...section('被动技能 · 基础（常驻生效）', ofGrade(false)),
      ...section('被动技能 · 高级（更强数值，不会被顶替）', ofGrade(true)),
    ]
    layOutLater(lines)
    return lines
  })
}

function section(title: string, ids: readonly string[]): HTMLElement[] {
  return [chapter(title), ...ids.flatMap((id) => entry(id) ?? [])]
}

/**
 * An id without a definition gives null, which `section` drops instead of leaving an empty row.
 */
function entry(id: string): HTMLElement | null {
  const skill = DATA.SKILLS[id]
  if (!skill) return null
  const isPassive = skill.type === 'passive'
  const kind = !isPassive ? '' : skill.pvTier === 2 ? ' ·被动·高级' : ' ·被动'
  // The mark is removed before the length is measured, so it takes no room from the description. A
  // text of 46 characters stays whole; one of 47 is cut to 46 and gets an ellipsis.
  const text = skill.desc.replace('【高级】', '')
  return row({
    icon: skillIcon(id, 56, true),
    name: h('span', { style: `color: ${colorOf(id)}`, text: skill.name + kind }),
    text: text.length > SHORT ? `${text.slice(0, SHORT)}…` : text,
    style: isPassive ? 'book-entry passive' : 'book-entry',
    act() {
      YT.sfx('click')
      UI.openSkillDetail(id)
    },
  })
}
