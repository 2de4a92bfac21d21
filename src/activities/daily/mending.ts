/*
 * Checks the shape of the three saved daily tasks and clears each that fails, on its own, so one
 * damaged task costs the hero no other. Finished tasks whose reward still waits pass too. The
 * day's ghost count is left alone.
 */
import { DATA } from '../../data'
import { Maps } from '../../map'
import type { PlayerRecord } from '../../rules/records'
import type { BountyTask } from './bounties'
import { GHOST_KING, type GhostTask } from './ghost-hunts'
import type { SectRing } from './sect-rounds'
import type { SectDailyState } from './sect-tasks'

/** Drops what an old or damaged game holds of tasks that nobody could finish. Each can be taken anew. */
export function mendDaily(p: PlayerRecord): void {
  if (p.ghost && !isHunt(p.ghost)) p.ghost = null
  if (p.sectTasks && !isDay(p.sectTasks)) p.sectTasks = null
  if (p.bounty && !isBounty(p.bounty)) p.bounty = null
}

function isHunt({ map, monster }: GhostTask): boolean {
  return Maps.def(map) !== undefined && monster === GHOST_KING
}

function isDay({ ring, total, rings, claimable }: SectDailyState): boolean {
  const isWhole = Array.isArray(rings) && rings.length === total && rings.every(isRound)
  // The comparison with total binds first, so the flag must agree with the position: with 3
  // rounds, ring 3 needs claimable true, ring 1 needs it false.
  return isWhole && isCount(ring) && claimable === ring >= total
}

function isRound(ring: SectRing | null): boolean {
  if (!ring || !Maps.def(ring.map) || !isCount(ring.need) || !isCount(ring.prog)) return false
  if (ring.type === 'kill') return isSpecies(ring.monster)
  return ring.type === 'collect' ? isItem(ring.item) : ring.type === 'travel'
}

function isBounty({ mid, need, done, reward }: BountyTask): boolean {
  // A missing reward becomes an empty object, whose undefined money then fails the count instead
  // of throwing.
  const { money, item } = reward ?? {}
  const isPaid = isCount(money) && (!item || (isItem(item.id) && isCount(item.n)))
  return isSpecies(mid) && isCount(need) && isCount(done) && isPaid
}

const isItem = (id: string) => DATA.item(id) !== undefined

/**
 * Getting a definition back is no proof that the id is known, so its own id must match.
 */
const isSpecies = (id: string) => DATA.monster(id).id === id

const isCount = (value: unknown) => Number.isSafeInteger(value) && Number(value) >= 0
