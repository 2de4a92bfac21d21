import { kept } from '../../../core'
import { Brush } from '../brush'
import { drawFace, headShape } from './face'
import { drawHair } from './hair'
import { drawHat } from './hats'
import type { HumanPose } from './pose'

type Ctx = CanvasRenderingContext2D

/** Everything from the neck up. It looks at the viewer whichever way the figure goes. */
export function head(ctx: Ctx, c: HumanPose): void {
  neck(ctx, c)
  kept(ctx, () => {
    carry(ctx, c)
    const brush = new Brush(ctx, c.s, c.s, c.headY)
    skull(brush, c)
    drawHair(ctx, brush, c)
    drawHat(brush, c)
    drawFace(ctx, brush, c)
  })
}

/** It neither turns nor grows with the head, so it always joins the collar. */
function neck(ctx: Ctx, c: HumanPose): void {
  const brush = new Brush(ctx, c.s)
  brush.box(-2.6, -36, 5.2, 4, 1.4).flat(c.skin)
  brush.shade(0, -32.4, 5.2, 2.4, 0.28)
}

/** Moves to where the head is. A child's large head grows up from its chin. */
function carry(ctx: Ctx, { s, headX, headY, headK, moving, ph }: HumanPose): void {
  const chin = headY + 9.2 * s
  ctx.translate(headX, chin)
  ctx.scale(headK, headK)
  ctx.translate(0, -chin)
  if (!moving) ctx.rotate(0.03 * Math.sin(0.7 * ph + 0.5))
}

function skull(brush: Brush, c: HumanPose): void {
  const { rx, ry } = headShape(c)
  brush.oval(0, 0, rx, ry).fill(c.skin, 'skin').rim([-rx, -ry], [rx, ry]).ink(1.5)
  for (const side of [-1, 1]) {
    const ear = brush.oval(9.2 * side, 0.6, 1.8, 2.4)
    ear.fill(c.skin, 'skin').ink(1)
  }
}
