import { YT } from '../../namespace'
import { E } from '../../rules'
import { type Outcome, refuse } from '../../rules/outcome'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'
import { drawRound, type SectRing } from './sect-rounds'

/** The sect's tasks of one day. */
export interface SectDailyState {
  day: string
  /** The round that is running, from 0, and how many there are. */
  ring: number
  total: number
  rings: SectRing[]
  /** All rounds are done, and the reward waits. */
  claimable: boolean
}

/** The reward of the day is claimed, or waits, or a round is running. */
export type SectDailyStatus = 'claimed' | 'claim' | 'run'

const ROUNDS_A_DAY = 3

/** What the sect thinks of a hero after a day's tasks. */
export const SECT_ESTEEM = 5

/** Where the hero is today. Whoever has no tasks of today gets some. */
export function sectEnsure(p: PlayerRecord): SectDailyStatus {
  const today = E.dateKey()
  if (p.sectDayDone === today) return 'claimed'
  if (p.sectTasks?.day !== today) p.sectTasks = newTasks(p, today)
  return p.sectTasks.claimable ? 'claim' : 'run'
}

function newTasks(p: PlayerRecord, day: string): SectDailyState {
  const rings = Array.from({ length: ROUNDS_A_DAY }, () => drawRound(p))
  const tasks = { day, ring: 0, total: ROUNDS_A_DAY, rings, claimable: false }
  advance(tasks)
  return tasks
}

/** Passes every round that is done; what was collected earlier may end several at once, even a whole day. */
function advance(tasks: SectDailyState): void {
  const isDone = (ring?: SectRing) => ring !== undefined && ring.prog >= ring.need
  while (isDone(tasks.rings[tasks.ring])) tasks.ring++
  tasks.claimable = tasks.ring >= tasks.total
}

/** Takes down how far the running round is. The others wait for their turn. */
function record(progress: (ring: SectRing, p: PlayerRecord) => number): void {
  const { player } = YT.Game
  const tasks = player?.sectTasks
  const ring = tasks?.rings[tasks.ring]
  if (!player || !tasks || !ring || tasks.claimable) return
  ring.prog = Math.min(ring.need, progress(ring, player))
  if (ring.prog < ring.need) return
  advance(tasks)
  // The teacher has other tasks by now, and no reward for these.
  if (tasks.day !== E.dateKey()) return
  const left = tasks.total - tasks.ring
  YT.UI?.toast(left > 0 ? `门派日课第${tasks.ring}环完成，还剩${left}环` : '门派日课全部完成！回门派教头处领取奖励。')
}

/** A defeated monster counts wherever it was met, and may have left behind what the sect collects. */
export function sectOnKill(monster: string): void {
  record((ring, player) => {
    if (ring.type === 'collect') return E.bagCount(player, ring.item)
    return ring.type === 'kill' && ring.monster === monster ? ring.prog + 1 : ring.prog
  })
}

/** Looks into the bag for what the running round collects. */
export function sectSync(): void {
  sectOnKill('')
}

/** The hero has come to a map. */
export function sectTravel(map: string): void {
  record((ring) => (ring.type === 'travel' && ring.map === map ? ring.need : ring.prog))
}

/** Pays for the day, by the level at which the hero comes. What he collected stays his. */
export function sectClaim(p: PlayerRecord): Outcome<{ money: number; exp: number }> {
  if (!p.sectTasks?.claimable) return refuse('not-done')
  const money = 3000 + 200 * p.lv
  const exp = 2000 + 150 * p.lv
  // Whoever comes just after midnight is paid for yesterday, and has today's tasks before him.
  p.sectDayDone = p.sectTasks.day
  p.sectTasks = null
  E.gainExp(p, exp)
  p.money += money
  p.sectRep = (p.sectRep ?? 0) + SECT_ESTEEM
  E.bagAdd(p, 'jc3', 2)
  return { ok: true, money, exp }
}

/** Drops the day's tasks, unless they are done. The next look brings others. */
export function abandonSect(p: PlayerRecord): boolean {
  if (!p.sectTasks || p.sectTasks.claimable) return false
  p.sectTasks = null
  if (World.autoQuest?.sys === 'sect') World.stopAutoQuest('已放弃门派日课')
  return true
}
