import type { PlayerRecord } from '../rules/records'
import { UI } from '../ui'
import { World } from '../world'
import { Game } from './game'
import { claimSlot, giveWay, ownsSlot } from './rivals'
import { Save, type SavePayload } from './saves'

/** Whether the player knows that the game saves itself in vain. */
let isFailureTold = false

/** How far the hero was when he was loaded or last saved. */
let saved = ''

/** All that makes a game newer than another: how the hero has come where he stands, and when, doesn't. */
function progress(player: PlayerRecord): string {
  return JSON.stringify({ ...player, map: 0, px: 0, py: 0, steps: 0, lastCity: 0, login: 0 })
}

/** Whoever only looks at the loaded game leaves it as old as it is. */
export function rememberProgress(player: PlayerRecord): void {
  saved = progress(player)
}

export function serialize(): SavePayload | null {
  const { player, time } = Game
  // By way of the text that is stored: what it can't hold is lost at once, not only after a restart.
  return player && { player: JSON.parse(JSON.stringify(player)), px: World.px, py: World.py, time }
}

/** Saves to the slot that is played, as long as it holds this game. Unless silently, the player is told of success. */
export function saveGame(silent = false): boolean {
  const { player } = Game
  if (!player) return false
  if (!ownsSlot()) {
    // Whoever saves is in the midst of something, and expects the world to stay.
    queueMicrotask(giveWay)
    return false
  }
  player.px = World.px
  player.py = World.py
  const payload = serialize()
  const reached = progress(player)
  const isDone = payload !== null && Save.write(Game.slot, payload, reached !== saved)
  if (isDone) {
    claimSlot()
    saved = reached
    isFailureTold = false
    if (!silent) UI.toast('进度已保存')
  } else if (!silent || !isFailureTold) tellOfFailure()
  return isDone
}

/** It stays in the log: a notice alone is easily missed, and the next one comes only after a success. */
function tellOfFailure(): void {
  // Nobody looks at a hidden page.
  if (document.hidden) return
  isFailureTold = true
  UI.sysMsg('sys', '保存失败，进度未能写入')
}

export function hasSave(): boolean {
  return Save.has()
}
