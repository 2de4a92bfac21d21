import { H, rgba, W } from '../../core'
import { YT } from '../../namespace'

type Ctx = CanvasRenderingContext2D
type Point = [x: number, y: number]

/** Night sky to the last light at the horizon. */
const SKY = [
  [0, '#0C0918'],
  [0.3, '#251A38'],
  [0.58, '#6E3346'],
  [0.82, '#B5683F'],
  [1, '#E0A45C'],
] as const

export const MOON = { x: 0.78 * W, y: 396, r: 84 }

const BRANCH = '#100C1C'
const MOONLIT_EDGE = 'rgba(255,228,170,0.30)'

/** The landscape from back to front: all that does not move. */
export function paintTitleBase(ctx: Ctx): void {
  sky(ctx)
  moon(ctx)
  inkMountain(ctx, 560, 70, '#28223A', 0.4, 11)
  fogBand(ctx, 600, 38, 'rgba(230,200,170,0.30)')
  inkMountain(ctx, 660, 96, '#1E182C', 0.55, 13)
  fogBand(ctx, 720, 44, 'rgba(210,180,160,0.26)')
  inkMountain(ctx, 760, 120, '#120E1E', 0.78, 15)
  menuBacking(ctx)
  foreground(ctx)
  fogBand(ctx, 812, 26, 'rgba(220,190,180,0.16)')
  pineBranch(ctx)
  vignette(ctx)
}

function sky(ctx: Ctx): void {
  const light = ctx.createLinearGradient(0, 0, 0, H)
  for (const [at, color] of SKY) light.addColorStop(at, color)
  ctx.fillStyle = light
  ctx.fillRect(0, 0, W, H)
}

function moon(ctx: Ctx): void {
  const { x, y, r } = MOON
  const halo = ctx.createRadialGradient(x, y, 0.4 * r, x, y, 3.2 * r)
  halo.addColorStop(0, 'rgba(255,238,200,0.60)')
  halo.addColorStop(0.35, 'rgba(255,224,170,0.24)')
  halo.addColorStop(1, 'rgba(255,224,170,0)')
  ctx.fillStyle = halo
  ctx.fillRect(x - 3.2 * r, y - 3.2 * r, 6.4 * r, 6.4 * r)

  const face = ctx.createRadialGradient(x - 0.3 * r, y - 0.3 * r, 0.2 * r, x, y, r)
  face.addColorStop(0, '#FFF7E2')
  face.addColorStop(0.7, '#FBE6B8')
  face.addColorStop(1, '#E9C98C')
  disc(ctx, x, y, r, face)
  disc(ctx, x + 18, y - 13, 0.22 * r, 'rgba(210,170,110,0.16)')
  disc(ctx, x - 24, y + 22, 0.16 * r, 'rgba(210,170,110,0.16)')
}

export function disc(ctx: Ctx, x: number, y: number, r: number, fill: string | CanvasGradient): void {
  ctx.fillStyle = fill
  ctx.beginPath()
  ctx.arc(x, y, r, 0, Math.PI * 2)
  ctx.fill()
}

/** A range of mountains. Below its foot the ink runs out, so that no edge shows in the valleys before it. */
function inkMountain(ctx: Ctx, baseY: number, amp: number, color: string, alpha: number, phase: number): void {
  const foot = baseY + amp
  const end = foot + 90
  const ink = ctx.createLinearGradient(0, foot, 0, end)
  ink.addColorStop(0, rgba(color, alpha))
  ink.addColorStop(1, rgba(color, 0))
  ctx.fillStyle = ink
  ctx.beginPath()
  ctx.moveTo(0, end)
  for (let x = 0; x <= W; x += 18) {
    const peak = Math.abs(Math.sin(0.012 * x + phase)) + 0.25 * Math.sin(0.03 * x + phase)
    ctx.lineTo(x, baseY - amp * peak)
  }
  ctx.lineTo(W, end)
  ctx.closePath()
  ctx.fill()
}

function fogBand(ctx: Ctx, y: number, h: number, color: string): void {
  const fog = ctx.createLinearGradient(0, y - h, 0, y + h)
  fog.addColorStop(0, 'rgba(255,255,255,0)')
  fog.addColorStop(0.5, color)
  fog.addColorStop(1, 'rgba(255,255,255,0)')
  ctx.fillStyle = fog
  ctx.fillRect(0, y - h, W, 2 * h)
}

