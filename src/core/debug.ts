/** Whether this is a development build: only a page that carries "app-dev" with "0" is a release. */
export const DEV = isDevelopmentBuild()

function isDevelopmentBuild(): boolean {
  try {
    return document.querySelector('meta[name="app-dev"]')?.getAttribute('content') !== '0'
  } catch {
    return true
  }
}

/** Switches of the testers' tools. They last as long as the page. The tools add what they can do. */
export interface DebugSwitches {
  /** No random encounters in the field. */
  noEncounter: boolean
  /** The player's side takes no damage. */
  invincible: boolean
  /** The overlay with coordinates and frame rate is shown. */
  showDebug: boolean
  /** The day moves on by itself. */
  autoSky: boolean
  /** Seconds of one day in the game; 0 leaves it to the world. */
  dayLength: number
}

export const GM = {
  noEncounter: false,
  invincible: false,
  showDebug: false,
  autoSky: true,
  dayLength: 0,
} as DebugSwitches
