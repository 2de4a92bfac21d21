import type { PetRecord } from '../rules/records'
import type { Losses } from './toll'

interface LevelUp {
  name: string
  lv: number
}

/** How a battle went. */
export interface BattleResult extends Losses {
  result: 'win' | 'lose' | 'flee'
  /** 0 outside the tower. */
  towerFloor: number
  /** What was won, or lost as negative numbers. */
  exp: number
  money: number
  items: { id: string; name: string; q: number; n: 1 }[]
  /** For each pet that fought; 0 when none did. */
  petExp: number
  levels: LevelUp[]
  petLevels: LevelUp[]
  newPets: PetRecord[]
  captureNames: string[]
  /** What pets make of the fight. */
  loyaltyMsgs?: string[]
  /** The experience that the hour added. */
  nightExp?: number
  /** A defeat that cost nothing. */
  noPenalty?: boolean
}
