import { shade, table } from '../../../core'
import { PAL } from '../../palette'
import { arc, type Brush, pair } from '../brush'
import type { HatStyle } from './look'
import type { HumanPose } from './pose'

export const HATS: HatStyle[] = ['none', 'daoguan', 'wujin', 'rujin', 'douli', 'sengmao']

// biome-ignore format: a table
const hats: { [style in Exclude<HatStyle, 'none'>]: (brush: Brush, col: string, trim: string) => void } = {
  /** The Taoist's crown. */
  daoguan(brush, col, trim) {
    brush.outline([-8.6, -6], [8.6, -6], [7, -14], [-7, -14]).fill(col).ink(1.2)
    brush.box(-1.4, -15.6, 2.8, 3).flat(trim)
  },
  /** The headscarf of fighters, knotted on top, with two corners that stand up. */
  wujin(brush, col, trim) {
    brush.outline([-9, -5.4], [-7, -10.7, 0, -11.2], [7, -10.7, 9, -5.4], [0, -7.4, -9, -5.4]).fill(col).ink(1.2)
    for (const corner of pair([7.5, -7.6], [12, -12.8], [9.4, -6.8])) brush.outline(...corner).fill(col).ink(1)
    brush.oval(0, -12.4, 3, 2).fill(col).ink(1)
    brush.line([-8.6, -5.4], [0, -7.4, 8.6, -5.4]).stroke(trim, 1.4)
  },
  /** The scholar's square cap. */
  rujin(brush, col, trim) {
    brush.box(-10.4, -13, 20.8, 7.6, 1.6).fill(col).ink(1.2)
    brush.line([-7, -11.4], [0, -13.8], [7, -11.4]).stroke(shade(col, 0.3), 1)
    brush.oval(0, -9.4, 1.4, 1.1).flat(trim)
  },
  /** A wide hat of bamboo against the rain. */
  douli(brush, col, trim) {
    brush.outline([-14.5, -5.5], [-7, -12, 0, -16.5], [7, -12, 14.5, -5.5]).fill(col).ink(1.2)
    brush.oval(0, -5.4, 14.8, 2).fill(shade(col, -0.18)).ink(1)
    brush.oval(0, -16.5, 1.3, 1.1).flat(trim)
  },
  /** The monk's pointed cap, with a jewel in front. */
  sengmao(brush, col, trim) {
    brush.outline(arc(0, -1.8, 9.8, 1.085, 1.23), [-5.2, -12.8, -2.5, -15.5], [-0.6, -17.6, 0, -17.6],
                  [0.6, -17.6, 2.5, -15.5], [5.2, -12.8, 7.3, -8.3], arc(0, -1.8, 9.8, 1.77, 1.915), [0, -6.6, -9.4, -4.4])
    brush.fill(col).ink(1.2)
    brush.line([-8.8, -4.4], [0, -6.6, 8.8, -4.4]).stroke(trim, 1.3)
    brush.oval(0, -10.5, 1.7, 1.9).flat(trim)
    brush.oval(0, -10.5, 1.9).stroke(PAL.ink, 0.8)
  },
}

const known = table(hats)

/** The style of the hat that is worn, if one is. */
export function hatStyle({ hat }: HumanPose): HatStyle | null {
  return hat?.style && hat.style !== 'none' ? hat.style : null
}

/** A style that no hatter knows is the Taoist's crown. */
export function drawHat(brush: Brush, c: HumanPose): void {
  const style = hatStyle(c)
  if (!style) return
  const draw = known[style] ?? hats.daoguan
  draw(brush, c.hat?.col ?? '#2E3B4E', c.trim)
}
