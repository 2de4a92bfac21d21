import type { FestivalState } from '../activities/festivals/festival'
import type { Growth } from '../data/monsters/monster'
import type { QuestState } from '../data/quests/quest'
import type { Attributes, EquipSlot, MapId, StatKey } from '../data/words'
import type { BountyTask, GhostTask, SectDailyState, TowerState } from '../neighbours'

/** What a game saves of its player. All of it is plain data, and its field names belong to the saved games. */

export interface PlayerRecord {
  kind: 'player'
  name: string
  sect: string
  gender: 'm' | 'f'
  lv: number
  /** Gathered towards the next level. */
  exp: number
  base: Attributes
  /** Attribute points to spend. */
  points: number
  hp: number
  mp: number
  /** Old games keep a template's id where a piece is worn, and its enhancement in `enh`. */
  equip: Worn
  enh?: { [slot in EquipSlot]?: number }
  bag: BagEntry[]
  money: number
  pets: PetRecord[]
  /** The pets that fight, by their uid and in their order. */
  team: string[]
  /** Levels of the sect's skills and of the hero's passives. */
  skills: { [skill: string]: number }
  /** How many pieces, rerolls, drops and pets there have been. Uids and the luck of equipment follow from them. */
  eqSeq: number
  rerollSeq?: number
  dropSeq?: number
  petSeq?: number
  enhCount: number
  evolved: number
  petDex?: { [monster: string]: true }
  petDexClaimed?: { [count: string]: true }
  petTouch?: PetTouchRecord
  quests: { [quest: string]: QuestState }
  kills: { [monster: string]: number }
  captures?: { [monster: string]: number }
  flags: { [flag: string]: unknown }
  /** `true` comes from old games and means claimed. */
  ach: { [achievement: string]: 'ready' | 'claimed' | true }
  visited: { [map: string]: true }
  /** Where a defeated hero wakes up. */
  lastCity: MapId
  map: MapId
  /** Where the hero began. Nobody reads it, nor `time` and `bountyTotal` below. */
  x: number
  y: number
  /** The place on the map in pixels, as of the last save. */
  px?: number
  py?: number
  time: number
  steps: number
  bountyTotal: number
  bountyDone: number
  bounty?: BountyTask | null
  login: LoginRecord
  /** Gift codes used, with the time. */
  redeemed: { [code: string]: number }
  fest: { [festival: string]: FestivalState }
  /** Contribution to the sect. */
  sectRep?: number
  sectTasks?: SectDailyState | null
  sectDayDone?: string
  ghost?: GhostTask | null
  ghostDay?: string
  ghostCount?: number
  tower?: TowerState
  treasureHunt?: TreasureSpot | null
  npcMet?: { [npc: string]: number }
  digCount?: number
  /** Purchases at the night market. */
  blackBuy?: number
}

export type Worn = { [slot in EquipSlot]?: EquipInstance | string | null }

/** One piece of equipment. */
export interface EquipInstance {
  uid: string
  /** Its template. */
  id: string
  /** Quality, from 0 to 4. */
  q: number
  /** Enhancement, from 0 to 10. */
  enh: number
  /** The random lines, in the order of their roll. */
  aff: Affix[]
  /** Number of sockets, and the gem items in them. */
  sock: number
  gems: { id: string }[]
  /** Which of the lines no reroll changes. */
  lock: boolean[]
  /** The view of a piece from an old game; never stored. */
  legacy?: true
}

export interface Affix {
  k: StatKey
  v: number
}

/** A stack of items, a piece of equipment with its own fields, or a treasure map with its spot. */
export interface BagEntry extends Partial<EquipInstance> {
  id: string
  n: number
  spot?: TreasureSpot
}

export interface TreasureSpot {
  map: MapId
  /** The tile. */
  x: number
  y: number
  name: string
}

export interface PetRecord {
  uid: string
  kind: 'pet'
  /** The species. */
  mid: string
  name: string
  lv: number
  exp: number
  base: Attributes
  growth: Growth
  /** How much better than its species this pet grows. */
  growthMul: number
  skills: string[]
  /** Which of the skills came from a scroll or a fusion. */
  taught: string[]
  hp: number
  mp: number
  /** From 0 to 100. */
  loyalty: number
}

/** The pets stroked on one day of the game's world. */
export interface PetTouchRecord {
  day: number
  uids: string[]
}

export interface LoginRecord {
  /** The day of the cycle that can be claimed. */
  day: number
  /** When the day last moved on, as `dateKey` writes it. */
  date: string
  claimed: { [day: string]: true }
  /** How often the day has moved on in all. */
  streak: number
  cycle: number
}
