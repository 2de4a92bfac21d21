import { baked, canvas, context, kept } from '../canvases'
import { shade } from '../colors'
import { HEAVY_FACE } from '../faces'
import { clamp, ease, lerp } from '../numbers'
import { type FxRecord, fx } from './fx'
import { add } from './list'

interface Style {
  /** Font size in pixels of the sprite. */
  size: number
  margin: number
  fill: string
  outline: string
  outlineWidth: number
  blur: number
}

/** Outline, glow and fill of a text, drawn once; each frame only copies it. */
function bakedText(text: string, style: Style): HTMLCanvasElement {
  const { size, margin } = style
  const parts = partsOf(text, size)
  const width = Math.ceil(parts.reduce((sum, part) => sum + part.width, 0)) + 2 * margin
  const height = size + 2 * margin
  return baked(width, height, (ctx) => {
    const write = (pen: 'strokeText' | 'fillText') => {
      let x = margin
      for (const part of parts) {
        ctx.font = part.font
        ctx[pen](part.text, x, height / 2)
        x += part.width
      }
    }
    ctx.textBaseline = 'middle'
    ctx.lineJoin = 'round'
    ctx.lineWidth = style.outlineWidth
    ctx.strokeStyle = style.outline
    write('strokeText')
    ctx.shadowColor = style.fill
    ctx.shadowBlur = style.blur
    ctx.fillStyle = style.fill
    write('fillText')
  })
}

/** The last word, mostly a number, is what counts: those before it are written small, and leave the neighbours room. */
function partsOf(text: string, size: number): { text: string; font: string; width: number }[] {
  const last = text.lastIndexOf(' ') + 1
  return [text.slice(0, last), text.slice(last)].map((part, i) => {
    ruler.font = `900 ${i === 0 ? 0.55 * size : size}px ${HEAVY_FACE}`
    return { text: part, font: ruler.font, width: ruler.measureText(part).width }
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
export function text(x: number, y: number, str: string | number, color = '#FFFFFF', opt: TextOptions = {}): FxRecord {
  const size = Math.ceil((opt.size || 26) * OVERSIZE)
  const sprite = bakedText(`${str}`, {
    size,
    margin: Math.ceil(size * 0.8),
    fill: color,
    outline: opt.stroke || 'rgba(30,18,10,0.92)',
    outlineWidth: 6.25,
    blur: 12.5,
  })
  const rise = opt.rise ?? 46
  const left = x + (2 * Math.random() - 1) * 10
  const top = y + (2 * Math.random() - 1) * 5
  const start = freeHeight(left, top, opt.size || 26)
  const heightAt = (p: number) => start - p * rise
  const record = add({
    core: true,
    x: left,
    y: top,
    life: opt.life || 0.95,
    draw(ctx, p) {
      const scale = (p < 0.18 ? 0.6 + (p / 0.18) * 0.55 : 1.15 - (p - 0.18) * 0.14) / OVERSIZE
      kept(ctx, () => {
        ctx.globalAlpha = p < 0.65 ? 1 : 1 - (p - 0.65) / 0.35
        ctx.translate(left, heightAt(p))
        ctx.scale(scale, scale)
        ctx.drawImage(sprite, -sprite.width / 2, -sprite.height / 2)
      })
    },
  })
  heights.set(record, heightAt)
  return record
}

/** How high each text stands at a progress from 0 to 1. */
const heights = new WeakMap<FxRecord, (p: number) => number>()

/** The height nearest to a point at which a new text covers none of those that still show there. */
function freeHeight(x: number, y: number, size: number): number {
  let free = y
  for (const shown of fx.list) {
    const height = heights.get(shown)?.(shown.t / shown.life)
    if (height === undefined || Math.abs((shown.x ?? 0) - x) > 40) continue
    if (Math.abs(height - free) < 0.6 * size) free = height + size
  }
  return free
}

interface BannerOptions {
  life?: number
  /** Where it comes to rest, in the upper third unless told otherwise. */
  y?: number
}

/** The name of a skill, which slides in from above. Banners shown at once stack upwards. */
export function banner(name: string, color = '#FFFFFF', opt: BannerOptions = {}): FxRecord {
  // Some colours of skills are too dark for letters.
  const bright = shade(color, 0.35)
  const sprite = bakedText(name, {
    size: 40,
    margin: 34,
    fill: bright,
    outline: 'rgba(20,12,6,0.85)',
    outlineWidth: 6,
    blur: 18,
  })
  const record = add({
    core: true,
    text: name,
    col: color,
    life: opt.life || 1.05,
    draw: (ctx, p) => drawBanner(ctx, (opt.y ?? 0.3 * fx.view.h) - 50 * placeOf(record), sprite, bright, p),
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

function drawBanner(ctx: GameContext, rest: number, sprite: HTMLCanvasElement, color: string, p: number): void {
  const cx = fx.view.w / 2
  let y = rest
  if (p < 0.25) y = lerp(-70, rest, ease.outCubic(p / 0.25))
  else if (p >= 0.78) y = lerp(rest, rest - 30, (p - 0.78) / 0.22)
  const alpha = clamp(p < 0.2 ? p / 0.2 : p > 0.82 ? 1 - (p - 0.82) / 0.18 : 1, 0, 1)

  kept(ctx, () => {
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
  })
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
