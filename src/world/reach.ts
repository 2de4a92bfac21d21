import { DATA } from '../data'
import type { DynamicNpc } from '../data/people/person'
import { Maps } from '../map'
import type { MapBoss, MapPortal } from '../map/definitions/definition'
import type { MapInstance } from '../map/instance'
import { tileAt } from './points'
import { World } from './world'

/** One thing that can be done where the hero stands. */
export type InteractItem = { label: string; id?: string } & (
  | { kind: 'npc'; id: string; npc: DynamicNpc }
  | { kind: 'portal'; portal: MapPortal }
  | { kind: 'boss'; boss: MapBoss }
)

/** Looks for whatever stands on the hero's tile or on one of those around it. */
export function updateNearby(): void {
  const { map } = World
  if (!map) return
  const { x: tx, y: ty } = tileAt(World.px, World.py)
  const isNear = (who: DynamicNpc) => who.map === map.id && Math.abs(who.x - tx) <= 1 && Math.abs(who.y - ty) <= 1
  const distance = ({ x, y }: DynamicNpc) => Math.abs(x - tx) + Math.abs(y - ty)

  const residents: DynamicNpc[] = DATA.NPCS.filter(isNear)
  const guests = World.guests().filter(isNear)
  World.npcsNear = [...residents, ...guests]
  // Guests are talked to first only where nobody lives.
  let nearest: DynamicNpc | undefined
  for (const one of residents) if (!nearest || distance(one) < distance(nearest)) nearest = one
  World.npcNear = nearest ?? guests[0] ?? null
  World.portalNear = portalNear(map, tx, ty)
  World.bossNear = Maps.bossAt(map, tx, ty)
}

/** The portal under the feet, else the first one around them. */
function portalNear(map: MapInstance, tx: number, ty: number): MapPortal | null {
  let found = Maps.portalAt(map, tx, ty)
  for (let y = ty - 1; y <= ty + 1; y++) for (let x = tx - 1; x <= tx + 1; x++) found ??= Maps.portalAt(map, x, y)
  return found
}

/** What can be done here, in the order of the buttons. */
export function interactList(): InteractItem[] {
  const { npcsNear, npcNear, portalNear: portal, bossNear: boss } = World
  const people = npcsNear.length || !npcNear ? npcsNear : [npcNear]
  const list: InteractItem[] = people.map((npc) => ({ kind: 'npc', id: npc.id, npc, label: `与 ${npc.name} 交谈` }))
  if (portal) list.push({ kind: 'portal', portal, label: `前往·${portal.label}` })
  if (boss) list.push({ kind: 'boss', boss, label: `挑战·${DATA.monster(boss.id).name}` })
  return list
}
