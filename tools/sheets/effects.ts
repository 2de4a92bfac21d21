/*
 * Shows moving effects as stills. course lays one effect out at fixed shares of its time, and
 * skills and decoration hand it painters: Art.fx for the one, the records made by the core's fx
 * for the other. entry instead steps a single battle through the breaking of the world and paints
 * it at rising times. For that it starts a new game, clears the fade and lifts the limit on
 * baking, and it leaves this shared state so.
 */
import { Art } from '../../src/art'
import { drawShatter, updateShatter } from '../../src/battle/scene/shatter'
import { BakeBudget, baked, box, fx, H, placed, W } from '../../src/core'
import '../../src/data'
import { SKILL_FX } from '../../src/data/skill-effects'
import { SKILLS } from '../../src/data/skills'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import { Game } from '../../src/shell/game'
import { World } from '../../src/world'
import { type Picture, picture } from './sheet'

type Ctx = CanvasRenderingContext2D

/** Where one fights in the underworld, and in a city. */
const GROUNDS = ['#3A2A52', '#A8A090']
const MOMENTS = [0.06, 0.25, 0.5, 0.75, 0.95]

/** A course at five moments, over a dark and a light ground. */
function course(name: string, w: number, h: number, draw: (ctx: Ctx, p: number) => void): Picture {
  // Moments are the columns and grounds the rows, so a cell of 200 × 200 makes a picture of 1000 ×
  // 400.
  return picture(name, w * MOMENTS.length, h * GROUNDS.length, (ctx) => {
    ctx.imageSmoothingEnabled = true
    for (const [row, ground] of GROUNDS.entries()) {
      for (const [column, p] of MOMENTS.entries()) {
        placed(ctx, column * w, row * h, 0, () => {
          ctx.beginPath()
          ctx.rect(0, 0, w - 2, h - 2)
          // Keeps an effect that reaches past its cell out of the next one, and the 2 pixels less
          // leave a gap between cells. Clips can only shrink, so placed has to restore the context
          // after each cell.
          ctx.clip()
          box(ctx, ground, 0, 0, w, h)
          draw(ctx, p)
        })
      }
    }
  })
}

/** What skills look like where they strike, in the colour of one of them. */
export const skills = (): Picture[] =>
  Art.FX_KINDS.map((kind) => {
    // The first skill with this kind of effect lends its name and colour. Where no skill has it,
    // the title is the kind alone and Art.fx gets undefined as the colour.
    const skill = Object.values(SKILLS).find((skill) => skill && SKILL_FX[skill.id]?.efx === kind)
    return course(`${kind} ${skill?.name ?? ''}`, 170, 220, (ctx, p) => Art.fx(ctx, kind, 85, 140, p, skill?.color))
  })

/** The effects of the core's list, in the sizes that the battle gives them. */
export const decoration = (): Picture[] => {
  const flight = { x0: 20, y0: 170, x1: 180, y1: 50 }
  const effects = {
    ring: () => fx.ring(100, 100, '#FF9A5A', 56),
    burst: () => fx.burst(100, 100, '#7FD0FF', 14, 150, 0.5, 4.2),
    impact: () => fx.impact(100, 100, '#FF7A3A', { n: 9, spread: 105, grav: -60, size: 3.6, life: 0.55 }),
    pillar: () => fx.pillar(100, 160, '#8FE3B0', 34, 90, 0.6),
    slash: () => fx.slash(100, 100, '#FFE08A', { dir: 1 }),
    'slash, the other way': () => fx.slash(100, 100, '#FFE08A', { dir: -1 }),
    beam: () => fx.beam(20, 170, 180, 50, '#B98CFF'),
    flash: () => fx.flash('#9FD8FF'),
    ...Object.fromEntries(
      ['straight', 'arc', 'wave', 'zigzag', 'spiral', 'sink'].map((path) => [
        `projectile, ${path}`,
        () => fx.projectile({ ...flight, path, size: 13, color: '#FF8A4A' }),
      ]),
    ),
    ball: () => fx.ball({ ...flight, x1: 130, y1: 100 }),
    omen: () => fx.omen(100, 100, '#FFE08A'),
    'omen, big': () => fx.omen(100, 100, '#FF5A5A', { big: true }),
    follow: () => fx.follow(100, 130, '#8FE3B0', { delay: 0 }),
  }
  return Object.entries(effects).map(([name, make]) => {
    const record = make()
    // The record is held here and drawn by hand at each moment, so the shared list can be emptied
    // before the next effect is made.
    fx.clear()
    return course(name, 200, 200, (ctx, p) => record.draw(ctx, p))
  })
}

/** How the world breaks when a battle begins. */
export function entry(): Picture[] {
  Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
  // A single drawing has to be complete, as no later frame follows in which baking could catch up.
  BakeBudget.frameLimit = Number.POSITIVE_INFINITY
  World.fade = 0
  const snap = baked(W, H, (ctx) => World.draw(ctx))
  const battle = new YT.Battle({ game: Game, enemies: [E.monsterRef('paopao')], isBoss: false, snap })
  // The times must rise, because all pictures come from one battle that only moves forward, here
  // in steps of 0.01 s: about 21 of them from 0.04 to 0.25. Each picture has to be painted before
  // the next steps are taken.
  return [0.04, 0.25, 0.48, 0.56, 0.75, 1].map((seconds) => {
    while (battle._shatterT < seconds) updateShatter(battle, 0.01)
    return picture(`${seconds} s`, W, H, (ctx) => {
      ctx.imageSmoothingEnabled = true
      battle.drawBG(ctx, W, H)
      drawShatter(battle, ctx, W)
    })
  })
}

export const ornaments = (): Picture[] => [
  picture('panel', 220, 140, (ctx) => Art.panel(ctx, 10, 10, 200, 120)),
  picture('bar', 220, 140, (ctx) => {
    // Next to the empty bar, 0.01 shows the least fill: 2 of 200 pixels. Bars start every 24
    // pixels and are 14 high, so 10 stay free between them.
    for (const [i, ratio] of [0, 0.01, 0.3, 0.7, 1].entries()) Art.bar(ctx, 10, 10 + 24 * i, 200, 14, ratio, '#D8443A')
  }),
  picture('cloud band', 220, 140, (ctx) => {
    Art.cloudBand(ctx, 10, 40, 200, '#E9B84B')
    Art.cloudBand(ctx, 10, 90, 200, '#E9B84B', true)
  }),
  picture('cloud', 220, 140, (ctx) => Art.cloud(ctx, 110, 70, 1.5, 0.5, 0)),
]
