import { engine } from './engine'
import { filter, glide, hiss, swell, wave } from './nodes'
import { settings } from './settings'

/** One wave. */
export interface ToneOptions {
  freq: number
  /** Where its pitch glides; it stays when this is 0 or absent. */
  to?: number
  dur: number
  type?: OscillatorType
  /** Its loudest moment. */
  gain?: number
  /** Seconds until it begins. */
  delay?: number
}

/** A burst of noise through a filter. */
export interface NoiseOptions {
  freq?: number
  /** Where the filter moves; it stays when this is 0 or absent. */
  to?: number
  q?: number
  dur: number
  gain?: number
  filter?: BiquadFilterType
  delay?: number
}

/** Lower than this is no pitch, and no filter would let anything through. */
const LOWEST_TONE = 20
const LOWEST_FILTER = 40

/** The sources outlast their levels by a moment. */
const TAIL = 0.05

/** Where effects end, unless the player wants none. */
function soundBus(): GainNode | undefined {
  return engine.unlocked && settings.sfxOn ? engine.output?.soundBus : undefined
}

export function tone({ freq, to, dur, type = 'sine', gain = 0.3, delay = 0 }: ToneOptions): void {
  const bus = soundBus()
  if (!bus) return
  const at = bus.context.currentTime + delay
  const { frequency } = wave(swell(bus, at, 0.008, gain, dur), type, freq, at, at + dur + TAIL)
  if (to && to !== freq) glide(frequency, at, freq, Math.max(LOWEST_TONE, to), dur)
}

export function noise({
  freq = 900,
  to,
  q = 1.2,
  dur,
  gain = 0.25,
  filter: type = 'bandpass',
  delay = 0,
}: NoiseOptions): void {
  const bus = soundBus()
  if (!bus) return
  const at = bus.context.currentTime + delay
  const through = filter(swell(bus, at, 0.006, gain, dur), type, freq, q)
  if (to) glide(through.frequency, at, freq, Math.max(LOWEST_FILTER, to), dur)
  hiss(through, at, at + dur + TAIL)
}
