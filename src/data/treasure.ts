/*
 * Holds the two tables behind treasure maps: the places to dig and what may turn up there. The
 * type of the places demands at least one, so picking from them needs no case for an empty list. A
 * loot row has a weight and one kind of find, and a row with several items lists them together.
 * The weights add up to 111, not 100: drawn in proportion, silver comes in 30 of 111 digs, about
 * 27%.
 */
import type { TreasureSpot } from '../rules/records'
import type { Goods, MapId } from './words'

/**
 * Must stand above the table, which calls it while the module loads. A misspelt map fails to
 * compile, but swapped coordinates don't, as both are plain numbers.
 */
const spot = (map: MapId, x: number, y: number, name: string): TreasureSpot => ({ map, x, y, name })

/** Where treasure maps lead. */
// biome-ignore format: a table
export const TREASURE_SPOTS: readonly [TreasureSpot, ...TreasureSpot[]] = [
  spot('jianye',   34, 15, '老码头木箱堆'),
  spot('jianye',   17, 24, '城南青石板'),
  spot('donghai',  28, 22, '沉船遗沙'),
  spot('donghai',  10, 13, '礁石滩涂'),
  spot('changan',  12, 12, '西市药摊后'),
  spot('changan',  30, 13, '神兵铺后巷'),
  spot('changan',  15, 30, '书生院墙角'),
  spot('guojing',   3, 20, '戍楼残垣'),
  spot('guojing',  23, 37, '荒村田埂'),
  spot('huaguo',    3, 23, '水帘溪畔'),
  spot('huaguo',   15, 28, '桃林深处'),
  spot('longgong', 10, 17, '珊瑚丛下'),
  spot('longgong', 19, 17, '夜叉岗哨'),
  spot('difu',      5, 22, '奈何桥头'),
  spot('difu',     20, 16, '判官殿后'),
  spot('tiangong', 20, 14, '凌霄殿前'),
  spot('tiangong', 25, 20, '天宫杂货旁'),
  spot('yuegong',  11, 18, '桂树之下'),
  spot('yuegong',  23, 20, '捣药台边'),
  spot('dayanta',  19, 14, '塔院古井'),
  spot('dayanta',  14, 27, '香客棚下'),
]

/** What a dig can bring, with its weight: silver between two bounds, items, or the treasure's guardian. */
export type TreasureLootRow = { w: number } & (
  | { money: [low: number, high: number] }
  | { items: Goods[] }
  | { guard: true }
)

// biome-ignore format: a table
export const TREASURE_LOOT: readonly TreasureLootRow[] = [
  { w: 30, money: [300, 1200] },
  { w: 14, items: [{ id: 'baozi', n: 2 }] },
  { w: 10, items: [{ id: 'jc2', n: 2 }] },
  { w:  8, items: [{ id: 'p_rope', n: 3 }] },
  { w:  6, items: [{ id: 'p_net', n: 2 }] },
  { w:  5, items: [{ id: 'xldan', n: 1 }] },
  { w:  4, items: [{ id: 'tianshu', n: 1 }] },
  { w:  4, items: [{ id: 'jiuzhuan', n: 1 }] },
  { w:  3, items: [{ id: 'guiwan', n: 2 }, { id: 'bengke', n: 2 }] },
  { w:  2, items: [{ id: 'p_moonnet', n: 1 }] },
  { w:  8, guard: true },
  { w:  3, items: [{ id: 'mj_yanbao', n: 1 }] },
  { w:  2, items: [{ id: 'mj_leiyu', n: 1 }] },
  { w:  2, items: [{ id: 'mj_gqiangli', n: 1 }] },
  { w:  2, items: [{ id: 'mj_gbishe', n: 1 }] },
  { w:  8, items: [{ id: 'lingliang', n: 3 }] },
]
