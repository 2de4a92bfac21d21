/*
 * Gives every person of the table a complete look for drawing. The table is built once from a few
 * colours and optional particulars, and a look is finished on request with a figure and a face
 * computed from the hash of the id. Nothing random is involved, so the same id gives the same look
 * each time. The keys of the table also define which person ids exist.
 */
import type { BootStyle, Build, Face, HatStyle, HumanLook, RobeStyle } from '../../art/figures/human/look'
import { hashText } from '../../core'

/**
 * Exceptions to the defaults in artMan. Whatever is left out keeps its default or, for the figure,
 * is computed from the id.
 */
interface Particulars {
  robeStyle?: RobeStyle
  /**
   * Reaches the outfit only together with a hat colour; without one the outfit's hat stays null
   * whatever is set here.
   */
  hatStyle?: HatStyle
  boots?: BootStyle
  skin?: string
  /**
   * Replaces the computed figure as a whole and isn't merged with it: the { hunch: 0.25 } of chen
   * leaves h and w unset.
   */
  build?: Build
}

const skin = '#F6D9B8'

/** Someone's whole look, from a few colours. Without the colour of a hat the head is bare. */
function artMan(
  robe: string,
  robe2: string,
  hairStyle: number,
  hair = '#2E2620',
  hatColor: string | null = null,
  particulars: Particulars = {},
): HumanLook {
  // Kept apart because the same colours go both into the look itself and into its outfit.
  const clothes = { robe, robe2, trim: '#E9B84B', pants: '#3B4A5A' }
  // The particulars are spread last so that they win over the defaults before them. The const
  // assertion keeps 'guangxiu' and 'buxie' as literal types, which would otherwise widen to string
  // and no longer fit the style types.
  const look = {
    ...clothes,
    skin,
    hairStyle,
    hair,
    hatColor,
    robeStyle: 'guangxiu',
    boots: 'buxie',
    ...particulars,
  } as const
  // A hat colour without a style gives a 'daoguan', as for chen; chuan names 'douli' and gets that
  // in his colour.
  const hat = hatColor ? { style: particulars.hatStyle ?? 'daoguan', col: hatColor } : null
  // Style and boots are read back from the merged look, not from the defaults, so that the outfit
  // agrees with it: wu wears 'jinzhuang' and 'zhanyu' in both places.
  return { ...look, outfit: { ...clothes, style: look.robeStyle, cape: null, hat, boots: look.boots } }
}

