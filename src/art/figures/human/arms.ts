import { shade } from '../../../core'
import { sideTone } from '../../shading'
import { TOK } from '../../tokens'
import { Brush } from '../brush'
import { castLight } from '../lights'
import { Human } from './human'
import type { HumanPose } from './pose'

type Ctx = CanvasRenderingContext2D

/** The centre of a hand at rest, on the right side. */
const HAND = { x: 13, y: -16.4 }

/** Both sleeves with their hands, and the glow of a spell in the palms. */
export function arms(ctx: Ctx, c: HumanPose): void {
  const { s, cast } = c
  const brush = new Brush(ctx, c.s)
  const hang = (2.2 * c.hurt + 4.5 * c.downed - 11 * cast) * s
  for (const side of [-1, 1]) {
    // The arms swing against each other, and only the right one strikes.
    const armOff = hang - side * c.armSwing + (side > 0 ? c.armThrust : 0)
    brush.shade(7.6 * side, -25, 2.6, 6.5, 0.24)
    Human.sleeve(ctx, c, side, armOff)
    Human.hand(ctx, c, side, armOff)
    castLight(ctx, HAND.x * side * s, HAND.y * s + armOff, TOK.cast.radius * s, cast)
  }
}

/** One hand, -1 left and 1 right, `armOff` pixels below its place at rest. */
export function hand(ctx: Ctx, c: HumanPose, side: number, armOff: number): void {
  const brush = new Brush(ctx, c.s)
  const x = HAND.x * side
  const drop = armOff / c.s
  brush
    .oval(x, HAND.y + drop, 3.1, 3.3)
    .fill(sideTone(c.skin, side), 'skin')
    .ink(1)
  const dark = shade(c.skin, -0.28)
  brush.line([x, -19 + drop], [x, -14.2 + drop]).stroke(dark, 0.8)
  brush.line([x - 1.4, -18.6 + drop], [x - 1.4, -14.6 + drop]).stroke(dark, 0.8)
}
