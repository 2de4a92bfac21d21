/** How long a comparison may keep a player waiting, in milliseconds. */
const PATIENCE = 20000

/** What the player wanted to enter when he was sent to the login. */
let held: (() => void) | null = null
let timer: ReturnType<typeof setTimeout> | undefined

export function holdEntry(action: () => void): void {
  held = action
}

export function releaseEntry(): void {
  const action = held
  held = null
  action?.()
}

/** The login is there, and the comparison begins. */
export function limitWait(): void {
  clearTimeout(timer)
  if (held) timer = setTimeout(releaseEntry, PATIENCE)
}
