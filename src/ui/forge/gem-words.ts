import { DATA } from '../../data'
import { statLabel } from '../parts/labels'

/** What a gem adds to the piece that it is set in. */
export function gemBonus(gem: string, lv: number): string {
  const { ints = {}, pp = {} } = DATA.gemStats(gem, lv) ?? {}
  return [
    ...Object.entries(ints).map(([key, value]) => `${statLabel(key)} +${value}`),
    ...Object.entries(pp).map(([key, value]) => `${statLabel(key)} +${value}%`),
  ].join('\u3000')
}
