import { PAL } from '../../palette'
import { DYES, white } from '../colors'
import { fill, line, solid } from '../glyph'
import { arc, box, bulb, disc, loop, oval, type Shape, swell } from '../shapes'

const { ink, ink2, gold, red, red2, blue, stone, cloud } = PAL
const { shoot } = DYES
const { PI } = Math

/** Six sects, each with its own theme: fire, the underworld, silk, heaven's weapons, long life, blossoms and needles. */
export const lastSects = () => ({
  // 焚天真火: three tongues of heavenly fire.
  swzh: [fill([flame(14, 24, 5), flame(28, 16, 7), flame(42, 24, 5)]), line(swell(8, 48, 42), 2.4)],
  // 飞沙裂石: a rock splits in a swirl of sand.
  fszs: [
    solid('M14 24 24 14 38 16 44 28 40 42 24 44 12 34Z', stone),
    line('M28 16 24 28 32 34 28 44', 2, ink),
    line([arc(12, 44, 6, PI, 1.9 * PI), arc(44, 44, 6, 1.1 * PI, 2 * PI)], 2.2),
  ],
  // 炎魔震怒: a fire demon's head.
  mwhs: [
    fill('M28 12C40 22 44 30 40 40C36 48 20 48 16 40C12 30 16 22 28 12Z'),
    fill('M16 22Q6 14 10 5Q17 11 20 17ZM40 22Q50 14 46 5Q39 11 36 17Z', red2),
    fill([disc(23, 31, 3), disc(33, 31, 3)], PAL.white),
  ],
  // 燎原烈焰: a prairie burns.
  hyshao: [
    fill('M28 6C36 16 38 24 34 32H22C18 24 20 16 28 6Z'),
    fill(bulb(20, [4, 26], [4, 30], 32), gold),
    line([swell(6, 50, 40), 'M10 47 16 45M24 48 32 46M38 48 46 45'], 2.2),
  ],

  // 幽冥判令: the judge's tablet and his red brush.
  yll: [
    solid(box(10, 10, 26, 36, 3), '#E8E2CE'),
    line('M16 18H30M16 25H30', 1.8, ink2),
    line('M28 40Q36 30 46 14', 3, red),
    line('M46 14 50 8', 2, ink),
  ],
  // 腐骨瘴: bubbles of miasma.
  sfd: [
    line([arc(20, 20, 9), arc(36, 28, 12), arc(21, 41, 6)], 2.4),
    fill([disc(33, 25, 2.4), disc(40, 32, 2), disc(17, 17, 2)]),
  ],
  // 鬼目通幽: a ghost's eye.
  ymgy: [solid(eye(28, 18), cloud), fill(oval(28, 28, 7, 9)), fill(oval(28, 28, 2.2, 6), ink)],
  // 噬魂爪: a claw snatches a soul.
  gouhun: [
    line('M16 8Q20 24 16 36M28 6Q32 24 28 38M40 10Q42 24 38 34', 3),
    line(arc(28, 44, 6, 0.2 * PI, 1.6 * PI), 2, cloud),
    fill(disc(28, 46, 2.2), cloud),
  ],

  // 缠魂丝: a heart bound with threads.
  hqmm: [fill(bulb(36, [14, 26], [10, 12], 20)), line('M10 16Q28 30 46 12M10 34Q28 22 46 38', 1.8, ink2)],
  // 汲魂术: souls are drawn in.
  ghsp: [
    line('M10 12Q28 20 44 12M12 30Q28 24 44 30', 2.6),
    fill('M14 44H42L28 28Z'),
    fill([disc(36, 16, 2), disc(40, 26, 2), disc(18, 22, 2)], cloud),
  ],
  // 千丝乱舞: threads whirl in the air.
  pswu: line('M8 16c16-8 24 8 40 0M8 28c16-8 24 8 40 0M8 40c16-8 24 8 40 0', 2.2),
  // 千丝结网: a web, wider than the icon's ring.
  qingwang: line(['M0 28H56M28 0V56M8 8 48 48M48 8 8 48', arc(28, 28, 9), arc(28, 28, 17)], 2),

  // 雷枪贯日: a thunder spear.
  tlz: [line('M10 46 38 18', 3.2), fill('M34 8H48V22L38 18Z'), line('M20 34 26 40M26 32 32 38', 2)],
  // 九霄落雷: a bolt out of the clouds.
  wlhd: [
    fill('M34 8 20 30 29 30 22 48 42 24 32 24 41 8Z'),
    line([arc(13, 13, 7, 0.85 * PI, 1.95 * PI), arc(46, 42, 6, 0.15 * PI, 1.25 * PI)], 2.4),
  ],
  // 定妖印: the stamp of a red seal.
  zhenyao: [solid(box(12, 12, 32, 32, 4), red), line('M20 20H36M28 20V36M22 36H34', 2.4, cloud)],
  // 浩然天罡: a war banner.
  tgbz: [line('M16 6V50', 2.6, ink2), solid('M16 10 44 14 40 24 44 34 16 38Z')],

  // 逆转乾坤: Yin and yang.
  ryqk: [
    fill(disc(28, 28, 16), cloud),
    fill(arc(28, 28, 16, 0.5 * PI, 1.5 * PI)),
    fill(arc(28, 20, 8, -0.5 * PI, 0.5 * PI)),
    fill(arc(28, 36, 8, 0.5 * PI, 1.5 * PI), cloud),
    fill(disc(28, 20, 3), cloud),
    fill(disc(28, 36, 3)),
    line(arc(28, 28, 16), 2.4),
  ],
  // 甘泉诀: a spring wells out of the rock.
  smzq: [
    solid('M10 38 20 26 34 26 46 38Z', stone),
    line('M22 22Q20 14 26 8M30 22Q32 14 28 10', 2.4),
    fill([disc(24, 17, 2), disc(30, 15, 2)]),
    line(swell(14, 42, 46), 2.2),
  ],
  // 疏影剑法: two strokes of the sword, beside a bamboo.
  yyjf: [
    line('M40 50Q42 28 38 8', 2.6, shoot),
    line('M39 36 47 32M40 22 48 18', 2, shoot),
    line('M8 46 32 22M12 50 28 34', 2.6),
  ],
  // 长生仙果: a peach of long life.
  rsdg: [
    solid(bulb(20, [16, 22], [16, 40], 46), '#F2A0A0'),
    line('M28 20Q26 12 30 6', 2, DYES.twig),
    line(loop(38, 12, 5, 2.4, -0.6), 2.2, shoot),
    fill(disc(21, 32, 3.4), white(0.45)),
  ],

  // 飞花逐雨: rain chases the blossoms.
  mthy: [fill([blossom(16, 18), blossom(30, 12), blossom(40, 22)]), line('M14 32l-2 8M26 34l-2 8M38 34l-2 8', 2, blue)],
  // 回眸摄心: an eye with a heart in it.
  yxqc: [solid(eye(26, 16), cloud), fill(bulb(34, [8, 27], [5, 19], 24), red)],
  // 弱柳扶风: a willow bends in the breeze.
  cckl: [
    line('M14 8Q24 26 20 48', 2.4, shoot),
    line('M20 18Q26 14 32 24M21 28Q27 24 34 34M20 38Q26 34 30 44', 1.8, shoot),
    line('M36 12Q44 16 40 24Q46 28 42 36', 2),
  ],
  // 千机针雨: it rains needles.
  anqi: [
    line('M12 10 8 26M24 6 22 24M36 8V26M46 12 44 28', 2),
    fill([disc(8, 28, 1.8), disc(22, 26, 1.8), disc(36, 28, 1.8), disc(44, 30, 1.8)]),
    line(swell(8, 48, 44), 2.2),
  ],
})

function blossom(x: number, y: number): Shape {
  return [oval(x, y, 5, 2.6, -0.5), oval(x, y, 5, 2.6, 1)]
}

/** A tongue of fire. */
function flame(x: number, y: number, size: number): Shape {
  const tip = y - 2.2 * size
  return `M${x} ${tip}Q${x + size} ${y} ${x} ${y + size}Q${x - size} ${y} ${x} ${tip}Z`
}

function eye(y: number, open: number): Shape {
  return `M8 ${y}Q28 ${y - open} 48 ${y}Q28 ${y + open} 8 ${y}Z`
}
