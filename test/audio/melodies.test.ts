/*
 * Holds every melody against a table of its length, range and rhythm, so that a slip in a single
 * note's beats or a lost note shows up. A second table names phrases that must open alike, and the
 * last test ties degrees to pitches. A phrase is a list of pairs, a degree of the scale and a
 * number of beats.
 */
import { expect, test } from 'vitest'
import { MELODIES } from '../../src/audio/melodies'
import { frequencyOf } from '../../src/audio/tracks'

/**
 * The table below is keyed by this type, so a new melody does not pass the type check until its
 * shape is written down.
 */
type Track = keyof typeof MELODIES

/** Notes, beats, lowest and highest degree, and the lengths that occur. */
type Shape = [notes: number, beats: number, low: number, high: number, lengths: number[]]

// biome-ignore format: a table
const SHAPES: { [name in Track]: Shape } = {
  title:     [15, 14,    0, 5, [0.5, 1, 1.5, 2]],
  city:      [27, 28,   -1, 5, [0.5, 1, 2]],
  changan:   [27, 28,    0, 5, [0.5, 1, 2]],
  field:     [27, 19,    0, 7, [0.5, 1, 2]],
  sad:       [14, 16,   -3, 0, [1, 2]],
  boss:      [17, 17,   -3, 5, [0.5, 1, 2]],
  donghai:   [23, 17,    0, 9, [0.5, 1, 2]],
  guojing:   [18, 22,   -1, 5, [0.5, 1, 1.5, 2]],
  huaguo:    [21, 16.5,  0, 7, [0.5, 1, 2]],
  longgong:  [18, 19,    0, 9, [0.5, 1, 1.5, 2]],
  difu:      [16, 17,   -3, 2, [0.5, 1, 1.5, 2]],
  tiangong:  [22, 24,    0, 9, [1, 2]],
  yuegong:   [13, 18,    0, 9, [1, 2]],
  dayanta:   [15, 18,   -1, 4, [0.5, 1, 1.5, 2]],
  kunlun:    [12, 16,    0, 9, [0.5, 1, 1.5, 2]],
  guixu:     [11, 13,   -3, 2, [0.5, 1, 1.5, 2]],
  bcity_a:   [21, 22,    0, 7, [0.5, 1, 2]],
  bcity_b:   [23, 14,    0, 8, [0.5, 1, 2]],
  bsea_a:    [18, 13,    2, 9, [0.5, 1, 2]],
  bsea_b:    [22, 13.5,  0, 9, [0.5, 1, 2]],
  bplain_a:  [19, 19.5, -1, 5, [0.5, 1, 2]],
  bplain_b:  [21, 13,    0, 7, [0.5, 1, 2]],
  bunder_a:  [18, 18,   -3, 2, [0.5, 1, 2]],
  bunder_b:  [21, 13,   -3, 2, [0.5, 1, 2]],
  bsky_a:    [22, 24,    0, 9, [1, 2]],
  bsky_b:    [23, 14,    0, 9, [0.5, 1, 2]],
  btemple_a: [17, 20,   -1, 5, [0.5, 1, 1.5, 2]],
  btemple_b: [21, 13,    0, 7, [0.5, 1, 2]],
  boss2:     [19, 19,   -3, 3, [0.5, 1, 2]],
}

/** A place's music and its battle's, or two bosses', open alike. */
const SHARED: [Track, Track, number][] = [
  ['bsky_a', 'tiangong', 22],
  ['btemple_a', 'guojing', 14],
  ['boss2', 'boss', 8],
  ['bsea_a', 'donghai', 7],
  ['bplain_a', 'bcity_a', 7],
]

test('every phrase keeps its length, its range and its rhythm', () => {
  const shapes = Object.entries(MELODIES).map(([name, phrase]) => {
    const degrees = phrase.map(([degree]) => degree)
    const lengths = phrase.map(([, beats]) => beats)
    // Beats are whole or half, which add up without rounding, so the sums can be compared exactly.
    const beats = lengths.reduce((sum, length) => sum + length, 0)
    const used = [...new Set(lengths)].sort((a, b) => a - b)
    return [name, [phrase.length, beats, Math.min(...degrees), Math.max(...degrees), used]]
  })
  expect(Object.fromEntries(shapes)).toEqual(SHAPES)
})

test('phrases that belong together begin with the same notes', () => {
  for (const [one, other, notes] of SHARED) {
    // For bsky_a and tiangong the 22 notes are the whole phrase; the other pairs go their own ways
    // after the opening.
    expect(MELODIES[one].slice(0, notes), one).toEqual(MELODIES[other].slice(0, notes))
  }
})

test('degrees go on above and below the scale', () => {
  // The scale has five degrees, so -5 is half of 261.63, which is 131, and 9 is an octave above 4:
  // 880 against 440. Degree 12 is two octaves and two degrees up, about 4 * 1.26 * 261.63 = 1319.
  const hertz = [-5, -2, -1, 0, 4, 9, 12].map((degree) => Math.round(frequencyOf(261.63, degree)))
  expect(hertz).toEqual([131, 196, 220, 262, 440, 880, 1319])
})
