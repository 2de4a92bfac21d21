import { PAL } from '../../palette'
import { DYES, white } from '../colors'
import { fill, type Glyph, line, solid, turned } from '../glyph'
import { arc, beads, box, bulb, crescent, disc, loop, oval, rays, ripple, type Shape, swell } from '../shapes'

const { ink, ink2, gold, gold2, red, cloud } = PAL
const { paper, shoot } = DYES
const { PI } = Math

/** Six sects, each with its own theme: blades, water, talismans, the temple, the lotus, beasts. */
export const firstSects = () => ({
  // 破阵连斩: a cut through the enemy's line.
  hsqj: [line('M14 12V32M26 12V32M38 12V32', 3, ink2), line('M8 44 44 10', 3.4), line('M14 50 48 18', 2.2)],
  // 蓄锐重斩: a heavy blade that throws sparks.
  hfrz: [
    solid('M28 16 36 24 31 40 25 40 20 24Z'),
    line('M28 40V47', 3, ink2),
    line('M38 6 44 12M44 6 38 12M12 10 18 16M18 10 12 16', 2, PAL.white),
  ],
  // 燃血狂击: bloody claw marks.
  pxkbg: [line('M14 12Q26 24 22 42M30 10Q40 26 36 44', 3.4), fill([disc(44, 20, 3), disc(12, 46, 2.6)])],
  // 刀荡八方: gusts in all eight directions.
  shzf: [line(rays(28, 28, 8, 21, PI / 8), 2.8), fill(disc(28, 28, 5))],

  // 沧海覆雨: a cloud pours its rain into the sea.
  ljyj: [
    fill([disc(20, 16, 8), disc(30, 12, 9), disc(39, 17, 7)]),
    line('M14 27 11 37M24 27 21 39M34 27 31 37M42 27 39 39', 2.2),
    line(ripple(10, 45, 4), 2.4),
  ],
  // 怒涛击: a breaker curls over.
  longteng: [
    line('M8 44Q14 30 24 26', 3.2),
    line(arc(30, 22, 9, 0.7 * PI, 2.1 * PI), 3.2),
    line(swell(12, 46, 50), 2.2),
    fill(disc(41, 13, 3)),
  ],
  // 破禁咒: a charm torn in two.
  jf: turned(0, 0, -0.08, [
    solid('M17 8 26 8 24 24 29 28 25 48 17 48Z', paper, 2, red),
    solid('M31 8 39 8 35 26 40 30 37 48 31 48Z', paper, 2, red),
  ]),
  // 沧渊怒涛: a wave like a tower.
  njbz: [
    fill('M6 44Q12 18 26 14Q22 28 28 32Q40 24 50 36V44Z'),
    line(arc(26, 15, 4, PI, 2.3 * PI), 2.2, PAL.white),
    line(swell(8, 48, 50), 2.4),
  ],

  // 拘灵符: a ring closes around the talisman.
  dsf: [
    talisman(0.1, 20, 12, 30, 'M24 20H32M28 24V36'),
    line([arc(28, 30, 21, 0.4, 2.7), arc(28, 30, 21, 3.6, 5.9)], 2.6),
  ],
  // 沉梦符: sleep under the moon.
  cmf: [talisman(-0.08, 17, 8, 34, 'M21 16H29M21 34H29'), fill(crescent(36, [38, 8, 0.9, 5.2], [42, 6, 5.0, 1.4]))],
  // 掣雷咒: the talisman calls a bolt.
  wlz: [talisman(0.06, 12, 10, 34, 'M16 18H24M16 26H24M16 34H24'), fill('M42 6 32 26 39 26 33 46 46 24 39 24 45 6Z')],
  // 雷狱天阵: the dome of heaven rains bolts.
  sjbl: [
    line(arc(28, 42, 20, PI, 2 * PI), 2.6),
    fill([smallBolt(18, 26), smallBolt(28, 20), smallBolt(38, 26)]),
    line('M10 48H46', 2.4),
  ],

  // 梵音涤魂: a temple bell rings.
  jjyy: [
    solid('M21 12Q35 12 35 26L39 33H17L21 26Z', gold),
    fill(disc(28, 37, 3), gold2),
    line([arc(13, 28, 8, -0.9, 0.9), arc(43, 28, 8, PI - 0.9, PI + 0.9)], 2.2),
  ],
  // 疗伤术: a dressing, and the mark of healing.
  tuina: [
    solid(arc(24, 32, 12), cloud),
    line(arc(24, 32, 7), 1.8, ink2),
    line('M32 36Q40 32 46 40', 2.6),
    fill('M40 8h4v12h-4zM36 12h12v4h-12z'),
  ],
  // 罗汉金身: a saint in his halo.
  jght: [
    line(arc(28, 25, 16), 2.2, gold),
    fill([disc(28, 20, 6), 'M16 44Q16 28 28 28Q40 28 40 44Z']),
    line('M21 38H35', 1.6, gold),
  ],
  // 佛光普济: a sun over the clouds.
  wlfz: [
    line(rays(28, 20, 9, 19), 2.2),
    solid(arc(28, 20, 8), gold, 1.6),
    line([arc(20, 45, 8, 1.15 * PI, 1.95 * PI), arc(36, 45, 8, 1.05 * PI, 1.85 * PI)], 2.2),
  ],

  // 甘露普洒: a willow twig sprinkles dew.
  pdzs: [
    line('M12 46Q22 24 40 12', 2.4, shoot),
    fill([oval(24, 26, 5, 2.4, -0.7), oval(32, 20, 5, 2.4, -0.7), oval(38, 15, 5, 2.4, -0.7)], shoot),
    fill([disc(18, 36, 2.6), disc(30, 34, 2.6), disc(40, 30, 2.6)]),
  ],
  // 束灵咒: rings bind a spirit's pearl.
  jgzhou: [
    fill(disc(28, 28, 8)),
    fill(disc(25, 25, 2.4), PAL.white),
    line([loop(28, 28, 18, 7, 0.5), loop(28, 28, 18, 7, -0.6)], 2.4),
  ],
  // 净世莲露: a lotus bud under a drop of dew.
  ylgl: [
    fill('M28 18Q18 30 28 38Q38 30 28 18Z'),
    line('M16 38Q22 30 28 36Q34 30 40 38', 2.2),
    fill(disc(28, 11, 3.2), PAL.white),
  ],
  // 玉露凝辉: a gleaming drop of jade.
  jxps: [
    solid(bulb(14, [12, 30], [12, 38], 42)),
    fill(disc(23, 30, 3), white(0.5)),
    line('M42 8V16M38 12H46', 2, gold),
  ],

  // 鹰隼连环: a falcon's talons.
  yingji: [
    line('M12 10Q26 20 20 34Q22 40 18 44M24 8Q36 20 30 36Q32 42 28 46', 2.8),
    line('M36 12Q44 22 40 34', 2),
    line('M40 44H48M38 50H48', 1.8, ink2),
  ],
  // 猛狮扑: a lion's paw.
  shibo: [
    fill(oval(26, 32, 11, 9)),
    fill([disc(13, 20, 4), disc(22, 14, 4.2), disc(32, 14, 4.2), disc(41, 20, 4)]),
    line(arc(26, 32, 11), 1.8, ink),
    line('M44 40 50 44M42 48 49 50', 2, ink2),
  ],
  // 化象术: an elephant.
  xx: [
    fill(disc(36, 18, 8)),
    line('M40 24Q40 36 32 38', 3),
    line('M30 24Q20 28 18 40', 2.6),
    fill(disc(38, 16, 1.6), PAL.white),
    line('M12 48H48', 2, ink2),
  ],
  // 兽王怒吼: a lion roars.
  shizihou: [
    fill(disc(24, 26, 10)),
    fill(beads(24, 26, 13, 3)),
    fill([disc(21, 24, 1.6), disc(27, 24, 1.6)], ink),
    line([arc(38, 26, 6, -0.8, 0.8), arc(40, 26, 11, -0.7, 0.7), arc(42, 26, 16, -0.6, 0.6)], 2.2),
  ],
})

function smallBolt(x: number, y: number): Shape {
  return `M${x + 3} ${y - 6}l-5 10h4l-3 6 6-9h-4l3-7z`
}

/** A strip of paper with red script. */
function talisman(turn: number, x: number, y: number, height: number, script: Shape): Glyph {
  return turned(0, 0, turn, [solid(box(x, y, 16, height, 2), paper, 1.8), line(script, 2, red)])
}
