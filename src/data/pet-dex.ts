/*
 * Defines the rewards for owning 10, 20, 30, 40 and 45 pet species, each row paying money and
 * goods together.
 */
import type { Goods } from './words'

export interface PetDexMilestone {
  /** How many species the player must have owned. */
  n: number
  /**
   * The label repeats this amount and the goods as handwritten text, so a change to either has to
   * be made there too.
   */
  money: number
  items: Goods[]
  /** The reward in words. */
  label: string
}

// biome-ignore format: a table
export const PET_DEX_REWARDS: readonly PetDexMilestone[] = [
  { n: 10, money:  5000, label: '灵粮×5 + 银两 5000', items: [{ id: 'lingliang', n: 5 }] },
  { n: 20, money:  8000, label: '炎爆秘卷×1 + 银两 8000', items: [{ id: 'mj_yanbao', n: 1 }] },
  { n: 30, money: 12000, label: '强力秘卷×1 + 藏宝图×2 + 银两 12000', items: [{ id: 'mj_qiangli', n: 1 }, { id: 'p_tmap', n: 2 }] },
  { n: 40, money: 20000, label: '雷狱秘卷×1 + 天枢石×1 + 银两 20000', items: [{ id: 'mj_leiyu', n: 1 }, { id: 'tianshu', n: 1 }] },
  { n: 45, money: 50000, label: '神佑秘卷×1 + 缚妖符×3 + 天枢石×2 + 银两 50000', items: [{ id: 'mj_shenyou', n: 1 }, { id: 'p_fuse', n: 3 }, { id: 'tianshu', n: 2 }] },
]
