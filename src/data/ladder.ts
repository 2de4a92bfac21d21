import { table } from '../core'
import type { MapId } from './words'

type Levels = [low: number, high: number]

/** For which levels a map is made. */
export interface LevelBand {
  /** The map's name. */
  name: string
  /** Where the main quest chain expects the player to be. */
  player: Levels
  /** The levels of the wild monsters, on a map that has some. */
  mons: Levels | null
  /** The highest tier of equipment on sale. 0: none is. */
  shop: number
  town?: true
}

// biome-ignore format: a table
const bands: { [map in MapId]: LevelBand } = {
  jianye:   { name: '临江城',   player: [1, 5],   mons: null,     shop: 1, town: true },
  donghai:  { name: '碧波湾',   player: [3, 12],  mons: [2, 12],  shop: 0 },
  guojing:  { name: '西岭古道', player: [12, 20], mons: [10, 20], shop: 0 },
  changan:  { name: '长安城',   player: [15, 25], mons: null,     shop: 3, town: true },
  huaguo:   { name: '花果山',   player: [20, 28], mons: [18, 28], shop: 0 },
  longgong: { name: '龙宫',     player: [28, 36], mons: [26, 36], shop: 0 },
  difu:     { name: '地府',     player: [36, 44], mons: [34, 44], shop: 0 },
  tiangong: { name: '天宫',     player: [44, 50], mons: [42, 50], shop: 5, town: true },
  yuegong:  { name: '月宫',     player: [50, 55], mons: [48, 55], shop: 0 },
  dayanta:  { name: '大雁塔',   player: [55, 60], mons: [54, 60], shop: 6, town: true },
  kunlun:   { name: '昆仑虚',   player: [58, 66], mons: [56, 66], shop: 7 },
  guixu:    { name: '归墟',     player: [64, 70], mons: [62, 70], shop: 0 },
}

/** The maps in the order in which the main quest chain visits them. */
export const LADDER = table(bands)

/** Whether a hero can be sent to a map: its weakest monsters are hardly above him. */
export function isWithinReach(map: string, lv: number): boolean {
  return (LADDER[map]?.mons?.[0] ?? 0) <= lv + 3
}
