/*
 * Walks a player through a repeating seven-day reward table, one step for each new login date, and
 * pays the current day's reward once. `dailyLogin` has to run first: it creates `p.login` and sets
 * the day that `claimCheckin` then pays for. Only the current day can be claimed, so a reward left
 * unclaimed is lost once the day moves on.
 */
import { round } from '../core'
import { DATA } from '../data'
import { bagAdd } from './bag'
import { type Outcome, refuse } from './outcome'
import type { LoginRecord, PlayerRecord } from './records'

export interface CheckinReward {
  day: number
  money?: number
  item?: string
  n?: number
  label: string
}

/** The rewards of the first seven days. */
// biome-ignore format: a table
export const CHECKIN_REWARDS: CheckinReward[] = [
  { day: 1, money: 2000,                          label: '银两 ×2000' },
  { day: 2,               item: 'jc1',      n: 3, label: '金创药 ×3' },
  { day: 3, money: 5000,                          label: '银两 ×5000' },
  { day: 4,               item: 'xianlu',   n: 2, label: '仙露 ×2' },
  { day: 5, money: 10000,                         label: '银两 ×10000' },
  { day: 6,               item: 'xldan',    n: 2, label: '修炼丹 ×2' },
  { day: 7, money: 30000, item: 'jiuzhuan', n: 1, label: '银两 ×30000 + 九转回魂丹 ×1' },
]

/** The reward of a day; every cycle of seven pays half as much again as the first. */
export function checkinReward(day: number, cycle = 1): CheckinReward | undefined {
  const row = CHECKIN_REWARDS[Math.max(0, day - 1)]
  if (!row || !(cycle > 1)) return row
  // Cycle 2 gives 1.5: 2000 silver becomes 3000, and 3 items become 5, since 4.5 is rounded up.
  // Cycle 3 gives 2.
  const times = 1 + 0.5 * (cycle - 1)
  const { item } = row
  const money = row.money && round((row.money * times) / 100) * 100
  const n = item ? Math.ceil((row.n ?? 1) * times) : undefined
  const parts = [money ? `银两 ×${money}` : '', item ? `${DATA.itemName(item)} ×${n}` : '']
  return { day: row.day, money, item, n, label: parts.filter(Boolean).join(' + ') }
}

/** The local date of today, as the records keep it. */
export function dateKey(date = new Date()): string {
  // Without leading zeros, as in 2024-3-5. Stored dates are compared as text, so another format
  // would make a date already counted look new.
  return `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`
}

/** Moves the check-in on by one day at the first login of a date. */
export function dailyLogin(p: PlayerRecord): { state: 'same' | 'new'; day: number; login: LoginRecord } {
  p.login ??= { day: 0, date: '', claimed: {}, streak: 0, cycle: 1 }
  const { login } = p
  login.cycle ??= 1
  login.claimed ??= {}
  const today = dateKey()
  if (login.date === today) return { state: 'same', day: login.day, login }
  login.date = today
  login.streak++
  login.day++
  // The eighth login date becomes day 1 of the next cycle. The claims must be emptied with it, or
  // day 1 would still count as claimed.
  if (login.day > 7) {
    login.day = 1
    login.claimed = {}
    login.cycle++
  }
  return { state: 'new', day: login.day, login }
}

export function claimCheckin(p: PlayerRecord): Outcome<{ reward: CheckinReward; day: number }> {
  if (!p.login) return refuse('no-login')
  const { day, cycle, claimed } = p.login
  if (!(day >= 1 && day <= 7)) return refuse('no-day')
  if (claimed[day]) return refuse('already')
  const reward = checkinReward(day, cycle)
  if (!reward) return refuse('no-reward')
  p.money = (p.money || 0) + (reward.money ?? 0)
  if (reward.item) bagAdd(p, reward.item, reward.n)
  claimed[day] = true
  return { ok: true, reward, day }
}

export function hasUnclaimedCheckin(p: PlayerRecord): boolean {
  // Without a login record the first comparison is false, so the reads after it don't run.
  return p.login?.day >= 1 && p.login.day <= 7 && !p.login.claimed[p.login.day]
}
