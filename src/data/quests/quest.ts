import type { EquipSlot, Goods, MapId, QualityTier } from '../words'

export type QuestType = 'talk' | 'kill' | 'boss' | 'capture' | 'collect' | 'explore' | 'dig' | 'investigate'

/** Where the tracker leads. */
export type QuestGoal = { map: MapId } & (
  | { kind: 'hunt' }
  | { kind: 'npc'; npc: string }
  | { kind: 'boss'; boss: string }
  | {
      kind: 'spot'
      /** The tile. */
      x: number
      y: number
      name: string
      /** Seconds to stand there; 2.5 when absent. */
      chg?: number
    }
  | { kind: 'npcs'; npcs: string[] }
)

/** What counts. Which fields there are depends on the type. */
export interface QuestTarget {
  /** A species to defeat or to catch. */
  monster?: string
  /** Species that count together. */
  any?: string[]
  /** An item to hold, or to deliver to `npc`. */
  item?: string
  npc?: string
  spot?: true
  npcs?: string[]
}

/** A piece of equipment that is made when the reward is paid. */
export interface QuestEquipSpec {
  slot: EquipSlot
  /** The plain starter piece. */
  fixed?: true
  /** Otherwise a random piece of at least this quality. */
  q?: QualityTier
}

export interface QuestReward {
  money: number
  exp: number
  items: (Goods | { eq: QuestEquipSpec })[]
}

export interface QuestDefinition {
  id: string
  name: string
  type: QuestType
  /** Who offers it and, but for a delivery, takes it back. */
  giver: string
  map: MapId
  goal: QuestGoal
  desc: string
  target: QuestTarget
  need: number
  reward: QuestReward
  /** The following link of the story. */
  next: string | null
  done: string
  /** A link of the story. */
  main?: true
}

/** How far the player is with a quest; without one it isn't taken. */
export interface QuestState {
  state: 'active' | 'done'
  prog: number
  /** The people already asked. */
  talked?: { [npc: string]: true }
}
