import { path } from '../../core'
import { contactShadow, spec } from '../light'
import { obj, type Sprite } from './sprites'

type Ctx = CanvasRenderingContext2D

function box(ctx: Ctx, color: string, x: number, y: number, w: number, h: number): void {
  ctx.fillStyle = color
  ctx.fillRect(x, y, w, h)
}

/** A red paper lantern on its post. */
export function lamp(): Sprite {
  return obj('lamp', 40, 80, (ctx) => {
    contactShadow(ctx, 20, 76, 14, 4.5)
    box(ctx, '#5A4028', 17, 30, 6, 48)
    box(ctx, 'rgba(255,255,255,0.14)', 17, 30, 2, 48)
    box(ctx, '#3A2A1A', 10, 74, 20, 5)
    box(ctx, '#4E3822', 10, 74, 20, 2)
    lantern(ctx)
    for (const y of [6, 30]) box(ctx, '#E9B84B', 8, y, 24, 4)
    box(ctx, '#C8922E', 8, 9, 24, 1)
    ribs(ctx)
    for (let k = 0; k < 5; k++) box(ctx, '#E9B84B', 18, 34 + 3 * k, 4, 2)
    box(ctx, '#C8922E', 18, 46, 4, 1.6)
  })
}

function lantern(ctx: Ctx): void {
  const light = ctx.createRadialGradient(20, 17, 2, 20, 20, 17)
  light.addColorStop(0, '#FFD98A')
  light.addColorStop(0.45, '#F0703E')
  light.addColorStop(1, '#C22C20')
  path.ellipse(ctx, 20, 20, 13, 15)
  ctx.fillStyle = light
  ctx.fill()
  ctx.strokeStyle = '#8E2018'
  ctx.lineWidth = 1.6
  ctx.stroke()
  spec(ctx, 15, 13, 5.5, '#FFF3C8', 0.75)
}

function ribs(ctx: Ctx): void {
  ctx.strokeStyle = 'rgba(140,40,24,0.55)'
  ctx.lineWidth = 1
  for (const i of [-1, 0, 1]) {
    ctx.beginPath()
    ctx.moveTo(20 + 6 * i, 8)
    ctx.quadraticCurveTo(20 + 7.5 * i, 20, 20 + 6 * i, 32)
    ctx.stroke()
  }
}