// biome-ignore format: a table
const LOOKS = {
  //                     robe       its shade     hair          hat
  chen:           artMan('#4E7A46', '#33522E', 4, '#2A3226', '#3E4A32', { skin: '#E7BE93', build: { hunch: 0.25 } }),
  yao:            artMan('#5FB49C', '#3A7A68', 1),
  wu:             artMan('#8A5A2E', '#5E3A1A', 5, '#3A2A18', null, { robeStyle: 'jinzhuang', boots: 'zhanyu', build: { w: 1.15, h: 1.04 } }),
  fu:             artMan('#B04A8A', '#7A2E5E', 3),
  zahuo:          artMan('#7A9A5E', '#4E6A3A', 2, '#2A2218', null, { robeStyle: 'jinzhuang' }),
  kezhan:         artMan('#D8A64A', '#A87A2C', 0, '#000000', null, { build: { w: 1.15, h: 0.96 } }),
  chuan:          artMan('#2E6FA8', '#1E4A75', 2, '#2E2620', '#4A6A8A', { hatStyle: 'douli' }),
  shizhe:         artMan('#6B5B95', '#463A66', 4, '#241E30', '#3E3550'),
  xiaohai:        artMan('#E0688C', '#A84264', 3, '#2A1E24', null, { robeStyle: 'jinzhuang', skin: '#FBE3C8', build: { kid: true } }),
  xiaoguan:       artMan('#C86A3A', '#8A4222', 1, '#3A2A1E', null, { build: { w: 1.12 } }),
  wang:           artMan('#E0688C', '#A84264', 3, '#2A1E24', null, { robeStyle: 'qunju' }),
  changyao:       artMan('#5FB49C', '#3A7A68', 1),
  changwu:        artMan('#8A5A2E', '#5E3A1A', 5),
  changfu:        artMan('#B04A8A', '#7A2E5E', 3, '#2A1E28', null, { robeStyle: 'qunju' }),
  zhanbu:         artMan('#E0D8C0', '#A8A08C', 4, '#2E2A22', '#8A7A50', { build: { hunch: 0.15 } }),
  changan_kezhan: artMan('#D8A64A', '#A87A2C', 0, '#000000'),
  chuan2:         artMan('#2E6FA8', '#1E4A75', 2, '#2E2620', '#4A6A8A', { hatStyle: 'douli' }),
  zhongkui:       artMan('#2E6FA8', '#1E4A75', 4, '#1A1A1A', '#3A3A3A', { build: { w: 1.18, h: 1.06 } }),
  shizhang:       artMan('#6B5B95', '#463A66', 4, '#241E30', '#3E3550'),
  shangbiao:      artMan('#C8A040', '#8A6A30', 4, '#F0E0C0', '#A08040'),
  lieren:         artMan('#7A2E3A', '#4E1C26', 5, '#3A2A18', null, { robeStyle: 'lieshu', boots: 'bangtui' }),
  qiaofu:         artMan('#4E7A46', '#33522E', 4, '#2A3226', null, { robeStyle: 'jinzhuang', boots: 'bangtui' }),
  xianren:        artMan('#D8A64A', '#A87A2C', 0, '#F0E0C0', null, { skin: '#E7BE93', build: { hunch: 0.3, w: 1.08 } }),
  chuanzhang:     artMan('#2E5A78', '#1E3A52', 4, '#3A3A38', '#4A6A8A', { hatStyle: 'douli', build: { hunch: 0.15, w: 1.08 } }),
  guichengxiang:  artMan('#3E8FC8', '#245A88', 4, '#9FE8FF', '#2E6FA8', { build: { hunch: 0.2, w: 1.1 } }),
  longgong_heal:  artMan('#E0A060', '#A86830', 1, '#F0D8B0', null, { build: { kid: true } }),
  panguan:        artMan('#5A4A6E', '#3A2E4E', 4, '#C0B0D0', '#4A3A60'),
  difu_heal:      artMan('#E0C0D8', '#A890A0', 3, '#F0E0E8', null, { robeStyle: 'qunju', build: { hunch: 0.2 } }),
  yufu:           artMan('#3E6FA8', '#244A75', 2, '#CAE0F0'),
  laonong:        artMan('#6E8A3E', '#445A22', 4, '#3A2E18'),
  yujia:          artMan('#4E8AB0', '#2E5A80', 3, '#E0F0FA'),
  caiyao:         artMan('#5FB49C', '#3A7A68', 2, '#E0F0E8'),
  xunhai:         artMan('#3E8FC8', '#245A88', 5, '#9FE8FF', '#2E6FA8'),
  baihei:         artMan('#5A4A6E', '#3A2E4E', 5, '#C0B0D0', '#4A3A60'),
  shusheng:       artMan('#E0D8C0', '#A8A08C', 4, '#2E2A22', '#8A7A50'),
  huajiang:       artMan('#5FA85C', '#3A6A38', 3, '#E0F0E0'),
  taibai:         artMan('#E8E4D0', '#C8C0A0', 4, '#F0E8C0', '#D8C800'),
  tiantong:       artMan('#8FB8E8', '#5A8AC8', 0, '#F0E0C0'),
  tianwu:         artMan('#C8A24A', '#8A6A2E', 5, '#F0E8C0', '#D8C800'),
  tianfu:         artMan('#B08AC8', '#7A5A98', 3, '#F0E8F8'),
  tianzahuo:      artMan('#9AC8E8', '#5E88A8', 1, '#F0F0E0'),
  wangmu:         artMan('#E0B0D0', '#B070A0', 3, '#F0D8E8', '#D8A0C0'),
  yunv:           artMan('#C8D8F0', '#90A8D0', 3, '#F0E8F8'),
  yaoweng:        artMan('#D8E4F0', '#A8B8D0', 0, '#E8E8F0'),
  zunzhe:         artMan('#C8A060', '#8A6A30', 4, '#F0E0C0', '#A08040'),
  shouta_seng:    artMan('#A0A0A0', '#707070', 1, '#E0E0E0'),
  tawu:           artMan('#8A7A5A', '#5A4A34', 4, '#E8E0C8', '#6A5A3A'),
  xianghuo:       artMan('#9A8A6A', '#6A5A44', 2, '#4A4034'),
  shaonian:       artMan('#3E6FA8', '#244A75', 2, '#CAE0F0'),
  liehu2:         artMan('#7A2E3A', '#4E1C26', 4, '#3A2E18'),
  baiful:         artMan('#8A4A2E', '#5E2E1A', 5, '#2A1E14', '#6A3A22'),
  huatong:        artMan('#5FA85C', '#3A6A38', 3, '#E0F0E0'),
  xunjing:        artMan('#3E8FC8', '#245A88', 5, '#9FE8FF', '#2E6FA8'),
  wuchang2:       artMan('#5A4A6E', '#3A2E4E', 5, '#C0B0D0', '#4A3A60'),
  xiannv:         artMan('#E0B0D0', '#B070A0', 3, '#F0D8E8', '#D8A0C0'),
  luwu:           artMan('#D8E8F0', '#9AB8CE', 5, '#E8F4FA', '#B8D0E0'),
  kunlun_yi:      artMan('#E8F0F8', '#B8CCDE', 3, '#F4FAFF', '#D8E6F2'),
  xizhang:        artMan('#C8A24A', '#8A6A30', 1, '#E7BE93', '#A08040'),
  yujiang:        artMan('#3E6FA8', '#244A75', 5, '#9FC8E8', '#2E5A88'),
  zhouling:       artMan('#8AD8E0', '#4A98A8', 3, '#D8F4F8', '#5AB8C8'),
  shouwang:       artMan('#B8C8E0', '#7888A8', 1, '#E0E8F8', null, { build: { hunch: 0.25, w: 1.05 } }),
} satisfies { [id: string]: HumanLook }

