import { rgba, table } from '../../core'
import { Art } from '../art'
import { PAL } from '../palette'
import { isHex } from '../shading'
import { DYES, darker, lighter, own, white } from './colors'
import { blunt, dashed, fill, type Glyph, line, scaled, solid, turned } from './glyph'
import { knobs } from './motifs'
import { arc, around, box, disc, oval } from './shapes'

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

/** Three forms of one piece: plain, refined from tier 2 on, divine from tier 5 on. */
function forms(plain: Glyph, refined: Glyph, divine: Glyph): (id: string) => Glyph {
  return (id) => {
    const { tier, artifact } = eqInfo(id)
    return artifact || tier >= 5 ? divine : tier >= 2 ? refined : plain
  }
}

/** Weapon templates carry their type in place of a colour. Their ornaments look like what they sit on. */
const ORNAMENTS = table({ staff: '#6E4B2C', fan: PAL.ink, whip: '#5B3A22' })

export function weapon(id: string): Glyph {
  const { tier, artifact, wtype } = eqInfo(id)
  const halo = dashed(3.5, 2.5, blunt(line(disc(0, -13, 13.5), 1.2, rgba(PAL.gold, 0.6))))
  const arm: Glyph = (ctx, asked) => Art.drawWeapon(ctx, wtype, 1, isHex(asked) ? asked : ORNAMENTS[wtype], tier)
  // All others are held at their lower end, a bow in its middle.
  const whole = wtype === 'bow' ? turned(-7, -10.5, 0, arm) : arm
  const gem = [
    solid('M12 8 17 13 12 18 7 13Z', artifact ? PAL.gold : PAL.jade, 1.2),
    fill(disc(11, 12, 1.2), white(0.6)),
  ]
  return [
    turned(28, 43.68, 0, scaled(1.5, [artifact ? halo : [], whole])),
    tier >= 4 ? gem : [],
    artifact ? solid('M20 8 24 12 20 16 16 12Z', PAL.gold2, 1.1) : [],
  ]
}

const robe: Glyph = [
  solid('M15 16Q28 12 41 16Q45 26 43 44H13Q11 26 15 16Z'),
  line('M20 30 28 15 36 30', 1.6, darker(0.3)),
  fill(box(13, 32, 30, 5), darker(0.35)),
  line('M26 32V37M30 32V37', 1.3, PAL.gold),
]

const cuirass: Glyph = [
  solid('M14 14H42L46 30 38 34V46H18V34L10 30Z'),
  fill('M28 14 34 20 28 34 22 20Z', lighter(0.3)),
  line('M15 30H41', 1.6, PAL.gold),
]

const rivetedArmour: Glyph = [
  cuirass,
  [disc(13, 17, 1.7), disc(43, 17, 1.7), disc(13, 27, 1.7), disc(43, 27, 1.7)].map((rivet) =>
    fill(rivet, darker(0.35)),
  ),
]

/** Armour with gilt edges and a mirror over the heart. */
const mirrorArmour: Glyph = [
  cuirass,
  line('M14 14H42M9 30 18 34M47 30 38 34', 2, PAL.gold),
  solid('M28 22 34 28 28 38 22 28Z', PAL.gold, 1.4, PAL.gold2),
  fill(disc(26, 26, 1.8), white(0.5)),
]

const cap: Glyph = [
  solid('M13 36Q12 20 28 18Q44 20 43 36Z'),
  solid(box(11, 34, 34, 6), darker(0.25), 1.4),
  line('M20 20Q18 28 19 34M36 20Q38 28 37 34', 1.4, darker(0.3)),
]

const helmet = (knob: number): Glyph => [
  solid('M11 30A17 17 0 0 1 45 30V40H11Z'),
  fill('M11 30A17 17 0 0 1 45 30Z', darker(0.25)),
  fill(disc(28, 14, knob), PAL.gold),
  fill(box(8, 38, 40, 5), PAL.gold),
]

const wingedHelmet: Glyph = [
  solid('M13 30Q3 24 7 11Q11 20 17 26ZM43 30Q53 24 49 11Q45 20 39 26Z', PAL.gold, 1.3),
  helmet(5),
]

const shoe: Glyph = [
  solid('M17 20Q16 14 26 14Q32 14 32 24Q44 28 45 36Q46 45 40 45H17Q14 34 17 20Z'),
  fill(box(16, 40, 30, 5), darker(0.3)),
]

const straps = line('M17 22H30M17 30H30', 1.6, darker(0.3))

const warBoot: Glyph = [solid('M16 12H30L31 34 46 36V45H16Z'), straps]

/** A shoe with an upturned toe, which treads on swirls of cloud. */
const cloudShoe: Glyph = [
  solid('M16 12H30L31 32Q40 30 46 26Q49 34 46 40V45H16Z'),
  straps,
  line(arc(22, 39, 3.4, 0.6, 5.6), 1.6, PAL.gold),
  line(arc(33, 41, 2.6, 0.6, 5.6), 1.6, PAL.gold),
]

const beads: Glyph = [
  blunt(line(arc(28, 22, 14, 0.12 * Math.PI, 0.88 * Math.PI), 2.2, DYES.twig)),
  knobs(own, 2.8, 1.2, ...[0.22, 0.36, 0.5, 0.64, 0.78].map((turn) => around(28, 22, 14, turn * Math.PI))),
]

const chain = (width: number) => blunt(line(arc(28, 26, 15, 0.1 * Math.PI, 0.9 * Math.PI), width, PAL.gold))

const pendant = (half: number): Glyph => [
  solid(`M28 34 ${28 + half} 44 28 52 ${28 - half} 44Z`, own, 1.8),
  fill('M24 41 28 46 26 48Z', white(0.5)),
]

const goldChain: Glyph = [chain(3), pendant(8)]
const haloChain: Glyph = [chain(3.4), line(oval(28, 42, 13, 5), 1.6, rgba(PAL.gold, 0.55)), pendant(9)]

export const equipment = {
  weapon,
  armor: forms(robe, rivetedArmour, mirrorArmour),
  helm: forms(cap, helmet(4), wingedHelmet),
  boot: forms(shoe, warBoot, cloudShoe),
  neck: forms(beads, goldChain, haloChain),
}
