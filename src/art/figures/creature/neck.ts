import { table } from '../../../core'
import type { Figure } from './figure'
import type { BodyShape, HeadShape } from './spec'

/** How high the shoulders stand, in heights of the body. Where nothing is said, they are its top. */
const SHOULDERS = table<number>({
  snake: 1.31,
  quad: 0.86,
  coil: 0.88,
  insect: 0.94,
  humanoid: 0.96,
} satisfies { [shape in BodyShape]?: number })

/** How far the chin lies below the centre of the head, in units of the head. */
const CHINS = table<number>({
  snout: 0.8,
  beak: 0.92,
  skull: 1.02,
  long: 0.95,
  crest: 0.9,
  fangs: 1.15,
  mask: 0.86,
} satisfies { [shape in HeadShape]?: number })
const ROUND_CHIN = 0.94

/** How deep a head always has its chin in the shoulders. */
const NECK = 2

/** A head that rests no further above its body than their outlines are wide belongs to it. */
const INK = 1.5

/**
 * The highest place to which the head can move from where it rests, while a breath lowers the shoulders by a share of
 * their height. A head that rests apart from its body is free.
 */
export function highestNod({ spec, bh, hr, hy }: Figure, breath: number): number {
  const shoulders = bh * (SHOULDERS[spec.body?.shape ?? 'round'] ?? 1)
  const depth = hy + hr * (CHINS[spec.head?.shape ?? 'round'] ?? ROUND_CHIN) + shoulders
  if (depth < -INK) return Number.NEGATIVE_INFINITY
  return breath * shoulders + NECK - depth
}
