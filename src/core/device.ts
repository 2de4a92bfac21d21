/** Whether the page runs on a narrow window, under a finger, or on a device that knows touch. */
export function looksMobile(): boolean {
  // A window without a width counts as narrow.
  return knowsTouch() || hasCoarsePointer() || !(window.innerWidth >= 600)
}

export function knowsTouch(): boolean {
  return 'ontouchstart' in window
}

function hasCoarsePointer(): boolean {
  try {
    return window.matchMedia('(pointer: coarse)').matches
  } catch {
    return false
  }
}

/** Milliseconds on the clock that display frames use. */
export function now(): number {
  return performance.now()
}
