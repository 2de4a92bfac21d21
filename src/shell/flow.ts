import { emit } from '../core'
import { YT } from '../namespace'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'
import { UI } from '../ui'
import { mayEnter } from '../ui/title/login'
import { World } from '../world'
import { Game } from './game'
import { mend } from './mending'
import { wakeUpInTown } from './respawn'
import { claimSlot } from './rivals'
import { Save } from './saves'
import { rememberProgress } from './saving'
import { leaveBattle, playMapMusic } from './steps'

declare module '../core/events' {
  interface GameEvents {
    /** A hero is played from now on, a new one or one from a saved game. */
    'game:begin': undefined
  }
}

interface NewHero {
  name: string
  sect: string
  gender: 'm' | 'f'
}

/** Begins a game in a free slot: the given one, or else the first. */
export function startNew(hero: NewHero, slot?: number | null): void {
  if (!mayEnter(() => Game.startNew(hero, slot))) return
  // A slot may have been filled while its hero was being made.
  const free = Save.isFree(slot) ? slot : Save.firstEmpty()
  if (free < 0) {
    YT.sfx('error')
    UI.toast(Save.ALL_TAKEN)
    return
  }
  play(newcomer(hero), free)
  Game.enterMap('jianye')
  Game.setState('world')
  UI.updateHUD()
  Game.saveGame()
  YT.nativeBridge?.complianceEnter?.()
  YT.Tutorial?.init(Game)
  afterArrival(500, () => {
    UI.toast('欢迎来到三界！先去找临江城的陈阿福聊聊吧')
    UI.openWelcome()
  })
}

/** A hero with provisions, a first quest and nothing else. */
function newcomer({ name, sect, gender }: NewHero): PlayerRecord {
  const player = E.newPlayer(name, sect, gender)
  E.bagAdd(player, 'baozi', 5)
  E.bagAdd(player, 'jc1', 3)
  player.sectRep = 0
  player.sectTasks = null
  player.quests.q1 = { state: 'active', prog: 0 }
  E.dailyLogin(player)
  return player
}

/** From now on this hero is played. */
function play(player: PlayerRecord, slot: number): void {
  leaveBattle()
  UI.forgetHero()
  Game.player = player
  Game.slot = slot
  claimSlot()
  emit('game:begin', undefined)
}

/** Opens a panel shortly after an arrival, unless the player has left by then or is looking at another one. */
function afterArrival(ms: number, open: () => void): void {
  const { player } = Game
  setTimeout(() => {
    if (Game.state === 'world' && Game.player === player && !UI.isPanelOpen()) open()
  }, ms)
}

/** Goes on with the game of a slot. Whether there is one. */
export function continueFrom(slot?: number | null): boolean {
  if (!mayEnter(() => Game.continueFrom(slot))) return false
  if (typeof slot !== 'number' || !Game.loadGame(slot)) return false
  const { player } = Game
  if (!player) return false
  Game.setState('world')
  UI.updateHUD()
  YT.Tutorial?.resume(player)
  if (player.hp > 0) playMapMusic(player.map)
  // The page was closed before a defeat was over.
  else wakeUpInTown(player)
  // At once: a tab that still has this game has fallen behind from now on, and must not save over it.
  Game.saveGame(true)
  if (E.hasUnclaimedCheckin(player)) afterArrival(600, () => UI.openCheckin())
  YT.nativeBridge?.complianceEnter?.()
  return true
}

/** Goes on with the game that was saved last. */
export function continueGame(): boolean {
  return Game.continueFrom(Save.latest())
}

/** Puts the hero of a slot, or of the game saved last, where he was. A slot without a sound game changes nothing. */
export function loadGame(slot?: number | null): boolean {
  const from = slot ?? Save.latest()
  const saved = Save.read(from)
  const map = saved?.player?.map
  if (!saved || !isPlayable(saved.player)) return false
  const { player, px, py } = saved
  play(player, from)
  World.enter(player.map, null)
  if (player.map === map) World.placeAt(px, py)
  rememberProgress(player)
  UI.updateHUD()
  return true
}

/** Mends a stored record. What can't be mended shows now, while the game before it still runs. */
function isPlayable(player: PlayerRecord): boolean {
  if (typeof player !== 'object' || !player || Array.isArray(player)) return false
  try {
    mend(player)
    E.dailyLogin(player)
    E.power(player)
    return true
  } catch (error) {
    console.error(error)
    return false
  }
}

export function toTitle(): void {
  leaveBattle()
  Game.setState('title')
}
