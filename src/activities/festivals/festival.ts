import type { HumanLook } from '../../art/figures/human/look'
import type { Goods, MapId } from '../../data/words'

/** What a festival does to the look of a map. */
export type FestivalTheme = 'midautumn' | 'national' | 'halloween' | 'christmas'

/** One festival of the calendar. Days are written "MM-DD". */
export interface FestivalDefinition {
  id: string
  name: string
  /** The first and the last day. */
  start: string
  end: string
  intro: string
  /** The item that the festival pays with. */
  coin: string
  /** What the list of tasks is called. */
  taskLabel?: string
  npc?: Place & { id: string; name: string; role: 'fest'; dialog: string[]; art: HumanLook }
  quests: FestivalTask[]
  /** For whoever has claimed every task. */
  bonus?: { coin: number; title?: string; items: Goods[]; desc: string }
  shop: FestivalShopRow[]
  boss?: FestivalBoss
  deco: { theme: FestivalTheme; maps: { [map in MapId]?: 1 } }
}

interface Place {
  map: MapId
  x: number
  y: number
}

/** Comes out at night. */
export interface FestivalBoss extends Place {
  monId: string
  /** What its first defeat pays, and the first one of every later day. */
  firstCoin: number
  firstItems: Goods[]
  coin: number
  dialog?: string
}

export type FestivalTask = { id: string; name: string; need: number; coin: number; desc: string } & (
  | { type: 'kill' | 'capture' }
  | { type: 'collect'; item: string }
  | { type: 'boss'; bossId: string }
)

/** What tokens buy: some of it only so often in all, some only so often a day. */
export interface FestivalShopRow {
  id: string
  n?: number
  price: number
  limit?: number
  daily?: number
}

/** How far a hero is with a festival. It knows no year: what was claimed once stays claimed. */
export interface FestivalState {
  quests: { [task: string]: FestQuestState }
  /** Exchanges by item, in all and on `day`. */
  bought: { [item: string]: number }
  todayBuy: { [item: string]: number }
  day: string
  bossKilled: boolean
  /** When the boss paid last, if that was on `day`. */
  bossDay: string
  bonus?: boolean
}

export interface FestQuestState {
  prog: number
  claimed: boolean
}
