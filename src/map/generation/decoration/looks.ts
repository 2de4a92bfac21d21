import { Art } from '../../../art'
import type { Sprite } from '../../../art/pictures'
import type { DecoEntry, MapDefinition } from '../../definitions/definition'
import type { MapObject } from '../../instance'

type Look = Omit<DecoEntry, 'x' | 'y'>

/** How the pieces of a category can look. */
export interface Looks {
  /** Draws one of the looks; the scatter's later chances depend on how many draws that takes. */
  draw(rnd: () => number, def: MapDefinition): Look
  show(look: Look, def: MapDefinition): Pick<MapObject, 'kind' | 'v' | 'sprite' | 'sprite2'>
}

/** All pieces look the same. */
export function alike(paint: () => Sprite): Looks {
  return { draw: () => ({}), show: () => ({ sprite: paint() }) }
}

/** One of several variants. */
export function varied(variants: number, paint: (v: number) => Sprite): Looks {
  return {
    draw: (rnd) => ({ v: Math.floor(rnd() * variants) }),
    show: (look) => {
      const v = whole(look.v)
      return { v, sprite: paint(v) }
    },
  }
}

const treeKinds = ({ treeKinds, theme }: MapDefinition) =>
  treeKinds ?? (theme === 'mountain' ? ['pine', 'plain', 'pine', 'willow'] : ['plain', 'willow', 'peach', 'pine'])

/** The trees of the map's kinds. */
export const trees: Looks = {
  draw(rnd, def) {
    const kinds = treeKinds(def)
    const kind = kinds[Math.floor(rnd() * kinds.length)]
    return { kind, v: Math.floor(rnd() * 4) }
  },
  show(look, def) {
    const kind = look.kind ?? treeKinds(def)[0] ?? 'plain'
    const v = whole(look.v)
    return { kind, v, sprite: Art.tree(kind, v) }
  },
}

/** Banners in the map's colour and with its character, unless they have their own. */
export const banners: Looks = {
  draw: () => ({}),
  show(look, def) {
    const color = look.color ?? def.bannerColor ?? '#C8352B'
    const text = look.ch ?? def.bannerCh ?? '经'
    return { sprite: Art.banner(color, text, 0), sprite2: Art.banner(color, text, 1) }
  },
}

const whole = (v = 0) => v | 0
