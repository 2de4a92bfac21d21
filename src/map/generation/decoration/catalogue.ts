import { Art } from '../../../art'
import { alike, banners, type Looks, trees, varied } from './looks'
import {
  afloat,
  afloatApart,
  alongRoad,
  ashore,
  bands,
  besideGate,
  groves,
  inTheOpen,
  type Placement,
  piles,
  strewn,
  thickets,
} from './placements'

/** A category of decoration. */
export interface Category<Name extends string = string> {
  name: Name
  /** How it is scattered; some are only placed by hand. */
  placed: Placement | null
  /** From the corner of its tile to that of its picture, in pixels. */
  ox: number
  oy: number
  looks: Looks
  /** Whether its tile can't be walked on. */
  solid: boolean
  traits: readonly Trait[]
}

/**
 * What a thing is besides its picture: it blocks its tile; its like is seen on the land beyond the edge of the map, or on
 * the sea; it lights a street, as `src/world/drawing/night.ts` says, and festivals put up their things at its foot.
 */
type Trait = 'blocks' | 'grows' | 'floats' | 'lights'

const row = <Name extends string>(
  name: Name,
  placed: Placement | null,
  ox: number,
  oy: number,
  looks: Looks,
  ...traits: Trait[]
): Category<Name> => ({ name, placed, ox, oy, looks, solid: traits.includes('blocks'), traits })

/** What dresses a map, in the order in which it is set up. */
// biome-ignore format: a table
export const CATEGORIES = [
  row('tree',      strewn(1, groves),   -16, -70, trees, 'grows'),
  row('rock',      strewn(1, piles),     -4, -26, varied(8, (v) => Art.rock(v % 8)), 'grows', 'floats'),
  row('bush',      strewn(0, thickets),  -2, -18, varied(8, (v) => Art.bush(v % 8)), 'grows'),
  row('flower',    strewn(0, bands),      2,  -8, varied(8, (v) => Art.flower(v % 8))),
  row('lamp',      alongRoad,            -4, -70, alike(() => Art.lamp()), 'lights'),
  row('well',      inTheOpen,           -12, -40, alike(() => Art.well()), 'blocks'),
  row('lion',      besideGate,           -8, -48, varied(2, (v) => Art.stoneLion(v === 1)), 'blocks'),
  row('coral',     strewn(0),            -8, -44, varied(3, (v) => Art.coral(v))),
  row('pearl',     strewn(0),            -8, -30, alike(() => Art.pearl())),
  row('redFlower', strewn(0),            -4, -38, alike(() => Art.redFlower()), 'grows'),
  row('boat',      afloat,                0, -24, alike(() => Art.boat()), 'floats'),
  row('wupeng',    afloatApart,           0, -24, alike(() => Art.boat('wupeng'))),
  row('soulLamp',  strewn(0),            -6, -60, alike(() => Art.soulLamp()), 'lights'),
  row('crane',     strewn(1),            -9, -46, alike(() => Art.crane())),
  row('huaBiao',   strewn(1),            -3, -92, alike(() => Art.huaBiao()), 'blocks'),
  row('banner',    strewn(1),            -6, -88, banners),
  row('incense',   strewn(0),            -7, -28, alike(() => Art.incense()), 'blocks'),
  row('reed',      strewn(0),            -5, -26, alike(() => Art.reed()), 'grows'),
  row('wheat',     strewn(0),            -6,  -2, alike(() => Art.wheat())),
  row('windmill',  strewn(1),           -13, -80, alike(() => Art.windmill()), 'blocks'),
  row('mooring',   ashore,               -6, -34, alike(() => Art.mooring()), 'blocks'),
  row('netrack',   ashore,              -14, -54, alike(() => Art.netrack())),
  row('creel',     ashore,               -6, -28, alike(() => Art.creel())),
  row('stall',     strewn(1),           -18, -50, varied(2, (v) => Art.stall(v))),
  row('tombstone', strewn(0),            -6, -38, alike(() => Art.tombstone()), 'grows'),
  row('sutra',     null,                 -7, -70, alike(() => Art.sutra())),
  row('cloudrail', null,                -17, -36, alike(() => Art.cloudrail())),
  row('mortar',    null,                 -5, -26, alike(() => Art.mortar())),
]

export type DecorationName = (typeof CATEGORIES)[number]['name']

/** Whether an object on a map is decoration of such a kind. */
export function isDecoration({ type }: { type: string }, trait: Trait): boolean {
  return CATEGORIES.some(({ name, traits }) => name === type && traits.includes(trait))
}
