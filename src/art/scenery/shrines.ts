/*
 * Paints the figures and stonework of shrines, graves and gates as sprites of fixed size. Each
 * exported function hands `obj` a key, a size and a painter that works from back to front, so a
 * later shape hides the joints of the earlier ones. The helpers draw parts into the same context:
 * some use the pixels of the whole picture, while `stele` and `pestle` are laid around an origin
 * that `placed` has moved and tilted. Only the lion takes an argument, and its key holds it.
 */
import { arc, box, boxOutline, glow, inscription, line, oval, placed, rounded, shape, stroke, tones } from '../../core'
import { contactShadow, spec } from '../light'
import { ball, slab } from './carpentry'
import { obj, type Sprite } from './sprites'

type Ctx = CanvasRenderingContext2D

export function crane(): Sprite {
  return obj('crane', 50, 78, (ctx) => {
    // The legs begin at y = 50, within the body that is painted next and reaches down to 58, so no
    // gap shows at the hip.
    for (const x of [24, 30]) line(ctx, '#3A3A3A', 2, [x, 50], [x, 74])
    ball(ctx, '#F6F6F2', '#C8C8C0', 1.2, 27, 46, 16, 12)
    shape(ctx, '#2A2A2A', [40, 44], [50, 40, 48, 54], [44, 52, 40, 50])
    line(ctx, '#F6F6F2', 5, [20, 42], [12, 28, 14, 14])
    oval(ctx, '#F6F6F2', 14, 13, 5)
    oval(ctx, '#D63B2E', 14, 8, 3)
    shape(ctx, '#E0A020', [9, 13], [2, 14], [9, 16])
  })
}

/** A carved column with a dragon around its shaft and a watching beast on top. */
export function huaBiao(): Sprite {
  return obj('huaBiao', 38, 124, (ctx) => {
    contactShadow(ctx, 19, 120, 15, 4.5)
    box(ctx, '#B8B0A0', 7, 112, 24, 6)
    box(ctx, '#C8C0AE', 5, 106, 28, 6)
    // Petals 3.6 wide stand 3.6 apart and so touch without a gap. The shaft is painted over the
    // middle ones and seems to rise out of them.
    for (let k = 0; k < 7; k++) lotusPetal(ctx, 8 + 3.6 * k)
    const marble = tones(ctx, [13, 0], [25, 0], { 0: '#F2EEDF', 0.5: '#E9E4D6', 1: '#D4CDBA' })
    slab(ctx, marble, '#B8B0A0', 1.4, 13, 18, 12, 88, 0)
    coilingDragon(ctx)
    box(ctx, '#D8D2C2', 4, 12, 30, 6)
    shape(ctx, '#CFC8B6', [4, 12], [-1, 5, 6, 8], [3, 10, 9, 11])
    shape(ctx, '#CFC8B6', [34, 12], [39, 5, 32, 8], [35, 10, 29, 11])
    box(ctx, '#B8B0A0', 4, 17, 30, 1.5)
    crouchingBeast(ctx)
  })
}

function lotusPetal(ctx: Ctx, x: number): void {
  // The half circle is left open, as `fill` closes it with a straight line along the top of the
  // plinth at y = 106.
  ctx.beginPath()
  ctx.arc(x, 106, 1.8, Math.PI, 2 * Math.PI)
  ctx.fillStyle = '#A89F8C'
  ctx.fill()
}

function coilingDragon(ctx: Ctx): void {
  const relief = 'rgba(150,142,124,0.8)'
  // The bends lie by turns at x = 14 and x = 24, while every stretch ends on the middle line at
  // 19. That makes the body seem to wind around the shaft.
  line(ctx, relief, 1.2, [19, 100], [14, 88, 19, 76], [24, 64, 19, 52], [14, 40, 19, 28])
  for (const y of [92, 68, 44]) line(ctx, relief, 1.2, [15, y], [23, y - 4])
}

function crouchingBeast(ctx: Ctx): void {
  shape(
    ctx,
    '#B03A2E',
    [14, 17],
    [12, 12, 16, 10],
    [13, 8, 16, 6],
    [19, 10],
    [24, 9, 25, 11],
    [27, 9, 28, 5],
    [30, 3, 27, 2],
    [24, 2, 23, 5],
    [22, 8, 19, 9],
  )
  box(ctx, '#8E2A20', 14, 15, 10, 2)
  spec(ctx, 26, 7, 2, '#F0C0A0', 0.5)
}

