import { store } from '../../core'

/**
 * What a phone remembers while it hasn't taken in its cloud. Games may be played meanwhile; by their time alone, a minute
 * on a new phone would win over the years that wait in the cloud. Like the login it outlives the page.
 */
interface Unseen {
  /** When the newest game was saved that was here at the login. */
  since: number
  /** Of a bundle that a full device has taken in only in part: its time, and the slots that are still to come. */
  rest?: { newest: number; slots: number[] }
}

const KEY = 'lxy_cloud_unseen'

/** Also kept here, since a full device may refuse it. */
let unseen: Unseen | null = null

/** Remembers the newest game from before, if it isn't remembered yet. */
export function remember(newest: number): Unseen {
  unseen ??= stored() ?? { since: newest }
  store.set(KEY, unseen)
  return unseen
}

export function rememberRest(newest: number, slots: number[]): void {
  unseen = { ...remember(newest), rest: { newest, slots } }
  store.set(KEY, unseen)
}

export function forget(): void {
  unseen = null
  store.del(KEY)
}

function stored(): Unseen | null {
  const { since, rest } = (store.get(KEY) ?? {}) as Partial<Unseen>
  if (typeof since !== 'number') return null
  return Array.isArray(rest?.slots) ? { since, rest } : { since }
}
