import { emit } from '../core'
import type { DynamicNpc } from '../data/people/person'
import type { InteractItem } from './reach'
import { World } from './world'

declare module '../core/events' {
  interface GameEvents {
    'npc:talk': DynamicNpc
  }
}

/** The direction in which the player wants to walk, each part from -1 to 1. It ends whatever walks by itself. */
export function setInput(x: number, y: number): void {
  World.input = { x, y }
  if (x !== 0 || y !== 0) World.callOff('已手动操作，停止自动执行')
}

/** Nobody walks now, neither by hand nor to a target. */
export function standStill(): void {
  World.setInput(0, 0)
  World.target = null
}

/** Turns to what is within reach: a person before a guardian before a portal. */
export function interact(): boolean {
  const { npcNear, bossNear, portalNear } = World
  if (npcNear) emit('npc:talk', npcNear)
  else if (bossNear) World.startBoss(bossNear)
  else if (portalNear) World.goPortal(portalNear)
  else return false
  return true
}

export function doInteract(item?: InteractItem | null): boolean {
  if (item?.kind === 'npc') emit('npc:talk', item.npc)
  else if (item?.kind === 'boss') World.startBoss(item.boss)
  else if (item?.kind === 'portal') World.goPortal(item.portal)
  else return false
  return true
}
