/*
 * Draws single shapes on the GPU and on a plain canvas, and checks both the likeness and the way
 * taken: simple shapes, baked pictures or the 2D fallback. One backend is attached when the module
 * loads and serves all tests, so pictures baked by one drawing are still there for the next. That
 * is what the later tests rely on: a kept picture must be used again where it fits, and must not
 * be where it doesn't. `shown` wraps each drawing in `save` and `restore`, so no style or
 * transform passes on.
 */
import { afterAll, beforeEach, expect, test } from 'vitest'
import { canvas, context, oval } from '../../src/core'
import { GLBackend } from '../../src/render'
import { farthest, type Picture } from './pictures'

type Ctx = GameContext
type Draw = (ctx: Ctx) => void

const [W, H] = [160, 120]

// Has to come before `attach`, as a stored wish can keep the GPU from drawing.
localStorage.removeItem('lxy_gl')
const gpu = GLBackend.attach(document.createElement('canvas'))
if (!gpu) throw new Error('no GPU, not even one that the processor plays')
Object.assign(gpu.canvas, { width: W, height: H })
// The size was changed after attaching, so the backend has to be told.
gpu.onCanvasResize()

afterAll(() => gpu.gl.getExtension('WEBGL_lose_context')?.loseContext())

/** What a drawing looks like on white paper. */
function shown(ctx: Ctx, draw: Draw): Picture {
  ctx.save()
  ctx.setTransform(1, 0, 0, 1, 0, 0)
  ctx.clearRect(0, 0, W, H)
  ctx.fillStyle = '#fff'
  ctx.fillRect(0, 0, W, H)
  ctx.fillStyle = ctx.strokeStyle = '#124'
  draw(ctx)
  ctx.restore()
  if (ctx === gpu) {
    // The backend gathers what is drawn, so it has to finish before its canvas is copied below.
    gpu._flush()
    gpu._drainNow()
  }
  const copy = context(canvas(W, H))
  // On black, translucent paper shows.
  copy.fillRect(0, 0, W, H)
  copy.drawImage(ctx.canvas, 0, 0)
  return copy.getImageData(0, 0, W, H)
}

const difference = (draw: Draw) => farthest(shown(gpu, draw), shown(context(canvas(W, H)), draw))

beforeEach(() => gpu.present())

function path(ctx: Ctx, build: Draw, how: 'fill' | 'stroke', look: Partial<Ctx> = {}): void {
  // The look is not taken back here: it holds for later paths of the same drawing, until `shown`
  // restores the state.
  Object.assign(ctx, look)
  ctx.beginPath()
  build(ctx)
  ctx[how]()
}

const disc = (x: number, y: number, r: number) => (ctx: Ctx) => {
  // Starts at the first point of the arc; otherwise a line would join this disc to the one before
  // it in the same path.
  ctx.moveTo(x + r, y)
  ctx.arc(x, y, r, 0, 2 * Math.PI)
}

const all =
  (...draws: Draw[]): Draw =>
  (ctx) => {
    for (const draw of draws) draw(ctx)
  }

const lines =
  (...ends: [number, number, number, number][]): Draw =>
  (ctx) => {
    for (const [x0, y0, x1, y1] of ends) {
      ctx.moveTo(x0, y0)
      ctx.lineTo(x1, y1)
    }
  }

const along =
  (...points: (readonly [number, number])[]): Draw =>
  (ctx) => {
    // On an empty path the first `lineTo` only sets the starting point.
    for (const [x, y] of points) ctx.lineTo(x, y)
  }

/**
 * Half transparent on purpose: where a shape is laid down twice, the overlap turns darker and the
 * difference shows.
 */
const glass = { fillStyle: 'rgba(180,40,20,0.5)', strokeStyle: 'rgba(20,60,160,0.5)' } as const

/** Soft rims are a little softer on the GPU. */
const SOFT = 8

