import { type CloudExportBlob, gamesOf, Save, type SlotEntry, VER } from '../saves'

/** What comes from the cloud is foreign: of its fields, only the time has been looked at. */
export type Bundle = Partial<CloudExportBlob> & { newest: number }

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
    return { ...bundle, newest: Number.isFinite(bundle.newest) ? bundle.newest : 0 }
  } catch {
    return null
  }
}

/** The newer side wins: which way the games go. */
export function resolve(localNewest?: number, cloudNewest?: number): 'upload' | 'download' | 'none' {
  const ahead = (localNewest || 0) - (cloudNewest || 0)
  if (ahead === 0) return 'none'
  return ahead > 0 ? 'upload' : 'download'
}

/** The slots of a bundle whose games aren't here, or only older ones. */
export function missingSlots(bundle: Bundle): number[] {
  const here = Save.slots()
  return gamesOf(bundle).flatMap(({ slot, t }) => ((here[slot]?.t ?? -1) >= t ? [] : slot))
}

/** Whether a bundle holds games that aren't here, and of which this version can't say how new they are or what they hold. */
export function isStrange({ newest, slots }: Bundle): boolean {
  const here = Save.slots()
  const isUnknown = (game: SlotEntry | null) => game && here[game.slot]?.t !== game.t && (newest === 0 || game.v > VER)
  return Array.isArray(slots) && slots.some(isUnknown)
}
