import { BRUSH_FACE, baked, path, W } from '../../core'

type Ctx = CanvasRenderingContext2D

/** The rows of the screen that the lettering takes. */
export const TYPE_Y0 = 104
export const TYPE_H = 196

/** The golden title, its brush line, the tagline and the seal, in the screen's own coordinates. */
export function drawTitleType(ctx: Ctx): void {
  ctx.save()
  ctx.textAlign = 'center'
  ctx.textBaseline = 'middle'
  title(ctx)
  brushLine(ctx)
  ctx.font = `17px ${BRUSH_FACE}`
  ctx.fillStyle = 'rgba(243,234,214,0.92)'
  ctx.shadowColor = 'rgba(0,0,0,0.6)'
  ctx.shadowBlur = 4
  drawSpaced(ctx, '岚汐有灵 · 百妖夜行', W / 2, 276, 4)
  ctx.restore()
  pressSeal(ctx, W / 2 + 122, 238)
}

function title(ctx: Ctx): void {
  const [text, x, y] = ['岚汐幽谭', W / 2, 170] as const
  const size = 88
  ctx.font = `bold ${size}px ${BRUSH_FACE}`
  ctx.lineJoin = 'round'
  ctx.lineWidth = 12
  ctx.strokeStyle = 'rgba(40,18,8,0.95)'
  ctx.strokeText(text, x, y)
  const gold = ctx.createLinearGradient(0, 115, 0, 225)
  gold.addColorStop(0, '#FFF3C8')
  gold.addColorStop(0.5, '#F0C04A')
  gold.addColorStop(1, '#C8802A')
  ctx.fillStyle = gold
  ctx.fillText(text, x, y)
  // A face without a bold cut is thickened by a 32nd of its size, and so is a line around it. Two pixels more would
  // hide the gold.
  ctx.lineWidth = Math.max(0.1, 2 - size / 32)
  ctx.strokeStyle = 'rgba(255,245,210,0.85)'
  ctx.strokeText(text, x, y)
}

function brushLine(ctx: Ctx): void {
  ctx.lineCap = 'round'
  ctx.lineWidth = 2.4
  ctx.strokeStyle = 'rgba(233,184,75,0.8)'
  ctx.beginPath()
  ctx.moveTo(W / 2 - 170, 232)
  ctx.quadraticCurveTo(W / 2 - 60, 227, W / 2 + 96, 234)
  ctx.stroke()
}

/** A line of text with a gap between its characters, centred as a whole. */
function drawSpaced(ctx: Ctx, text: string, cx: number, y: number, gap: number): void {
  const characters = [...text]
  const widths = characters.map((character) => ctx.measureText(character).width)
  const total = widths.reduce((sum, width) => sum + width, gap * (characters.length - 1))
  let x = cx - total / 2
  characters.forEach((character, i) => {
    const width = widths[i] ?? 0
    ctx.fillText(character, x + width / 2, y)
    x += width + gap
  })
}

/** Pressed by hand: it sits a little askew. */
function pressSeal(ctx: Ctx, x: number, y: number): void {
  ctx.save()
  ctx.translate(x, y)
  ctx.rotate(-0.05)
  ctx.drawImage(baked(80, 80, coverSeal), -20, -20, 40, 40)
  ctx.restore()
}

/** The red seal "幽谭", in units of half a pixel. */
function coverSeal(ctx: Ctx): void {
  ctx.scale(2, 2)
  path.roundRect(ctx, 2, 2, 36, 36, 6)
  ctx.fillStyle = '#B03128'
  ctx.fill()
  path.roundRect(ctx, 5, 5, 30, 30, 3)
  ctx.strokeStyle = 'rgba(255,240,220,0.5)'
  ctx.lineWidth = 1.4
  ctx.stroke()

  ctx.font = `bold 15px ${BRUSH_FACE}`
  ctx.textAlign = 'center'
  ctx.textBaseline = 'middle'
  ctx.fillStyle = '#FFF3DF'
  ctx.fillText('幽', 20, 13.5)
  ctx.fillText('谭', 20, 27.5)

  // Where the paste did not take.
  ctx.globalCompositeOperation = 'destination-out'
  ctx.fillStyle = 'rgba(0,0,0,0.5)'
  for (const [x, y, r] of [
    [9, 8, 1.6],
    [31, 12, 1.2],
    [14, 30, 1.8],
    [28, 28, 1.1],
    [24, 5, 0.9],
  ] as const) {
    path.ellipse(ctx, x, y, r, r)
    ctx.fill()
  }
}
