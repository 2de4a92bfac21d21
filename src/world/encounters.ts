import type { SoundName } from '../audio/effects'
import { chance, GM } from '../core'
import { Maps } from '../map'
import { YT } from '../namespace'
import { hero, isFighting } from './hero'
import { type PendingTransition, World } from './world'

/** Whom to fight. Without a level, the hero's counts, at least 45. */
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

/** The level at which a guardian fights. */
export function bossLevel({ lv }: BossRequest): number {
  return lv ?? Math.max(45, hero()?.lv ?? 1)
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

export function startEncounter(): void {
  const { map } = World
  const player = hero()
  if (!map || !player || World.pending || isFighting() || GM.noEncounter) return
  const group = Maps.rollEncounter(map, player)
  if (!group?.length) return
  World.noEncounter = ENC_GRACE
  World.autoActed()
  const elite = player.lv >= ELITE_LEVEL && chance(0.25)
  callToBattle({ type: 'battle', group, elite }, 'encounter')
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
