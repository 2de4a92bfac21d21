/** The kinds of ground, by the code that a map stores for each tile. */
export const TT = {
  GRASS: 0,
  GRASSTALL: 1,
  DIRT: 2,
  STONE: 3,
  BRICK: 4,
  SAND: 5,
  WATER: 6,
  WOOD: 7,
  WALL: 8,
  CARPET: 9,
  BONE: 10,
  LAVA: 11,
  QING: 12,
  XUAN: 13,
  CORAL: 14,
  JADE: 15,
  SILVER: 16,
  SHA: 17,
  SLATEJ: 18,
  SLATET: 19,
  GOLDBRICK: 20,
  SILVERBRICK: 21,
  DARKSLATE: 22,
  GRAVEL: 23,
} as const

/** The painters' names of the kinds, by code. */
export const TILE_NAMES = [
  'grass',
  'grassTall',
  'dirt',
  'stone',
  'brick',
  'sand',
  'water',
  'wood',
  'wall',
  'carpet',
  'bone',
  'lava',
  'qing',
  'xuan',
  'coral',
  'jade',
  'silver',
  'sha',
  'slateJ',
  'slateT',
  'goldbrick',
  'silverbrick',
  'darkslate',
  'gravel',
] as const

/** What blocks the way. */
export const SOLID_TILE: ReadonlySet<number> = new Set([TT.WATER, TT.WALL, TT.LAVA])

/** What roads are paved with. */
export const ROAD_TILE: ReadonlySet<number> = new Set([
  TT.BRICK,
  TT.SLATEJ,
  TT.SLATET,
  TT.GOLDBRICK,
  TT.SILVERBRICK,
  TT.DARKSLATE,
  TT.GRAVEL,
])
