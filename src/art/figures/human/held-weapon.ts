import { placed, table } from '../../../core'
import type { HumanPose } from './pose'
import { drawWeapon } from './weapons'

/** How far each weapon leans out from upright, in radians. */
// biome-ignore format: a table
const W_ANG = table({
  sword: 1.72, blade: 1.66, axe: 1.78, hammer: 1.7, claw: 0.9,
  spear: -0.05, staff: -0.05, flag: -0.05, ring: -0.05, gourd: -0.1,
  umbrella: 0.45, fan: 0.55, bow: 0.4, whip: 0.35,
})

/** The weapon in the hand on the right of the picture. */
export function weapon(ctx: CanvasRenderingContext2D, c: HumanPose): void {
  const { weapon: type, weaponTint } = c.o
  if (!type || type === 'none') return
  const x = 13 * c.s + 0.6 * c.armThrust + c.wDx
  const y = -16.4 * c.s - c.armSwing + 4.5 * c.downed * c.s
  placed(ctx, x, y, (W_ANG[type] ?? -0.12) + turn(c), () => drawWeapon(ctx, type, c.s, weaponTint))
}

/** What the pose adds to the angle. */
function turn({ atk, moving, swing, ph, cast, downed, dir }: HumanPose): number {
  const motion = atk ? 0.75 * atk : moving ? 0.08 * swing : 0.05 * Math.sin(1.3 * ph)
  return motion + 0.55 * cast + 0.9 * downed + (dir === 'up' ? 0.18 : 0)
}