/** A bronze censer that smokes. */
export function incense(): Sprite {
  return obj('incense', 46, 60, (ctx) => {
    ctx.lineCap = 'round'
    // The smoke goes first, so that the rim, from y = 20 to 25, covers its lower end at 22.
    line(ctx, 'rgba(220,220,210,0.5)', 2, [23, 22], [18, 8, 24, -4])
    slab(ctx, '#6E7A4A', '#3E4626', 1.4, 8, 22, 30, 18, 0)
    box(ctx, '#8A9656', 6, 20, 34, 5)
    box(ctx, '#3E4626', 7, 38, 32, 4)
    box(ctx, '#4A542E', 10, 42, 5, 14)
    box(ctx, '#4A542E', 31, 42, 5, 14)
    box(ctx, '#4A542E', 20, 42, 5, 16)
    arc(ctx, '#4A542E', 3, 7, 26, 5, -1.2, 1.2)
    arc(ctx, '#4A542E', 3, 39, 26, 5, 1.9, 4.3)
  })
}

/** A guardian of a gate. The flipped one is its companion on the other side. */
export function stoneLion(flip = false): Sprite {
  return obj(`lion|${flip ? 1 : 0}`, 48, 56, (ctx) => {
    contactShadow(ctx, 24, 52, 16, 5)
    // Together the two calls send x to 48 - x, so the left edge of the body at 10 lands on 38. In
    // the other order the picture would fall outside the canvas on the left. The shadow needs no
    // mirror, being centred on 24. The light on the stone is mirrored along with the rest.
    if (flip) {
      ctx.translate(48, 0)
      ctx.scale(-1, 1)
    }
    const stone = tones(ctx, [10, 20], [38, 50], { 0: '#CCC5B8', 0.55: '#B9B2A6', 1: '#9E978B' })
    rounded(ctx, stone, 10, 20, 28, 30, 5)
    stroke(ctx, '#6B655D', 1.5)
    line(ctx, '#8E3A2E', 2.4, [28, 24], [24, 32, 27, 42])
    oval(ctx, '#E0B04A', 27, 38, 2.6)
    box(ctx, '#8E6A1E', 25.5, 40, 3, 1.4)
    lionHead(ctx)
    for (const x of [16, 33]) ball(ctx, '#A5A29A', '#6B655D', 1, x, 47, 5, 3.6)
  })
}

function lionHead(ctx: Ctx): void {
  oval(ctx, glow(ctx, [20, 12, 3], [24, 16, 15], { 0: '#D8D2C6', 1: '#B2AB9E' }), 24, 16, 13, 12)
  stroke(ctx, '#6B655D', 1.5)
  for (let ring = 0; ring < 2; ring++) {
    for (let i = 0; i < 7; i++) {
      // Seven short curls to a ring, over the top of the head from the left to the right. The
      // outer ring starts at -2.6 and steps by 0.42, the inner one at -2.25 by 0.36, so both end
      // close to 0.18. Curls are 0.26 long, which leaves gaps of 0.16 and 0.10.
      const from = -2.6 + 0.35 * ring + i * (0.42 - 0.06 * ring)
      arc(ctx, '#98928A', 1.3, 24, 15, 10.5 - 3.4 * ring, from, from + 0.26)
    }
  }
  line(ctx, '#6B655D', 1.6, [16, 11], [19, 9.5, 21.5, 11])
  line(ctx, '#6B655D', 1.6, [26.5, 11], [29, 9.5, 32, 11])
  for (const x of [19, 29]) oval(ctx, '#2A2118', x, 14, 2.2, 2.4)
  oval(ctx, '#8E8C86', 24, 19, 2.6, 1.8)
  arc(ctx, '#6B655D', 1.2, 24, 21.5, 3.4, 0.35, Math.PI - 0.35)
}

/** A leaning stone on its mound, with the ash of burnt paper. */
export function tombstone(): Sprite {
  return obj('tombstone', 36, 44, (ctx) => {
    contactShadow(ctx, 18, 40, 12, 4)
    shape(ctx, '#4A4038', [6, 38], [18, 26, 30, 38])
    shape(ctx, 'rgba(120,100,80,0.25)', [10, 34], [18, 28, 26, 34])
    // The stone leans to the left by 0.08 radians, about 4.6 degrees, around its foot at (18, 30).
    // Its helper draws upright, with y = 0 at the ground.
    placed(ctx, 18, 30, -0.08, () => stele(ctx))
    line(ctx, '#4E3A22', 1.4, [28, 38], [29, 31])
    box(ctx, 'rgba(200,190,170,0.5)', 8, 39, 3, 1.4)
    box(ctx, 'rgba(200,190,170,0.5)', 24, 40, 4, 1.2)
  })
}

function stele(ctx: Ctx): void {
  box(ctx, '#7E7468', -7, -2, 15, 4)
  const stone = tones(ctx, [-8, 0], [8, 0], { 0: '#B2AA9C', 0.5: '#A29A8C', 1: '#8A8274' })
  slab(ctx, stone, '#5E584C', 1.3, -8, -22, 16, 22, 2)
  inscription(ctx, 'rgba(60,56,46,0.85)', 8, '故人', 0, -10.5, 9)
}

