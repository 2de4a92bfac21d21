/*
 * Turns the round's order into plain chip records, joins these into a string, and hands both to a
 * sign kept per battle. The sign repaints its picture only when the string differs from the last
 * one; otherwise it just copies the picture to the screen.
 */
import { Art } from '../../art'
import { BRUSH_FACE, oval, round, rounded, stroke, W } from '../../core'
import type { Battle } from '../battle'
import type { Fighter } from '../fighter'
import { signs } from './sign'

type Ctx = GameContext

const { ui } = Art.TOK

const CHIP = 26
/** From one chip to the next. */
const STEP = 31
const TOP = 102
/** Room for the glow of a chip. */
const MARGIN = 8

const stripOf = signs(W, CHIP + 2 * MARGIN)

/** Who acts in this round, in which order, and whose turn it is. */
export function drawOrderStrip(battle: Battle, ctx: Ctx, w: number): void {
  const { round: order, phase } = battle
  if (!order?.length || phase === 'intro' || phase === 'result') return
  const chips = chipsOf(battle)
  const tells = chips.map((chip) => Object.values(chip).join()).join('|')
  stripOf(battle).show(ctx, (w - W) / 2, TOP - MARGIN, tells, (on) => {
    // Centres the row. The 5 is the gap after the last chip: four chips take 4 * 31 - 5 = 119.
    on.translate(round((W - (STEP * chips.length - 5)) / 2), MARGIN)
    for (const chip of chips) {
      drawChip(on, chip)
      on.translate(STEP, 0)
    }
  })
}

interface Chip {
  letter: string
  side: Fighter['side']
  turn: 'acted' | 'acting' | 'waiting'
  charging: boolean
}

function chipsOf({ round: order, phase, _curActor }: Battle): Chip[] {
  // Without a current actor this is -1, so no chip counts as acted while the round resolves.
  const current = _curActor ? order.indexOf(_curActor) : -1
  return order.map(({ name, side, isPlayer, charging = false }, i) => {
    const isActing = phase === 'command' ? isPlayer : i === current
    const turn = isActing ? 'acting' : phase === 'resolve' && i < current ? 'acted' : 'waiting'
    // Spreading splits by code point, so a character made of a surrogate pair stays whole; an
    // empty name gives an empty letter.
    return { letter: [...name][0] ?? '', side, turn, charging }
  })
}

const COLORS = {
  ally: { ground: 'rgba(30,52,30,0.92)', edge: 'rgba(140,220,150,0.5)', letter: ui.allyName },
  enemy: { ground: 'rgba(60,26,18,0.92)', edge: 'rgba(230,140,110,0.5)', letter: ui.enemyName },
}

function drawChip(ctx: Ctx, { letter, side, turn, charging }: Chip): void {
  const color = COLORS[side]
  const middle = CHIP / 2
  // Set for each chip, or the fading of one would carry over to the next.
  ctx.globalAlpha = turn === 'acted' ? 0.32 : 1
  rounded(ctx, color.ground, 0, 0, CHIP, CHIP, 6)
  if (turn === 'acting') {
    ctx.shadowColor = ui.selectRing
    ctx.shadowBlur = 8
    stroke(ctx, ui.selectRing, 2.4)
    // Otherwise the letter and the chips after it would glow too.
    ctx.shadowBlur = 0
  } else stroke(ctx, color.edge, 1.2)
  ctx.font = `900 15px ${BRUSH_FACE}`
  ctx.textAlign = 'center'
  ctx.textBaseline = 'middle'
  ctx.fillStyle = color.letter
  ctx.fillText(letter, middle, middle + 1)
  if (charging) oval(ctx, '#FF9A5A', middle + 10, middle - 10, 3.2)
}
