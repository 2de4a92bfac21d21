/*
 * Paints the small things in front of a house that tell its trade. `hangings` looks the style up
 * in `trades` and passes the context, the walls and the variant to one painter; a style without an
 * entry goes to `dwelling`. The painters take nearly all positions from the edges in `Walls`, and
 * draw from back to front, because later shapes cover earlier ones.
 */
import { box, lettering, line, oval, shade, shape, table } from '../../core'
import { spec } from '../light'
import { ball, inked, slab } from './carpentry'

type Ctx = CanvasRenderingContext2D

/** The front wall of a house, in pixels. */
export interface Walls {
  left: number
  right: number
  top: number
  foot: number
  /** The centre line. */
  middle: number
}

/** What hangs and stands in front of a house, by its trade. The rest are dwellings. */
const trades = table<(ctx: Ctx, walls: Walls, v: number) => void>({ inn, shop, temple })

export function hangings(ctx: Ctx, style: string, walls: Walls, v: number): void {
  const hang = trades[style] ?? dwelling
  hang(ctx, walls, v)
}

/** A flag that promises wine, and two lanterns. */
function inn(ctx: Ctx, { left, right, top, foot }: Walls, v: number): void {
  const cloth = v === 1 ? '#3E6FB0' : '#C8352B'
  line(ctx, '#4A3C2C', 2, [right - 4, foot - 44], [right + 11, foot - 50])
  inked(ctx, cloth, shade(cloth, -0.4), 1.4, [right + 11, foot - 50], [right + 11, foot - 26], [right - 4, foot - 38])
  lettering(ctx, '#F3EAD6', 8, '酒', right + 6.5, foot - 38)
  miniLantern(ctx, left + 14, top + 18, '#E0503A')
  miniLantern(ctx, right - 14, top + 18, '#E0503A')
}

/** Baskets with goods, and a banner that says so. */
function shop(ctx: Ctx, { right, top, foot }: Walls, v: number): void {
  basket(ctx, right - 26, foot - 12, '#9A7644')
  // The lower basket has its rim at foot - 12 and this one ends at foot - 13, so it stands on top.
  // The goods reach down to foot - 23, exactly the upper rim.
  basket(ctx, right - 26, foot - 23, '#B08A52')
  oval(ctx, v === 1 ? '#7FA06A' : '#C88A4A', right - 26, foot - 26, 5, 3)
  const cloth = v === 2 ? '#5E7A9E' : '#8E5A9E'
  // The banner has a fixed x from 5 to 14. It stays clear of the front because `house` puts the
  // left wall at 18.
  line(ctx, '#4A3C2C', 1, [9.5, top + 6], [9.5, top + 16])
  box(ctx, cloth, 5, top + 16, 9, 38)
  lettering(ctx, 'rgba(255,255,255,0.85)', 8, '货', 9.5, top + 32)
  box(ctx, shade(cloth, -0.3), 5, top + 54, 9, 3)
}

function basket(ctx: Ctx, x: number, top: number, color: string): void {
  shape(ctx, color, [x - 9, top], [x + 9, top], [x + 12, top + 10], [x - 12, top + 10])
  line(ctx, 'rgba(70,52,30,0.6)', 0.9, [x - 10, top + 3.2], [x + 10, top + 3.2])
  line(ctx, 'rgba(70,52,30,0.6)', 0.9, [x - 9, top + 6.4], [x + 9, top + 6.4])
  line(ctx, '#6E5432', 1.2, [x - 9, top], [x + 9, top])
}

/** Its motto, "fair and upright", and two lanterns. */
function temple(ctx: Ctx, { left, right, top, middle }: Walls): void {
  slab(ctx, '#2E3A52', '#C8A24A', 1.2, middle - 26, top + 12, 52, 14, 3)
  lettering(ctx, '#E9C84B', 9, '正大光明', middle, top + 19.5)
  miniLantern(ctx, left + 6, top + 26, '#D8B04A')
  miniLantern(ctx, right - 6, top + 26, '#D8B04A')
}

function dwelling(ctx: Ctx, walls: Walls, v: number): void {
  if (v === 0) washing(ctx, walls)
  else driedFood(ctx, walls, v === 1 ? '#E0B850' : '#B89040')
}

function washing(ctx: Ctx, { left, top }: Walls): void {
  // The line drops from here and then sags to about top + 20.8, so clothes that start at top + 21
  // or 22 seem pegged to it.
  const eaves = [left - 15, top + 6] as const
  line(ctx, 'rgba(90,74,54,0.8)', 1, eaves, [left - 15, top + 18], [left - 4, top + 23, left + 2, top + 19])
  shape(ctx, '#7A9EC0', [left - 9, top + 21], [left - 3, top + 21], [left - 4, top + 32], [left - 8, top + 32])
  shape(ctx, '#C0708A', [left - 1, top + 22], [left + 4, top + 22], [left + 3.4, top + 29], [left - 0.4, top + 29])
}

/** Three strings of maize or greens under the eaves. */
function driedFood(ctx: Ctx, { right, top }: Walls, color: string): void {
  for (let i = 0; i < 3; i++) {
    const x = right - 10 - 6 * i
    const y = top + 16 + 2 * i
    line(ctx, '#4A3C2C', 1, [x, top + 6], [x, y])
    oval(ctx, color, x, y + 7, 2.4, 6)
    for (let k = 0; k < 3; k++) {
      line(ctx, 'rgba(120,88,30,0.7)', 0.7, [x - 2, y + 4 + 3.4 * k], [x + 2, y + 5.5 + 3.4 * k])
    }
    shape(ctx, '#7FA050', [x - 2.4, y], [x + 2.4, y], [x, y + 3.5])
  }
}

/**
 * `y` is neither end of the lantern: the cord starts at y - 7 and the lower cap ends at y + 9.1.
 * At an inn y is top + 18, so the cord starts at top + 11, still on the beam that `wall` paints
 * from top + 6 to top + 12.
 */
function miniLantern(ctx: Ctx, x: number, y: number, color: string): void {
  line(ctx, '#4A3C2C', 1, [x, y - 7], [x, y - 4])
  ball(ctx, color, shade(color, -0.35), 1, x, y + 3, 4.4, 5.2)
  box(ctx, '#E9B84B', x - 2.6, y - 2.2, 5.2, 1.8)
  box(ctx, '#E9B84B', x - 2, y + 7.5, 4, 1.6)
  spec(ctx, x - 1.4, y + 1, 1.8, '#FFF3C8', 0.7)
}
