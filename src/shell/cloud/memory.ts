import { store } from '../../core'
import { Save } from '../saves'
import { allGames } from './bundles'
import { cloud } from './state'

/**
 * What a phone knows of its cloud, through logouts and restarts. By their times alone, a minute on a new phone would win
 * over the years that wait in the cloud, and five minutes elsewhere over an evening without network.
 */
interface Memory {
  /** How new the games were when both sides last agreed; before they ever did, how new this phone's were at first. */
  since: number
  hasAgreed?: boolean
  /** How new the games were that were sent last. They may have arrived without a word. */
  sent?: number
  /** When a game was first saved or deleted here since both sides agreed: there is news. */
  first?: number
  /** The slots of the cloud for which this phone had no room. */
  missing?: number[]
}

const KEY = 'lxy_cloud_unseen'

/** Also kept here, since a full device may refuse it. */
let memory = store.get(KEY) as Memory | undefined

function keep(known: Memory): Memory {
  store.set(KEY, known)
  memory = known
  return known
}

/** What is known, and how new the games of this phone are; null if they can't be read. */
export function recall(): (Memory & { newest: number }) | null {
  const newest = allGames()?.newest
  if (newest === undefined) return null
  const { since, first, ...known } = memory ?? { since: newest }
  // A full device may have refused to note a save.
  return { ...keep({ ...known, since, first: first ?? (newest > since ? since : undefined) }), newest }
}

/** A game has been saved or deleted here. */
export function noteNews(): void {
  if (memory) keep({ ...memory, first: memory.first ?? Date.now() })
}

export function hasNews(): boolean {
  return memory?.first !== undefined
}

/** The games go up. How new they pass for: no older than before, if one was deleted or if this phone's clock is slow. */
export function noteSending(newest: number): number {
  const { since, first } = recall() ?? { since: 0 }
  const sent = first === undefined ? newest : Math.max(newest, first > since ? since : since + 1)
  keep({ ...memory, since, sent })
  return sent
}

/** This phone has what the cloud holds, but for the missing slots. From now on its news, old or to come, may go up. */
export function agree(since: number, isNewsLeft = false, missing: number[] = []): void {
  keep({ since, hasAgreed: true, first: isNewsLeft ? memory?.first : undefined, missing })
  recall()
  cloud.standing = 'settled'
  if (since && !hasNews()) cloud.lastSync = Save.timeText(Date.now())
}
