/*
 * Draws creatures from their specs, so that a change to the painter can be seen on all it touches.
 * Most kinds of parts are read from Art.Creature, so a kind added there appears here by itself;
 * auras and the numbers of eyes and legs are listed by hand. Single parts go on a plain body,
 * stances on a fuller monkey, and the species bring their own art from the catalogue. shown paints
 * these on grass, while portraits are finished canvases from Art.petAvatar.
 */
import { Art } from '../../src/art'
import type { CreaturePose, CreatureSpec } from '../../src/art/figures/creature/spec'
import { DATA } from '../../src/data'
import type { MonsterDefinition } from '../../src/data/monsters/monster'
import { type Picture, picture } from './sheet'

/**
 * What differs from a creature at rest. shown fills in time 0 and no boss; a missing pose goes on
 * to Art.creature as undefined.
 */
interface Moment {
  t?: number
  boss?: boolean
  pose?: CreaturePose
}

/** As battles show them, on grass. */
function shown(name: string, spec: CreatureSpec, { t = 0, boss = false, pose }: Moment = {}): Picture {
  return picture(name, 160, 180, (ctx) => {
    ctx.fillStyle = '#8FBF64'
    ctx.fillRect(0, 0, 160, 180)
    // The specs place heads at a negative y, so the origin lies in the middle and only 20 pixels
    // above the lower edge, which leaves the room above it.
    Art.creature(ctx, 80, 160, spec, t, 1.7, boss, pose)
  })
}

/**
 * Read while the module loads, so the import of art must have put Creature on Art by then.
 */
const { Creature } = Art
/**
 * Has nothing but a body and a head, so whatever else a picture shows comes from the part on
 * trial. Sheets that vary the body or head must spread that object too: a bare { shape } would
 * replace its size and colour.
 */
const plain: CreatureSpec = { body: { w: 36, h: 26, color: '#B8865A' }, head: { r: 11, x: 4, y: -34 } }
const monkey: CreatureSpec = {
  body: { w: 34, h: 34, color: '#C89040', belly: '#F0DCB0', shape: 'humanoid' },
  head: { r: 14, color: '#D8A050', y: -44 },
  eyes: { size: 4, pupil: '#FFD24A', angry: true },
  ears: { type: 'round', color: '#F0DCB0' },
  arms: {},
  legs: { color: '#A87030', len: 12 },
  tail: { type: 'curl' },
  mouth: 'grin',
}

/** Every kind of every part, each on the same plain creature. */
export const parts = (): Picture[] => [
  ...Creature.BODY_SHAPES.map((shape) => shown(shape, { ...plain, body: { ...plain.body, shape } })),
  ...Creature.HEAD_SHAPES.map((shape) => shown(shape, { ...plain, head: { ...plain.head, shape } })),
  ...Creature.EAR_KINDS.map((type) => shown(`${type} ears`, { ...plain, ears: { type } })),
  ...Creature.HORN_KINDS.map((type) => shown(`${type} horns`, { ...plain, horns: { type } })),
  ...Creature.TAIL_KINDS.map((type) => shown(`${type} tail`, { ...plain, tail: { type } })),
  ...Creature.WING_KINDS.map((type) => shown(`${type} wings`, { ...plain, wings: { type, color: '#BFD8FF' } })),
  ...Creature.PATTERNS.map((pattern) => shown(pattern, { ...plain, pattern })),
  ...Creature.FEATURES.map((feature) => shown(feature, { ...plain, feature })),
  ...Creature.MOUTHS.map((mouth) => shown(mouth, { ...plain, mouth })),
  ...(['fire', 'ghost', 'holy'] as const).map((aura) => shown(`${aura} aura`, { ...plain, aura })),
  shown('shell', { ...plain, shell: {} }),
  shown('spikes', { ...plain, spikes: { count: 5 } }),
  ...[1, 3, 4].map((n) => shown(`${n} eyes`, { ...plain, eyes: { n, angry: true } })),
  ...[2, 4, 8].map((n) => shown(`${n} legs`, { ...plain, legs: { n } })),
]

/** Markings must end where the body does. */
export const markings = (): Picture[] =>
  Creature.BODY_SHAPES.flatMap((shape) =>
    [...Creature.PATTERNS, undefined].map((pattern) =>
      shown(`${shape}, ${pattern ?? 'scales'}`, {
        body: { w: 60, h: 56, color: '#B8865A', shape },
        head: { r: 4, x: 30, y: -62 },
        pattern,
      }),
    ),
  )

/**
 * Poses are given as amounts: downed 0.5 is halfway down, and 1 the end of the fall. The aura goes
 * on a copy, so the other pictures keep the plain monkey.
 */
export const poses = (): Picture[] => [
  shown('at rest', monkey),
  shown('breathing out', monkey, { t: 2.2 }),
  shown('boss', monkey, { boss: true }),
  shown('boss with an aura', { ...monkey, aura: 'fire' }, { boss: true }),
  shown('casting', monkey, { pose: { cast: 1 } }),
  shown('hurt', monkey, { t: 0.06, pose: { hurt: 1 } }),
  shown('half downed', monkey, { pose: { downed: 0.5 } }),
  shown('downed', monkey, { pose: { downed: 1 } }),
]

/** The whole catalogue, as soon as it stands. */
const { MONSTERS = [] } = DATA as { MONSTERS?: MonsterDefinition[] }

/**
 * Keyed by the word from the command line. A word without an entry gives undefined, which spreads
 * to nothing, so species then shows everyone at rest. No act sets boss, so the flag from the
 * catalogue stays.
 */
const ACTS: { [act: string]: Moment } = {
  walk: { t: 0.18, pose: { moving: true } },
  cast: { pose: { cast: 1 } },
  hurt: { t: 0.06, pose: { hurt: 1 } },
  downed: { pose: { downed: 1 } },
}

/** At rest, or `npm run picture -- creatures/species cast`. */
export const species = (act = ''): Picture[] =>
  MONSTERS.map(({ id, name, art, boss }) => shown(`${id} ${name}`, art, { boss, ...ACTS[act] }))

/** In the sizes of the panels, then all species in the size of the largest. */
export const portraits = (): Picture[] => [
  ...[46, 52, 62, 64, 72].map((size) => ({ name: `${size}`, canvas: Art.petAvatar(monkey, size) })),
  ...MONSTERS.map(({ id, art }) => ({ name: id, canvas: Art.petAvatar(art, 88) })),
]
