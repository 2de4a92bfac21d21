import { kept, placed } from '../../../core'
import { Art } from '../../art'
import { Human } from './human'
import type { PosedLook } from './look'
import { finite, type HumanPose, pose } from './pose'

type Ctx = CanvasRenderingContext2D

/** The layers of a figure under the names of their groups, from the back to the front. */
export const PLAN = [
  ['表现', 'shadow'],
  ['头部', 'backHair'],
  ['装备', 'cape'],
  ['身体', 'legs'],
  ['服装', 'robe'],
  ['服装', 'lapel'],
  ['服装', 'belt'],
  ['服装', 'arms'],
  ['头部', 'head'],
  ['武器', 'weapon'],
] as const

/** Draws a figure with its feet at the origin. */
export function compose(ctx: Ctx, look: PosedLook): void {
  const c = pose(look)
  kept(ctx, () => {
    takePose(ctx, c)
    ctx.lineJoin = 'round'
    // From above the crown to just below the soles.
    Art._sr = [-46 * c.s, 2 * c.s]
    try {
      for (const [, name] of PLAN) Human[name](ctx, c)
    } finally {
      Art._sr = null
    }
  })
}

/** Draws a figure with its feet at a point. */
export function human(ctx: Ctx, x: number, y: number, look: PosedLook): void {
  placed(ctx, x, y, 0, () => compose(ctx, look))
}

/** Everything turns and stretches about the feet, so that the figure stays where it stands. */
function takePose(ctx: Ctx, c: HumanPose): void {
  const { s, ph, build, downed, cast, hurt, atk } = c
  const hunch = finite(build?.hunch)
  const sink = (by: number, turn = 0, width = 1, height = 1) => {
    ctx.translate(0, by * s)
    ctx.rotate(turn)
    ctx.scale(width, height)
  }
  const [width, height] = build?.kid ? [0.84, 0.8] : [1, 1]
  ctx.scale(width * (finite(build?.w) || 1), height * (finite(build?.h) || 1))
  ctx.translate(0, -c.bob)
  sink(2 * hunch, 0.08 * hunch)
  sink(10.5 * downed, 0.14 * downed, 1 + 0.06 * downed, 1 - 0.13 * downed)
  ctx.rotate(c.lean)
  if (c.moving) {
    sink(-1.2, 0, 1, 0.985)
    if (c.dir === 'up') sink(1)
  } else {
    const breath = Math.sin(0.9 * ph) * 0.02
    ctx.scale(1 + breath, 1 - 0.7 * breath)
  }
  sink(2.6 * cast, -0.04 * cast)
  sink(1.8 * hurt, Math.sin(26 * ph) * 0.035 * hurt)
  sink(2.4 * atk, 0.05 * atk)
}
