import { DATA } from '../data'
import type { Goods } from '../data/words'

/** How players read a number of things: 龙鳞×2. */
export function amountOf({ id, n }: Goods): string {
  return `${DATA.itemName(id)}×${n}`
}
