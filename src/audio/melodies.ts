import type { MelodyNote } from './tracks'

// A phrase is played over and over, a note being [degree, beats]. Degrees count the steps of the scale: 0 1 2 3 4 are
// do re mi sol la, 5 is the next do and −1 the la below. A line is a bar or half a phrase.
//
// The bars don't wait for a phrase that is longer or shorter than they are: each time it comes round, its notes meet other
// beats. So what is held is do, mi or sol, which suit both notes of the bass; re and la pass by. A long re has its place
// only on the third beat of phrases that fill their bars.

/** Trumpets at the gate of heaven: down to the earth, and up again past where they began. */
// biome-ignore format: a table
const TIANGONG: readonly MelodyNote[] = [
  [5, 1], [7, 1], [8, 1], [7, 1],
  [5, 1], [3, 1], [2, 1], [1, 1],
  [0, 1], [2, 1], [3, 2],
  [5, 1], [3, 1], [5, 1], [7, 1],
  [8, 1], [9, 1], [8, 1], [7, 1],
  [5, 1], [4, 1], [3, 2],
]

// biome-ignore format: a table
export const MELODIES = {
  // A call over wide water, and the way home.
  title: [
    [2, 1.5], [3, 0.5], [5, 1], [4, 1],
    [3, 2], [2, 0.5], [3, 0.5], [1, 1],
    [0, 0.5], [1, 0.5], [2, 1], [3, 0.5], [2, 0.5], [1, 1],
    [0, 2],
  ],
  // Small waves against a quay. The second half looks up once, at the bridges.
  city: [
    [3, 1], [4, 0.5], [3, 0.5], [2, 1], [3, 1],
    [4, 1], [2, 1], [3, 2],
    [2, 1], [3, 0.5], [2, 0.5], [1, 1], [2, 1],
    [0, 1], [-1, 1], [0, 2],
    [2, 1], [3, 1], [5, 2],
    [4, 0.5], [3, 0.5], [2, 0.5], [3, 0.5], [1, 2],
    [2, 1], [-1, 1], [0, 2],
  ],
  // First by steps, then by leaps: the avenue, and the palace at its end.
  changan: [
    [0, 2], [1, 1], [2, 1],
    [3, 2], [2, 1], [4, 1],
    [3, 2], [2, 0.5], [3, 0.5], [2, 0.5], [1, 0.5],
    [2, 2], [3, 1], [1, 1],
    [0, 2], [2, 1], [3, 1],
    [5, 2], [4, 0.5], [3, 0.5], [2, 0.5], [3, 0.5],
    [4, 0.5], [3, 0.5], [2, 0.5], [1, 0.5], [3, 2],
  ],
  // A walking tune. It ends on its own first three notes, slowed down.
  field: [
    [0, 0.5], [2, 0.5], [3, 1], [4, 0.5], [3, 0.5], [2, 1],
    [3, 0.5], [5, 0.5], [7, 1], [5, 0.5], [4, 0.5], [3, 1],
    [4, 0.5], [3, 0.5], [2, 1], [3, 0.5], [2, 0.5], [0, 1],
    [2, 0.5], [3, 0.5], [4, 0.5], [3, 0.5], [2, 0.5], [1, 0.5], [0, 1],
    [2, 1], [3, 2],
  ],
  sad: [
    [0, 1], [-1, 1], [-2, 1], [0, 1],
    [-1, 1], [-2, 1], [-3, 2],
    [-1, 1], [0, 1], [-1, 1], [-3, 1],
    [-2, 1], [-1, 1], [0, 2],
  ],
  // The same step twice, down into the dark and up out of it. Then a fall, and the same fall slower.
  boss: [
    [0, 1], [-1, 0.5], [0, 0.5], [-3, 2],
    [0, 1], [-1, 0.5], [0, 0.5], [2, 2],
    [4, 1], [3, 0.5], [2, 0.5], [5, 2],
    [4, 1], [3, 1], [2, 1], [0, 1], [-3, 1],
  ],
  // Two waves, the second higher, and the ebb.
  donghai: [
    [3, 0.5], [5, 0.5], [7, 0.5], [5, 0.5], [4, 0.5], [5, 0.5], [3, 1],
    [5, 0.5], [7, 0.5], [8, 1], [9, 0.5], [7, 0.5], [5, 1],
    [4, 0.5], [3, 0.5], [2, 1], [3, 2],
    [4, 0.5], [3, 0.5], [2, 0.5], [1, 0.5], [2, 1], [0, 2],
  ],
  // A horn from the wall, and later its echo from the steppe.
  guojing: [
    [5, 1.5], [3, 0.5], [5, 2],
    [3, 1], [4, 0.5], [3, 0.5], [2, 2],
    [3, 1.5], [2, 0.5], [3, 2],
    [2, 1], [1, 1], [0, 1], [-1, 1],
    [0, 1], [1, 1], [2, 2], [3, 2],
  ],
  // Monkeys: every other note is a jump, and the last bar trips over itself.
  huaguo: [
    [0, 0.5], [3, 0.5], [2, 0.5], [5, 0.5], [3, 1], [0, 1],
    [2, 0.5], [5, 0.5], [3, 0.5], [7, 0.5], [5, 1], [2, 1],
    [3, 0.5], [4, 0.5], [3, 0.5], [2, 0.5], [0, 2],
    [2, 1], [3, 1], [4, 0.5], [3, 2],
  ],
  // Light that sinks from the surface, and bubbles that rise.
  longgong: [
    [7, 1.5], [5, 0.5], [3, 2],
    [5, 1.5], [9, 0.5], [8, 1], [7, 1],
    [5, 0.5], [7, 0.5], [5, 0.5], [4, 0.5], [3, 2],
    [2, 1], [0, 1], [2, 1], [3, 1], [2, 1], [5, 2],
  ],
  // Sighs. Then the ferryman's five even strokes.
  difu: [
    [0, 1.5], [-1, 0.5], [-3, 2],
    [2, 1.5], [1, 0.5], [0, 1], [-2, 1],
    [0, 0.5], [-1, 0.5], [-2, 1], [-3, 2],
    [-2, 1], [0, 1], [-2, 1], [-3, 1], [-2, 1],
  ],
  tiangong: TIANGONG,
  // One question asked three times, each time of something farther away.
  yuegong: [
    [3, 2], [5, 1], [4, 1],
    [3, 2], [7, 1], [5, 1],
    [8, 2], [7, 1], [9, 1],
    [5, 2], [3, 1], [1, 1],
    [0, 2],
  ],
  // Monks reciting: one tone, and few steps around it.
  dayanta: [
    [2, 1], [2, 1], [3, 2],
    [2, 1], [1, 1], [0, 2],
    [0, 1], [-1, 1], [0, 1.5], [2, 0.5],
    [3, 1.5], [4, 0.5], [3, 1], [1, 1],
    [0, 2],
  ],
  // The outline of a mountain: up one side, down the other.
  kunlun: [
    [0, 2], [3, 2],
    [5, 1.5], [7, 0.5], [8, 1], [9, 1],
    [8, 1.5], [7, 0.5], [5, 1], [4, 1],
    [3, 2], [1, 2],
  ],
  // A swell out of the deep that sinks back to where it began.
  guixu: [
    [-3, 2], [-1, 0.5], [0, 0.5], [2, 1],
    [0, 2], [-2, 1], [-3, 1],
    [-2, 1.5], [-1, 0.5], [-3, 2], [-2, 1],
  ],
  // The town's own tune, with its sleeves rolled up.
  bcity_a: [
    [3, 1], [4, 0.5], [3, 0.5], [2, 1], [3, 1],
    [5, 1], [3, 1], [5, 2],
    [7, 1], [5, 0.5], [4, 0.5], [5, 1], [3, 1],
    [2, 1], [4, 1], [3, 2],
    [2, 1], [3, 1], [2, 1], [1, 1], [0, 2],
  ],
  // Hooves on paving stones.
  bcity_b: [
    [0, 0.5], [0, 0.5], [3, 0.5], [2, 0.5], [0, 0.5], [2, 0.5], [3, 0.5], [5, 0.5],
    [3, 0.5], [3, 0.5], [7, 0.5], [5, 0.5], [3, 0.5], [5, 0.5], [4, 0.5], [3, 0.5],
    [5, 1], [8, 1], [7, 0.5], [5, 0.5], [4, 0.5], [2, 0.5], [3, 2],
  ],
  // The first wave is the coast's; the next ones break.
  bsea_a: [
    [3, 0.5], [5, 0.5], [7, 0.5], [5, 0.5], [4, 0.5], [5, 0.5], [3, 1],
    [5, 0.5], [9, 0.5], [8, 1], [7, 1], [5, 1],
    [8, 0.5], [7, 0.5], [5, 0.5], [4, 0.5], [3, 1], [2, 2],
  ],
  // Three notes to a wave, against the beat of the drums.
  bsea_b: [
    [0, 0.5], [3, 0.5], [5, 0.5], [3, 0.5], [5, 0.5], [7, 0.5],
    [5, 0.5], [7, 0.5], [9, 0.5], [8, 0.5], [7, 0.5], [5, 0.5],
    [7, 1], [5, 0.5], [4, 0.5], [3, 0.5],
    [5, 1], [4, 0.5], [3, 0.5], [2, 0.5], [1, 0.5], [3, 2],
  ],
  bplain_a: [
    [3, 1], [4, 0.5], [3, 0.5], [2, 1], [3, 1],
    [5, 1], [3, 1], [2, 2],
    [0, 1], [-1, 0.5], [0, 0.5], [2, 1], [3, 1],
    [4, 1], [2, 1], [3, 2],
    [2, 1], [1, 0.5], [0, 2],
  ],
  // A gallop with a jump in the middle.
  bplain_b: [
    [2, 0.5], [3, 0.5], [2, 0.5], [0, 0.5], [2, 0.5], [3, 0.5], [5, 0.5], [3, 0.5],
    [4, 0.5], [5, 0.5], [4, 0.5], [3, 0.5], [2, 0.5], [3, 0.5], [7, 0.5], [5, 0.5],
    [3, 1], [2, 1], [4, 0.5], [3, 0.5], [0, 2],
  ],
  // Something creeps nearer, and springs.
  bunder_a: [
    [-3, 1], [-3, 1], [-2, 0.5], [-1, 0.5], [0, 1],
    [2, 2], [1, 0.5], [0, 0.5], [-1, 1],
    [0, 1], [-2, 1], [-3, 2],
    [-2, 0.5], [-3, 0.5], [-2, 1], [0, 1], [-1, 1], [-2, 2],
  ],
  bunder_b: [
    [-1, 0.5], [0, 0.5], [2, 0.5], [0, 0.5], [-1, 0.5], [0, 0.5], [2, 0.5], [-1, 0.5],
    [-3, 0.5], [-1, 0.5], [0, 0.5], [-1, 0.5], [-3, 0.5], [-1, 0.5], [-2, 0.5], [-3, 0.5],
    [-1, 1], [0, 1], [-3, 0.5], [-1, 0.5], [-3, 2],
  ],
  bsky_a: TIANGONG,
  // Two sweeps of a sword, each reaching higher.
  bsky_b: [
    [0, 0.5], [2, 0.5], [3, 0.5], [5, 0.5], [7, 0.5], [5, 0.5], [3, 0.5], [5, 0.5],
    [2, 0.5], [3, 0.5], [5, 0.5], [7, 0.5], [9, 0.5], [7, 0.5], [5, 0.5], [7, 0.5],
    [8, 1], [7, 1], [5, 0.5], [4, 0.5], [3, 0.5], [2, 0.5], [3, 2],
  ],
  btemple_a: [
    [5, 1.5], [3, 0.5], [5, 2],
    [3, 1], [4, 0.5], [3, 0.5], [2, 2],
    [3, 1.5], [2, 0.5], [3, 2],
    [2, 1], [1, 1], [0, 1], [-1, 1],
    [0, 1], [2, 1], [3, 2],
  ],
  // One tone is struck over and over; the other voice opens away from it and closes again.
  btemple_b: [
    [3, 0.5], [2, 0.5], [3, 0.5], [4, 0.5], [3, 0.5], [5, 0.5], [3, 0.5], [7, 0.5],
    [3, 0.5], [5, 0.5], [3, 0.5], [4, 0.5], [3, 0.5], [2, 0.5], [3, 0.5], [0, 0.5],
    [2, 1], [3, 1], [2, 0.5], [1, 0.5], [0, 2],
  ],
  // It begins like the other one, but stays below and stamps.
  boss2: [
    [0, 1], [-1, 0.5], [0, 0.5], [-3, 2],
    [0, 1], [-1, 0.5], [0, 0.5], [2, 2],
    [3, 0.5], [2, 0.5], [1, 1], [0, 2],
    [-3, 0.5], [-1, 0.5], [0, 1], [-3, 2],
    [-3, 1], [-3, 1], [-3, 1],
  ],
} satisfies { [track: string]: readonly MelodyNote[] }
