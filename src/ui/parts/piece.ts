import { DATA } from '../../data'
import type { EquipInstance } from '../../rules/records'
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
    return h('span', { class: gem ? 'chip on' : 'chip', text: gem ? (DATA.ITEMS[gem.id]?.name ?? gem.id) : '空孔' })
  })
  return h('div', { class: 'chips' }, chips)
}
