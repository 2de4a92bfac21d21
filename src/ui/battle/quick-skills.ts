/*
 * Keeps a row of skill buttons in step with the hero's skills and casts one at a tap.
 * refreshQuickSkills rebuilds the row when the list differs, and otherwise only updates the
 * classes of the buttons it kept in the shared entries. A tap submits the skill straight to the
 * battle, without a sheet, after checking phase and lack again.
 */
import { Art } from '../../art'
import type { SkillDefinition } from '../../data/skills/skill'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { button, h } from '../parts/elements'
import { refuse } from '../parts/tell'
import { UI } from '../ui'
import { elemBadge } from './badge'
import { onHold } from './hold'
import { lackFor } from './sheets'

/** Every skill that the hero has, one tap away. Held, it is explained. */
export const quickSkills = h('div', { id: 'battle-skill-quick' })

let entries: { skill: SkillDefinition; node: HTMLElement; mana: HTMLElement }[] = []

/** The buttons are made anew only when the skills are others: a finger may lie on one. */
export function refreshQuickSkills(): void {
  const { battle, player } = YT.Game
  const skills = battle && player ? E.playerSkills(player) : []
  // The length is compared too, because a skill lost from the end would leave all remaining
  // positions equal.
  if (skills.length !== entries.length || skills.some((skill, i) => skill !== entries[i]?.skill)) {
    entries = skills.map(entry)
    quickSkills.replaceChildren(...entries.map(({ node }) => node))
  }
  if (!battle) return
  for (const { skill, node, mana } of entries) {
    // Two marks: with cost 20 and 15 MP both are set, but a reviving skill with enough mana and
    // nobody fallen gets only the first.
    node.classList.toggle('dis', lackFor(battle, skill) !== '')
    mana.classList.toggle('lack', skill.cost > battle.playerUnit.mp)
  }
}

function entry(skill: SkillDefinition) {
  const mana = h('span', { class: 'battle-quick-mp', text: `${skill.cost}MP` })
  const name = h('span', { class: 'battle-quick-name', text: skill.name })
  const content = [Art.skillIcon(skill.id), elemBadge(skill.element), mana, name]
  const node = button('battle-quick-skill', content, () => cast(skill), '')
  node.dataset.skillId = skill.id
  onHold(node, () => {
    YT.sfx('click')
    UI.openSkillDetail(skill.id)
  })
  return { skill, node, mana }
}

function cast(skill: SkillDefinition): void {
  const { battle } = YT.Game
  if (battle?.phase !== 'command') return
  const missing = lackFor(battle, skill)
  if (missing) {
    refuse(missing)
    return
  }
  YT.sfx('click')
  battle.submit({ type: 'skill', skillId: skill.id })
}