/** A stone pillar with carved scripture. */
export function sutra(): Sprite {
  return obj('sutra', 40, 76, (ctx) => {
    contactShadow(ctx, 20, 72, 12, 4)
    box(ctx, '#8E8478', 10, 66, 20, 6)
    box(ctx, '#A8A094', 12, 62, 16, 5)
    box(ctx, tones(ctx, [14, 0], [26, 0], { 0: '#C8C2B2', 0.5: '#B8B2A2', 1: '#9E9888' }), 14, 24, 12, 40)
    boxOutline(ctx, '#6E6A5C', 1.2, 14.5, 24.5, 11, 39)
    for (let k = 0; k < 5; k++) box(ctx, 'rgba(90,84,70,0.75)', 16, 28 + 6.5 * k, 8, 2.2)
    // This lies over the last of the five bars, which starts at y = 54, and leaves one pixel of it
    // on either side.
    box(ctx, '#3A3226', 17, 50, 6, 10)
    shape(ctx, '#8E8478', [10, 24], [20, 18, 30, 24], [30, 27], [20, 22, 10, 27])
    oval(ctx, '#C8A24A', 20, 18, 3)
    oval(ctx, '#E9C84B', 20, 14, 2)
    spec(ctx, 18.6, 12.8, 1.4, '#FFF3C0', 0.6)
  })
}

/** A stretch of white balustrade on a plinth of clouds. */
export function cloudrail(): Sprite {
  return obj('cloudrail', 100, 40, (ctx) => {
    const carved = (alpha: number) => `rgba(150,136,100,${alpha})`
    contactShadow(ctx, 50, 36, 38, 4)
    box(ctx, '#DDD2B4', 4, 28, 92, 8)
    box(ctx, 'rgba(255,255,255,0.25)', 4, 28, 92, 2)
    for (let k = 0; k < 5; k++) arc(ctx, carved(0.5), 1, 14 + 18 * k, 32, 4, 0.15 * Math.PI, 0.85 * Math.PI)
    for (let k = 0; k < 3; k++) {
      const x = 10 + 30 * k
      box(ctx, '#EDE6CF', x, 14, 26, 14)
      // The half pixel and the size less one keep a line of width 1 wholly inside the panel.
      boxOutline(ctx, carved(0.55), 1, x + 0.5, 14.5, 25, 13)
      arc(ctx, carved(0.55), 1, x + 13, 21, 4.5, 1.1 * Math.PI, 1.9 * Math.PI)
      arc(ctx, carved(0.55), 1, x + 17, 21, 3, 0.9 * Math.PI, 1.7 * Math.PI)
    }
    // Posts come after the panels because they overlap: the one at 36 is 6 wide and covers the
    // first two pixels of the panel at 40.
    for (let k = 0; k < 4; k++) {
      const x = 6 + 30 * k
      box(ctx, '#F2EEDF', x, 8, 6, 22)
      boxOutline(ctx, carved(0.6), 1, x + 0.5, 8.5, 5, 21)
      oval(ctx, '#F7F3E4', x + 3, 6.5, 4, 2.6)
      for (const side of [1.2, 4.8]) oval(ctx, '#F7F3E4', x + side, 7.5, 2, 1.5)
    }
  })
}

/** A stone mortar with herbs and a pestle of jade. */
export function mortar(): Sprite {
  return obj('mortar', 36, 30, (ctx) => {
    contactShadow(ctx, 18, 26, 12, 4)
    const stone = tones(ctx, [8, 0], [28, 0], { 0: '#C8C2B2', 0.5: '#AEAAA0', 1: '#8E8A80' })
    shape(ctx, stone, [7, 12], [6, 24, 12, 26], [24, 26], [30, 24, 29, 12])
    stroke(ctx, '#6E6A5C', 1.3)
    oval(ctx, '#565248', 18, 12, 11, 3.4)
    box(ctx, '#7FA06A', 14, 10.5, 3, 2)
    box(ctx, '#7FA06A', 19, 11, 3, 1.6)
    // Tilted by half a radian, the thick end at (0, 10) comes to about (20, 15), inside the dark
    // mouth. The pestle has to follow the mouth and the herbs, or they would cover it.
    placed(ctx, 25, 6, 0.5, () => pestle(ctx))
    box(ctx, '#6A9A50', 6, 24, 4, 1.6)
    box(ctx, '#6A9A50', 29, 22, 3.4, 1.4)
  })
}

function pestle(ctx: Ctx): void {
  const jade = tones(ctx, [-3, 0], [3, 0], { 0: '#BFE8C8', 0.5: '#9ED0AC', 1: '#7AAE8A' })
  slab(ctx, jade, '#5E8A6E', 1, -2.6, -12, 5.2, 22, 2.6)
  oval(ctx, '#9ED0AC', 0, 10, 3.4, 3)
}
