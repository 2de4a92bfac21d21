import type { Tower } from '../activities/tower/tower'
import { $, canvas, context } from '../core'
import { YT } from '../namespace'
import { E } from '../rules'
import type { Game } from '../shell/game'
import { type PendingTransition, World } from './world'

/** Seconds without wild monsters after a battle. */
const GRACE = 4.5

/** How much blacker and how much clearer the screen gets in a second. */
const DARKEN = 2.6
const CLEAR = 2.4

/** Darkens and clears the screen; at full black the map changes. */
export function updateFade(dt: number): void {
  if (World.fadeDir < 0) {
    World.fade = Math.max(0, World.fade - CLEAR * dt)
    if (World.fade === 0) World.fadeDir = 0
  } else if (World.fadeDir > 0) {
    World.fade = Math.min(1, World.fade + DARKEN * dt)
    if (World.fade === 1) {
      World.fadeDir = 0
      if (!isBattle(World.pending)) World.doPending()
    }
  }
  // The screen never stays black.
  if (World.fade >= 1 && World.fadeDir === 0) World.fadeDir = -1
}

/** Begins a queued battle as soon as the last frame of the world is kept. */
export function beginBattle(): void {
  if (!isBattle(World.pending) || World._snapPending) return
  World.fadeDir = 0
  World.doPending()
}

function isBattle(next: PendingTransition | null): boolean {
  return next?.type === 'battle' || next?.type === 'boss'
}

/** Carries out what comes next. Before a battle the screen clears at once: it begins with the world in sight. */
export function doPending(): void {
  const { pending, game } = World
  World.pending = null
  if (!pending || !game) return
  if (pending.type === 'map') {
    game.enterMap(pending.to, pending.from)
    return
  }
  World.fade = 0
  World.fadeDir = 0
  switch (pending.type) {
    case 'battle':
      game.startBattle(pending.group, false, pending.elite)
      break
    case 'boss':
      if (pending.towerFloor && YT.Tower) climb(game, YT.Tower, pending.towerFloor)
      else game.startBattle([E.monsterRef(pending.id, World.bossLevel(pending))], true)
  }
}

/** Neither the map nor the battle comes that was to come next. */
export function dropPending(): void {
  World.pending = null
}

/** The world appears again after a battle, and leaves the hero in peace for a moment. */
export function comeBack(): void {
  World.noEncounter = GRACE
  World.fade = 1
  World.fadeDir = -1
}

/** The battle is told its floor: what happens after it depends on that. */
function climb(game: Game, tower: Tower, floor: number): void {
  game.startBattle(tower.battleRefs(floor), tower.isBossFloor(floor))
  if (game.battle) game.battle.towerFloor = floor
}

/** Asks for the frame that the battle's entry will shatter. It is taken once it is drawn. */
export function snapForBattle(): void {
  World.battleSnap = null
  World._snapPending = true
}

/** One canvas for every battle: under the autopilot they follow one another closely. */
let frozen: HTMLCanvasElement | undefined

/** Keeps the frame that was just drawn, if a battle waits for it. Without a picture the battle begins all the same. */
export function capturePendingSnap(): void {
  if (!World._snapPending) return
  World._snapPending = false
  try {
    World.battleSnap = freeze()
  } catch {
    World.battleSnap = null
  }
}

/** The frame that was kept for the battle, which takes it with it. */
export function takeSnap(): HTMLCanvasElement | null {
  const { battleSnap } = World
  World.battleSnap = null
  return battleSnap
}

/** The game's canvas at half its size. */
function freeze(): HTMLCanvasElement | null {
  // The GPU only notes down what is drawn: without this, the canvas still shows the frame before.
  const gl = World.game?._gl
  gl?._flush()
  gl?._drainNow()
  const shown = $<HTMLCanvasElement>('#game')
  if (!shown?.width || !shown.height) return null
  const [w, h] = [Math.ceil(shown.width / 2), Math.ceil(shown.height / 2)]
  frozen ??= canvas(w, h)
  if (frozen.width !== w || frozen.height !== h) {
    frozen.width = w
    frozen.height = h
  }
  const ctx = context(frozen)
  ctx.imageSmoothingEnabled = true
  ctx.clearRect(0, 0, w, h)
  ctx.drawImage(shown, 0, 0, w, h)
  return frozen
}
