import type { Outcome } from '../../rules/outcome'
import type { PlayerRecord } from '../../rules/records'
import type { Shown } from '../parts/long-list'
import { type Refusals, tell } from '../parts/tell'

/** One visit to the forge: who works there, and what he has chosen. */
export interface Bench {
  readonly p: PlayerRecord
  /** The piece whose sockets and lines are worked on. */
  selUid: string | null
  /** The essences picked last, for equipment and for gems. */
  craftEss: string | null
  gemEss: string | null
  /** What stands for the pieces on the open page. */
  shown: Shown
  /** How many things its list shows. */
  known: number
  /** Shows everything as it is now. */
  render(): void
}

/** Tells how a piece of work went, and shows what it has left. */
export function done<Done extends object>(
  { render }: Bench,
  outcome: Outcome<Done>,
  success: (done: Done) => string,
  refusals: Refusals,
): void {
  tell(outcome, success, 'craft', refusals)
  render()
}
