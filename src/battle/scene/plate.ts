import { Art } from '../../art'
import { BRUSH_FACE, clamp, HEAVY_FACE, type Ink, kept, line, outlined, rgba, round, rounded, tones } from '../../core'
import type { Fighter } from '../fighter'
import { signs } from './sign'

type Ctx = GameContext

const { ui } = Art.TOK

const nameInk = (fill: string): Ink => ({
  font: `bold 13px ${BRUSH_FACE}`,
  fill,
  outline: 'rgba(24,14,6,0.9)',
  width: 3.4,
})
const NAMES = { ally: nameInk(ui.allyName), enemy: nameInk(ui.enemyName) }
const HEALTH: Ink = { font: `900 12px ${HEAVY_FACE}`, fill: ui.hpText, outline: 'rgba(12,8,4,0.92)', width: 3 }

const TROUGH = 'rgba(15,9,5,0.82)'

/** Longer names are cut. */
const WIDTH = 220
const plateOf = signs(WIDTH, 52)

/** Who a unit is, how much health it has left, and how much mana the hero has. */
export function drawPlate(ctx: Ctx, unit: Fighter, x: number, y: number): void {
  const { name, lv, side, isPlayer, hp, maxHp, hpGhost, mp, maxMp, scale } = unit
  const width = 62 * Math.min(1.4, scale)
  const [left, lost] = [filled(hp, maxHp), filled(hpGhost, maxHp)]
  const mana = isPlayer ? filled(mp, maxMp) : 0
  // The lost health shrinks a little in every frame: it lies beneath the picture of all the rest.
  const start = round(x - WIDTH / 2) + (WIDTH - width) / 2
  kept(ctx, () => {
    ctx.lineCap = 'round'
    bar(ctx, TROUGH, start - 1, round(y) + 22, width + 2, 11)
    ctx.globalAlpha *= 0.85
    if (lost > left + 0.005) bar(ctx, ui.hpGhost, start, round(y) + 23, width * lost, 9)
  })
  plateOf(unit).show(ctx, x - WIDTH / 2, y, [name, lv, hp, maxHp, mana].join(), (on) => {
    on.translate(WIDTH / 2, 0)
    on.textAlign = 'center'
    outlined(on, NAMES[side], isPlayer ? name : `${name} Lv${lv}`, 0, 17)
    on.translate(-width / 2, 0)
    const color = side === 'enemy' ? ui.hpEnemy : left > 0.35 ? ui.hpAlly : ui.hpAllyLow
    const curved = tones(on, [0, 0], [width, 0], { 0: rgba(color, 0.7), 0.5: color, 1: rgba(color, 0.7) })
    shine(on, curved, color, 8, width * left, 23, 9)
    if (isPlayer) {
      rounded(on, TROUGH, -1, 34, width + 2, 7, 3.5)
      shine(on, ui.mp, ui.mp, 6, width * mana, 35, 5)
    }
    on.textBaseline = 'middle'
    if (Number.isFinite(hp) && Number.isFinite(maxHp)) outlined(on, HEALTH, `${Math.ceil(hp)}/${maxHp}`, width / 2, 28)
  })
}

/** How full a bar is. Without sound numbers it is empty. */
function filled(part: number, whole: number): number {
  return Number.isFinite(part) && whole > 0 ? clamp(part / whole, 0, 1) : 0
}

/** A bar with round ends, under round caps. */
function bar(ctx: Ctx, color: string, x: number, y: number, width: number, height: number): void {
  const end = height / 2
  line(ctx, color, height, [x + end, y + end], [x + Math.max(end + 0.5, width - end), y + end])
}

/** What fills a bar, and the glow around it. */
function shine(
  ctx: Ctx,
  color: string | CanvasGradient,
  glow: string,
  blur: number,
  width: number,
  y: number,
  height: number,
): void {
  if (width <= 0) return
  ctx.shadowColor = glow
  ctx.shadowBlur = blur
  rounded(ctx, color, 0, y, width, height, height / 2)
  ctx.shadowBlur = 0
}
