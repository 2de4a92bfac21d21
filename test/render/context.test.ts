/*
 * Draws each scene twice, through the GPU backend and on a plain 2D canvas, and bounds the largest
 * difference between the two pictures. Before each test a new backend is put into `ctx`;
 * `difference` clears it, draws, presents and reads it back beside the plain reference. Other
 * tests watch the cost instead: uploads, draw calls and 2D fallbacks in `GLBackend.stats`. Those
 * counts belong to the class and not to one backend, so they are compared with a value read
 * earlier in the same test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { baked, box, canvas, context, kept, outline, tones } from '../../src/core'
import { GLBackend } from '../../src/render'
import type { Backend } from '../../src/render/backend'
import { colorToRgba } from '../../src/render/colors'
import { farthest, pictureOf } from './pictures'

type Ctx = GameContext

const [WIDTH, HEIGHT] = [160, 120]
let ctx: Backend

const blank = () => Object.assign(document.createElement('canvas'), { width: WIDTH, height: HEIGHT })

beforeEach(() => {
  // A stored `lxy_gl` wish can decide whether the GPU draws, so each test begins with empty
  // storage.
  localStorage.clear()
  // It names the GPU each time.
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const attached = GLBackend.attach(blank())
  if (!attached) throw new Error('this browser has no GPU')
  ctx = attached
})

// A browser keeps about 16 such contexts.
afterEach(() => {
  // Losing the context frees it now and not at some later garbage collection. `ctx` is read here,
  // at the end, because a test may have put another backend into it.
  ctx.gl.getExtension('WEBGL_lose_context')?.loseContext()
  vi.restoreAllMocks()
})

/** By how much a frame differs from the same one on a plain canvas. */
function difference(draw: (ctx: Ctx) => void): number {
  // One test may call this many times on the same backend, so the frame before has to go; the
  // plain canvas is new each time.
  ctx.clearRect(0, 0, WIDTH, HEIGHT)
  kept(ctx, () => draw(ctx))
  ctx.present()
  const plain = canvas(WIDTH, HEIGHT)
  // Canvases of the core begin with hard pixels.
  context(plain).imageSmoothingEnabled = true
  kept(context(plain), () => draw(context(plain)))
  const wanted = pictureOf(plain)
  // An empty scene would agree with an empty result, so the reference must show something.
  expect(wanted.data.some((channel) => channel > 0)).toBe(true)
  // Both are read in the same task as `present`, without an await between, as a shown WebGL canvas
  // may lose its content.
  return farthest(wanted, pictureOf(ctx.canvas))
}

/** A picture with a frame, so that its sides can be told apart. */
const tile = (w: number, h: number, color: string) =>
  baked(w, h, (paint) => {
    // On a 60 by 60 tile the white bar takes rows 0 to 14 and the black one columns 0 to 14, over
    // the white in the corner. A mirrored, turned or shifted tile therefore looks different.
    box(paint, color, 0, 0, w, h)
    box(paint, '#fff', 0, 0, w, h / 4)
    box(paint, '#000', 0, 0, w / 4, h)
  })

test('colours are read as the game writes them', () => {
  const read = (texts: string[]) => texts.map(colorToRgba)
  // Alpha is rounded to a byte, 0.5 * 255 = 127.5 to 128, but a channel is cut, 12.9 to 12.
  // Capitals and outer spaces don't matter.
  expect(read(['#fff', ' #224466 ', 'rgba(255,0,0,0.5)', 'RGB(12.9, 34, 56)'])).toEqual([
    [255, 255, 255, 255],
    [34, 68, 102, 255],
    [255, 0, 0, 128],
    [12, 34, 56, 255],
  ])
  // Null doesn't mean that a browser refuses the colour: `red` and `hsl(0,50%,50%)` are good CSS,
  // and the next test draws with such colours.
  expect(read(['#ffff', '#12345g', 'red', 'hsl(0,50%,50%)', 'rgb()'])).toEqual([null, null, null, null, null])
})

