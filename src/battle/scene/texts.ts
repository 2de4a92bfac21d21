import { Art } from '../../art'
import { BRUSH_FACE, clamp, type Ink, kept, outlined, round, rounded, stroke } from '../../core'
import { World } from '../../world'
import type { Battle } from '../battle'
import { signs } from './sign'

type Ctx = GameContext

const { ui } = Art.TOK

const ink = (size: number, fill: string, outline: string, width: number): Ink => ({
  font: `bold ${size}px ${BRUSH_FACE}`,
  fill,
  outline,
  width,
})

// biome-ignore format: a table
const INKS = {
  message: ink(24,   ui.bannerTip,  'rgba(24,14,6,0.92)', 6),
  round:   ink(16,   ui.turnNum,    'rgba(24,14,6,0.9)',  3.5),
  boss:    ink(15,   ui.bossBadge,  'rgba(24,14,6,0.85)', 4),
  night:   ink(12.5, ui.nightBadge, 'rgba(24,14,6,0.85)', 3.5),
}

/** What happens, above the heads of the fighters. It fades out. */
export function drawMessage({ msg, msgTimer }: Battle, ctx: Ctx, w: number, h: number): void {
  if (msgTimer <= 0 || !msg) return
  kept(ctx, () => {
    ctx.globalAlpha = clamp(1.6 * msgTimer, 0, 1)
    ctx.textAlign = 'center'
    outlined(ctx, INKS.message, msg, w / 2, Math.max(150, round(0.2 * h)))
  })
}

const [roundBadge, bossBadge, nightBadge] = [signs(160, 40), signs(120, 30), signs(230, 30)]

/** The number of the round, and what is special about this fight. */
export function drawBadges(battle: Battle, ctx: Ctx, w: number): void {
  const text = `第 ${battle.turn} 回合`
  roundBadge(battle).show(ctx, w / 2 - 80, 129, text, (on) => {
    on.font = INKS.round.font
    const width = on.measureText(text).width + 28
    rounded(on, 'rgba(20,13,6,0.82)', 80 - width / 2, 5, width, 30, 15)
    stroke(on, 'rgba(233,184,75,0.75)', 1.5)
    on.textAlign = 'center'
    on.textBaseline = 'middle'
    outlined(on, INKS.round, text, 80, 21)
  })
  if (battle.isBoss) {
    bossBadge(battle).show(ctx, w - 70 - 116, 8, 'boss', (on) => {
      on.textAlign = 'right'
      outlined(on, INKS.boss, '★ BOSS 战', 116, 20)
    })
  }
  const night = nightText()
  if (!night) return
  // Beside the round: in the corner the hero's card would hide its beginning.
  nightBadge(battle).show(ctx, w - 10 - 226, 135, night, (on) => {
    on.textAlign = 'right'
    on.textBaseline = 'middle'
    outlined(on, INKS.night, night, 226, 15)
  })
}

/** What the night does to the fight; nothing by day. */
function nightText(): string {
  const { hit, exp } = World.stageMods()
  if (hit <= 0) return ''
  return `${World.skyIcon()} ${World.skyName()} · 命中 -${round(100 * hit)}% · 经验 +${round(100 * (exp - 1))}%`
}