/** How each is drawn: as simple shapes, as pictures that are baked, or in plain 2D. */
const SHAPES: { [name: string]: [way: 'prims' | 'bakes' | 'fallback2d', draw: Draw] } = {
  'discs of all sizes, between pixels': [
    'prims',
    (ctx) => {
      // The radii run from 0.3 to 5.8, so the smallest disc covers less than one pixel.
      for (let i = 0; i < 12; i++) path(ctx, disc(12 * i + 8.3, 20.6, 0.3 + 0.5 * i), 'fill')
      for (let i = 0; i < 3; i++) path(ctx, disc(30 + 45 * i, 80.2, 9 + 7 * i), 'fill', glass)
    },
  ],
  'ovals, turned': [
    'prims',
    (ctx) => {
      for (let i = 0; i < 4; i++) oval(ctx, '#264', 24 + 36 * i, 60, 15, 8, 0.7 * i)
    },
  ],
  'discs that overlap': [
    'prims',
    (ctx) => {
      // All six discs form one path in an opaque colour, so drawing them one by one gives the same
      // picture as their union.
      const heap = [disc(60, 60, 30), disc(90, 50, 20), disc(62, 90, 12), disc(50, 50, 8)]
      path(ctx, all(...heap, disc(98, 96, 16), disc(130, 40, 9)), 'fill')
    },
  ],
  'a disc with a hole': [
    'bakes',
    (ctx) => {
      const hole = (at: Ctx) => {
        at.moveTo(95, 60)
        // This circle turns against the outer one, so the windings cancel to 0 and the middle
        // stays empty.
        at.arc(80, 60, 15, 0, -2 * Math.PI, true)
      }
      path(ctx, all(disc(80, 60, 40), hole), 'fill')
    },
  ],
  'boxes, one of them turned inside out': [
    'prims',
    (ctx) => {
      const two = (at: Ctx) => {
        at.rect(20, 20, 70, 50)
        at.rect(60, 40, 80, 60)
      }
      path(ctx, two, 'fill')
      // Negative sides make the box span x = 70 to 130 and y = 30 to 110.
      path(ctx, (at) => at.rect(130, 110, -60, -80), 'fill', { ...glass, globalCompositeOperation: 'multiply' })
    },
  ],
  'a box with a hole': [
    'bakes',
    (ctx) => {
      ctx.beginPath()
      ctx.rect(20, 20, 90, 70)
      ctx.rect(40, 40, 30, 30)
      ctx.fill('evenodd')
    },
  ],
  'thin and thick lines': [
    'prims',
    (ctx) => {
      for (const [i, lineWidth] of [0.4, 1, 1.5, 3, 7, 20].entries()) {
        path(ctx, lines([10, 10 + 18 * i, 120, 14 + 17 * i]), 'stroke', { lineWidth })
      }
    },
  ],
  'lines with caps': [
    'prims',
    (ctx) => {
      for (const [i, lineCap] of (['butt', 'round', 'square'] as const).entries()) {
        path(ctx, lines([20, 20 + 35 * i, 130, 30 + 35 * i]), 'stroke', { ...glass, lineCap, lineWidth: 16 })
      }
    },
  ],
  'lines that cross': [
    'bakes',
    (ctx) => path(ctx, lines([20, 20, 140, 100], [20, 100, 140, 20]), 'stroke', { ...glass, lineWidth: 14 }),
  ],
  dashes: [
    'bakes',
    (ctx) => {
      ctx.setLineDash([12, 8])
      path(ctx, lines([10, 60, 150, 64]), 'stroke', { lineWidth: 8 })
    },
  ],
  'rings and bows': [
    'prims',
    (ctx) => {
      path(ctx, all(disc(40, 60, 30.4), disc(110, 40, 5.7)), 'stroke', { ...glass, lineWidth: 5 })
      path(ctx, (at) => at.arc(110, 70, 32, 0.4, 3), 'stroke', { lineCap: 'round' })
    },
  ],
  'rings drawn from their end to their beginning': [
    'prims',
    (ctx) => {
      path(ctx, (at) => at.arc(40, 60, 30, 0, 2 * Math.PI, true), 'stroke', { lineWidth: 10 })
      path(ctx, (at) => at.ellipse(115, 60, 20, 35, 0.5, 2 * Math.PI, 0), 'stroke')
    },
  ],
  'a ring whose square ends stick out': [
    'bakes',
    (ctx) => path(ctx, disc(80, 60, 24), 'stroke', { lineCap: 'square', lineWidth: 20 }),
  ],
  'a line that bends gently': [
    'prims',
    (ctx) =>
      path(ctx, along([8, 50], [40, 59], [70, 50], [95, 59], [150, 50]), 'stroke', {
        ...glass,
        lineWidth: 6,
      }),
  ],
  'a sharp corner under a transform': [
    'bakes',
    (ctx) => {
      ctx.scale(2, 2)
      // The tip reaches far past the corner: the mitre is 4.12 times the width, so 3 * 4.12 = 12.4
      // units or 24.7 pixels. Bounds taken from the points alone would cut it off.
      path(ctx, along([10, 40], [50, 30], [10, 20]), 'stroke', { lineWidth: 6 })
    },
  ],
  'a sharp corner that was blunt before it was stretched': [
    'bakes',
    (ctx) => {
      ctx.translate(80, 60)
      ctx.scale(3, 1)
      // The default mitre limit of 10 applies before the transform. There the ratio is 5.1, so the
      // point stays; measured after the stretch it would be about 15, and the tip would be lost.
      path(ctx, along([-20, -4], [0, 0], [-20, 4]), 'stroke', { lineWidth: 4 })
    },
  ],
  'a thick line that was turned and then stretched': [
    'bakes',
    (ctx) => {
      ctx.translate(80, 60)
      ctx.scale(3, 1)
      // The line is turned first and then stretched, which slants its ends: it is no longer a
      // rectangle with one width.
      ctx.rotate(Math.PI / 4)
      path(ctx, lines([-15, 0, 15, 0]), 'stroke', { lineWidth: 20 })
    },
  ],
  'an arc far beyond its points': [
    'fallback2d',
    (ctx) =>
      path(
        ctx,
        (at) => {
          at.moveTo(40, 60)
          // A circle of radius 20 fits this narrow corner only 84.7 away from it, so it touches
          // the first side at x = 104.7, although the path starts at 40.
          at.arcTo(20, 60, 40, 70, 20)
        },
        'stroke',
        { lineWidth: 4 },
      ),
  ],
  'an area with more corners than a browser passes as arguments': [
    'bakes',
    (ctx) => {
      ctx.beginPath()
      // These are 100,000 coordinates. Spreading so many into one call, as into `Math.min`, can
      // exceed what an engine takes.
      for (let i = 0; i < 50_000; i++) ctx.lineTo(80 + 60 * Math.sin(i / 7000), 60 - 50 * Math.cos(i / 9000))
      ctx.fill()
    },
  ],
  'an outlined text': [
    'bakes',
    (ctx) => {
      ctx.scale(2, 2)
      Object.assign(ctx, { font: '24px serif', lineWidth: 9, lineJoin: 'round' })
      ctx.strokeText('岚汐', 14, 40)
    },
  ],
}