test('boxes take every colour that a browser knows, and shapes do too', () => {
  const by = difference((to) => {
    for (const [i, color] of ['red', '#00ff00ff', '#00f8', 'hsl(40,80%,50%)'].entries()) {
      box(to, color, 30 * i, 0, 30, 60)
      outline(to, [30 * i, 60], [30 * i + 30, 60], [30 * i, HEIGHT])
      to.fill()
    }
  })
  expect(by).toBeLessThan(8)
})

test('every composite mode counts, for pictures and for boxes, with and without a clip', () => {
  const glass = tile(60, 60, 'rgba(240,120,40,0.6)')
  const modes = 'source-over lighter multiply source-atop destination-out destination-over screen difference copy xor'
  // Ten modes with and without a clip give 20 scenes. A mode such as `copy` also wipes what lies
  // beside the drawn shape, but only within the clip, so both runs are needed.
  const wrong = modes.split(' ').flatMap((mode) =>
    [false, true].map((isClipped) => {
      const by = difference((to) => {
        box(to, '#58a060', 0, 0, WIDTH, HEIGHT)
        if (isClipped) {
          outline(to, [20, 0], [WIDTH, 30], [40, HEIGHT])
          to.clip()
        }
        // Set after the ground is laid, so that the mode has something to work on. The 0.8
        // multiplies each alpha: the box comes to 0.5 * 0.8 = 0.4.
        to.globalCompositeOperation = mode as GlobalCompositeOperation
        to.globalAlpha = 0.8
        to.drawImage(glass, 10, 20)
        box(to, 'rgba(200,40,160,0.5)', 50, 40, 80, 50)
      })
      return { mode, isClipped, by }
    }),
  )
  // The cases are gathered first, so that a failure lists each wrong mode with its clip and
  // distance.
  expect(wrong.filter(({ by }) => by > 6)).toEqual([])
})

test('light shines on an opaque ground, on a bare one, and where the ground was taken away', () => {
  const shine = (to: Ctx, x: number) => {
    to.globalCompositeOperation = 'lighter'
    to.drawImage(tile(30, 60, 'rgba(90,60,20,0.5)'), x, 20)
  }
  // The opaque box hides the light at 0, whose own look the separate scene below judges. The light
  // at 40 falls on the opaque half, the one at 100 on the half that was emptied from x = 80 on.
  const onGround = (to: Ctx) => {
    shine(to, 0)
    to.globalCompositeOperation = 'source-over'
    box(to, '#345', 0, 0, WIDTH, HEIGHT)
    shine(to, 40)
    to.globalCompositeOperation = 'destination-out'
    box(to, '#000', 80, 0, 80, HEIGHT)
    shine(to, 100)
  }
  expect([difference((to) => shine(to, 0)), difference(onGround)].filter((by) => by > 2)).toEqual([])
})

test('clips meet, and end with the state that they were made in', () => {
  const by = difference((to) => {
    kept(to, () => {
      to.rect(10, 10, 100, 100)
      to.rect(40, 40, 20, 20)
      // Both boxes belong to one path, so by the even-odd rule the inner one, from 40 to 60, is a
      // hole in the clip.
      to.clip('evenodd')
      box(to, '#c33', 0, 0, WIDTH, HEIGHT)
      kept(to, () => {
        // The second clip is built under this shift, so it spans x = 50 to 80, and drawing is left
        // only where both clips allow it.
        to.translate(50, 0)
        to.beginPath()
        to.rect(0, 0, 30, HEIGHT)
        to.clip()
        box(to, '#3c3', -50, 0, WIDTH, HEIGHT)
        // Clearing obeys the clips too; shifted, this box spans x = 60 to 70.
        to.clearRect(10, 50, 10, 30)
      })
      box(to, '#33c', 0, 90, WIDTH, 10)
    })
    box(to, '#cc3', 0, 100, WIDTH, 5)
  })
  expect(by).toBeLessThan(4)
})

