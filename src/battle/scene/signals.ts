import { Art } from '../../art'
import {
  arc,
  BRUSH_FACE,
  clamp,
  HEAVY_FACE,
  type Ink,
  kept,
  outlined,
  oval,
  path,
  rgba,
  rounded,
  shade,
  shape,
  stroke,
  table,
} from '../../core'
import type { Bubble, Fighter } from '../fighter'
import { signs } from './sign'

type Ctx = GameContext

const { ui } = Art.TOK

// Rings lie around the feet.

function ring(ctx: Ctx, color: string, width: number, x: number, y: number, rx: number, ry: number): void {
  path.ellipse(ctx, x, y, rx, ry)
  stroke(ctx, color, width)
}

/** A boss gathers power. */
export function drawCharge(ctx: Ctx, time: number, x: number, y: number, scale: number): void {
  const pulse = 0.5 + 0.5 * Math.sin(6 * time)
  const color = (alpha: number) => rgba('#FF9A5A', alpha)
  ring(ctx, color(0.45 + 0.4 * pulse), 2.5, x, y, (34 + 5 * pulse) * scale, (11 + 2 * pulse) * scale)
  ring(ctx, color(0.3), 1.4, x, y, (44 + 6 * pulse) * scale, (14 + 2.5 * pulse) * scale)
}

/** A unit can be chosen. */
export function drawTargetRing(ctx: Ctx, time: number, x: number, y: number, scale: number): void {
  ring(ctx, 'rgba(30,18,6,0.25)', 6, x, y, 34 * scale, 11 * scale)
  ring(ctx, rgba(ui.selectRing, 0.7 + 0.3 * Math.sin(7 * time)), 3, x, y, 34 * scale, 11 * scale)
}

// Everything else stands over the head, one above the other: each returns the height on which the next can stand.

/** It is this unit's turn. */
export function drawTurnArrow(ctx: Ctx, time: number, x: number, y: number): number {
  const tip = y - 8 - 4 * Math.sin(4 * time)
  shape(ctx, ui.actArrow, [x - 9, tip - 12], [x + 9, tip - 12], [x, tip])
  stroke(ctx, '#4A2E10', 1.5)
  return y - 24
}

/** What each status looks like, around the origin. */
const GLYPHS = table<(ctx: Ctx) => void>({
  buff: (ctx) => shape(ctx, ui.stBuff, [0, -4.4], [4, 2.6], [-4, 2.6]),
  poison: (ctx) => shape(ctx, ui.stPoison, [0, -4.8], [4.2, 0.8, 0, 4.4], [-4.2, 0.8, 0, -4.8]),
  seal(ctx) {
    arc(ctx, ui.stSeal, 1.8, 0, -1.6, 2.4, Math.PI, 2 * Math.PI)
    rounded(ctx, ui.stSeal, -3.4, -1.2, 6.8, 5.4, 1.5)
  },
  sleep(ctx) {
    ctx.font = `900 8px ${HEAVY_FACE}`
    ctx.fillStyle = ui.stSleep
    ctx.fillText('Zz', 0, 0.5)
  },
})

const otherGlyph = (ctx: Ctx) => shape(ctx, ui.stDebuff, [0, 4.4], [4, -2.6], [-4, -2.6])

const TURNS: Ink = { font: `900 12px ${HEAVY_FACE}`, fill: ui.stTurn, outline: 'rgba(12,8,4,0.95)', width: 2.6 }

/** From one icon to the next. */
const STEP = 22
const ROW = { w: 5 * STEP + 8, h: 26 }
const rowOf = signs(ROW.w, ROW.h)

/** What has befallen a unit, and for how many rounds. */
export function drawStatuses(ctx: Ctx, unit: Fighter, x: number, y: number): number {
  const { statuses } = unit
  const tells = statuses.map(({ type, turns }) => type + turns).join()
  rowOf(unit).show(ctx, x - ROW.w / 2, y - ROW.h, tells, (on) => {
    const shown = statuses.slice(0, 4)
    on.translate(ROW.w / 2 - (STEP * (shown.length - 1)) / 2, 12)
    on.textAlign = 'center'
    on.textBaseline = 'middle'
    for (const { type, turns } of shown) {
      oval(on, 'rgba(18,12,7,0.88)', 0, 0, 9.5)
      stroke(on, 'rgba(0,0,0,0.55)', 1.3)
      kept(on, () => {
        on.scale(1.2, 1.2)
        const glyph = GLYPHS[type] ?? otherGlyph
        glyph(on)
      })
      if (turns > 0 && turns < 10) outlined(on, TURNS, String(turns), 7, 6)
      on.translate(STEP, 0)
    }
    if (statuses.length > 4) outlined(on, TURNS, `+${statuses.length - 4}`, -1, 0)
  })
  return y - ROW.h
}

/** What a unit says, in a colour that can be read on the dark. It fades in and out. */
export function drawBubble(ctx: Ctx, { text, t, life, col }: Bubble, x: number, y: number): void {
  const color = shade(col, 0.35)
  const progress = t / life
  const middle = y - 22
  kept(ctx, () => {
    ctx.globalAlpha = clamp(Math.min(progress, 1 - progress) / 0.15, 0, 1)
    ctx.font = `bold 14px ${BRUSH_FACE}`
    ctx.textAlign = 'center'
    ctx.textBaseline = 'middle'
    const w = Math.max(34, ctx.measureText(text).width + 18)
    const ground = 'rgba(20,14,8,0.92)'
    rounded(ctx, ground, x - w / 2, middle - 12, w, 24, 8)
    stroke(ctx, color, 1.5)
    shape(ctx, ground, [x - 6, middle + 11], [x, middle + 20], [x + 6, middle + 11])
    ctx.fillStyle = color
    ctx.fillText(text, x, middle)
  })
}
