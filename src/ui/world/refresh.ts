import { YT } from '../../namespace'
import { World } from '../../world'
import { UI } from '../ui'
import { updateDock } from './dock'
import { updateFestivals } from './festivals'
import { updateMinimap } from './minimap'
import { RedDot } from './red-dots'
import { questTracker } from './tracker'

declare module '../ui' {
  interface Remembered {
    /** The world's clock at the last full refresh of its screen; -1 before the first. */
    _worldUiLast: number
  }
}
UI._worldUiLast = -1

/** Seconds of the world's clock between two refreshes of everything but the dock, and between two looks for red dots. */
const REFRESH = 0.1
const RED_DOTS = 0.25

let redDotsAt = 0

/** Called in every frame of the world. */
export function updateWorldUI(): void {
  if (!YT.Game.player) return
  updateDock()
  const { time } = World
  if (UI._worldUiLast >= 0 && time - UI._worldUiLast < REFRESH) return
  UI._worldUiLast = time
  updateRedDots(time)
  UI.updateQuestTracker()
  UI.updatePathChip()
  updateFestivals()
  updateMinimap()
  UI.updateDayNight()
}

function updateRedDots(time: number): void {
  if (redDotsAt > 0 && time >= redDotsAt && time - redDotsAt < RED_DOTS) return
  redDotsAt = time
  RedDot.update()
}

/** Lights the tracker while the autopilot runs. */
export function setAutoQuestIndicator(on: boolean): void {
  questTracker.classList.toggle('auto', on)
}
