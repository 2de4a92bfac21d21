import { YT } from '../../namespace'
import { type Entry, toggle } from './list'

/** The switches for music and effects, once the game has sounds. */
export function soundEntries(): Entry[] {
  const { audio } = YT
  if (!audio) return []
  const kept = (name: string, isOn: boolean, set: (on: boolean) => void) =>
    toggle(name, isOn, (on) => {
      set(on)
      audio.save()
    })
  return [
    kept('音乐', audio.isMusicOn(), (on) => audio.setMusic(on)),
    kept('音效', audio.isSfxOn(), (on) => audio.setSfx(on)),
  ]
}
