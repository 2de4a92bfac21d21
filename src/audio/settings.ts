import { store } from '../core'

const KEY = 'lxy_audio'
/** Where earlier versions kept them. */
const FORMER_KEY = 'vemo_audio'

export interface AudioSettings {
  musicOn: boolean
  sfxOn: boolean
  /** How loud each of them is while it is on. */
  musicVol: number
  sfxVol: number
}

export const settings: AudioSettings = { musicOn: true, sfxOn: true, musicVol: 0.34, sfxVol: 0.55 }

/** Takes over the stored switches. One that is missing in them is off. */
export function load(): void {
  const stored = store.get(KEY) || store.get(FORMER_KEY)
  if (typeof stored !== 'object' || stored === null) return
  const { musicOn, sfxOn } = stored as Partial<Record<keyof AudioSettings, unknown>>
  settings.musicOn = Boolean(musicOn)
  settings.sfxOn = Boolean(sfxOn)
}

export function save(): void {
  const { musicOn, sfxOn } = settings
  store.set(KEY, { musicOn, sfxOn })
}
