import { audio } from '../audio'
import { Quality } from '../core'
import { YT } from '../namespace'
import { UI } from '../ui'
import { World } from '../world'
import { startCloudSave } from './cloud'
import { startLoop } from './frames'
import { Game } from './game'
import { onNextGesture } from './gesture'
import { bindInput, bindToolboxKey } from './input'
import { watchForLateFace } from './late-face'
import { openLoadingGate } from './loading'
import { rasterBench } from './raster'
import { openDisplay, resize } from './resolution'
import { watchForRivals } from './rivals'

/** Starts the game, once a page. */
export function boot(): void {
  if (Game.started) return
  Game.started = true
  openDisplay()
  audio.load()
  UI.init(Game)
  World.init(Game)

  resize()
  window.addEventListener('resize', resize)
  // The window has its new size only a moment after it was turned.
  window.addEventListener('orientationchange', () => setTimeout(resize, 260))
  Quality.onChange(resize)

  watchForLateFace()
  saveWhenHidden()
  watchForRivals()
  bindInput()
  startLoop()
  setTimeout(rasterBench, 2500)
  openAudio()
  bindToolboxKey()
  openLoadingGate()
  Game.setState('title')
  startCloudSave()
}

/** A phone may end a hidden page at any moment. */
function saveWhenHidden(): void {
  const save = () => {
    try {
      if (Game.player) Game.saveGame(true)
    } catch (error) {
      console.error(error)
    }
  }
  document.addEventListener('visibilitychange', () => {
    // An app that wraps the page may report only one of the two.
    if (document.hidden || document.visibilityState === 'hidden') save()
  })
  // What happens to a hidden page's slot happens elsewhere: it has been saved, and perhaps deleted since.
  window.addEventListener('pagehide', () => {
    if (!document.hidden) save()
  })
}

/** The device takes its time to open its loudspeaker, so the title comes first. Until the player touches it, it is silent. */
function openAudio(): void {
  requestAnimationFrame(() => setTimeout(() => YT.audio?.init()))
  onNextGesture(() => {
    audio.unlock()
    if (Game.state === 'title' || Game.state === 'create') YT.music('title')
  })
}
