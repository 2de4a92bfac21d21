import { table } from '../core'
import type { SfxRecipe } from '../data/skill-effects'
import { SFX } from './effects'
import { playNow } from './engine'
import { noise, tone } from './voices'

const effects = table(SFX)

/** Plays a sound effect. It is asked for in the middle of everything, so it never fails. */
export function sfx(name: string): void {
  const voices = effects[name]
  if (!voices) return
  playNow(() => {
    try {
      for (const voice of voices) voice()
    } catch {
      // Silence costs nothing.
    }
  })
}

/** Plays a sound from its description, of which any part may be missing. */
export function sfxSpec(recipe?: Partial<SfxRecipe>): void {
  if (typeof recipe !== 'object' || recipe === null) return
  const { wave, notes = [], noise: burst, pad } = recipe
  playNow(() => {
    for (const { f, to, d, g = 0.24, delay, type = wave } of notes) {
      tone({ freq: f, to, dur: d, type, gain: g, delay })
    }
    if (burst) {
      const { d, g = 0.2, ...filtered } = burst
      noise({ ...filtered, dur: d, gain: g })
    }
    if (pad) tone({ freq: pad.f, to: pad.to, dur: pad.d, type: pad.wave, gain: pad.g ?? 0.14, delay: pad.delay })
  })
}
