import type { PassiveEffect } from '../../../data/skills'
import { PAL } from '../../palette'
import { DYES } from '../colors'
import { faint, fill, type Glyph, line } from '../glyph'
import { arc, bulb, crescent, disc, rays, shield } from '../shapes'

const STAR = '#FFFFFF'

/** The passives of pets, by what they do: the basic and the advanced one share a picture. */
export const mechanismGlyphs = (): { [effect in PassiveEffect]: Glyph } => ({
  // A barbell.
  physMul: [line('M16 28H40', 4), fill([disc(14, 28, 5.5), disc(42, 28, 5.5)]), line('M14 20V36M42 20V36', 3)],
  // The glint of a deadly blow.
  critAdd: [fill('M28 9Q30 24 45 28Q30 32 28 47Q26 32 11 28Q26 24 28 9Z'), fill(disc(28, 28, 4), DYES.ember)],
  // A heart of magic.
  magicMul: [
    fill('M28 44C10 30 14 14 24 16C28 17 28 21 28 22C28 21 28 17 32 16C42 14 46 30 28 44Z'),
    line(arc(28, 27, 15, -0.5, 2.6), 1.6),
  ],
  // A clover with four leaves.
  critResist: [
    fill([disc(21, 21, 7.5), disc(35, 21, 7.5), disc(21, 35, 7.5), disc(35, 35, 7.5)]),
    line('M28 28Q34 38 40 46', 2.2),
  ],
  // A circle that renews itself.
  regen: [
    line([arc(28, 28, 14, 0.5, 2.6), arc(28, 28, 14, 3.64, 5.75)], 3),
    line('M37 40 44 44 38 49M19 16 12 12 18 7', 3),
  ],
  // A blow that comes back.
  counter: line('M10 34H34V26L46 38 34 50V42H10ZM14 24H40', 3.2),
  // An arrow and its speed.
  spdMul: [line('M8 20H34M12 28H38M8 36H30', 3), fill('M34 12 48 28 34 44 38 28Z')],
  // Light that rises.
  revive: [
    line('M28 50V18', 3),
    faint(0.65, line('M20 46V26M36 46V26', 2)),
    fill('M28 6 31 12 28 16 25 12Z', STAR),
    line(arc(28, 48, 16, 3.5, 5.9), 2.2),
  ],
  // A round shield with a plus.
  hpMul: [line('M28 8Q44 12 44 26Q44 42 28 50Q12 42 12 26Q12 12 28 8Z', 2.6), line('M28 16V42M18 26H38', 3.4)],
  // Crossed swords.
  atkMul: [line('M13 13 43 43M43 13 13 43', 3), line('M10 16 16 10M40 10 46 16M10 40 16 46M40 46 46 40', 2.4)],
  // A battlement.
  defMul: [line('M12 44V20H19V26H24V20H32V26H37V20H44V44Z', 2.6), line('M12 34H44', 2)],
  // Waves that spread and fade.
  sprMul: [
    line(arc(28, 28, 7, -0.6, 3.74), 2.6),
    faint(0.72, line(arc(28, 28, 14, -0.6, 3.74), 1.9)),
    faint(0.44, line(arc(28, 28, 21, -0.6, 3.74), 1.2)),
    fill(disc(28, 28, 2.6)),
  ],
  // An arrow in its target.
  hitAdd: [
    line([arc(30, 30, 14), arc(30, 30, 7.5)], 2.4),
    fill(disc(30, 30, 2.2)),
    line('M8 52 27 33M14 50 8 52 10 46', 2.8),
  ],
  // A feather.
  dodgeAdd: [
    line('M12 46Q20 24 44 10', 2.8),
    line(
      [0.2, 0.38, 0.56, 0.74].map((at) => `M${12 + 32 * at} ${46 - 36 * at}q8 2 12 9`),
      1.8,
    ),
  ],
  // An orb with a rune.
  mpMul: [line(arc(28, 30, 15), 2.4), line('M28 20V40M21 25H35M21 35H35', 2.2)],
  // A ring of thorns.
  thorns: line([arc(28, 28, 10), rays(28, 28, 11, 19)], 2.4),
  // Fangs and a drop of blood.
  leech: [line('M14 10Q16 30 24 44M38 14Q36 30 30 42', 2.8), fill('M30 46C24 52 34 56 30 48Z')],
  // A blade stopped by a shield.
  parry: [line('M16 12H40V30Q40 42 28 48Q16 42 16 30Z', 2.6), line('M10 48 46 8', 3)],
  // The moon with stars.
  nightMul: [
    fill(crescent(28, [26, 14, 0.9, 5.4], [31, 12, 5.1, 1.2])),
    fill([disc(42, 14, 2.4), disc(46, 24, 1.6)], STAR),
  ],
  // An exorcist's bell.
  darkMul: [line(['M28 8V18M18 18H38L36 36Q28 44 20 36Z', arc(28, 48, 4)], 2.6), line('M22 26 34 30M34 26 22 30', 2)],
  // A hammer that breaks armour.
  defPen: [
    line('M20 10H38L42 20 34 24 36 34H22L24 24 16 20Z', 2.8),
    line('M29 34V50', 3),
    line('M20 42 26 40M38 44 32 42', 1.8),
  ],
  // A lance through a spell.
  sprPen: [line(arc(30, 30, 14), 2.6), line('M8 52 44 16', 3), line('M40 12H48V20', 2.2)],
  // The first thunderclap.
  firstTurn: line('M32 6 16 30 26 30 20 50 42 24 31 24 38 6Z', 2.6),
  // The moon swallows a soul.
  killHeal: [fill(crescent(28, [28, 15, 1.1, 5.2], [34, 12, 4.9, 1.5])), fill(disc(42, 12, 2.2), STAR)],
})

/** The passives of the hero, by their ids. */
export const heroPassiveGlyphs = (): { [skill: string]: Glyph } => ({
  // A heart and its pulse.
  ph_hp: [fill(bulb(44, [18, 32], [14, 14], 24)), line('M18 30H24L27 24 31 35 34 30H40', 2.2, PAL.white)],
  // A spear.
  ph_atk: [line('M12 44 36 20', 3), fill('M33 10H47V24L36 20Z'), line('M12 32 20 40', 2.4)],
  // A shield of stone.
  ph_def: [line(shield(32), 2.6), line('M12 22H44M12 32H44M20 22V32M36 32V42M28 32V42', 1.8)],
  // A mind that shines.
  ph_spr: [line(arc(28, 28, 11), 2.4), fill(disc(28, 28, 4)), line('M28 8V13M46 28H41M28 48V43M10 28H15', 2)],
  // Gusts of wind.
  ph_spd: line('M8 20H34Q42 20 42 27Q42 34 34 34H24M8 42H30Q37 42 37 46M8 12H26', 2.6),
})
