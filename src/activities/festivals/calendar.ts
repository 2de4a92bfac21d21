import { pad } from '../../core'
import { E } from '../../rules'
import { FEST_DATA } from './catalogue'
import { Fest } from './fest'
import type { FestivalDefinition } from './festival'

/** The local date of today, as festivals write theirs. */
export function todayKey(): string {
  const now = new Date()
  return Fest._today ?? `${pad(now.getMonth() + 1, 2)}-${pad(now.getDate(), 2)}`
}

/** The local date of today, as the records keep it. */
export function dayKey(): string {
  return Fest._dayKey ?? E.dateKey()
}

/** Whether a festival is held today. One that ends before it starts runs over the new year. */
export function active(id: string): boolean {
  const fest = FEST_DATA[id]
  if (!fest) return false
  if (Fest.force) return true
  const { start, end } = fest
  const today = todayKey()
  return start <= end ? start <= today && today <= end : today >= start || today <= end
}

export function all(): FestivalDefinition[] {
  return Object.values(FEST_DATA).flatMap((fest) => (fest && active(fest.id) ? [fest] : []))
}

/** The one that is served wherever there is room for only one. */
export function current(): FestivalDefinition | null {
  return all()[0] ?? null
}
