/*
 * Paints the layers that PLAN puts behind the legs, and the belt that goes over the robe.
 * Positions are figure units from the feet, up being negative; Brush multiplies them by s, while
 * shadow does so itself.
 */
import { shade } from '../../../core'
import { contactShadow } from '../../light'
import { layerTone } from '../../shading'
import { Brush } from '../brush'
import { backLight } from '../lights'
import { color, type HumanPose } from './pose'

type Ctx = CanvasRenderingContext2D

/** The shadow at the feet, and the light behind the figure. */
export function shadow(ctx: Ctx, { s }: HumanPose): void {
  contactShadow(ctx, 0, 0.5 * s, 12 * s, 4 * s)
  backLight(ctx, -20 * s, 30 * s, 34 * s)
}

/** Long hair down the back. */
export function backHair(ctx: Ctx, c: HumanPose): void {
  if (c.o.hairStyle !== 2 && c.o.hairStyle !== 5) return
  // The sway is in pixels, so it is divided by s before the brush multiplies it back: 6 pixels at
  // s 2 are 3 units.
  new Brush(ctx, c.s).box(c.hairSway / c.s - 8, -40, 16, 26, 5).flat(layerTone(c.hair, -0.15))
}

export function cape(ctx: Ctx, c: HumanPose): void {
  const cloth = color(c.o.outfit?.cape, c.o.cape)
  if (!cloth) return
  const brush = new Brush(ctx, c.s)
  const sway = c.hairSway / c.s
  // Only the hem follows the sway; the shoulder ends stay fixed 9 units either side.
  brush.outline([-9, -33], [-18, -20, sway - 14, 2], [sway + 14, 2], [18, -20, 9, -33])
  brush.fill(cloth).ink(1.2, shade(cloth, -0.35))
  for (const x of [-8.6, 8.6]) brush.shade(x, -31, 3.2, 2.2, 0.22)
}

export function belt(ctx: Ctx, c: HumanPose): void {
  const brush = new Brush(ctx, c.s)
  brush.shade(0, -18.6, 11, 2.6, 0.25)
  brush.box(-10.5, -23.5, 21, 4.6, 1.6).fill(c.belt).ink(1)
  // A plate, and the buckle with its slot.
  brush.box(-2.4, -24, 4.8, 5.6, 1.4).fill(c.trim, 'metal').ink(1)
  brush.box(-3.4, -23.4, 6.8, 5.4, 1.6).fill(c.trim, 'metal').ink(1)
  brush.box(-1.3, -22.4, 2.6, 3.4).flat(shade(c.trim, -0.28))
}