test.each(Object.entries(SHAPES))('%s', (_, [way, draw]) => {
  // A copy, so that the old counts stay when the shared object changes.
  const before = { ...GLBackend.stats }
  expect(difference(draw)).toBeLessThanOrEqual(SOFT)
  const ways = (['prims', 'bakes', 'fallback2d'] as const).filter((one) => GLBackend.stats[one] > before[one])
  // Exactly one way may have been used: a right picture that came by another way fails too.
  expect(ways).toEqual([way])
})

/** Each is drawn after the one before, whose picture must not stand for it. */
test.each<[string, Draw[]]>([
  [
    'a shape moves under a light, or with it',
    [0, 24, 48].flatMap((x) =>
      [0, x].map((lightX) => (ctx: Ctx) => {
        // For x = 24 the light first stays at 0 and then moves along with the shape. A picture
        // chosen by the shape alone would be wrong for one of the two.
        const light = ctx.createLinearGradient(lightX, 0, lightX + 80, 0)
        light.addColorStop(0, '#f00')
        light.addColorStop(1, '#00f')
        ctx.fillStyle = light
        path(ctx, along([x, 20], [x + 80, 40], [x + 20, 100]), 'fill')
      }),
    ),
  ],
  [
    'a path is stroked under another transform',
    [1, 3].map((size) => (ctx: Ctx) => {
      ctx.beginPath()
      ctx.rect(30, 30, 90, 50)
      // The path is already built, so the box keeps its size and only the pen is stretched: at
      // size 3 the upright sides are 18 wide, the level ones 6.
      ctx.scale(size, 1)
      ctx.lineWidth = 6
      ctx.stroke()
    }),
  ],
  [
    'half an oval is turned and then stretched, along or across',
    [true, false].map((isAlong) => (ctx: Ctx) => {
      // Without the turn of 0.5 both would be half circles of radius 40, as 20 * 2 = 40 * 1. The
      // turn alone makes them differ.
      const [w, h] = isAlong ? [20, 40] : [40, 20]
      ctx.translate(80, 60)
      ctx.scale(isAlong ? 2 : 1, isAlong ? 1 : 2)
      path(ctx, (at) => at.ellipse(0, 0, w, h, 0.5, 0, Math.PI), 'fill')
    }),
  ],
  [
    'a star is whole, or has a hole',
    (['nonzero', 'evenodd'] as const).map((rule) => (ctx: Ctx) => {
      ctx.beginPath()
      // Each step is about two fifths of a full turn, so the outline winds twice round the middle:
      // `nonzero` fills it, `evenodd` leaves it open.
      for (let i = 0; i < 5; i++) ctx.lineTo(80 + 55 * Math.sin(2.513 * i), 60 - 55 * Math.cos(2.513 * i))
      ctx.fill(rule)
    }),
  ],
  [
    'a text loses its shadow',
    [9, 0].map((shadowBlur) => (ctx: Ctx) => {
      // With a blur of 0 and no offset a canvas draws no shadow, although the colour is still set.
      Object.assign(ctx, { font: '40px serif', shadowColor: '#06c', shadowBlur, fillStyle: '#a30' })
      ctx.fillText('幽谭', 40, 80)
    }),
  ],
])('%s', (_, draws) => {
  expect(draws.map(difference).filter((far) => far > SOFT)).toEqual([])
})