test('gradients and patterns lie where the transform puts them', () => {
  const by = difference((to) => {
    // The 320 units now span the 160 pixels, and the points of the gradients have to shrink with
    // the boxes.
    to.scale(0.5, 0.5)
    box(to, tones(to, [0, 0], [320, 0], { 0: '#f00', 0.5: 'rgba(0,255,0,0.5)', 1: '#00f' }), 0, 0, 320, 80)
    // Larger than any picture that is baked.
    box(to, tones(to, [0, 80], [0, 160], { 0: '#fff', 1: '#840' }), -2000, 80, 4000, 40)
    // 32 is a power of two and 24 is not, which matters to repeating textures in WebGL 1.
    for (const [i, size] of [32, 24].entries()) {
      to.fillStyle = to.createPattern(tile(size, 32, '#486'), 'repeat') ?? ''
      kept(to, () => {
        // The pattern was set before this shift but must follow the transform of the fill. The box
        // begins 7 units before the origin, so the last 7 columns of a tile come first.
        to.translate(7 + 150 * i, 130)
        to.fillRect(-7, 0, 140, 100)
      })
    }
  })
  expect(by).toBeLessThan(12)
})

test('a picture shows what was on it when it was drawn', () => {
  const by = difference((to) => {
    const sign = canvas(40, 40)
    for (const [i, color] of ['#c33', '#3c3', '#33c'].entries()) {
      // The same canvas is painted anew between the draws, so neither a late read nor a reused
      // upload would show three colours.
      box(context(sign), color, 0, 0, 40, 40)
      to.drawImage(sign, 50 * i, 0)
    }
    // A new width empties the canvas. The draw after it must leave the red square untouched, and
    // the last one must take the new size of 20 by 40.
    sign.width = 20
    to.drawImage(sign, 0, 0)
    box(context(sign), '#cc3', 0, 0, 20, 40)
    to.drawImage(sign, 0, 60)
  })
  expect(by).toBe(0)
})

test('a frame may hold more quads and more pictures than the GPU keeps', () => {
  const colors = Array.from({ length: 420 }, (_, i) => `rgb(${i % 256},${(i * 7) % 256},90)`)
  const pictures = colors.map((color) => baked(200, 200, (paint) => box(paint, color, 0, 0, 200, 200)))
  const by = difference((to) => {
    // The grid has 20 * 15 = 300 cells, so 5000 boxes paint each cell 16 or 17 times. The last box
    // must end on top, even when the quads go out in several batches.
    for (let i = 0; i < 5000; i++)
      box(to, `rgb(90,${i % 256},${i % 200})`, 8 * (i % 20), 8 * (Math.floor(i / 20) % 15), 8, 8)
    for (const [i, picture] of pictures.entries()) to.drawImage(picture, 6 * (i % 26), 6 * Math.floor(i / 26), 6, 6)
  })
  expect(by).toBeLessThan(4)
})

test('the very first picture may be the tallest that shares a sheet', () => {
  expect(difference((to) => to.drawImage(tile(256, 256, '#486'), -100, -140))).toBeLessThan(4)
  expect(difference((to) => to.drawImage(tile(80, 500, '#846'), 10, 0, 40, 100))).toBeLessThan(12)
})

test('while pictures come and go, those that stay are not sent to the GPU again', () => {
  const staying = tile(200, 200, '#486')
  const sent = GLBackend.stats.textureUploads
  // Ten rounds of 60 new pictures make 600 uploads; `staying` and the white shapes add one each.
  // That is 602, so a single repeated upload reaches the bound of 603.
  for (let i = 0; i < 10; i++) {
    const coming = Array.from({ length: 60 }, (_, j) => tile(200, 200, `rgb(${20 * i},${4 * j},90)`))
    const by = difference((to) => {
      to.drawImage(staying, 0, 0, 40, 40)
      for (const [j, picture] of coming.entries())
        to.drawImage(picture, 12 * (j % 12), 40 + 12 * Math.floor(j / 12), 12, 12)
    })
    expect(by).toBeLessThan(12)
  }
  // The white shapes go there too.
  expect(GLBackend.stats.textureUploads - sent).toBeLessThan(603)
})

