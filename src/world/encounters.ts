import type { SoundName } from '../audio/effects'
import { chance, GM } from '../core'
import { DATA } from '../data'
import { Maps } from '../map'
import { YT } from '../namespace'
import type { PlayerRecord } from '../rules/records'
import { hero, isFighting } from './hero'
import { type PendingTransition, World } from './world'

/** Whom to fight. Without a level, `bossLevel` says how strong he is. */
export interface BossRequest {
  id: string
  lv?: number
}

/** What the rates of the maps are multiplied by to give encounters a second. */
const ENC_RATE = 3

/** Seconds without wild monsters after some have attacked. */
const ENC_GRACE = 4.5

/** The level from which some wild monsters are an elite: they fight to other music. */
const ELITE_LEVEL = 25

/** Guardians fight at least at this level. */
const BOSS_LEVEL = 45

/**
 * The level at which a guardian fights. Whom the story sends to one on the way, he meets at his own level if that is
 * lower: nobody could pass him otherwise.
 */
export function bossLevel({ id, lv }: BossRequest): number {
  const player = hero()
  const least = player && isAwaited(player, id) ? Math.min(BOSS_LEVEL, DATA.monster(id).lv) : BOSS_LEVEL
  return lv ?? Math.max(least, player?.lv ?? 1)
}

function isAwaited({ quests }: PlayerRecord, boss: string): boolean {
  return DATA.QUESTS.some(({ id, type, target }) => {
    return type === 'boss' && target.monster === boss && quests[id]?.state === 'active'
  })
}

/** Whether wild monsters attack during a step of so many seconds. */
export function meetWild(dt: number): void {
  const rate = World.map?.def.encounter ?? 0
  if (World.noEncounter > 0 || rate <= 0) return
  if (chance(rate * dt * ENC_RATE * World.stageMods().enc)) World.startEncounter()
}

/** Keeps wild monsters away for at least so many seconds. */
export function keepPeace(seconds: number): void {
  World.noEncounter = Math.max(World.noEncounter, seconds)
}

/** Whether wild monsters attack: there may be none, or they are kept away, or a question about a guardian is open. */
export function startEncounter(): boolean {
  const { map } = World
  const player = hero()
  if (!map || !player || World.pending || isFighting() || GM.noEncounter || World.autoQuest?.bossConfirm) return false
  const group = Maps.rollEncounter(map, player)
  if (!group?.length) return false
  World.noEncounter = ENC_GRACE
  World.autoActed()
  const elite = player.lv >= ELITE_LEVEL && chance(0.25)
  callToBattle({ type: 'battle', group, elite }, 'encounter')
  // On the way to a place chosen on the map, the map is still open. The autopilot fights by itself.
  if (!World.autoQuest && YT.UI?.isPanelOpen()) YT.UI.closePanel()
  return true
}

export function startBoss({ id, lv }: BossRequest): void {
  if (!isFighting()) callToBattle({ type: 'boss', id, lv }, 'bossappear')
}

export function startTower(floor: number): void {
  // The floor brings its own enemies, whatever the id says.
  if (!isFighting() && YT.Tower) callToBattle({ type: 'boss', id: 'luohan', towerFloor: floor }, 'bossappear')
}

/** The battle begins once the last frame of the world is kept. Whatever else was to come next gives way. */
function callToBattle(next: PendingTransition, sound: SoundName): void {
  World.snapForBattle()
  World.pending = next
  World.fadeDir = 1
  YT.sfx(sound)
}
