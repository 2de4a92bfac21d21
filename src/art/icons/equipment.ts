import { rgba, shade, table } from '../../core'
import { Art } from '../art'
import { PAL } from '../palette'
import { isHex } from '../shading'
import type { IconFamily, IconPainter } from './painter'
import { type Pen, white } from './pen'

interface EquipIconInfo {
  /** 0 to 9. */
  tier: number
  artifact: boolean
  /** The weapon type, or the whole id when it names none. */
  wtype: string
}

/** What the id of an equipment template says: `w_bow_5`, `a_3`, `sp_bow`. */
function eqInfo(id: string): EquipIconInfo {
  if (id.startsWith('sp_')) return { tier: 6, artifact: true, wtype: id.slice(3) }
  const [, wtype = id, tier = 0] = /^(?:w_([a-z]+)|[ahbn])_(\d)$/.exec(id) ?? []
  return { tier: Number(tier), artifact: false, wtype }
}

type Draw = (pen: Pen, col: string) => void

/** Three forms of one piece: plain, refined from tier 2 on, divine from tier 5 on. */
function forms(plain: Draw, refined: Draw, divine: Draw): IconPainter {
  return (pen, col, id) => {
    const { tier, artifact } = eqInfo(id)
    const draw = artifact || tier >= 5 ? divine : tier >= 2 ? refined : plain
    draw(pen, col)
  }
}

/** Weapon templates carry their type in place of a colour. Their ornaments look like what they sit on. */
const ORNAMENTS = table({ staff: '#6E4B2C', fan: PAL.ink, whip: '#5B3A22' })

function weapon(pen: Pen, col: string, id: string): void {
  const { tier, artifact, wtype } = eqInfo(id)
  pen.frame(28, 43.68, 0, 1.5, () => {
    if (artifact) pen.circle(0, -13, 13.5).stroke(rgba(PAL.gold, 0.6), 1.2, [3.5, 2.5])
    Art.drawWeapon(pen.ctx, wtype, 1, isHex(col) ? col : ORNAMENTS[wtype], tier)
  })
  if (tier < 4) return
  pen
    .path('M12 8 17 13 12 18 7 13Z')
    .fill(artifact ? PAL.gold : PAL.jade)
    .stroke(PAL.ink, 1.2)
  pen.circle(11, 12, 1.2).fill(white(0.6))
  if (artifact) pen.path('M20 8 24 12 20 16 16 12Z').fill(PAL.gold2).stroke(PAL.ink, 1.1)
}

function robe(pen: Pen, col: string): void {
  pen.path('M15 16Q28 12 41 16Q45 26 43 44H13Q11 26 15 16Z').fill(col).ink(2)
  pen.path('M20 30 28 15 36 30').stroke(shade(col, -0.3), 1.6)
  pen.box(13, 32, 30, 5).fill(shade(col, -0.35))
  pen.path('M26 32V37M30 32V37').stroke(PAL.gold, 1.3)
}

function cuirass(pen: Pen, col: string): void {
  pen.path('M14 14H42L46 30 38 34V46H18V34L10 30Z').fill(col).ink(2)
  pen.path('M28 14 34 20 28 34 22 20Z').fill(shade(col, 0.3))
  pen.path('M15 30H41').stroke(PAL.gold, 1.6)
}

function rivetedArmour(pen: Pen, col: string): void {
  cuirass(pen, col)
  for (const x of [13, 43]) for (const y of [17, 27]) pen.circle(x, y, 1.7).fill(shade(col, -0.35))
}

/** Armour with gilt edges and a mirror over the heart. */
function mirrorArmour(pen: Pen, col: string): void {
  cuirass(pen, col)
  pen.path('M14 14H42M9 30 18 34M47 30 38 34').stroke(PAL.gold, 2)
  pen.path('M28 22 34 28 28 38 22 28Z').fill(PAL.gold).ink(1.4, PAL.gold2)
  pen.circle(26, 26, 1.8).fill(white(0.5))
}