test('a picture goes to the GPU in one call, and nothing of those beside it passes into its edges', () => {
  const calls = (['texImage2D', 'texSubImage2D'] as const).map((name) => vi.spyOn(ctx.gl, name))
  const colors = ['#f00', '#0f0', '#00f', '#ff0', '#0ff', '#f0f']
  // Neighbours differ strongly in colour and are enlarged from 12 to 44 pixels, so a sample taken
  // across an edge would tint it.
  const pictures = colors.map((color) => baked(12, 12, (paint) => box(paint, color, 0, 0, 12, 12)))
  const by = difference((to) => {
    for (const [i, picture] of pictures.entries())
      to.drawImage(picture, 20 + 45 * (i % 3), 45 * Math.floor(i / 3), 44, 44)
  })
  expect(by).toBeLessThan(4)
  // Where a canvas is sent, it is the last argument of both functions; the filter below drops
  // calls that send bytes or only reserve room.
  const sent = calls.flatMap(({ mock }) => mock.calls.map((args) => args[args.length - 1]))
  expect(sent.filter((what) => what instanceof HTMLCanvasElement)).toEqual(pictures)
})

/** Shows a frame of pictures, each of them small. */
function show(pictures: readonly HTMLCanvasElement[]): void {
  ctx.clearRect(0, 0, WIDTH, HEIGHT)
  for (const [i, picture] of pictures.entries()) ctx.drawImage(picture, 10 * (i % 16), 10 * Math.floor(i / 16), 10, 10)
  ctx.present()
}

test('the GPU never keeps more than 96 MB, and lets go first of what was drawn longest ago', () => {
  const { gl } = ctx
  // Hides the imported `kept` within this test. It maps each texture to its bytes.
  const kept = new Map<WebGLTexture, number>()
  const { texImage2D } = gl
  const note = (...args: unknown[]) => {
    Reflect.apply(texImage2D, gl, args)
    // The form with six arguments ends with the source, the longer one has width and height at 3
    // and 4. Reserving the same texture again replaces its entry.
    const { width, height } = (args.length === 6 ? args[5] : { width: args[3], height: args[4] }) as HTMLCanvasElement
    kept.set(gl.getParameter(gl.TEXTURE_BINDING_2D), 4 * width * height)
  }
  Object.assign(gl, { texImage2D: note })
  const large = (i: number) => tile(1000, 1000, `rgb(${9 * i},90,90)`)
  const staying = large(0)
  const sent = GLBackend.stats.textureUploads
  // Each picture takes 4 MB, so all 27 would need 108 MB. `staying` is drawn in each frame and is
  // never the oldest, hence 1 + 26 uploads.
  for (let i = 1; i <= 26; i++) {
    show([staying, large(i)])
    // `isTexture` turns false once a texture is deleted, so only living ones are summed.
    const bytes = [...kept].reduce((sum, [texture, size]) => sum + (gl.isTexture(texture) ? size : 0), 0)
    expect(bytes).toBeLessThanOrEqual(96e6)
  }
  expect(GLBackend.stats.textureUploads - sent).toBe(27)
}, 60_000)

