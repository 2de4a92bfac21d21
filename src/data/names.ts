import { pick } from '../core'

// biome-ignore format: a table
export const NAME1 = [
  '慕容', '东方', '南宫', '西门', '独孤', '上官', '欧阳', '诸葛', '司马', '夏侯',
  '令狐', '轩辕', '百里', '澹台', '公孙', '林', '叶', '苏', '白', '楚',
] as const
// biome-ignore format: a table
export const NAME2 = [
  '无双', '飞雪', '明月', '清风', '踏雪', '寻欢', '问天', '笑天', '听雨', '逐月',
  '凌霄', '青云', '紫烟', '流年', '惊鸿', '若水', '寒霜', '疏影', '折柳', '破军',
] as const
export const PETNICK = ['小', '大', '阿', '老', ''] as const

/** A name for a hero. */
export function randName(): string {
  return pick(NAME1) + pick(NAME2)
}

/** What a new pet of that species is called. One that sounds like a nickname already, such as 老虎, gets no other. */
export function petName(species: string): string {
  const nick = pick(PETNICK)
  return /^[大小老]/.test(species) ? species : nick + species
}
