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

export const minimapCanvas = baked(SIZE * DENSE, SIZE * DENSE, (ctx) => ctx.scale(DENSE, DENSE))
minimapCanvas.id = 'minimap'
export const minimapName = h('span', { id: 'minimap-name' })

/** Where the hero stands, and what is around him. */
export const minimap = button('plate', [minimapCanvas, minimapName], () => UI.openMap())
minimap.id = 'minimap-box'

export function updateMinimap(): void {
  const { map, px, py } = World
  if (!map) return
  write(minimapName, map.def.name || map.id)
  Maps.miniDrawLocal(context(minimapCanvas), map, px, py, SIZE, SIZE, TILES)
}
