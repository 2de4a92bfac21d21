/*
 * Holds the recipes of the sound effects as lists of functions. note, run, burst and rumble play
 * nothing themselves: each takes its numbers when the table is built and returns a Voice, which
 * calls tone or noise only when it is invoked. To sound an effect in full, every Voice in its list
 * has to be called. The position in the list sets no time, so whatever should come later carries
 * its own delay in seconds: heal starts four sines at 0, 0.06, 0.12 and 0.18. splinters stands in
 * the table bare, being a Voice already.
 */
import { rand } from '../core'
import { noise, tone } from './voices'

/** Plays one voice of an effect, or several that belong together. */
type Voice = () => void

/** A tone; `to` is where its pitch glides, or 0. */
const note =
  (type: OscillatorType, freq: number, to: number, dur: number, gain: number, delay = 0): Voice =>
  () =>
    tone({ type, freq, to, dur, gain, delay })

/** Tones one after the other, `step` seconds apart, which ring on together. */
const run =
  (type: OscillatorType, pitches: number[], dur: number, gain: number, step: number): Voice =>
  () => {
    // The duration belongs to each tone, not to the whole run, so tones overlap wherever dur
    // exceeds step, and their gains add up. levelup has six tones of 0.42 s at steps of 0.085 s:
    // the last starts at 0.425 and ends at 0.845, and up to five sound at once, each at the full
    // 0.16. A longer list or a smaller step therefore also makes a run louder. No glide is passed
    // on, and an empty list plays nothing.
    for (const [k, freq] of pitches.entries()) tone({ type, freq, dur, gain, delay: k * step })
  }

/** Noise whose filter moves from `freq` to `to`. */
const burst =
  (freq: number, to: number, q: number, dur: number, gain: number, delay = 0): Voice =>
  () =>
    noise({ freq, to, q, dur, gain, delay })

/** Noise that keeps its depths. */
const rumble =
  (freq: number, to: number, q: number, dur: number, gain: number): Voice =>
  () =>
    noise({ freq, to, q, dur, gain, filter: 'lowpass' })

/** Splinters of glass, which never fall alike. */
function splinters(): void {
  // The pitches jump up and down on purpose of the list's order, which is also the order in time:
  // the sixth splinter starts 0.14 s after the first.
  for (const [k, pitch] of [2794, 3520, 4186, 2349, 3136, 4699].entries()) {
    // The random numbers are drawn on each call, because splinters itself is the Voice; passed to
    // a builder such as note, they would be fixed once for good. The glide ends at 0.6 of the
    // listed pitch, not of the detuned one, so it falls in every case: 2794 starts between about
    // 2682 and 2906 and ends near 1676.
    tone({ freq: pitch * rand(0.96, 1.04), to: 0.6 * pitch, dur: rand(0.14, 0.24), gain: 0.05, delay: 0.028 * k })
  }
}

