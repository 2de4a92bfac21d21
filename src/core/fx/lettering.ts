import { baked, canvas, context } from '../canvases'
import { HEAVY_FACE } from '../faces'
import { clamp, ease, lerp } from '../numbers'
import { type FxRecord, fx } from './fx'
import { add } from './list'

interface Ink {
  /** Font size in pixels of the sprite. */
  size: number
  margin: number
  fill: string
  outline: string
  outlineWidth: number
  blur: number
}

/** Outline, glow and fill of a text, drawn once; each frame only copies it. */
function bakedText(text: string, ink: Ink): HTMLCanvasElement {
  const font = `900 ${ink.size}px ${HEAVY_FACE}`
  ruler.font = font
  const width = Math.ceil(ruler.measureText(text).width) + 2 * ink.margin
  const height = ink.size + 2 * ink.margin
  return baked(width, height, (ctx) => {
    ctx.font = font
    ctx.textAlign = 'center'
    ctx.textBaseline = 'middle'
    ctx.lineJoin = 'round'
    ctx.lineWidth = ink.outlineWidth
    ctx.strokeStyle = ink.outline
    ctx.strokeText(text, width / 2, height / 2)
    ctx.shadowColor = ink.fill
    ctx.shadowBlur = ink.blur
    ctx.fillStyle = ink.fill
    ctx.fillText(text, width / 2, height / 2)
  })
}

const ruler = context(canvas(1, 1))

/** Texts are baked larger than they are shown, for their moment of greatest size. */
const OVERSIZE = 1.25

interface TextOptions {
  size?: number
  stroke?: string
  life?: number
  /** Pixels that the text climbs. */
  rise?: number
}

/** A number or word that pops up at a unit, climbs and fades. */
export function text(x: number, y: number, str: string, color = '#FFFFFF', opt: TextOptions = {}): FxRecord {
  const size = Math.ceil((opt.size || 26) * OVERSIZE)
  const sprite = bakedText(str, {
    size,
    margin: Math.ceil(size * 0.8),
    fill: color,
    outline: opt.stroke || 'rgba(30,18,10,0.92)',
    outlineWidth: 6.25,
    blur: 12.5,
  })
  const rise = opt.rise ?? 46
  // Several texts on one target must not cover each other.
  const left = x + (2 * Math.random() - 1) * 10
  const top = y + (2 * Math.random() - 1) * 5
  return add({
    core: true,
    x: left,
    y: top,
    life: opt.life || 0.95,
    draw(ctx, p) {
      const scale = (p < 0.18 ? 0.6 + (p / 0.18) * 0.55 : 1.15 - (p - 0.18) * 0.14) / OVERSIZE
      ctx.save()
      ctx.globalAlpha = p < 0.65 ? 1 : 1 - (p - 0.65) / 0.35
      ctx.translate(left, top - p * rise)
      ctx.scale(scale, scale)
      ctx.drawImage(sprite, -sprite.width / 2, -sprite.height / 2)
      ctx.restore()
    },
  })
}

/** The name of a skill, which slides in from above. Banners shown at once stack upwards. */
export function banner(name: string, color = '#FFFFFF', opt: { life?: number } = {}): FxRecord {
  const sprite = bakedText(name, {
    size: 40,
    margin: 34,
    fill: color,
    outline: 'rgba(20,12,6,0.85)',
    outlineWidth: 6,
    blur: 18,
  })
  const record = add({
    core: true,
    text: name,
    col: color,
    life: opt.life || 1.05,
    draw: (ctx, p) => drawBanner(ctx, placeOf(record), sprite, color, p),
    onDone: () => fx.bannerSlots.splice(placeOf(record), 1),
  })
  fx.bannerSlots.push(record)
  return record
}

/** A banner's place on the screen, counted from the lowest. */
function placeOf(record: FxRecord): number {
  const slot = fx.bannerSlots.indexOf(record)
  return slot < 0 ? fx.bannerSlots.length : slot
}

function drawBanner(
  ctx: CanvasRenderingContext2D,
  slot: number,
  sprite: HTMLCanvasElement,
  color: string,
  p: number,
): void {
  const rest = 0.3 * fx.view.h - 50 * slot
  const cx = fx.view.w / 2
  let y = rest
  if (p < 0.25) y = lerp(-70, rest, ease.outCubic(p / 0.25))
  else if (p >= 0.78) y = lerp(rest, rest - 30, (p - 0.78) / 0.22)
  const alpha = clamp(p < 0.2 ? p / 0.2 : p > 0.82 ? 1 - (p - 0.82) / 0.18 : 1, 0, 1)

  ctx.save()
  ctx.globalAlpha = alpha
  ctx.drawImage(sprite, cx - sprite.width / 2, y - sprite.height / 2)
  ctx.globalAlpha = 0.85 * alpha
  ctx.strokeStyle = color
  ctx.lineWidth = 2
  ctx.beginPath()
  for (const side of [-1, 1]) {
    ctx.moveTo(cx + side * 160, y + 28)
    ctx.lineTo(cx + side * 46, y + 28)
  }
  ctx.stroke()
  ctx.restore()
}

/** Takes every banner off the screen; nothing is called back. */
export function clearBanners(): void {
  const { list, bannerSlots } = fx
  for (const shown of bannerSlots) {
    const at = list.indexOf(shown)
    if (at >= 0) list.splice(at, 1)
  }
  bannerSlots.length = 0
}
