/** Whether this is a development build: only a page that carries "app-dev" with "0" is a release. */
export const DEV = isDevelopmentBuild()

function isDevelopmentBuild(): boolean {
  try {
    return document.querySelector('meta[name="app-dev"]')?.getAttribute('content') !== '0'
  } catch {
    return true
  }
}

/** Switches of the testers' tools. They last as long as the page. */
export const GM = {
  /** No random encounters in the field. */
  noEncounter: false,
  /** The player's side takes no damage. */
  invincible: false,
  /** The overlay with coordinates and frame rate is shown. */
  showDebug: false,
  /** The day moves on by itself. */
  autoSky: true,
  /** Seconds of one day in the game; 0 leaves it to the world. */
  dayLength: 0,
}
