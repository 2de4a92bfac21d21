import type { Offer } from '../../rules/buying'
import type { PlayerRecord } from '../../rules/records'
import type { PopUp } from '../parts/layers'
import type { Shown } from '../parts/long-list'

/** One visit to a shop. */
export interface Visit {
  readonly p: PlayerRecord
  /** The shop's. */
  readonly id: string
  /** What stands on the shelf. The night market's own entries remember what is sold. */
  readonly offers: readonly Offer[]
  readonly isNight: boolean
  readonly pop: PopUp
  /** What stands for the things in the bag. */
  readonly shown: Shown
  /** Shows the silver and the open list as they are now. */
  render(): void
}
