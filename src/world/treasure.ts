import type { TreasureSpot } from '../rules/records'

declare module '../core/events' {
  interface GameEvents {
    'treasure:dig': TreasureSpot
  }
}

export interface DigState {
  t: number
  dur: number
  name: string
}

export function startTreasureHunt(_spot: TreasureSpot | null): boolean {
  return false
}

export function updateTreasure(_dt: number): void {}

/** Ends the walk to a treasure; its map stays in the bag. */
export function cancelTreasureHunt(): void {}
