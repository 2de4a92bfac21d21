/*
 * Makes the two sound switches, which the title settings and the system menu both list.
 */
import { audio } from '../../audio'
import { type Entry, toggle } from './list'

/** The switches for music and effects. */
export function soundEntries(): Entry[] {
  const kept = (name: string, isOn: boolean, set: (on: boolean) => void) =>
    toggle(name, isOn, (on) => {
      // Set before saving, so that the new state is the one saved.
      set(on)
      audio.save()
    })
  return [
    kept('音乐', audio.isMusicOn(), (on) => audio.setMusic(on)),
    kept('音效', audio.isSfxOn(), (on) => audio.setSfx(on)),
  ]
}
