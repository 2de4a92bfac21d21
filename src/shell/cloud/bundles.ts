import { type CloudExportBlob, gamesOf, Save, type SlotEntry, VER } from '../saves'
import type { Label, Played } from './decision'

/** What comes from the cloud is foreign: only its label has been looked at. */
export type Bundle = Omit<Partial<CloudExportBlob>, 'newest'> & Label

/** All games of this phone, or null if they can't be read: then nothing may be decided about them. */
export function allGames(): CloudExportBlob | null {
  try {
    return Save.exportAll()
  } catch {
    return null
  }
}

/** Opens what the cloud has sent. */
export function unpack(text: unknown): Bundle | null {
  try {
    const bundle = JSON.parse(String(text))
    if (typeof bundle !== 'object' || !bundle) return null
    const { cloud, played, newest } = bundle
    const isCounted = typeof cloud === 'string' && isPlayed(played)
    const label: Label = isCounted ? { cloud, played, newest } : { cloud: undefined, played: undefined, newest }
    return { ...bundle, ...label, newest: Number.isFinite(newest) ? newest : 0 }
  } catch {
    return null
  }
}

/** No phone has a name that every object knows. */
export function isPlayed(played: unknown): played is Played {
  if (typeof played !== 'object' || !played) return false
  return Object.entries(played).every(([name, seconds]) => Number.isFinite(seconds) && !(name in {}))
}

/** The newer side: which way the games would go by their time stamps. */
export function resolve(localNewest?: number, cloudNewest?: number): 'upload' | 'download' | 'none' {
  const ahead = (localNewest || 0) - (cloudNewest || 0)
  if (ahead === 0) return 'none'
  return ahead > 0 ? 'upload' : 'download'
}

/** The games of a bundle, those of a newer version included, which can't come in. */
export function gamesIn(bundle: Bundle): SlotEntry[] {
  const newer = Array.isArray(bundle.slots) ? bundle.slots.filter((game) => game?.v > VER) : []
  return [...gamesOf(bundle), ...newer]
}

/** Those of some games that aren't here as they are there. */
export function absent(games: SlotEntry[]): SlotEntry[] {
  const here = Save.slots()
  return games.filter(({ slot, t }) => here[slot]?.t !== t)
}

/** Whether a bundle has games of which this version can't say how new they are or what they hold. */
export function isStrange(bundle: Bundle): boolean {
  return absent(gamesIn(bundle)).some(({ v }) => v > VER || bundle.newest === 0)
}
