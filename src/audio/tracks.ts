import { table } from '../core'
import { MELODIES } from './melodies'

/** A note of a melody: a degree of the track's scale, and its length in beats. */
export type MelodyNote = readonly [degree: number, beats: number]

/** How a piece of music is played. Levels are peaks, on a scale where 1 is full. */
export interface TrackConfig {
  /** Hz of degree 0. */
  root: number
  /** Seconds of a beat. */
  tempo: number
  drums: boolean
  pad: boolean
  lead: number
  leadType: 'flute' | 'reed'
  arp: boolean
  arpVel: number
  bell: boolean
  wood: boolean
  melody: readonly MelodyNote[]
}

/** The five steps of the scale, in semitones above its root: do, re, mi, sol, la. */
export const PENTA: readonly number[] = [0, 2, 4, 7, 9]

/** Degrees go on above and below the five steps: 5 is the root an octave up, −1 the la below it. */
export function frequencyOf(root: number, degree: number): number {
  const octave = Math.floor(degree / 5)
  const semitones = (PENTA[degree - 5 * octave] ?? 0) + 12 * octave
  return root * 2 ** (semitones / 12)
}

const G3 = 196
const A3 = 220
const Bb3 = 233.08
const B3 = 246.94
const C4 = 261.63
const D4 = 293.66
const E4 = 329.63
const F4 = 349.23

/** Without a level for its plucks a track has no arpeggio. */
function track(
  melody: readonly MelodyNote[],
  root: number,
  tempo: number,
  leadType: 'flute' | 'reed',
  lead: number,
  arpVel: number,
  ...band: ('drums' | 'pad' | 'bell' | 'wood')[]
): TrackConfig {
  return {
    root,
    tempo,
    drums: band.includes('drums'),
    pad: band.includes('pad'),
    lead,
    leadType,
    arp: arpVel > 0,
    arpVel,
    bell: band.includes('bell'),
    wood: band.includes('wood'),
    melody,
  }
}

/** The music of every place and every kind of fight, by the names that the game asks for. */
// biome-ignore format: a table
export const TRACKS = table<TrackConfig>({
  title:     track(MELODIES.title,     D4,  0.56, 'flute', 0.16, 0.045, 'pad', 'bell'),
  city:      track(MELODIES.city,      C4,  0.5,  'flute', 0.16, 0.05,  'drums', 'pad', 'bell', 'wood'),
  changan:   track(MELODIES.changan,   D4,  0.52, 'flute', 0.16, 0.05,  'drums', 'pad', 'bell', 'wood'),
  field:     track(MELODIES.field,     D4,  0.46, 'flute', 0.15, 0.045, 'drums', 'pad', 'bell'),
  boss:      track(MELODIES.boss,      Bb3, 0.27, 'reed',  0.18, 0,     'drums', 'pad', 'bell'),
  sad:       track(MELODIES.sad,       A3,  0.7,  'flute', 0.15, 0,     'pad', 'bell'),
  donghai:   track(MELODIES.donghai,   D4,  0.48, 'flute', 0.15, 0.05,  'drums', 'pad', 'bell'),
  guojing:   track(MELODIES.guojing,   B3,  0.52, 'reed',  0.15, 0.04,  'drums', 'pad', 'wood'),
  huaguo:    track(MELODIES.huaguo,    D4,  0.54, 'flute', 0.16, 0.05,  'drums', 'pad', 'bell'),
  longgong:  track(MELODIES.longgong,  C4,  0.46, 'flute', 0.15, 0.05,  'pad', 'bell'),
  difu:      track(MELODIES.difu,      A3,  0.6,  'reed',  0.16, 0,     'pad'),
  tiangong:  track(MELODIES.tiangong,  E4,  0.5,  'flute', 0.17, 0.055, 'drums', 'pad', 'bell'),
  yuegong:   track(MELODIES.yuegong,   E4,  0.62, 'flute', 0.14, 0.04,  'pad', 'bell'),
  dayanta:   track(MELODIES.dayanta,   C4,  0.58, 'flute', 0.15, 0,     'pad', 'bell', 'wood'),
  kunlun:    track(MELODIES.kunlun,    F4,  0.58, 'flute', 0.14, 0.035, 'pad', 'bell'),
  guixu:     track(MELODIES.guixu,     G3,  0.62, 'reed',  0.15, 0,     'pad', 'bell'),
  bcity_a:   track(MELODIES.bcity_a,   C4,  0.4,  'flute', 0.16, 0,     'drums', 'pad', 'wood'),
  bcity_b:   track(MELODIES.bcity_b,   D4,  0.34, 'reed',  0.17, 0,     'drums'),
  bsea_a:    track(MELODIES.bsea_a,    D4,  0.42, 'flute', 0.15, 0.04,  'drums', 'pad', 'bell'),
  bsea_b:    track(MELODIES.bsea_b,    C4,  0.34, 'reed',  0.17, 0,     'drums'),
  bplain_a:  track(MELODIES.bplain_a,  B3,  0.42, 'flute', 0.16, 0.04,  'drums', 'pad'),
  bplain_b:  track(MELODIES.bplain_b,  B3,  0.34, 'reed',  0.17, 0,     'drums'),
  bunder_a:  track(MELODIES.bunder_a,  G3,  0.46, 'reed',  0.16, 0,     'pad'),
  bunder_b:  track(MELODIES.bunder_b,  G3,  0.36, 'reed',  0.17, 0,     'drums'),
  bsky_a:    track(MELODIES.bsky_a,    E4,  0.4,  'flute', 0.16, 0.05,  'drums', 'pad', 'bell'),
  bsky_b:    track(MELODIES.bsky_b,    F4,  0.34, 'reed',  0.17, 0,     'drums', 'bell'),
  btemple_a: track(MELODIES.btemple_a, C4,  0.44, 'flute', 0.15, 0,     'drums', 'pad', 'bell', 'wood'),
  btemple_b: track(MELODIES.btemple_b, B3,  0.36, 'reed',  0.17, 0,     'drums'),
  boss2:     track(MELODIES.boss2,     G3,  0.26, 'reed',  0.18, 0,     'drums', 'pad', 'bell'),
})
