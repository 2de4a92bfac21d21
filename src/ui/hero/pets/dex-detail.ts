/*
 * Opens a layer above the current one with the portrait, values, skills, haunts and spoils of a
 * species. The caller supplies its number in the book and whether it is collected, which affects
 * only the portrait and a badge: the values are shown either way. Tapping a skill opens that
 * skill's own details.
 */
import { Art } from '../../../art'
import { round } from '../../../core'
import { DATA } from '../../../data'
import type { MonsterDefinition } from '../../../data/monsters/monster'
import { button, h } from '../../parts/elements'
import { haunts } from '../../parts/labels'
import { openAbove } from '../../parts/layers'
import { livingPortrait } from '../../parts/portrait'
import { UI } from '../../ui'
import './dex.css'

/** Tells about a species, and where to find it. */
export function openDexDetail(species: MonsterDefinition, number: number, isCollected = true): void {
  const { id, name, art, hp, mp, atk, def, spd, spr, desc, skills = [], drops = [] } = species
  // Rates are fractions of one: 0.25 reads 25%.
  const spoils = drops.map((drop) => `${goodsName(drop.id)}(${round(100 * drop.rate)}%)`)
  openAbove(`图鉴 · ${name}`, () => [
    h('div', { class: 'dex-head' }, [
      livingPortrait(art, 88, isCollected),
      h('div', { class: 'dex-name' }, [
        h('span', { text: `No.${number}` }),
        h('b', { text: name }),
        !isCollected && h('span', { class: 'badge', text: '未收录' }),
      ]),
    ]),
    h('p', {
      class: 'dex-values',
      text: `气血 ${hp}　魔法 ${mp}　攻 ${atk}　防 ${def}　速 ${spd}　灵 ${spr}`,
    }),
    h('p', { class: 'spoken', text: desc || '——' }),
    skills.length > 0 ? h('div', { class: 'dex-skills' }, ['技能：', ...skills.flatMap(skillChip)]) : null,
    h('p', { text: haunts(id) }),
    spoils.length > 0 ? h('p', { text: `掉落：${spoils.join('、')}` }) : null,
  ])
}

/**
 * For an unknown skill the empty list vanishes in flatMap, so no blank chip is left.
 */
function skillChip(id: string): HTMLElement | [] {
  const skill = DATA.SKILLS[id]
  if (!skill) return []
  return button('dex-skill card', [Art.skillIcon(id), skill.name], () => UI.openSkillDetail(id))
}

/**
 * Spoils may be items or equipment, so both tables are asked in turn; an id found in neither is
 * shown as it is.
 */
function goodsName(id: string): string {
  return DATA.ITEMS[id]?.name ?? DATA.EQUIPS[id]?.name ?? id
}
