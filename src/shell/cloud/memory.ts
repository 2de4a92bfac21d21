import { emit, now, store } from '../../core'
import { Save, type SlotEntry } from '../saves'
import { absent, type Bundle, gamesIn, isPlayed } from './bundles'
import { type Known, type Label, lacking, type Phone, type Played } from './decision'

declare module '../../core/events' {
  interface GameEvents {
    /** The games of this phone and those of the cloud have become the same, or were so already. */
    'cloud:synced': undefined
  }
}

/** What this phone knows of itself and of the cloud, through restarts and logouts. */
type Memory = Omit<Phone, 'newest' | 'isTaken'>

const KEY = 'lxy_cloud_played'

/** Also kept here, since a full device may refuse it. */
let memory: Memory

/** The name under which this phone counts what is played on it. Stored, it would also be that of a phone copied from it. */
let name = newName()

function keep(news: Partial<Memory>): void {
  memory = { ...memory, ...news }
  store.set(KEY, memory)
}

export function openMemory(): void {
  const stored = store.get(KEY)
  if (isMemory(stored)) memory = stored
  else {
    const { count, newest } = Save.exportAll()
    const known = count > 0 ? uncounted(newest) : { played: {}, newest }
    keep({ played: known.played, known, hasLoggedIn: false, missing: [] })
  }
}

function isMemory(stored: unknown): stored is Memory {
  const { played, known, missing } = (stored ?? {}) as Partial<Memory>
  return isPlayed(played) && isPlayed(known?.played) && Array.isArray(missing)
}

/** Games that nobody has counted pass for a day of play. Two phones that have the same ones agree on its name. */
function uncounted(newest: number): Known {
  return { played: { [`t${newest}`]: 86400 }, newest }
}

function newName(): string {
  return Math.random().toString(36).slice(2, 10)
}

/** Perhaps to another account, which has another cloud. */
export function noteLogin(): void {
  keep({ hasLoggedIn: true })
}

/** When a game was last written or begun, or the page shown. */
let marked = 0

/** The time since the last mark has been played if there is news now, and has passed idly if not. */
export function mark(isNews = false): void {
  const { played } = memory
  const seconds = Math.max(1, Math.round((now() - marked) / 1000))
  marked = now()
  if (isNews) keep({ played: { ...played, [name]: (played[name] ?? 0) + seconds } })
}

/** How this phone stands to a bundle. */
export function recall(bundle: Bundle): Phone {
  const missing = memory.missing.filter((slot) => gamesIn(bundle).some((game) => game.slot === slot))
  return { ...memory, missing, isTaken: !missing.every(Save.isFree), newest: Save.exportAll().newest }
}

/** Whether there is something to send. Without games there is none: no cloud is ever emptied. */
export function hasNews(): boolean {
  return lacking(memory.played, memory.known.played) > 0 && Save.has()
}

/** News may go up, or the cloud has to be looked at, or nothing can move for now. */
type Standing = 'agreed' | 'unseen' | 'apart'

let state: Standing = 'unseen'
let lastSync = ''

export function standing(): Standing {
  return state
}

export function disagree(as: Exclude<Standing, 'agreed'>): void {
  state = as
}

/** When both sides were last known to be equal, for the player to read. */
export function lastSyncText(): string {
  return lastSync
}

export function noteSync(): void {
  lastSync = Save.timeText(Date.now())
  emit('cloud:synced', undefined)
}

/** This phone has what the cloud holds, but for the missing slots. An empty cloud gets a name. */
export function agree(label: Label | null, own: Partial<Memory> = {}): void {
  const empty: Label = { cloud: newName(), played: {}, newest: 0 }
  const { cloud = memory.known.cloud, played = memory.known.played, newest } = label ?? empty
  keep({ missing: [], ...own, known: { cloud, played, newest }, hasLoggedIn: false })
  state = memory.missing.length === 0 ? 'agreed' : 'unseen'
}

/** These games of a bundle have come in, as far as there was room, and with them what was played of them. */
export function adopt(bundle: Bundle, games: SlotEntry[]): void {
  const { played, known, hasLoggedIn } = memory
  // After a login, games from an older version may be anybody's.
  const isForeign = hasLoggedIn && !bundle.played
  const label = isForeign ? { ...uncounted(bundle.newest), cloud: newName() } : bundle
  const came = label.played ?? known.played
  const haveOthersStayed = Save.slots().some(
    (here, slot) => here && !games.some((one) => one.slot === slot && one.t === here.t),
  )
  const all = haveOthersStayed ? higher(played, came) : came
  agree(label, { played: all, missing: absent(games).map(({ slot }) => slot) })
  // No later second may pass for one that was given up.
  name = newName()
}

/** What the games that go up say of themselves. They may take the place of others, which the player has refused. */
export function label(newest: number, refused?: Label): Label {
  const { played, known, hasLoggedIn } = memory
  const cloud = refused?.cloud ?? (hasLoggedIn ? undefined : known.cloud) ?? newName()
  keep({ played: higher(played, refused?.played ?? {}) })
  return { cloud, played: memory.played, newest }
}

function higher(some: Played, others: Played): Played {
  const names = Object.keys({ ...some, ...others })
  return Object.fromEntries(names.map((name) => [name, Math.max(some[name] ?? 0, others[name] ?? 0)]))
}
