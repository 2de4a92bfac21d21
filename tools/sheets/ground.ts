/*
 * Paints the ground of the maps and what lies on or above it. Apart from the plain tiles, each
 * sheet first lays a floor of squares 32 pixels wide and then draws its effect, an order that
 * matters because the floor would cover whatever came before it. Effects that move are given a
 * time in seconds. Those that depend on the place get a small Land made here, with a size, a tint
 * and, for the lake, a mask.
 */
import { Art } from '../../src/art'
import type { Land } from '../../src/art/scenery/land'
import { hash2 } from '../../src/core'
import { type Picture, picture } from './sheet'

type Ctx = CanvasRenderingContext2D

/**
 * Split at the spaces, so the first half must end with one; otherwise slateT and goldbrick would
 * become a single name.
 */
const KINDS =
  'grass grassTall dirt stone brick sand water wood wall carpet bone lava qing xuan coral jade silver sha slateJ slateT ' +
  'goldbrick silverbrick darkslate gravel'

/** Ground as the maps lay it. */
function floor(ctx: Ctx, columns: number, rows: number, kindAt: (x: number, y: number) => string): void {
  // The variant, 0 to 15, is taken from a hash of the square's position, so neighbours differ
  // without any random choice.
  for (let y = 0; y < rows; y++)
    for (let x = 0; x < columns; x++) ctx.drawImage(Art.tile(kindAt(x, y), hash2(x, y) % 16), 32 * x, 32 * y)
}

export const tiles = (): Picture[] =>
  KINDS.split(' ').map((kind) => picture(kind, 128, 128, (ctx) => floor(ctx, 4, 4, () => kind)))

/** The shadows on the ground and the clouds above it. */
export const clouds = (): Picture[] =>
  [0, 60, 200].map((t) =>
    picture(`${t} s`, 540, 544, (ctx) => {
      floor(ctx, 17, 17, () => 'grass')
      Art.drawCloudShadows(ctx, 0, 0, 540, 544, t)
      Art.drawClouds(ctx, 0, 0, 540, 544, t)
    }),
  )

/** A lake with a headland and an island, up to the edge of the map on its right. */
const LAKE = [
  '...........',
  '...~~~~~~~~',
  '..~~~~~~~~~',
  '.~~~..~~~~~',
  '.~~~..~~~~~',
  '.~~~~~~~~~~',
  '...~~~~~~..',
  '...........',
].join('')

/**
 * The id is the same for each; more is spread last and so wins over what stands before it.
 */
const land = (w: number, h: number, tint: string, more: Partial<Land> = {}): Land => ({
  ...{ id: 'jianye', w, h, def: { tint } },
  ...more,
})

export const water = (): Picture[] =>
  [0, 0.25, 0.5, 0.75, 3, 8].map((t) =>
    picture(`${t} s`, 352, 256, (ctx) => {
      // The rows are joined into one string, 11 squares to a row: x 3, y 1 is character 14, which
      // is water. An x of 11 would read the start of the next row.
      const isWater = (x: number, y: number) => LAKE[11 * y + x] === '~'
      floor(ctx, 11, 8, () => 'sand')
      // Water goes over the sand at four frames a second, each square shifted by its hash: at 0.25
      // s a shift of 3 gives (1 + 3) % 4 = 0. At 3 s and 8 s the frames are those of 0 s again, so
      // only the surface drawn afterwards can differ.
      for (let y = 0; y < 8; y++)
        for (let x = 0; x < 11; x++)
          if (isWater(x, y))
            ctx.drawImage(Art.tile('water', (Math.floor(4 * t) + (hash2(x, y) % 4)) % 4), 32 * x, 32 * y)
      // One number for each square in the order of LAKE, 1 for water and 0 for land, so its length
      // must be w × h of the land.
      const waterMask = Array.from(LAKE, (square) => Number(square === '~'))
      Art.drawWaterSurface(ctx, land(11, 8, 'sea', { waterMask }), 0, 0, 352, 256, t)
    }),
  )

const GROUNDS = {
  plain: 'grass',
  forest: 'grassTall',
  jiang: 'slateJ',
  tang: 'slateT',
  temple: 'qing',
  heaven: 'goldbrick',
  moon: 'silverbrick',
  ghost: 'darkslate',
  sea: 'coral',
}

/** The mist on the ground and the light from above, for each kind of place. */
export const air = (): Picture[] =>
  Object.entries(GROUNDS).map(([tint, kind]) =>
    picture(tint, 540, 640, (ctx) => {
      // 30 tiles of 32 pixels make 960, so the view from 100 to 640 across and to 740 down lies
      // wholly inside.
      const place = land(30, 30, tint)
      floor(ctx, 17, 20, () => kind)
      Art.drawGroundMist(ctx, place, 100, 100, 540, 640, 12)
      Art.drawLightShafts(ctx, place, 100, 100, 540, 640, 2)
    }),
  )

// biome-ignore format: a table
const PORTALS = {
  tang:   { ring: '#E9B84B', core: '#FFE9A8', rune: '#C8352B' },
  sea:    { ring: '#5FD0E6', core: '#BFE9FF', rune: '#3E8FB5' },
  ghost:  { ring: '#7CE0A0', core: '#CFFFE0', rune: '#9B6FD0' },
  heaven: { ring: '#FFE9A8', core: '#FFFFFF', rune: '#E9B84B' },
  moon:   { ring: '#BFE0FF', core: '#EAF6FF', rune: '#9FC2E8' },
  jiang:  { ring: '#5FD0A0', core: '#CFFFE8', rune: '#3E8F7B' },
  forest: { ring: '#7CE06A', core: '#D6FFC8', rune: '#4A8F2A' },
  plain:  { ring: '#7BC8E6', core: '#CDEFFF', rune: '#E9B84B' },
}

/** Each palette at four moments. */
export const portals = (): Picture[] =>
  Object.entries(PORTALS).map(([tint, palette]) =>
    picture(tint, 256, 96, (ctx) => {
      floor(ctx, 8, 3, () => 'dirt')
      // Centres at 32, 96, 160 and 224 give each moment a quarter of the width.
      for (const [i, t] of [0, 0.5, 1, 1.5].entries()) Art.drawPortal(ctx, 64 * i + 32, 64, t, palette)
    }),
  )