test('what moves, turns its colour or fades is not baked again', () => {
  const draw = (i: number) => (ctx: Ctx) => {
    ctx.translate(7 * i, 3 * i)
    ctx.fillStyle = `rgba(${20 * i},90,60,${1 - i / 9})`
    path(ctx, along([10, 10], [60, 20], [30, 50]), 'fill')
    ctx.fillStyle = `rgba(0,0,0,${1 - i / 9})`
    ctx.fillText('剑', 20, 70)
  }
  shown(gpu, draw(0))
  // Read after the first drawing, which may bake the shape and the text. The five that follow
  // change only place, colour and alpha, and must add nothing.
  const { bakes, textureUploads } = GLBackend.stats
  for (let i = 1; i < 6; i++) expect(difference(draw(i))).toBeLessThanOrEqual(SOFT)
  expect(GLBackend.stats).toMatchObject({ bakes, textureUploads })
})

test('a light that pulses and stays is one picture, wherever the GPU keeps it', () => {
  const { bakes } = GLBackend.stats
  const wrong = Array.from({ length: 30 }, (_, i) => {
    const by = difference((ctx) => {
      const light = ctx.createRadialGradient(80, 60, 2, 80, 60, 50)
      const pulse = 0.5 + 0.4 * Math.sin(i)
      // Both alphas carry the same factor, so one baked picture drawn more or less strongly serves
      // all 30 pulses.
      light.addColorStop(0, `rgba(40,90,200,${pulse})`)
      light.addColorStop(1, `rgba(200,40,90,${0.2 * pulse})`)
      ctx.fillStyle = light
      path(ctx, along([10, 10], [150, 20], [80, 110]), 'fill')
    })
    // Ends the frame, so the picture has to last from one frame to the next.
    gpu.present()
    return by
  }).filter((by) => by > SOFT)
  expect({ wrong, bakes: GLBackend.stats.bakes - bakes }).toEqual({ wrong: [], bakes: 1 })
})
