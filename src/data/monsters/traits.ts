/*
 * Holds what sets some species apart from the rest: rarity, fighting style and evolution, each
 * keyed by species id. The monster table reads all three while it completes its rows, and a
 * species without an entry simply gets undefined there. Evolutions can chain: haimaochong becomes
 * hudie at 20, which becomes caiyi at 48.
 */
import { table } from '../../core'
import type { MonsterDefinition } from './monster'

/** Harder to catch. */
export const RARE_MONSTERS = table<true>({
  huoling: true,
  shuijing: true,
  leique: true,
  xuelang: true,
  huayao: true,
  fengling: true,
  bishui: true,
  yecha: true,
  xunyou: true,
  moqilin: true,
  huoqilin: true,
  caiyi: true,
  lingming: true,
  qinyuan: true,
  kunchu: true,
})

/**
 * A species can be here and in RARE_MONSTERS too, as huoling is; neither table looks at the other.
 */
export const profiles = table<MonsterDefinition['ai']>({
  huoling: 'aggressive',
  xuelang: 'aggressive',
  niutou: 'aggressive',
  jiangshi: 'aggressive',
  tianbing: 'aggressive',
  tianjiang: 'aggressive',
  shuijing: 'trickster',
  houjing: 'trickster',
  guijiang: 'trickster',
  huayao: 'trickster',
  yutu: 'trickster',
  caiyi: 'trickster',
})

// biome-ignore format: a table
export const evolutions = table<MonsterDefinition['evolve']>({
  paopao:      { to: 'bishui',    lv: 30 },
  haiturtle:   { to: 'xuanjia',   lv: 35 },
  houjing:     { to: 'lingming',  lv: 45 },
  hudie:       { to: 'caiyi',     lv: 48 },
  haimaochong: { to: 'hudie',     lv: 20 },
  shuijing:    { to: 'bingcan',   lv: 16 },
  huilang:     { to: 'xuelang',   lv: 25 },
  leique:      { to: 'fengling',  lv: 24 },
  jiangshi:    { to: 'guijiang',  lv: 32 },
  yecha:       { to: 'tianjiang', lv: 42 },
  moqilin:     { to: 'huoqilin',  lv: 42 },
  taling:      { to: 'jingfan',   lv: 50 },
})