/** Darkens the lower part, where the buttons of the menu stand. */
function menuBacking(ctx: Ctx): void {
  const top = 560
  const scrim = ctx.createLinearGradient(0, top, 0, H)
  scrim.addColorStop(0, 'rgba(10,8,16,0)')
  scrim.addColorStop(0.45, 'rgba(10,8,16,0.34)')
  scrim.addColorStop(1, 'rgba(10,8,16,0.66)')
  ctx.fillStyle = scrim
  ctx.fillRect(0, top, W, H - top)
}

/** The top of the near ridge, which the lanterns stand on. */
function ridgeY(x: number): number {
  return 858 - 28 * Math.sin(0.02 * x + 1) - 12 * Math.sin(0.05 * x)
}

function foreground(ctx: Ctx): void {
  const ridge: Point[] = []
  for (let x = 0; x < W; x += 14) ridge.push([x, ridgeY(x)])
  ridge.push([W, ridgeY(W)])

  ctx.fillStyle = 'rgba(12,9,18,0.92)'
  ctx.beginPath()
  ctx.moveTo(0, H)
  for (const [x, y] of ridge) ctx.lineTo(x, y)
  ctx.lineTo(W, H)
  ctx.closePath()
  ctx.fill()

  ctx.strokeStyle = 'rgba(255,228,170,0.16)'
  ctx.lineWidth = 1.5
  ctx.beginPath()
  for (const [x, y] of ridge) ctx.lineTo(x, y)
  ctx.stroke()

  ridgeLamp(ctx, 92, 1)
  ridgeLamp(ctx, 468, 0.88)
}

function ridgeLamp(ctx: Ctx, x: number, s: number): void {
  const ground = ridgeY(x)
  const post = YT.Art?.lamp()
  if (post) ctx.drawImage(post, x - 20 * s, Math.round(ground - 80 * s + 2), 40 * s, 80 * s)

  const y = ground - 0.72 * 80 * s
  const glow = ctx.createRadialGradient(x, y, 2, x, y, 40 * s)
  glow.addColorStop(0, 'rgba(255,170,90,0.26)')
  glow.addColorStop(1, 'rgba(255,170,90,0)')
  ctx.fillStyle = glow
  ctx.fillRect(x - 44 * s, y - 44 * s, 88 * s, 88 * s)
}

/** A pine reaches in from the upper left. */
function pineBranch(ctx: Ctx): void {
  ctx.save()
  ctx.lineCap = 'round'
  bough(ctx, [-6, 26], [84, 30], [158, 92], 9, BRANCH)
  bough(ctx, [70, 32], [104, 42], [124, 30], 4.5, BRANCH)
  bough(ctx, [120, 58], [146, 74], [168, 72], 4.5, BRANCH)
  needles(ctx, 158, 92, 0.5)
  needles(ctx, 124, 30, -0.4)
  needles(ctx, 168, 72, 0.15)
  needles(ctx, 86, 30, 0.9)
  needles(ctx, 110, 46, 0.3)
  bough(ctx, [-6, 24], [84, 28], [156, 89], 2, MOONLIT_EDGE)
  ctx.restore()
}

function bough(ctx: Ctx, from: Point, bend: Point, to: Point, width: number, color: string): void {
  ctx.strokeStyle = color
  ctx.lineWidth = width
  ctx.beginPath()
  ctx.moveTo(...from)
  ctx.quadraticCurveTo(...bend, ...to)
  ctx.stroke()
}

/** A fan of eight needles around a direction. */
function needles(ctx: Ctx, x: number, y: number, direction: number): void {
  ctx.strokeStyle = 'rgba(26,40,32,0.95)'
  ctx.lineWidth = 2
  ctx.beginPath()
  for (let k = 0; k < 8; k++) {
    const angle = direction + (k - 3.5) * 0.2
    ctx.moveTo(x, y)
    ctx.lineTo(x + 26 * Math.cos(angle), y + 26 * Math.sin(angle))
  }
  ctx.stroke()
}

function vignette(ctx: Ctx): void {
  const dark = ctx.createRadialGradient(W / 2, 0.42 * H, 0.3 * H, W / 2, 0.5 * H, 0.72 * H)
  dark.addColorStop(0, 'rgba(0,0,0,0)')
  dark.addColorStop(1, 'rgba(8,5,12,0.5)')
  ctx.fillStyle = dark
  ctx.fillRect(0, 0, W, H)
}
