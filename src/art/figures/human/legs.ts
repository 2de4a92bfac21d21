import { shade, table } from '../../../core'
import { PAL } from '../../palette'
import { sideTone } from '../../shading'
import { Brush } from '../brush'
import { garment } from './garments'
import type { BootStyle } from './look'
import type { HumanPose } from './pose'

export const BOOTS: readonly BootStyle[] = ['buxie', 'zhanyu', 'bangtui']

/** Where one foot stands: the left edges of its leg and its shoe, and how high it is lifted. */
interface Foot {
  leg: number
  shoe: number
  lift: number
  leather: string
  trim: string
}

type Corner = [x: number, y: number]

const LEATHER = '#3A2A1E'
/** The width of a leg. */
const WIDTH = 5.2

/** The left edges of the parts of each leg, and how far it steps forward in a strike. */
const sides = [
  { side: -1, leg: -6.6, shoe: -7.4, toe: -7, lunge: 3 },
  { side: 1, leg: 1.2, shoe: 0.6, toe: 1, lunge: 1.5 },
]

const footwear = table({ buxie: clothShoe, zhanyu: warBoot, bangtui: wrappedCalf } satisfies Record<BootStyle, unknown>)

export function legs(ctx: CanvasRenderingContext2D, c: HumanPose): void {
  const brush = new Brush(ctx, c.s)
  const length = 12 * (1 - 0.55 * c.downed)
  const spread = 1 + 0.9 * c.downed
  const { trousers } = garment(c)
  for (const { side, leg, shoe, toe, lunge } of sides) {
    const stride = 0.5 * (lunge * Math.max(0, c.atk) - 4.5 * side * c.swing)
    const lift = 3.5 * Math.max(0, side * c.swing)
    const at = (edge: number) => edge * spread + stride
    const leather = sideTone(LEATHER, side)
    const top = -length - 0.25 * lift
    const cloth = sideTone(c.legCol, side)
    // The trouser leg ends in the shoe, however high that is lifted.
    const shin = brush.box(at(leg), top, WIDTH, -lift - top, 2)
    shin.fill(cloth).ink(1.1)
    if (trousers) thigh(brush, cloth, [leg, trousers + 2], [at(leg), top + 2])
    const dress = footwear[c.boots] ?? clothShoe
    dress(brush, { leg: at(leg), shoe: at(shoe), lift, leather, trim: c.trim })
    // The sheen on the toes, and the sole.
    brush.box(at(toe), -3.4 - lift, 6, 1.4, 0.8).flat(shade(LEATHER, 0.32))
    brush.box(at(shoe), -0.6 - lift, 7, 1.1, 0.6).flat(shade(LEATHER, -0.3))
  }
}

/** Under a short coat, joins the trousers to the leg, even when the figure kneels. */
function thigh(brush: Brush, cloth: string, hip: Corner, knee: Corner): void {
  const right = ([x, y]: Corner): Corner => [x + WIDTH, y]
  brush.line(knee, hip, right(hip), right(knee)).fill(cloth).ink(1.1)
}

function clothShoe(brush: Brush, { shoe, lift, leather }: Foot): void {
  brush
    .box(shoe, -3 - lift, 7, 3.8, 1.8)
    .fill(leather)
    .ink(1)
}

/** A tall shaft under a strap with two rivets. */
function warBoot(brush: Brush, { shoe, lift, leather, trim }: Foot): void {
  const strap = -5 - lift
  brush
    .box(shoe, -7.5 - lift, 7, 8.3, 2)
    .fill(leather)
    .ink(1)
  brush.line([shoe + 0.4, strap], [shoe + 6.6, strap]).stroke(trim, 1.5)
  for (const x of [1.6, 5.4]) brush.oval(shoe + x, strap, 0.9, 0.75).flat(shade(trim, 0.15))
}

/** Three light bands above a cloth shoe. */
function wrappedCalf(brush: Brush, foot: Foot): void {
  const { leg, lift } = foot
  // biome-ignore format: a table
  const bands = [[0.8, -6.5, 4.6, -4.5], [0.8, -9.5, 4.6, -7.5], [0.2, -4.9, 5, -3.4]] as const
  for (const [x0, y0, x1, y1] of bands) brush.line([leg + x0, y0 - lift], [leg + x1, y1 - lift]).stroke(PAL.cloud, 2)
  clothShoe(brush, foot)
}
