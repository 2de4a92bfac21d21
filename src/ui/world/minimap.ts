import { baked, context } from '../../core'
import { Maps } from '../../map'
import { World } from '../../world'
import { button, h, write } from '../parts/elements'
import { UI } from '../ui'

const SIZE = 120
/** How many tiles it shows from edge to edge. */
const TILES = 13
/** Canvas pixels per pixel shown: phones are dense. */
const DENSE = 2

const picture = baked(SIZE * DENSE, SIZE * DENSE, (ctx) => ctx.scale(DENSE, DENSE))
picture.id = 'minimap'
const name = h('span', { id: 'minimap-name' })

/** Where the hero stands, and what is around him. */
export const minimap = button('plate', [picture, name], () => UI.openMap())
minimap.id = 'minimap-box'

export function updateMinimap(): void {
  const { map, px, py } = World
  if (!map) return
  write(name, map.def.name || map.id)
  Maps.miniDrawLocal(context(picture), map, px, py, SIZE, SIZE, TILES)
}
