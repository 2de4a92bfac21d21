import { DATA } from '../../data'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { button, h } from '../parts/elements'
import { goodsIcon } from '../parts/goods'

/** The essences that the hero holds, in the order of their maps. */
export function ownedEssences(p: PlayerRecord): string[] {
  return Object.values(DATA.MAP_ESSENCE).filter((id): id is string => E.bagCount(p, id ?? '') > 0)
}

/** The essence to work with: the one picked last, or the first that is held once that has run out. */
export function essenceInUse(p: PlayerRecord, picked: string | null): string | null {
  return picked && E.bagCount(p, picked) > 0 ? picked : (ownedEssences(p)[0] ?? null)
}

/** All of them to pick from. */
export function essButtons(p: PlayerRecord, current: string | null, pick: (id: string) => void): HTMLElement {
  const cards = ownedEssences(p).map((id) => essenceCard(p, id, id === current, pick))
  if (!cards.length) return h('div', { class: 'nothing', text: '没有地脉精华——击败各地怪物有几率掉落' })
  return h('div', { class: 'strip' }, cards)
}

function essenceCard(p: PlayerRecord, id: string, isOn: boolean, pick: (id: string) => void): HTMLElement {
  const item = DATA.ITEMS[id]
  const home = DATA.LADDER[item?.essence ?? '']?.name
  const content = [
    item && goodsIcon(item, 34),
    h('div', { text: item?.name }),
    h('div', { class: 'note', text: `×${E.bagCount(p, id)}${home ? `·${home}` : ''}` }),
  ]
  const card = button(isOn ? 'essence card on' : 'essence card', content, () => pick(id), '')
  card.style.setProperty('--quality', DATA.qColor(item?.q))
  return card
}
