import type { QualityTier } from '../words'

export interface ItemQuality {
  id: QualityTier
  name: string
  color: string
}

const plain: ItemQuality = { id: 0, name: '凡品', color: '#B8C4C8' }

/** The tiers of items, of equipment templates and of the pieces made from them. */
export const QUALITY: readonly ItemQuality[] = [
  plain,
  { id: 1, name: '良品', color: '#6FC86F' },
  { id: 2, name: '上品', color: '#5FA8E0' },
  { id: 3, name: '珍品', color: '#C06AE0' },
  { id: 4, name: '极品', color: '#E8A23A' },
]

export function qName(q = 0): string {
  return (QUALITY[q] ?? plain).name
}

export function qColor(q = 0): string {
  return (QUALITY[q] ?? plain).color
}

/** What plain text adds to a name: only good pieces are worth the words. */
export function qSuffix(goods?: { q?: number } | null): string {
  const q = goods?.q ?? 0
  return q >= 2 ? `·${qName(q)}` : ''
}
