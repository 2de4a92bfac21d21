/*
 * Holds the layers for natural ground, from grass and sand to water, lava and bones. Most scatter
 * marks with the square's random numbers, and the order of those calls decides the picture, so
 * moving an `r()` changes the result. Ruts, ripples and waves use none and look the same on every
 * square, apart from the moment of the water. Layers that want round line ends set them and do not
 * set them back.
 */
import { arc, box, line, oval, placed, TILE } from '../../../core'
import { type Layer, times } from './layers'

export const tufts: Layer = ({ ctx, r }) => {
  ctx.lineCap = 'round'
  times(9, () => {
    const [x, y] = [TILE * r(), 5 + 27 * r()]
    // `r()` is called for each blade, so the two of a tuft differ in height, between 4 and 6.
    for (const lean of [-2.2, 2.2]) line(ctx, '#3F8F2C', 1.4, [x, y], [x + lean, y - 4 - 2 * r()])
  })
}

export const flowers: Layer = ({ ctx, r }) =>
  times(2, () => {
    const [x, y] = [TILE * r(), TILE * r()]
    // The colour is chosen after the place, whereas `polyps` chooses it before.
    oval(ctx, r() < 0.5 ? '#FFC36E' : '#FF9DC0', x, y, 1.5)
    oval(ctx, '#FFF3C0', x, y, 0.6)
  })

/** Grass as high as a knee. */
export const blades: Layer = ({ ctx, r }) => {
  ctx.lineCap = 'round'
  times(8, () => {
    const [x, y] = [TILE * r(), 30 - 6 * r()]
    // Bends up to 2.5 to either side, while the tip strays up to 3.5. Its number must be taken
    // before that of the tip.
    const bend = x + 5 * (r() - 0.5)
    line(ctx, '#79C057', 1.6, [x, y], [bend, y - 9, x + 7 * (r() - 0.5), y - 17])
  })
}

export const pebbles: Layer = ({ ctx, r }) =>
  times(5, () => {
    const [x, y, radius] = [TILE * r(), TILE * r(), 1.4 + 1.8 * r()]
    oval(ctx, '#9C784A', x, y, radius)
    oval(ctx, '#E2C79A', x - 0.5, y - 0.5, 0.45 * radius)
  })

export const gravel: Layer = ({ ctx, r }) =>
  times(9, (k) => {
    // The highlight below scales with the radius, which keeps it inside even the smallest stone.
    const [x, y, radius] = [TILE * r(), TILE * r(), 0.9 + 1.6 * r()]
    oval(ctx, k % 3 === 0 ? '#8F764F' : '#A58A62', x, y, radius)
    oval(ctx, 'rgba(210,188,152,0.4)', x - 0.3 * radius, y - 0.3 * radius, 0.4 * radius)
  })

/** What the wheels of carts leave. */
export const ruts: Layer = ({ ctx }) => {
  // Both ruts end within one pixel of where they began, so they run on into the same square below.
  line(ctx, 'rgba(110,88,58,0.4)', 1.6, [6, 0], [4, 16, 7, TILE])
  line(ctx, 'rgba(110,88,58,0.4)', 1.6, [25, 0], [27, 16, 24, TILE])
}

/** Three waves that the wind has blown into the sand, the first at `top`. */
export function ripples(color: string, width: number, top: number, height: number): Layer {
  return ({ ctx }) => {
    ctx.lineCap = 'round'
    times(3, (k) => {
      const y = top + 9 * k
      // Starts and ends at the same height and slope, so the wave continues smoothly into the next
      // square.
      line(ctx, color, width, [0, y], [0.33 * TILE, y - height, TILE / 2, y], [0.67 * TILE, y + height, TILE, y])
    })
  }
}

/** Bands of light and the crests of small waves. Both sink by two pixels from one moment to the next. */
export const waves: Layer = ({ ctx, variant }) => {
  // The bands lie at 4, 14 and 24 at moment 0 and at 10, 20 and 30 at moment 3; `variant % 4` then
  // starts them again. The crests have no such limit and only wrap at the edge.
  times(3, (k) => box(ctx, 'rgba(150,215,235,0.30)', 0, (4 + 10 * k + 2 * (variant % 4)) % TILE, TILE, 2))
  ctx.lineCap = 'round'
  times(4, (k) => {
    const [x, y] = [(9 * k) % TILE, (8 * k + 2 * variant) % TILE]
    line(ctx, 'rgba(225,245,255,0.65)', 1.3, [x, y], [x + 5, y - 2.5, x + 10, y])
  })
}

export const bones: Layer = ({ ctx, r }) =>
  times(2, () =>
    placed(ctx, 5 + 20 * r(), 5 + 20 * r(), 3.14 * r(), () => {
      // Drawn around the origin that `placed` has moved and turned. Half a circle of turns is
      // enough, as both ends have the same shape.
      box(ctx, '#D8D0B4', -5, -1.2, 10, 2.4)
      for (const end of [-5, 5]) oval(ctx, '#D8D0B4', end, 0, 2)
      box(ctx, 'rgba(255,255,255,0.5)', -4.5, -1.2, 9, 0.9)
    }),
  )

/** Pools of molten rock, or the hotter spots in them. */
export function pools(color: string, size: number): Layer {
  // Radii run from 3 to 7 times `size`, so 0.45 gives about 1.35 to 3.15.
  return ({ ctx, r }) => times(3, () => oval(ctx, color, 3 + 26 * r(), 3 + 26 * r(), size * (3 + 4 * r())))
}

/** Crooked cracks that the fire shines through. */
export const embers: Layer = ({ ctx, r }) => {
  ctx.lineCap = 'round'
  // Strays by up to half of `reach` to either side and takes one random number per call. A crack
  // thus ends within 11 of its start on each axis and bends within 4 of its middle.
  const near = (at: number, reach: number) => at + reach * (r() - 0.5)
  times(3, () => {
    const [x0, y0] = [TILE * r(), TILE * r()]
    const [x1, y1] = [near(x0, 22), near(y0, 22)]
    line(ctx, '#FF7A1E', 1.6, [x0, y0], [near((x0 + x1) / 2, 8), near((y0 + y1) / 2, 8), x1, y1])
  })
}

export const polyps: Layer = ({ ctx, r }) =>
  times(5, () => oval(ctx, r() < 0.5 ? '#E9A6A0' : '#F2C0A0', TILE * r(), TILE * r(), 1.6 + 1.4 * r()))

export const shells: Layer = ({ ctx, r }) =>
  times(3, () => arc(ctx, 'rgba(210,150,150,0.5)', 1, TILE * r(), TILE * r(), 3 + 3 * r(), 0.2, Math.PI - 0.2))
