import type { EquipSlot } from '../../data/words'
import { button, h } from '../parts/elements'
import { sharpIcon } from '../parts/icon'
import { UI } from '../ui'
import { HERO_TABS, type HeroPage, type HeroTab, heroTabMeta } from './frame'
import './center.css'

/** What stands on the buttons of the dock. */
const ICONS: { [page in HeroTab]: [kind: string, id: string] } = {
  attr: ['menu', 'hero'],
  bag: ['menu', 'bag'],
  skill: ['menu', 'book'],
  pet: ['pet', 'pet'],
}

/** The frame around the current page. Only the stage scrolls: the rest stays under the thumb. */
export function buildHeroCenter(body: HTMLElement, focusSlot?: EquipSlot): void {
  const page = heroTabMeta(UI._heroTab)
  const subHead = h('div', { class: 'hero-sub' })
  const stage = h('div', { class: 'hero-stage scroll' })
  const hasSubHead = page.id === 'skill' || page.id === 'pet'
  body.classList.add('hero-center-body')
  body.append(h('div', { class: 'hero-top', text: page.label }), ...(hasSubHead ? [subHead] : []), stage, dock(page))
  if (page.id === 'bag') UI.buildBagView(stage, focusSlot)
  else if (page.id === 'skill') UI.buildSkillView(stage, subHead)
  else if (page.id === 'pet') UI.buildPetView(stage, subHead)
  else UI.buildAttrView(stage)
}

function dock(current: HeroPage): HTMLElement {
  const back = button('hero-back', '返回', () => UI.closePanel(), '')
  return h('div', { class: 'hero-dock' }, [back, ...HERO_TABS.map((page) => dockButton(page, page === current))])
}

function dockButton({ id, label }: HeroPage, isOn: boolean): HTMLElement {
  const content = [sharpIcon(...ICONS[id], '#E9B84B', 40), h('span', { text: label })]
  // On the page that is shown already a tap does nothing, not even a sound.
  if (isOn) return h('button', { class: 'hero-tab on' }, content)
  return button('hero-tab', content, () => UI.openHeroCenter(id), 'page')
}
