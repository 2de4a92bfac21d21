import { UI } from '../ui'

/** Another game begins: warnings, power and notices were those of the hero before. */
export function forgetHero(): void {
  UI._gainNotified.clear()
  Object.assign(UI, { _lowWarned: false, _lastPower: null, _pendingGain: null, _pendingPoints: false })
  UI.hideGainBubble()
}
