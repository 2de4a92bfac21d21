import { round } from '../../core'
import { DATA } from '../../data'
import type { EquipmentTemplate } from '../../data/equipment/template'
import { E } from '../../rules'
import type { Piece } from '../../rules/equipment/instances'
import type { EquipInstance, PlayerRecord } from '../../rules/records'
import { h } from './elements'
import { statLabel } from './labels'
import './piece.css'

/** What can be told of a piece in a word: how many random lines and sockets it has, and with `gems` how many are filled. */
export function pieceMarks({ aff, sock, gems }: EquipInstance, withGems = false): string {
  const filled = withGems && gems.length ? `/${gems.length}` : ''
  return [aff.length && `词条${aff.length}`, sock && `孔${sock}${filled}`].filter(Boolean).join('·')
}

/** Its random lines, in the order of their roll; a locked one says so. */
export function affixLines({ aff, lock }: EquipInstance): HTMLElement | null {
  if (aff.length === 0) return null
  const lines = aff.map(({ k, v }, i) => h('div', { text: `${statLabel(k)} +${v}${lock[i] ? ' 🔒' : ''}` }))
  return h('div', { class: 'affixes' }, lines)
}

/** Its sockets, each with the gem in it. */
export function socketChips({ sock, gems }: EquipInstance): HTMLElement | null {
  if (!sock) return null
  const chips = Array.from({ length: sock }, (_, i) => {
    const gem = gems[i]
    return h('span', { class: gem ? 'chip on' : 'chip', text: gem ? DATA.itemName(gem.id) : '空孔' })
  })
  return h('div', { class: 'chips' }, chips)
}

/** How much better or worse it is than what the hero wears there. */
export function comparison(p: PlayerRecord, piece: Piece, { slot }: EquipmentTemplate): HTMLElement | null {
  const worn = E.normInst(p.equip[slot])
  if (!worn) return null
  const gain = E.equipScore(piece) - E.equipScore(p.equip[slot], p)
  const [style, words] =
    gain > 0 ? ['up', `✓ 更强 +${round(gain)}`] : gain < 0 ? ['down', `✗ 更弱 ${round(-gain)}`] : ['', '= 持平']
  return h('div', { class: 'verdict' }, [
    `对比「${DATA.EQUIPS[worn.id]?.name}」：`,
    h('span', { class: style, text: words }),
  ])
}

/** Why the hero can't wear a piece. */
export function hindrance(p: PlayerRecord, template: EquipmentTemplate, ofSect: string): string {
  return p.lv < template.lv ? `需要 ${template.lv} 级` : ofSect
}

/** Says on a card why he can't wear it, if so. */
export function obstacle(p: PlayerRecord, template: EquipmentTemplate): HTMLElement | null {
  if (E.canEquip(p, template.id)) return null
  return h('div', { class: 'down', text: `✗ ${hindrance(p, template, '本门派无法使用')}` })
}
