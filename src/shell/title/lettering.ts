import { BRUSH_FACE, baked, inscription, kept, line, oval, path, placed, rounded, stroke, tones, W } from '../../core'

type Ctx = GameContext

/** The rows of the screen that the lettering takes. */
export const TYPE_Y0 = 104
export const TYPE_H = 196

/** The golden title, its brush line, the tagline and the seal, in the screen's own coordinates. */
export function drawTitleType(ctx: Ctx): void {
  kept(ctx, () => {
    ctx.textAlign = 'center'
    ctx.textBaseline = 'middle'
    title(ctx)
    ctx.lineCap = 'round'
    line(ctx, 'rgba(233,184,75,0.8)', 2.4, [W / 2 - 170, 232], [W / 2 - 60, 227, W / 2 + 96, 234])
    tagline(ctx)
  })
  pressSeal(ctx)
}

function title(ctx: Ctx): void {
  const [text, x, y] = ['岚汐幽谭', W / 2, 170] as const
  const size = 88
  ctx.font = `bold ${size}px ${BRUSH_FACE}`
  ctx.lineJoin = 'round'
  ctx.lineWidth = 12
  ctx.strokeStyle = 'rgba(40,18,8,0.95)'
  ctx.strokeText(text, x, y)
  ctx.fillStyle = tones(ctx, [0, 115], [0, 225], { 0: '#FFF3C8', 0.5: '#F0C04A', 1: '#C8802A' })
  ctx.fillText(text, x, y)
  // A face without a bold cut is thickened by a 32nd of its size, and so is a line around it. Two pixels more would
  // hide the gold.
  ctx.lineWidth = Math.max(0.1, 2 - size / 32)
  ctx.strokeStyle = 'rgba(255,245,210,0.85)'
  ctx.strokeText(text, x, y)
}

/** Its characters stand apart, and are centred as a whole. */
function tagline(ctx: Ctx): void {
  const gap = 4
  ctx.font = `17px ${BRUSH_FACE}`
  ctx.fillStyle = 'rgba(243,234,214,0.92)'
  ctx.shadowColor = 'rgba(0,0,0,0.6)'
  ctx.shadowBlur = 4
  const characters = Array.from('岚汐有灵 · 百妖夜行', (text) => ({ text, width: ctx.measureText(text).width }))
  let x = (W - characters.reduce((sum, { width }) => sum + width + gap, -gap)) / 2
  for (const { text, width } of characters) {
    ctx.fillText(text, x + width / 2, 276)
    x += width + gap
  }
}

/** Pressed by hand: it sits a little askew. */
function pressSeal(ctx: Ctx): void {
  placed(ctx, W / 2 + 122, 238, -0.05, () => ctx.drawImage(baked(80, 80, coverSeal), -20, -20, 40, 40))
}

/** The red seal "幽谭", in units of half a pixel. */
function coverSeal(ctx: Ctx): void {
  ctx.scale(2, 2)
  rounded(ctx, '#B03128', 2, 2, 36, 36, 6)
  path.roundRect(ctx, 5, 5, 30, 30, 3)
  stroke(ctx, 'rgba(255,240,220,0.5)', 1.4)
  inscription(ctx, '#FFF3DF', 15, '幽谭', 20, 20.5, 14)
  // Where the paste did not take.
  ctx.globalCompositeOperation = 'destination-out'
  for (const [x, y, r] of [
    [9, 8, 1.6],
    [31, 12, 1.2],
    [14, 30, 1.8],
    [28, 28, 1.1],
    [24, 5, 0.9],
  ] as const)
    oval(ctx, 'rgba(0,0,0,0.5)', x, y, r)
}
