import type { MapId } from '../data/words'
import { YT } from '../namespace'
import { E } from '../rules'
import { Game } from './game'
import type { SavePayload } from './saves'

interface NewHero {
  name: string
  sect: string
  gender: 'm' | 'f'
}

/** Begins a game in a slot, or in the first free one. */
export function startNew({ name, sect, gender }: NewHero, slot?: number | null): void {
  Game.slot = slot ?? 0
  Game.player = E.newPlayer(name, sect, gender)
  YT.World?.enter('jianye', null)
  Game.setState('world')
  YT.UI?.updateHUD()
}

/** Goes on with the game of a slot. */
export function continueFrom(_slot: number): boolean {
  return false
}

export function continueGame(): boolean {
  return false
}

export function enterMap(_id: MapId, _fromId?: MapId | null): void {}

/** The way out for a hero who can't move. */
export function unstuck(): void {}

export function serialize(): SavePayload | null {
  return null
}

export function saveGame(_silent?: boolean): boolean {
  return false
}

export function hasSave(): boolean {
  return false
}

export function loadGame(_slot?: number): boolean {
  return false
}

export function toTitle(): void {}