/** Every sound effect of the game. */
// biome-ignore format: a table
export const SFX = {
  click: [note('triangle', 880, 1180, 0.07, 0.18)],
  back: [note('triangle', 520, 330, 0.1, 0.16)],
  page: [note('sine', 660, 990, 0.11, 0.14)],
  error: [note('square', 220, 150, 0.22, 0.14)],
  step: [burst(420, 220, 2, 0.07, 0.05)],
  hit: [burst(1800, 300, 0.8, 0.16, 0.3), note('square', 180, 70, 0.14, 0.16)],
  crit: [burst(2600, 400, 0.7, 0.24, 0.36), note('sawtooth', 300, 90, 0.2, 0.2), note('square', 1400, 700, 0.18, 0.1, 0.03)],
  miss: [burst(2600, 1400, 3, 0.16, 0.12)],
  fire: [rumble(700, 180, 0.6, 0.42, 0.26), note('sawtooth', 260, 90, 0.36, 0.14)],
  thunder: [burst(3200, 260, 0.5, 0.5, 0.3), note('sawtooth', 90, 40, 0.45, 0.22)],
  water: [burst(500, 1600, 1.5, 0.4, 0.2), note('sine', 420, 900, 0.3, 0.1)],
  heal: [note('sine', 523, 0, 0.5, 0.13), note('sine', 659, 0, 0.45, 0.13, 0.06), note('sine', 784, 0, 0.4, 0.13, 0.12), note('sine', 1046, 0, 0.35, 0.13, 0.18)],
  buff: [note('triangle', 392, 588, 0.34, 0.13), note('triangle', 523, 784.5, 0.34, 0.13, 0.05), note('triangle', 659, 988.5, 0.34, 0.13, 0.1)],
  seal: [note('sawtooth', 300, 120, 0.5, 0.16), note('sine', 1500, 400, 0.4, 0.08, 0.05)],
  die: [note('sawtooth', 300, 60, 0.6, 0.2), burst(900, 120, 0.8, 0.55, 0.16)],
  levelup: [run('triangle', [523, 587, 659, 784, 880, 1046], 0.42, 0.16, 0.085)],
  coin: [note('square', 1200, 0, 0.08, 0.12), note('square', 1600, 0, 0.12, 0.1, 0.06)],
  capture: [run('sine', [660, 880, 1100, 1320], 0.3, 0.14, 0.09)],
  captureFail: [note('square', 400, 200, 0.3, 0.14)],
  flee: [note('triangle', 900, 300, 0.3, 0.16)],
  encounter: [burst(200, 2000, 0.6, 0.5, 0.24), note('sawtooth', 140, 420, 0.45, 0.18)],
  win: [run('triangle', [523, 659, 784, 1046, 1318], 0.5, 0.17, 0.1)],
  lose: [run('sine', [440, 392, 330, 262], 0.6, 0.16, 0.16)],
  quest: [run('sine', [784, 988, 1318], 0.34, 0.14, 0.08)],
  dialog: [note('triangle', 520, 560, 0.09, 0.07)],
  get: [run('sine', [880, 1175, 1568], 0.22, 0.12, 0.05)],
  map: [burst(600, 2200, 0.8, 0.34, 0.12), note('sine', 300, 700, 0.3, 0.08)],
  save: [note('sine', 988, 0, 0.18, 0.12), note('sine', 1318, 0, 0.3, 0.1, 0.07)],
  newquest: [run('triangle', [659, 880, 1175, 1568], 0.26, 0.1, 0.06)],
  wind: [burst(320, 1700, 0.7, 0.3, 0.16), note('sine', 520, 920, 0.26, 0.06)],
  poison: [rumble(760, 240, 1.2, 0.3, 0.18), note('sawtooth', 240, 160, 0.26, 0.1), note('square', 300, 220, 0.24, 0.06, 0.05)],
  dark: [note('sawtooth', 430, 88, 0.46, 0.14), note('sine', 300, 70, 0.4, 0.1), burst(1200, 300, 0.6, 0.4, 0.08)],
  teleport: [note('sine', 300, 1400, 0.34, 0.12), note('triangle', 600, 2100, 0.3, 0.08, 0.02), burst(1200, 4000, 0.5, 0.28, 0.07)],
  bossappear: [note('sawtooth', 110, 70, 0.7, 0.2), note('square', 165, 110, 0.6, 0.12), burst(400, 80, 0.5, 0.6, 0.16), note('sine', 80, 40, 0.5, 0.16, 0.1)],
  summon: [run('triangle', [523, 784, 1046, 1318], 0.3, 0.12, 0.05), burst(600, 1800, 0.6, 0.3, 0.08, 0.02)],
  revive: [run('sine', [392, 523, 659, 784, 1046], 0.4, 0.13, 0.07), note('triangle', 1568, 0, 0.5, 0.08, 0.35)],
  achieve: [run('triangle', [523, 659, 784, 1046, 1318], 0.34, 0.15, 0.07), note('sine', 2093, 0, 0.4, 0.08, 0.3)],
  questdone: [run('sine', [659, 784, 1046], 0.4, 0.14, 0.08), note('triangle', 784, 0, 0.6, 0.12, 0.24), note('triangle', 1046, 0, 0.7, 0.1, 0.24)],
  buy: [note('square', 1500, 0, 0.08, 0.12), note('square', 1200, 0, 0.12, 0.1, 0.05), note('triangle', 900, 0, 0.1, 0.08, 0.11)],
  sell: [note('square', 1000, 0, 0.08, 0.12), note('square', 1300, 0, 0.1, 0.1, 0.05), note('triangle', 1700, 0, 0.14, 0.08, 0.11)],
  equip: [note('square', 1800, 1200, 0.1, 0.1), burst(2600, 1400, 2.5, 0.12, 0.12), note('triangle', 900, 700, 0.08, 0.06, 0.04)],
  craft: [burst(1600, 400, 1, 0.16, 0.22), note('square', 220, 90, 0.18, 0.12), note('triangle', 1320, 1760, 0.2, 0.07, 0.12)],
  learn: [run('sine', [659, 880, 1100], 0.3, 0.12, 0.06), burst(800, 1600, 0.6, 0.24, 0.05)],
  petup: [run('triangle', [784, 988, 1175, 1568], 0.22, 0.11, 0.05), note('sine', 1976, 0, 0.3, 0.06, 0.2)],
  talk: [note('triangle', 660, 740, 0.1, 0.07), note('sine', 880, 990, 0.12, 0.05, 0.08)],
  warn: [note('square', 880, 0, 0.12, 0.14), note('square', 880, 0, 0.12, 0.14, 0.16)],
  toggle: [note('triangle', 700, 1100, 0.08, 0.14)],
  checkin: [run('triangle', [1046, 1318, 1568], 0.26, 0.12, 0.06), note('sine', 2093, 0, 0.3, 0.07, 0.16)],
  sect: [run('triangle', [523, 659, 784], 0.4, 0.13, 0.06), note('sine', 1046, 0, 0.5, 0.08, 0.18)],
  faint: [note('sine', 440, 110, 0.7, 0.16), note('triangle', 330, 90, 0.6, 0.1, 0.05), burst(500, 120, 0.7, 0.5, 0.1)],
  glass: [burst(6400, 2600, 0.7, 0.3, 0.13), burst(3400, 1300, 0.9, 0.42, 0.09, 0.03), splinters],
} satisfies Record<string, Voice[]>

/**
 * The names come from the keys of the table, so a new row extends this type by itself. That works
 * because SFX is checked with satisfies: annotated as a Record<string, Voice[]>, its keys would
 * widen to string, and a misspelt name would pass the compiler.
 */
export type SoundName = keyof typeof SFX
