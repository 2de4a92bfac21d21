import type { EquipSlot } from '../../data/words'
import { UI } from '../ui'

export type HeroTab = 'attr' | 'bag' | 'skill' | 'pet'

declare module '../ui' {
  interface Remembered {
    /** The page that was open last, and what was chosen there. */
    _heroTab: HeroTab
    _skillSub: 'active' | 'passive'
    _petSub: 'mypets' | 'dex'
    _petSel: string | null
  }
}
UI._heroTab = 'attr'
UI._skillSub = 'active'
UI._petSub = 'mypets'
UI._petSel = null

export interface HeroPage {
  id: HeroTab
  label: string
  /** Of the panel. */
  title: string
}

// biome-ignore format: a table
export const HERO_TABS: readonly [HeroPage, ...HeroPage[]] = [
  { id: 'attr',  label: '属性', title: '人物状态' },
  { id: 'bag',   label: '背包', title: '角色' },
  { id: 'skill', label: '技能', title: '门派技能' },
  { id: 'pet',   label: '灵宠', title: '灵宠' },
]

/** The page of that name; for any other name the first. */
export function heroTabMeta(tab?: string): HeroPage {
  return HERO_TABS.find(({ id }) => id === tab) ?? HERO_TABS[0]
}

/** Opens the hero's panel on a page, else on the last one. The bag may show a slot at once. */
export function openHeroCenter(tab?: string | null, focusSlot?: EquipSlot): void {
  const { id, title } = heroTabMeta(tab ?? UI._heroTab)
  UI._heroTab = id
  UI.openPanel(title, (body) => UI.buildHeroCenter(body, focusSlot), 'char-panel hero-full')
}

export function openStatus(): void {
  UI.openHeroCenter('attr')
}

export function openCharacter(slot?: EquipSlot): void {
  UI.openHeroCenter('bag', slot)
}

export function openEquip(slot?: EquipSlot): void {
  UI.openCharacter(slot)
}

export function openEquipSwap(slot?: EquipSlot): void {
  UI.openCharacter(slot)
}

export function openBag(): void {
  UI.openHeroCenter('bag')
}

export function openSkill(): void {
  UI.openHeroCenter('skill')
}

/** Also turns to its list of pets or to the book of all species. */
export function openPets(sub?: string): void {
  if (sub === 'dex' || sub === 'mypets') UI._petSub = sub
  UI.openHeroCenter('pet')
}