test('a new picture stays, although what was drawn before it takes the last room', () => {
  ctx.present()
  // At 4 bytes a pixel this canvas needs 100 MB, more than the whole 96 MB. No `present` follows
  // before the scene, so both share a frame.
  ctx.drawImage(canvas(5000, 5000), 0, 0, WIDTH, HEIGHT)
  const by = difference((to) => {
    kept(to, () => {
      to.rect(0, 0, 80, HEIGHT)
      to.clip()
      box(to, '#c33', 0, 0, WIDTH, HEIGHT)
    })
    to.drawImage(tile(900, 1200, '#846'), 80, 0, 80, HEIGHT)
  })
  expect(by).toBeLessThan(12)
})

test('however many pictures of all sizes have come and gone, a frame is drawn in a few calls', () => {
  for (let size = 100; size < 220; size += 10) {
    const pictures = Array.from({ length: 60 }, (_, i) => tile(size, size + i, '#486'))
    // Heights run from `size` to `size + 59`. After these 30 frames the pictures must have
    // settled: the next frame may upload nothing.
    for (let i = 0; i < 30; i++) show(pictures)
    const { drawCalls, textureUploads } = GLBackend.stats
    show(pictures)
    expect(GLBackend.stats.drawCalls - drawCalls).toBeLessThan(8)
    expect(GLBackend.stats.textureUploads).toBe(textureUploads)
  }
})

test('the GPU of an old phone, which takes only whole pictures, draws them alike', () => {
  const old = blank()
  const getContext = old.getContext.bind(old) as (name: string, wanted?: object) => unknown
  // Only `webgl2` is refused. The bound original is called for the rest, as this replacement would
  // otherwise call itself.
  Object.assign(old, { getContext: (name: string, wanted?: object) => name !== 'webgl2' && getContext(name, wanted) })
  const scene = (to: Ctx) => {
    to.drawImage(tile(140, 100, '#58a060'), 0, 0)
    for (const x of [0, 40, 80]) to.drawImage(tile(30, 30, '#a05860'), x, 70)
    to.drawImage(tile(20, 20, '#5860a0'), 100.5, 4.5, 50, 50)
    box(to, 'rgba(200,40,160,0.5)', 50, 40, 80, 50)
  }
  // Called only for the frame that it leaves on the canvas.
  difference(scene)
  const drawn = pictureOf(ctx.canvas)
  ctx.gl.getExtension('WEBGL_lose_context')?.loseContext()
  // If attaching fails, the old backend stays for the clean-up, and the check below reports the
  // failure.
  ctx = GLBackend.attach(old) ?? ctx
  expect(ctx.gl).toBeInstanceOf(WebGLRenderingContext)
  difference(scene)
  expect(farthest(drawn, pictureOf(old))).toBeLessThan(2)
})

test('a canvas that the GPU can’t draw stays free for plain drawing', () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {})
  vi.spyOn(WebGL2RenderingContext.prototype, 'getShaderParameter').mockReturnValue(false)
  const refused = blank()
  // A canvas that already has a WebGL context gives null for `2d`, so a refusal must come before
  // this one is given such a context.
  expect([GLBackend.attach(refused), refused.getContext('2d') !== null]).toEqual([null, true])
  expect(errors.mock.calls[0]?.[0]).toBe('[GLBackend] shader compile failed:')
})

test('half a pixel that the screen leaves over is cleared with it, and at once', () => {
  const before = GLBackend.stats.fallback2d
  box(ctx, '#f00', 0, 0, WIDTH, HEIGHT)
  ctx.present()
  expect(Math.max(...pictureOf(ctx.canvas).data)).toBe(255)
  // The cleared box ends at 159.6 and 119.6 pixels, 0.4 short of the edges, where an exact clear
  // would leave a faint red rim.
  ctx.setTransform(1.33, 0, 0, 1.33, 0, 0)
  ctx.clearRect(0, 0, (WIDTH - 0.4) / 1.33, (HEIGHT - 0.4) / 1.33)
  expect(GLBackend.stats.fallback2d).toBe(before)
  // No second `present` comes before this read: the clear must reach the canvas by itself.
  expect(Math.max(...pictureOf(ctx.canvas).data)).toBe(0)
})
