import type { SoundName } from '../../audio/effects'
import { YT } from '../../namespace'
import type { Outcome, Refusal } from '../../rules/outcome'
import { UI } from '../ui'

/** What the player is told for each reason; for any other reason what stands under `other`. */
export interface Refusals {
  [reason: string]: string | ((refusal: Refusal) => string)
  other: string
}

/** Says why nothing happens. */
export function refuse(reason: string): void {
  YT.sfx('error')
  UI.toast(reason)
}

/** Tells how an operation of the rules went, with a sound for its success. Whether it was done. */
export function tell<Done extends object>(
  outcome: Outcome<Done>,
  success: (done: Done) => string,
  sound: SoundName,
  refusals: Refusals,
): boolean {
  if (outcome.ok) {
    YT.sfx(sound)
    UI.toast(success(outcome))
    return true
  }
  const words = Object.hasOwn(refusals, outcome.reason) ? refusals[outcome.reason] : undefined
  refuse(typeof words === 'function' ? words(outcome) : (words ?? refusals.other))
  return false
}