function cap(pen: Pen, col: string): void {
  pen.path('M13 36Q12 20 28 18Q44 20 43 36Z').fill(col).ink(2)
  pen.box(11, 34, 34, 6).fill(shade(col, -0.25)).stroke(PAL.ink, 1.4)
  pen.path('M20 20Q18 28 19 34M36 20Q38 28 37 34').stroke(shade(col, -0.3), 1.4)
}

function helmet(pen: Pen, col: string, knob = 4): void {
  pen.path('M11 30A17 17 0 0 1 45 30V40H11Z').fill(col).ink(2)
  pen.path('M11 30A17 17 0 0 1 45 30Z').fill(shade(col, -0.25))
  pen.circle(28, 14, knob).fill(PAL.gold)
  pen.box(8, 38, 40, 5).fill(PAL.gold)
}

function wingedHelmet(pen: Pen, col: string): void {
  pen.path('M13 30Q3 24 7 11Q11 20 17 26ZM43 30Q53 24 49 11Q45 20 39 26Z').fill(PAL.gold).stroke(PAL.ink, 1.3)
  helmet(pen, col, 5)
}

function shoe(pen: Pen, col: string): void {
  pen.path('M17 20Q16 14 26 14Q32 14 32 24Q44 28 45 36Q46 45 40 45H17Q14 34 17 20Z').fill(col).ink(2)
  pen.box(16, 40, 30, 5).fill(shade(col, -0.3))
}

function straps(pen: Pen, col: string): void {
  pen.path('M17 22H30M17 30H30').stroke(shade(col, -0.3), 1.6)
}

function warBoot(pen: Pen, col: string): void {
  pen.path('M16 12H30L31 34 46 36V45H16Z').fill(col).ink(2)
  straps(pen, col)
}

/** A shoe with an upturned toe, which treads on swirls of cloud. */
function cloudShoe(pen: Pen, col: string): void {
  pen.path('M16 12H30L31 32Q40 30 46 26Q49 34 46 40V45H16Z').fill(col).ink(2)
  straps(pen, col)
  pen.arc(22, 39, 3.4, 0.6, 5.6).stroke(PAL.gold, 1.6)
  pen.arc(33, 41, 2.6, 0.6, 5.6).stroke(PAL.gold, 1.6)
}

function beads(pen: Pen, col: string): void {
  pen.arc(28, 22, 14, 0.12 * Math.PI, 0.88 * Math.PI).stroke('#8A6A3A', 2.2)
  for (let n = 0; n < 5; n++) {
    const angle = (0.22 + 0.14 * n) * Math.PI
    pen
      .circle(28 + 14 * Math.cos(angle), 22 + 14 * Math.sin(angle), 2.8)
      .fill(col)
      .ink(1.2)
  }
}

function chain(pen: Pen, width: number): void {
  pen.arc(28, 26, 15, 0.1 * Math.PI, 0.9 * Math.PI).stroke(PAL.gold, width)
}

function pendant(pen: Pen, col: string, half: number): void {
  pen
    .path(`M28 34 ${28 + half} 44 28 52 ${28 - half} 44Z`)
    .fill(col)
    .ink(1.8)
  pen.path('M24 41 28 46 26 48Z').fill(white(0.5))
}

function goldChain(pen: Pen, col: string): void {
  chain(pen, 3)
  pendant(pen, col, 8)
}

function haloChain(pen: Pen, col: string): void {
  chain(pen, 3.4)
  pen.oval(28, 42, 13, 5).stroke(rgba(PAL.gold, 0.55), 1.6)
  pendant(pen, col, 9)
}

export const equipment = {
  weapon,
  armor: forms(robe, rivetedArmour, mirrorArmour),
  helm: forms(cap, helmet, wingedHelmet),
  boot: forms(shoe, warBoot, cloudShoe),
  neck: forms(beads, goldChain, haloChain),
} satisfies IconFamily
