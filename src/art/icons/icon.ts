import { once, table } from '../../core'
import { PAL } from '../palette'
import { pictures } from '../pictures'
import { badges, placeholder } from './badges'
import { captures } from './captures'
import { equipment } from './equipment'
import { essences } from './essences'
import { festivals } from './festivals'
import { gems } from './gems'
import { type Glyph, painted } from './glyph'
import { materials } from './materials'
import { potions } from './medicines'
import { scrolls } from './scrolls'
import { sundries } from './sundries'

// biome-ignore format: a table
/** Every kind that has drawings of its own. */
export const ICON_KINDS = [
  'weapon', 'armor', 'helm', 'boot', 'neck', 'potion', 'scroll', 'skill', 'gem', 'mat', 'essence', 'pill', 'crucible',
  'rope', 'net', 'moonnet', 'fuse', 'letter', 'peach', 'dew', 'pet', 'herb', 'coin', 'map', 'sword', 'flag', 'menu',
  'mooncake', 'firework', 'candypouch', 'giftbox',
] as const

type IconKind = (typeof ICON_KINDS)[number]

/** What each kind shows. Some go by the id, which is empty when there is none. */
const kinds = table<(id: string) => Glyph>({
  ...equipment,
  ...potions,
  ...captures,
  ...festivals,
  ...scrolls,
  ...gems,
  ...sundries,
  ...materials,
  ...essences,
  ...badges,
} satisfies { [kind in IconKind]: unknown })

export function hasIconKind(kind: string): boolean {
  return ICON_KINDS.some((known) => known === kind)
}

/**
 * The picture of an item, a piece of equipment or a button on a square of 56 pixels. It is shared: callers copy it, and
 * never paint into it.
 */
export function icon(kind: string, id?: string, color?: string): HTMLCanvasElement {
  return once(pictures.icons, `${kind}|${id}|${color ?? ''}`, () =>
    painted((kinds[kind] ?? placeholder)(id ?? ''), color || PAL.gold),
  )
}
