import type { BattleResult } from '../../src/battle/result'

/** How a battle went; nothing was gained or lost but what is said. */
export function outcome(result: BattleResult['result'], over: Partial<BattleResult> = {}): BattleResult {
  // biome-ignore format: a table
  return {
    result, towerFloor: 0, exp: 0, money: 0, items: [], petExp: 0, levels: [], petLevels: [], newPets: [], captureNames: [],
    ...over,
  }
}
