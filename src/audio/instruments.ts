import { filter, glide, hiss, strike, swell, vibrato, wave } from './nodes'

/**
 * The instruments of the music. Each plays one note into `to`, `delay` seconds from now: a frequency in hertz, a length
 * in seconds, and how loud it is at its loudest.
 */

/** The sources outlast their levels by a moment. */
const TAIL = 0.05

/** When the note begins. One that is late begins at once: what has passed can't be heard. */
function startOf(to: AudioNode, delay: number): number {
  return to.context.currentTime + 0.02 + Math.max(0, delay)
}

export function playBassAt(to: AudioNode, delay: number, frequency: number, length: number, level: number): void {
  const at = startOf(to, delay)
  wave(swell(to, at, 0.04, level, length), 'sine', frequency, at, at + length + TAIL)
}

export function playDrumAt(to: AudioNode, delay: number, kind: 'taiko' | 'cym'): void {
  const at = startOf(to, delay)
  if (kind === 'cym') {
    hiss(filter(strike(to, at, 0.045, 0.07), 'bandpass', 5200, 2.2), at, at + 0.09)
    return
  }
  const { frequency } = wave(swell(to, at, 0.008, 0.2, 0.22), 'sine', 170, at, at + 0.25)
  glide(frequency, at, 170, 50, 0.18)
}

/** A soft chord of three notes. */
export function playPadAt(to: AudioNode, delay: number, chord: number[], length: number): void {
  const at = startOf(to, delay)
  for (const frequency of chord) {
    wave(swell(to, at, 0.5, 0.045, length), 'sine', frequency, at, at + length + TAIL)
  }
}

/** What else sounds in a plucked string: [times the frequency, times the level, times the length]. */
const PARTIALS = [
  [1, 1, 1],
  [2, 0.28, 0.6],
  [3, 0.16, 0.4],
] as const

export function playPluckAt(to: AudioNode, delay: number, frequency: number, length: number, level: number): void {
  const at = startOf(to, delay)
  for (const [pitch, share, part] of PARTIALS) {
    const string = filter(swell(to, at, 0.004, share * level, part * length), 'lowpass', 3600)
    wave(string, 'triangle', pitch * frequency, at, at + part * length + TAIL)
  }
}

/** A bell rings as long as it likes. Its second tone, a little more than an octave above, makes it metal. */
export function playBellAt(to: AudioNode, delay: number, frequency: number, level: number): void {
  const at = startOf(to, delay)
  wave(swell(to, at, 0.006, level, 1.1), 'sine', frequency, at, at + 1.2)
  wave(swell(to, at, 0.006, 0.3 * level, 0.7), 'sine', 2.01 * frequency, at, at + 0.8)
}

export function playWoodAt(to: AudioNode, delay: number): void {
  const at = startOf(to, delay)
  hiss(filter(strike(to, at, 0.06, 0.05), 'bandpass', 1700, 3.5), at, at + 0.06)
}

export function playFlute(to: AudioNode, delay: number, frequency: number, length: number, level: number): void {
  const at = startOf(to, delay)
  const end = at + length + TAIL
  const pipe = filter(swell(to, at, 0.05, level, length, 0.55 * length), 'lowpass', 3200)
  const core = new GainNode(to.context, { gain: 0.4 })
  core.connect(pipe)
  const waves = [wave(pipe, 'triangle', frequency, at, end), wave(core, 'sine', frequency, at, end)]
  vibrato(waves, 5.4, 0.011 * frequency, at, end)
  // The breath before the tone.
  hiss(filter(strike(to, at, 0.12 * level, 0.08), 'bandpass', 2 * frequency, 1.2), at, at + 0.1)
}

export function playReed(to: AudioNode, delay: number, frequency: number, length: number, level: number): void {
  const at = startOf(to, delay)
  const end = at + length + TAIL
  const pipe = filter(swell(to, at, 0.04, level, length, 0.5 * length), 'lowpass', 1900, 0.8)
  vibrato([wave(pipe, 'sawtooth', frequency, at, end)], 6.2, 0.014 * frequency, at, end)
}
