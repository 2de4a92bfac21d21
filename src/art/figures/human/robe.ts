/*
 * Paints a figure's clothes in separate calls: body garment, collar, and one sleeve at a time.
 * `garment` works out the cut from the pose, and body and sleeves both ask it, so they must get
 * the same pose to match. Each call makes a brush with the figure's scale, so coordinates here are
 * unscaled figure units with up negative.
 */
import { sideTone } from '../../shading'
import { Brush, onSide, whole } from '../brush'
import { garment, sleeves } from './garments'
import type { RobeStyle } from './look'
import type { HumanPose } from './pose'

type Ctx = CanvasRenderingContext2D

export const ROBES: readonly RobeStyle[] = ['guangxiu', 'jinzhuang', 'daopao', 'sengpao', 'lieshu', 'qunju']

const SHOULDER = -33

/** The garment from the shoulders to the hem. */
export function robe(ctx: Ctx, c: HumanPose): void {
  const brush = new Brush(ctx, c.s)
  const { half, hem, trousers, marks, band, shadow } = garment(c)
  const [x, y] = hem
  // `trousers` is the height of their top edge. They come first so that the garment lies over
  // them.
  if (trousers) brush.box(-7.5, trousers, 15, 4.8, 2).fill(c.legCol).ink(1.1)
  brush.outline(...whole(half))
  brush.fill(c.robe).rim([-x, SHOULDER], hem).ink(1.5)
  for (const sew of marks) sew(brush, c)
  if (band) hemBand(brush, c, ...band, y)
  if (shadow) brush.shade(0, y, ...shadow, 0.22)
}

/** The dark hem. Only the band swings, the robe above it hangs still. */
function hemBand(brush: Brush, c: HumanPose, top: number, halfWidth: number, hem: number): void {
  const w = halfWidth * c.hemK
  // `hairSway` already includes the scale, which the brush would apply again, hence the division:
  // walking right gives -1.6 * s, so -0.8 units here.
  const sway = (c.moving ? 1.2 * Math.sin(c.ph) : 0) + (0.5 * c.hairSway) / c.s
  brush.outline([sway - w + 0.6, hem], [sway + w - 0.6, hem], [w - 1.4, top], [1.4 - w, top])
  brush.fill(c.robe2).shade(sway, hem, w + 0.2, 2.4, 0.22)
}

/** The crossed collar. */
export function lapel(ctx: Ctx, c: HumanPose): void {
  const brush = new Brush(ctx, c.s)
  brush.outline([-5.5, SHOULDER], [0, -24], [5.5, SHOULDER], [2, -33.5], [0, -27], [-2, -33.5])
  brush.fill(c.trim, 'metal').ink(1)
}

/** One sleeve, -1 left and 1 right. Its cuff hangs `armOff` pixels below its place at rest. */
export function sleeve(ctx: Ctx, c: HumanPose, side: number, armOff: number): void {
  const brush = new Brush(ctx, c.s)
  const { sleeve: kind, puffs } = garment(c)
  const { cut, cuff } = sleeves[kind]
  const cloth = sideTone(c.robe2, side)
  // The cuts expect figure units: 6 pixels at scale 2 make a drop of 3.
  const drop = armOff / c.s
  if (puffs)
    brush
      .oval(9.2 * side, -30.5, 3.6, 3)
      .fill(cloth)
      .ink(1.1)
  brush.outline(...onSide(side, cut(drop)))
  brush.fill(cloth).ink(1.3)
  if (cuff) brush.line(...onSide(side, cuff.line(drop))).stroke(c.trim, cuff.width)
}
