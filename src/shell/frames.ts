import { BakeBudget, box, fx, GM, H, now, PerfTrace, RenderOpts, W } from '../core'
import { E } from '../rules'
import { UI } from '../ui'
import { World } from '../world'
import { display } from './display'
import { Game } from './game'
import { readKeys } from './input/keys'
import { handOffResult } from './outcome'
import { countFrame, drawPerfHud, logReport, perf, perfAdd } from './profile'
import { takeGpu } from './resolution'
import { drawTitleBG } from './title'

/** Seconds in the world between two automatic saves. */
const AUTOSAVE = 25

/** Seconds after which the GPU is to draw. Weak graphics take half of one to ready themselves, behind the title. */
const GPU_READY = 0.6

/** When the last frame ran, on the display's clock; 0 before the first. */
let last = 0

/** The times of the running frame, kept to spare an allocation. */
const times = { raw: 0, work: 0, logic: 0, draw: 0, present: 0 }

export function startLoop(): void {
  last = now()
  requestAnimationFrame(loop)
}

function loop(ts: number): void {
  if (comesTooEarly(ts)) {
    requestAnimationFrame(loop)
    return
  }
  const start = now()
  times.raw = last > 0 ? Math.max(0, ts - last) : 0
  last = ts
  perf.frameMs = times.raw
  BakeBudget.adapt(times.raw)
  BakeBudget.beginFrame()
  Game.frameTs = ts
  countFrame(ts)
  const dt = Math.min(times.raw / 1000, 0.1)
  Game.time += dt
  runFrame(dt)

  times.work = now() - start
  times.present = Math.max(0, times.raw - times.work)
  perfAdd('present', times.present)
  if (times.raw > 0) PerfTrace.sample(times)
  perf.sections.frames++
  BakeBudget.endFrame()
  logReport(ts)
  requestAnimationFrame(loop)
}

/** A dropped frame leaves the clock alone, so that the next one covers its time. */
function comesTooEarly(ts: number): boolean {
  const cap = RenderOpts.fpsCap
  if (cap <= 0 || last <= 0) return false
  const since = ts - last
  // One frame more than the cap: a frame that is early by a hair still counts.
  return since > 0 && since < 1000 / (cap + 1)
}

/** Whatever fails in a frame, the next one runs. */
function runFrame(dt: number): void {
  times.logic = 0
  times.draw = 0
  try {
    const start = now()
    const cleanup = update(dt)
    const updated = now()
    times.logic = Math.max(0, updated - start - cleanup)
    perfAdd('logic', times.logic)
    draw()
    times.draw = now() - updated
    perfAdd('draw', times.draw)
    if (GM.showDebug) UI.updateGMDebug()
  } catch (error) {
    console.error('[loop]', error)
  }
}

/** Advances what the state needs; returns the milliseconds that the effects took. */
function update(dt: number): number {
  const start = now()
  fx.update(dt)
  const cleanup = now() - start
  perfAdd('cleanup', cleanup)
  if (Game.state === 'world') updateWorld(dt)
  else if (Game.state === 'battle' && Game.battle) {
    Game.battle.update(dt)
    UI.updateBattleUI()
    UI.updateHUD()
    // The battle may have ended meanwhile.
    if (Game.battle) handOffResult(Game.battle)
  }
  return cleanup
}

function updateWorld(dt: number): void {
  if (UI.isPanelOpen() || UI.isAsking()) World.standStill()
  else readKeys()
  World.update(dt)
  UI.updateWorldUI()
  Game.autoSaveT += dt
  if (Game.autoSaveT > AUTOSAVE) {
    Game.autoSaveT = 0
    // A page may stay open past midnight.
    if (Game.player) E.dailyLogin(Game.player)
    Game.saveGame(true)
  }
}

/** Nobody sees the world behind a panel that fills the screen, but a battle that is about to begin wants a picture of it. */
function isHidden(): boolean {
  if (Game.state !== 'world' || World._snapPending) return false
  return isPageNew() || UI.fillsScreen()
}

let pagesSeen = 0

/** The frame that shows a new page of a panel is its own, so that it comes sooner: the world stands still for once. */
function isPageNew(): boolean {
  const before = pagesSeen
  pagesSeen = UI.pagesShown
  return pagesSeen !== before
}

function draw(): void {
  if (isHidden()) return
  // Within a frame, so that nobody sees the fresh canvas empty. Only on the title nobody presses the old one meanwhile.
  if (Game.time > GPU_READY || Game.state !== 'title') takeGpu()
  const { ctx, q } = display
  if (!ctx) return
  ctx.setTransform(q, 0, 0, q, 0, 0)
  ctx.clearRect(0, 0, W, H)
  // On an opaque ground, the GPU draws light together with everything else.
  box(ctx, '#000', 0, 0, W, H)
  if (Game.state === 'title' || Game.state === 'create') drawTitleBG(ctx, Game.time, Game.state === 'title')
  else if (Game.state === 'world') World.draw(ctx)
  else Game.battle?.draw(ctx, W, H)
  if (Game.state === 'create') {
    ctx.fillStyle = 'rgba(10,8,14,0.55)'
    ctx.fillRect(0, 0, W, H)
  }
  // Before the frame rate, which goes on in the battle: it must not break with the world.
  World.capturePendingSnap()
  drawPerfHud(ctx)
  display.gl?.present()
}
