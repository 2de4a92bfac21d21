import type { Table } from '../../../core'
import { BODIES } from './body'
import { EARS, HORNS } from './ears'
import { MOUTHS } from './face'
import { HEADS } from './head'
import { MARKINGS } from './markings'
import { FEATURES } from './ornaments'
import type * as spec from './spec'
import { TAILS } from './tails'
import { WINGS } from './wings'

/** Each of these tables has just the rows that its type names. */
const names = <Name extends string>(kinds: Table<unknown>) => Object.keys(kinds) as Name[]

/** All parts that can be painted, and what stands for an unknown body, head, tail or marking. */
export const Creature = {
  BODY_SHAPES: names<spec.BodyShape>(BODIES),
  HEAD_SHAPES: names<spec.HeadShape>(HEADS),
  TAIL_KINDS: names<spec.TailKind>(TAILS),
  PATTERNS: names<spec.Pattern>(MARKINGS),
  WING_KINDS: names<spec.WingKind>(WINGS),
  EAR_KINDS: names<spec.EarKind>(EARS),
  HORN_KINDS: names<spec.HornKind>(HORNS),
  FEATURES: names<spec.Feature>(FEATURES),
  MOUTHS: names<spec.Mouth>(MOUTHS),
  DEFAULTS: { body: 'round', head: 'round', tail: 'thin', pattern: 'scales' },
}
