import { clamp, pick } from '../../core'
import { DATA } from '../../data'
import type { MapId } from '../../data/words'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { type Outcome, refuse } from '../../rules/outcome'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'

/** A ghost king after whom 钟馗 has sent the hero. */
export interface GhostTask {
  map: MapId
  monster: string
  /** He has fallen, and the reward waits. */
  done?: boolean
}

/** How many hunts can be accepted on one day. */
export const GHOST_DAILY = 10

export const GHOST_KING = 'guiwang'

/** Where kings are seen, if the hero's level suits the map. */
const GHOST_MAPS: readonly MapId[] = [
  'donghai',
  'guojing',
  'huaguo',
  'longgong',
  'difu',
  'tiangong',
  'yuegong',
  'dayanta',
]

/** How many levels beyond those of a map its kings still suit a hero. */
const LEEWAY = 2

/** One of them comes with each reward. */
const SPOILS = ['jc3', 'jiuzhuan', 'pantao', 'w_blade_2', 'w_staff_2', 'w_claw_2'] as const

const giverMap: MapId = DATA.npc('zhongkui')?.map ?? 'changan'

/** Where 钟馗 stands. */
export function ghostGiverMap(): MapId {
  return giverMap
}

/** From which level on he sends a hero out. */
export function ghostNeedLv(): number {
  return Math.max(1, DATA.monster(GHOST_KING).lv - 4)
}

export function ghostUnlocked(p: PlayerRecord | null): boolean {
  return p?.visited[giverMap] === true && p.lv >= ghostNeedLv()
}

/** How many hunts can still be accepted today. */
export function ghostQuotaLeft({ ghostDay, ghostCount = 0 }: PlayerRecord): number {
  return ghostDay === E.dateKey() ? clamp(GHOST_DAILY - ghostCount, 0, GHOST_DAILY) : GHOST_DAILY
}

/** Whether the kings of a map suit a level. The autopilot asks in every frame. */
export function ghostMapInBand(lv: number, map: string): boolean {
  const band = DATA.LADDER[map]?.player
  return band !== undefined && lv >= band[0] - LEEWAY && lv <= band[1] + LEEWAY
}

export function ghostTargetMaps({ lv = 1 }: PlayerRecord): MapId[] {
  return GHOST_MAPS.filter((map) => ghostMapInBand(lv, map))
}

/** Whether a hunt can be offered at all: the hero knows 钟馗, and some king suits him. */
export function ghostOffered(p: PlayerRecord): boolean {
  return ghostUnlocked(p) && ghostTargetMaps(p).length > 0
}

/** Sends the hero after a new king. One that he hunts already is forgotten: ask only a free hero. */
export function acceptGhost(p: PlayerRecord): Outcome<{ map: MapId }> {
  if (!ghostUnlocked(p)) return refuse('locked')
  const left = ghostQuotaLeft(p)
  if (left === 0) return refuse('used-up')
  const map = pick(ghostTargetMaps(p))
  if (!map) return refuse('nowhere')
  p.ghostDay = E.dateKey()
  p.ghostCount = GHOST_DAILY - left + 1
  p.ghost = { map, monster: GHOST_KING, done: false }
  World.awaitGhost()
  return { ok: true, map }
}

/** Whether a hunt that is given up now can be accepted once more today: not one from an earlier day. */
export function isGhostRefunded({ ghostDay, ghostCount = 0 }: PlayerRecord): boolean {
  return ghostDay === E.dateKey() && ghostCount > 0
}

/** Gives up a hunt whose king still lives. */
export function abandonGhost(p: PlayerRecord): Outcome<{ isRefunded: boolean }> {
  if (!p.ghost || p.ghost.done) return refuse('no-hunt')
  const isRefunded = isGhostRefunded(p)
  p.ghost = null
  if (isRefunded) p.ghostCount = (p.ghostCount ?? 0) - 1
  if (World.autoQuest?.sys === 'ghost') World.stopAutoQuest('已放弃除祟')
  return { ok: true, isRefunded }
}

/** The king has fallen, wherever he was met. */
export function ghostOnKill(monster: string): void {
  const hunt = YT.Game.player?.ghost
  if (!hunt || hunt.done || hunt.monster !== monster) return
  hunt.done = true
  YT.UI?.toast('鬼王已被降服！回钟馗处领取赏金。')
}

/** Pays for a fallen king, by the level at which the hero comes. */
export function claimGhost(p: PlayerRecord): Outcome<{ money: number; exp: number; id: string }> {
  if (!p.ghost?.done) return refuse('no-hunt')
  const money = 4000 + 300 * p.lv
  const exp = 3000 + 200 * p.lv
  p.ghost = null
  E.gainExp(p, exp)
  p.money += money
  const id = pick(SPOILS)
  E.bagAdd(p, id)
  return { ok: true, money, exp, id }
}
