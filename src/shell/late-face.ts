import { letterAnew } from '../core'
import { Maps } from '../map'
import { World } from '../world'

const FACE = '16px "LXGW WenKai"'

/** Signs and names are lettered once. On a slow connection the game's face comes after that: then they are painted anew. */
export function watchForLateFace(): void {
  const { fonts } = document
  if (!fonts || fonts.check(FACE)) return
  // Without the face, what is painted stays as it is.
  fonts.load(FACE).then(paintAnew, () => {})
}

function paintAnew(): void {
  letterAnew()
  // The hero stays where he is, on a map with new signs.
  if (World.map) World.map = Maps.get(World.map.def.id)
}
