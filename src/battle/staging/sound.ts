import type { SoundName } from '../../audio/effects'
import type { SfxRecipe } from '../../data/skill-effects'
import { YT } from '../../namespace'

/** Plays a sound. It is called in the middle of the rules, so whatever fails in it is kept from them. */
export function sfx(sound?: SoundName | SfxRecipe): void {
  if (!sound) return
  try {
    if (typeof sound === 'string') YT.sfx(sound)
    else YT.sfxSpec(sound)
  } catch {
    // Silence costs nothing.
  }
}
