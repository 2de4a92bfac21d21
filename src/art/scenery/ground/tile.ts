import { baked, box, hash2, kept, once, seeded, TILE, tones } from '../../../core'
import { pictures } from '../../pictures'
import { type Kind, kinds } from './kinds'
import { type Square, times } from './layers'

type Ctx = CanvasRenderingContext2D

/** What an unknown kind looks like. */
const MEADOW: Kind = { base: '#6FA34E', band: 0, layers: [] }

/** One square of ground. The variants of a kind keep a large area from looking papered; those of water are moments. */
export function tile(kind: string, variant = 0): HTMLCanvasElement {
  return once(pictures.tiles, `${kind}|${variant}`, () =>
    baked(TILE, TILE, (ctx) => {
      // Kinds with names of one length share their random numbers. The maps that players know look that way.
      const r = seeded(hash2(variant, kind.length * 977) + 12345)
      lay({ ctx, variant, r }, kinds[kind] ?? MEADOW)
      brighten(ctx, (hash2(variant + 7, 31 * kind.length + 3) % 9) - 4)
      grain(ctx, r)
    }),
  )
}

function lay(square: Square, { base, band, layers }: Kind): void {
  const { ctx } = square
  box(ctx, typeof base === 'string' ? base : tones(ctx, [0, 0], [0, TILE], base), 0, 0, TILE, TILE)
  box(ctx, `rgba(255,255,255,${band})`, 0, 0, TILE, 4)
  for (const layer of layers) kept(ctx, () => layer(square))
}

/** Moves the whole square by a few steps towards white, or below 0 towards black. */
function brighten(ctx: Ctx, steps: number): void {
  box(ctx, `rgba(${steps > 0 ? '255,255,255' : '0,0,0'},${0.022 * Math.abs(steps)})`, 0, 0, TILE, TILE)
}

function grain(ctx: Ctx, r: () => number): void {
  times(5, () => {
    const [x, y, alpha] = [TILE * r(), TILE * r(), (0.03 + 0.05 * r()).toFixed(3)]
    box(ctx, `rgba(${r() < 0.5 ? '0,0,0' : '255,255,255'},${alpha})`, x, y, 1.3, 1.3)
  })
}