/**
 * Works because the table is checked with satisfies: an annotation with a string index would lose
 * the single keys. A new key here makes the compiler demand an entry in COMMISSIONS too.
 */
export type PersonId = keyof typeof LOOKS

// Figure and face hang on the id, so a person whose id changes looks like someone else.

function buildOf(id: string): Build {
  const h = hashText(id)
  // Height runs from 0.94 to 1.06 and width from 0.92 to 1.08, in five steps each. A hash of 103
  // gives 103 % 5 = 3, so h is 1.03, and 103 >>> 3 = 12 with 12 % 5 = 2, so w is 1.00. The shift
  // keeps the two from following the same remainder.
  return { h: 0.94 + (h % 5) * 0.03, w: 0.92 + ((h >>> 3) % 5) * 0.04 }
}

function faceOf(id: string): Face {
  const h = hashText(id)
  // Mixes higher bits of the hash into lower ones. After an unsigned shift by 5 at most 27 bits
  // are left, so the result can't be negative and the remainders below stay within 0 to 2.
  const f = (h >>> 5) ^ (h >>> 11)
  // Three variants for each of four features, 81 faces in all, so two people may share one. With a
  // hash of 5000, f is 156 ^ 2 = 158, which gives eyes 2, brow 0, mouth 0 and shape 2.
  return { eyes: f % 3, brow: (f >>> 2) % 3, mouth: (f >>> 4) % 3, shape: (f >>> 6) % 3 }
}

/** How someone looks, with a figure (unless the table gives one) and a face of their own. */
export function lookOf(id: PersonId): HumanLook {
  const look: HumanLook = LOOKS[id]
  // The copy is shallow: the table's entry keeps its own fields, but the outfit inside is the same
  // object for every caller and mustn't be changed.
  return { ...look, build: look.build ?? buildOf(id), face: faceOf(id) }
}
