import { Art } from '../art'
import { Maps } from '../map'
import { World } from '../world'

const FACE = '16px "LXGW WenKai"'

/** Signs and names are lettered once. On a slow connection the game's face comes after that: then all is painted anew. */
export function watchForLateFace(): void {
  const { fonts } = document
  if (!fonts || fonts.check(FACE)) return
  // Without the face, what is painted stays as it is.
  fonts.load(FACE).then(paintAnew, () => {})
}

function paintAnew(): void {
  Art.clearCache('all')
  Maps.invalidate()
  Maps.clearChunks()
  World.forgetFigures()
  World.forgetPlates()
  World.renewMap()
}
