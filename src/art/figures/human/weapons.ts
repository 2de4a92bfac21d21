import { kept, table } from '../../../core'
import { PAL } from '../../palette'
import { arc, Brush } from '../brush'
import { color } from './pose'

interface Colors {
  metal: string
  /** The metal's darker tone. */
  metal2: string
  grip: string
  /** The colour that the weapon's ornament was given, if any. */
  tint?: string
}

// biome-ignore format: a table
const metals = {
  divine: { metal: '#F2E6B8', metal2: '#C8A850', grip: '#5A3A22' },
  gilt:   { metal: '#E8C878', metal2: '#B8923E', grip: '#6B4A2E' },
  steel:  { metal: '#D9DEE6', metal2: '#98A2B0', grip: '#6B4A2E' },
  iron:   { metal: '#B8BEC4', metal2: '#828A94', grip: '#6B4A2E' },
}

const SHAFT = '#7A5230'
const HANDLE = '#6E4B2C'

/** How far some weapons lie aslant in the hand, in radians. */
const tilts = table({ sword: -0.22, blade: -0.3 })

/** Each weapon from back to front, pointing up, with the hand at the origin. */
// biome-ignore format: a table
const weapons = table<(brush: Brush, colors: Colors) => void>({
  sword(brush, { metal, metal2, grip }) {
    brush.box(-1.4, 0, 2.8, 8).fill(grip)
    brush.box(-4, -1.5, 8, 2.4).fill(PAL.gold)
    brush.outline([-1.9, -1.5], [1.9, -1.5], [1.4, -20], [0, -23], [-1.4, -20]).fill(metal, 'metal').ink(1.2)
    brush.line([0, -2], [0, -21]).ink(0.9, metal2)
  },
  blade(brush, { metal, grip }) {
    brush.box(-1.4, 0, 2.8, 7).fill(grip)
    brush.box(-3.4, -1.4, 7, 2.2).fill(PAL.gold)
    brush.outline([-1.6, -1.4], [4.5, -12, 2.2, -22], [-2, -12, -1.6, -1.4]).fill(metal, 'metal').ink(1.2)
  },
  spear(brush, { metal }) {
    brush.box(-1.3, -14, 2.6, 22).fill(SHAFT)
    brush.outline([0, -26], [3.2, -17], [0, -13], [-3.2, -17]).fill(metal, 'metal').ink(1.2)
    brush.outline([-3.4, -17], [3.4, -17], [0, -12]).flat(PAL.red)
  },
  staff(brush, { tint = PAL.jade }) {
    brush.box(-1.5, -12, 3, 20).fill(HANDLE)
    brush.oval(0, -15, 4.4).ink(2, PAL.gold)
    brush.oval(0, -15, 2).fill(tint).ink(1)
  },
  fan(brush, { tint = PAL.red }) {
    brush.outline([0, 0], arc(0, 0, 13, 1.08, 1.92)).fill(PAL.white).ink(1.2)
    for (let i = 0; i <= 5; i++) brush.line([0, 0], around(12, 1.08 + 0.84 * i / 5)).ink(0.9, tint)
  },
  whip(brush, { tint = PAL.gold }) {
    brush.line([0, 4], [8, -2, -6, -12, 5, -19]).stroke('#5B3A22', 2.2).stroke(tint, 1)
  },
  ring(brush) {
    brush.oval(0, -6, 7.5).ink(2.4, PAL.gold)
    for (let k = 0; k < 8; k++) {
      const [x, y] = around(7.5, k / 4)
      brush.oval(x, y - 6, 1.3).fill(PAL.gold)
    }
  },
  claw(brush, { metal }) {
    for (const c of [-1, 0, 1]) brush.line([2 * c, 3], [5 * c, -6, 3.4 * c, -13]).stroke(metal, 2.4)
    brush.box(-3.4, 1, 6.8, 6, 2).flat(PAL.ink2)
  },
  hammer(brush) {
    brush.box(-1.4, -6, 2.8, 16).fill(HANDLE)
    brush.box(-7, -15, 14, 10, 2).fill('#7C8794').ink(1.3)
    brush.box(-7, -11, 14, 1.8).fill(PAL.gold)
  },
  axe(brush, { metal }) {
    brush.box(-1.4, -8, 2.8, 18).fill(HANDLE)
    brush.outline([0, -8], [11, -12, 9, -1], [5, -6, 0, -4]).fill(metal, 'metal').ink(1.2)
  },
  umbrella(brush, { tint = PAL.red }) {
    brush.line([0, -4], [0, 10]).stroke(HANDLE, 1.8)
    brush.outline([-11, -4], [0, -19, 11, -4]).fill(tint).ink(1.3)
    for (const rib of [-2, -1, 0, 1, 2]) brush.line([0, -14.5], [4.6 * rib, -4.4]).ink(0.8, PAL.gold2)
  },
  bow(brush) {
    brush.line(arc(0, 0, 11, -0.42, 0.42)).stroke(SHAFT, 2.2)
    brush.line(around(11, -0.42), around(11, 0.42)).ink(0.9, '#E8E2D2')
  },
  gourd(brush) {
    const right = [[5, -11, 6, -4, 3.4, -1], [7, 3, 5, 8, 0, 8]] as const
    const left = [[-5, 8, -7, 3, -3.4, -1], [-6, -4, -5, -11, 0, -14]] as const
    brush.outline([0, -14], ...right, ...left).fill('#D9A441').ink(1.3)
    brush.box(-2, -16, 4, 3, 1.2).fill(PAL.red)
  },
  flag(brush, { tint = PAL.gold }) {
    brush.line([0, 8], [0, -18]).stroke(HANDLE, 1.8)
    brush.outline([0, -18], [10, -15], [10, -3], [0, -5]).fill(tint).ink(1.1)
  },
})

/** A point on a circle about the hand, at an angle in half turns. */
function around(r: number, angle: number): [x: number, y: number] {
  return [r * Math.cos(angle * Math.PI), r * Math.sin(angle * Math.PI)]
}

/**
 * Draws a weapon that points up, with its grip at the origin. A type that nobody forges draws nothing.
 * Its tier goes from 0, iron, to 7, divine; without one it is of steel.
 */
export function drawWeapon(ctx: CanvasRenderingContext2D, type: string, s: number, tint?: string, tier?: number): void {
  const draw = weapons[type]
  if (!draw) return
  kept(ctx, () => {
    ctx.lineJoin = 'round'
    ctx.lineCap = 'round'
    ctx.rotate(tilts[type] ?? 0)
    draw(new Brush(ctx, s), { ...forged(tier), tint: color(tint) })
  })
}

function forged(tier = 2): Colors {
  if (tier >= 6) return metals.divine
  if (tier >= 4) return metals.gilt
  return tier >= 2 ? metals.steel : metals.iron
}
