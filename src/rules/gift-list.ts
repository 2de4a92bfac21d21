/** What a gift code brings. */
export interface RedeemEntry {
  label: string
  money?: number
  /** Experience for the hero. */
  exp?: number
  items?: { id: string; n?: number }[]
  pet?: { id: string; lv?: number }
  /** Its last day, as YYYY-MM-DD. */
  until?: string
}

/** The gifts for which there are codes. A new one gets its code from `npm run gift-codes`, as all others do anew. */
// biome-ignore format: a table
export const GIFTS: RedeemEntry[] = [
  { label: '欢迎礼包',    money: 8888,  items: [{ id: 'jc1', n: 5 }] },
  { label: '社区礼码',                  items: [{ id: 'xldan', n: 3 }, { id: 'jiuzhuan', n: 1 }] },
  { label: '补偿码',      money: 20000 },
  { label: '贵宾礼码666', money: 16666, items: [{ id: 'xianlu', n: 2 }] },
  { label: '贵宾礼码888', money: 28888, items: [{ id: 'xldan', n: 2 }] },
]
