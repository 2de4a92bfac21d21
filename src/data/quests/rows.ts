import type { EquipSlot, Goods, MapId, QualityTier } from '../words'
import type { QuestDefinition, QuestEquipSpec, QuestReward } from './quest'

/** What a quest asks for. Where it leads often follows from who gives it and on which map. */
type Task = (giver: string, map: MapId) => Pick<QuestDefinition, 'type' | 'goal' | 'target' | 'need'>

/** One quest: its texts are the offer (`desc`) and what is told at the end (`done`). */
export function row(
  id: string,
  name: string,
  giver: string,
  map: MapId,
  task: Task,
  reward: QuestReward,
  desc: string,
  done: string,
): QuestDefinition {
  return { id, name, giver, map, ...task(giver, map), reward, next: null, desc, done }
}

/** Go and see the giver. */
export const talk: Task = (giver, map) => ({
  type: 'talk',
  goal: { map, kind: 'npc', npc: giver },
  target: { npc: giver },
  need: 1,
})

/** Take the giver's `item` to somebody else. */
export function deliver(item: string, npc: string): Task {
  return (_, map) => ({ type: 'talk', goal: { map, kind: 'npc', npc }, target: { npc, item }, need: 1 })
}

/** Defeat so many; several species count together. */
export function kill(need: number, monster: string, ...others: string[]): Task {
  const target = others.length ? { any: [monster, ...others] } : { monster }
  return (_, map) => ({ type: 'kill', goal: { map, kind: 'hunt' }, target, need })
}

/** Defeat the map's guardian. */
export function boss(monster: string): Task {
  return (_, map) => ({ type: 'boss', goal: { map, kind: 'boss', boss: monster }, target: { monster }, need: 1 })
}

/** Catch one alive. */
export function capture(monster: string): Task {
  return (_, map) => ({ type: 'capture', goal: { map, kind: 'hunt' }, target: { monster }, need: 1 })
}

/** Gather so many from the monsters of the map. */
export function gather(need: number, item: string): Task {
  return (_, map) => ({ type: 'collect', goal: { map, kind: 'hunt' }, target: { item }, need })
}

/** Bring the giver so many, from a shop or from elsewhere. */
export function bring(need: number, item: string): Task {
  return (npc, map) => ({ type: 'collect', goal: { map, kind: 'npc', npc }, target: { item }, need })
}

/** Stand on a tile and look around. */
export function explore(x: number, y: number, name: string, chg = 2.5): Task {
  return (_, map) => ({
    type: 'explore',
    goal: { map, kind: 'spot', x, y, name, chg },
    target: { spot: true },
    need: 1,
  })
}

/** Stand on a tile and dig. */
export function dig(x: number, y: number, name: string, chg: number): Task {
  return (giver, map) => ({ ...explore(x, y, name, chg)(giver, map), type: 'dig' })
}

/** Ask around. */
export function visit(...npcs: string[]): Task {
  return (_, map) => ({ type: 'investigate', goal: { map, kind: 'npcs', npcs }, target: { npcs }, need: npcs.length })
}

export function pays(money: number, exp: number, ...items: QuestReward['items']): QuestReward {
  return { money, exp, items }
}

export function item(id: string, n: number): Goods {
  return { id, n }
}

/** The plain piece that beginners wear. */
export function starter(slot: EquipSlot): { eq: QuestEquipSpec } {
  return { eq: { slot, fixed: true } }
}

/** A random piece for the hero's level. */
export function gear(slot: EquipSlot, q: QualityTier): { eq: QuestEquipSpec } {
  return { eq: { slot, q } }
}
