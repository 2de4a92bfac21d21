import { TILE } from '../../../core'
import type { DecoEntry, DecorationCount } from '../../definitions/definition'
import type { Draft, Placed } from '../draft'
import { CATEGORIES, type Category, type DecorationName } from './catalogue'
import { Scene } from './scene'

/** Scatters decoration, and then sets up what has its fixed place. What is placed by hand isn't scattered as well. */
export function decorate(land: Draft): void {
  const { def } = land
  const byHand = (category: string) => def.decoExplicit?.[category] ?? []
  const scene = new Scene(land)
  for (const category of CATEGORIES) {
    const { name, placed, looks, solid } = category
    const count = def.deco?.[countKey(name)] ?? 0
    // No sails join the covered boats that were placed by hand.
    const fixed = byHand(name).length > 0 || (name === 'boat' && byHand('wupeng').length > 0)
    if (!placed || count <= 0 || fixed) continue
    const put = (x: number, y: number, v?: number) => {
      const look = v === undefined ? looks.draw(scene.rnd, def) : { v }
      land.objs.push({ ...piece(land, category, { x, y, ...look }), decoCat: name })
    }
    placed(scene, { category: name, count, solid, put })
  }
  for (const category of CATEGORIES) {
    for (const entry of byHand(category.name)) {
      const isPlace = Number.isFinite(entry.x) && Number.isFinite(entry.y) && land.inside(entry.x, entry.y)
      if (isPlace) land.objs.push({ ...piece(land, category, entry), explicit: true })
    }
  }
}

/** The name under which a definition counts a category. */
export function countKey(category: DecorationName): DecorationCount {
  return category === 'redFlower' ? 'flowerRed' : category
}

function piece(land: Draft, { name, ox, oy, looks, solid }: Category, { x, y, ...look }: DecoEntry): Placed {
  return {
    type: name === 'wupeng' ? 'boat' : name,
    tx: x,
    ty: y,
    ...looks.show(look, land.def),
    ox,
    oy,
    sortY: (y + 1) * TILE,
    ...(solid && { solid: [[0, 0]] }),
  }
}
