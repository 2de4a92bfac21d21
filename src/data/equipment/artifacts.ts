/*
 * Turns a hand-written table into templates at one shared level, through `weapon` for arms and
 * `piece` for the rest. Both hand their row to `eq` under an id that starts with `sp_`.
 * `equipTier` finds no tier in such an id, so the `artifact` flag is what makes `eq` choose
 * quality 4 instead of 0.
 */
import type { EquipSlot, WeaponType } from '../words'
import { type EquipLook, type EquipmentTemplate, eq } from './template'

type Stats = EquipmentTemplate['stats']

/**
 * Between two ordinary tiers, which begin at 50 and 60.
 */
const LV = 55

/**
 * The type makes the id, as in `sp_bow`, so a second artifact bow would take the same id. It also
 * fills the colour field.
 */
const weapon = (wtype: WeaponType, name: string, stats: Stats, desc: string): EquipmentTemplate =>
  eq(`sp_${wtype}`, name, 'weapon', LV, stats, 18000, 'weapon', wtype, { wtype, desc, artifact: true })

/**
 * `hue` colours both the icon and the worn look. With a null `look`, as for the necklace, the
 * spread adds nothing and the template has no `look` key.
 */
const piece = (
  slot: EquipSlot,
  name: string,
  price: number,
  stats: Stats,
  hue: string,
  look: EquipLook | null,
  desc: string,
): EquipmentTemplate =>
  eq(`sp_${slot}`, name, slot, LV, stats, price, slot, hue, {
    desc,
    artifact: true,
    ...(look && { look: { ...look, hue } }),
  })

// biome-ignore format: table
/** The twelve pieces with a story. Nobody forges them, and they carry no random lines. */
export const ARTIFACTS: readonly EquipmentTemplate[] = [
  weapon('blade',  '青龙裂空刀',    { atk: 110, spr: 24 }, '龙王抽出自己的一根肋骨锻成此刀，出鞘时天边总要裂开一线云。'),
  weapon('staff',  '如意金箍杖·真', { atk: 100, spr: 36 }, '重一万三千五百斤，却肯缩成绣花针，藏进它认下的主人耳中。'),
  weapon('sword',  '太虚剑·裂',     { atk: 116, spr: 20 }, '剑身天生一道裂纹，凑近了看，裂纹里是另一片星空。'),
  weapon('fan',    '九天玄风扇·罡', { atk: 92, spr: 40 },  '嫦娥奔月那夜，托着她的便是这把扇子底下的风，扇骨上的霜至今未化。'),
  weapon('claw',   '幽冥修罗爪·灭', { atk: 120, spr: 16 }, '阎罗王勾名用朱笔，拘魂用的便是这五根指爪。'),
  weapon('bow',    '后羿射日弓·煌', { atk: 124, spr: 18 }, '九个太阳落尽之后，弓弦上还留着余温，雪天里握着也暖手。'),
  weapon('hammer', '雷神万钧锤·怒', { atk: 108, spr: 30 }, '雷神盛怒时脱手坠下的那一柄，大雁塔院里的古井便是它砸出来的。'),
  weapon('axe',    '盘古开天斧·裂', { atk: 122, spr: 14 }, '混沌初开的那一下崩去了半边斧刃，剩下的半边仍没有劈不开的东西。'),

  piece('armor', '天罡战甲·煌',   20000, { def: 88, hp: 560 }, '#7FD0FF', { robeStyle: 'jinzhuang' }, '三十六片甲叶各应一颗天罡星，入夜便随北斗缓缓转动。'),
  piece('helm',  '凤翅紫金冠·圣', 16000, { def: 40, mp: 220 }, '#FFE070', { hatStyle: 'daoguan' },    '冠上双翅取自浴火归来的凤凰，大敌当前时会自行张开。'),
  piece('boot',  '惊鸿履·极',     16000, { spd: 42, def: 22 }, '#BFE4FF', { boots: 'zhanyu' },        '踏水而过，涟漪还没荡开，岸上的人只当飞过了一只鸿雁。'),
  piece('neck',  '七宝玲珑链·耀', 16000, { spr: 58, hp: 300 }, '#FF9AD0', null,                       '七颗宝珠各记着一位旧主的名字，夜深人静时轮流亮起。'),
]
