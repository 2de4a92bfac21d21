import { SFX } from './effects'
import { engine, openOutput } from './engine'
import { restartMusic, stopMusic } from './sequencer'
import { load, save, settings } from './settings'
import { TRACKS } from './tracks'
import { unlock } from './waking'

/** The player's two switches, and the way to the loudspeaker. */
export const audio = {
  tracks: TRACKS,
  sfxNames: Object.keys(SFX),

  /** Whether there is anything to play on. */
  init: (): boolean => openOutput() !== null,
  unlock,

  /** Music that is switched on begins anew. */
  setMusic(on: boolean): void {
    settings.musicOn = on
    if (!engine.output) return
    engine.output.musicBus.gain.value = on ? settings.musicVol : 0
    if (on) restartMusic()
    else stopMusic()
  },

  /** What still rings is cut, too. */
  setSfx(on: boolean): void {
    settings.sfxOn = on
    if (engine.output) engine.output.soundBus.gain.value = on ? settings.sfxVol : 0
  },

  isMusicOn: (): boolean => settings.musicOn,
  isSfxOn: (): boolean => settings.sfxOn,
  load,
  /** Keeps both switches on the device. */
  save,
  state: settings,
}
export type Audio = typeof audio
