import { DATA } from '../../src/data'
import { icon } from './icons'
import type { Picture } from './sheet'

const ofKind = (...kinds: string[]): Picture[] =>
  Object.values(DATA.ITEMS).flatMap((item) => (item && kinds.includes(item.icon) ? icon(item) : []))

/** What monsters leave behind, and what stands in for a material without a picture. */
export const materials = (): Picture[] => [
  ...ofKind('mat'),
  icon({ id: '', name: '（无）', icon: 'mat', color: '#B8A078' }),
]

export const essences = (): Picture[] => [
  ...ofKind('essence', 'pill', 'crucible'),
  icon({ id: '', name: '银两', icon: 'coin', color: '' }),
]

/** Menu buttons, badges of achievements, reached and not, and the placeholder. */
export const badges = (): Picture[] => [
  ...['bag', 'book', 'more', 'gear', 'medal', 'sign', 'gift', 'moon', ''].map((id) =>
    icon({ id, name: `menu ${id}`, icon: 'menu', color: '#E9B84B' }),
  ),
  ...['map', 'sword', 'flag', 'coin', 'item'].flatMap((kind) =>
    ['#D8543A', '#5A5048'].map((color) => icon({ id: '', name: `${kind} ${color}`, icon: kind, color })),
  ),
]
