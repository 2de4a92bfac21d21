import { glow, line, oval, placed, shape, stroke, tones } from '../../core'

type Ctx = GameContext

interface Palette {
  ring?: string
  core?: string
  rune?: string
}

const R = 20
const TURN = 6.283185

/** The way to another map: a ring of runes on the ground, around a light that rises. */
export function drawPortal(ctx: Ctx, sx: number, sy: number, t: number, palette?: Palette | null): void {
  const { ring = '#7BC8E6', core = '#CDEFFF', rune = '#E9B84B' } = palette ?? {}
  const pulse = 0.5 + 0.5 * Math.sin(3 * t)
  placed(ctx, sx, sy, 0, () => {
    oval(ctx, 'rgba(18,26,40,0.45)', 0, 0, R)
    stroke(ctx, ring, 3)
    runes(ctx, rune, t)
    oval(ctx, portalGrad(ctx, 'core', ring, core, pulse), 0, 0, 0.72 * R)
    shape(ctx, portalGrad(ctx, 'col', ring, core, pulse), [-10, 0], [10, 0], [3.6, -46], [-3.6, -46])
    motes(ctx, core, t)
  })
}

/** Two rings of strokes that turn against each other. */
function runes(ctx: Ctx, color: string, t: number): void {
  ctx.globalAlpha = 0.92
  for (let i = 0; i < 8; i++) {
    const place = (i / 8) * TURN
    tick(ctx, color, 1.1 * t + place, R - 2, R - 8)
    tick(ctx, color, -1.7 * t - place, 0.6 * R, 0.6 * R - 5)
  }
  ctx.globalAlpha = 1
}

/** One stroke towards the middle. The angle counts clockwise from the top. */
function tick(ctx: Ctx, color: string, angle: number, from: number, to: number): void {
  const [x, y] = [Math.sin(angle), -Math.cos(angle)]
  line(ctx, color, 2, [from * x, from * y], [to * x, to * y])
}

function motes(ctx: Ctx, color: string, t: number): void {
  for (let k = 0; k < 4; k++) {
    const risen = (0.55 * t + k / 4) % 1
    ctx.globalAlpha = 0.85 * (1 - risen)
    oval(ctx, color, 6 * Math.sin(TURN * risen + 1.7 * k), -44 * risen, 1.8)
  }
}

/**
 * The light of portals in thirteen steps of their pulse, each with the context that it was made on. Three palettes can
 * fill it; then the eldest goes.
 */
const _portalGrads = new Map<string, { ctx: Ctx; light: CanvasGradient }>()

/** The light in the middle or that of the column, laid around the origin. */
function portalGrad(ctx: Ctx, part: 'core' | 'col', ring: string, core: string, pulse: number): CanvasGradient {
  const step = Math.round(12 * pulse)
  const key = `${part}|${ring}|${core}|${step}`
  const known = _portalGrads.get(key)
  if (known?.ctx === ctx) return known.light

  const light = part === 'core' ? coreLight(ctx, step / 12) : columnLight(ctx, step / 12)
  _portalGrads.set(key, { ctx, light })
  const [eldest = key] = _portalGrads.keys()
  if (_portalGrads.size > 64) _portalGrads.delete(eldest)
  return light
}

function coreLight(ctx: Ctx, pulse: number): CanvasGradient {
  return glow(ctx, [0, 0, 1], [0, 0, 0.72 * R], {
    0: `rgba(205,239,255,${0.45 + 0.3 * pulse})`,
    0.6: `rgba(120,200,235,${0.18 + 0.12 * pulse})`,
    1: 'rgba(80,180,230,0)',
  })
}

function columnLight(ctx: Ctx, pulse: number): CanvasGradient {
  return tones(ctx, [0, 0], [0, -46], { 0: `rgba(150,220,255,${0.32 + 0.18 * pulse})`, 1: 'rgba(150,220,255,0)' })
}
