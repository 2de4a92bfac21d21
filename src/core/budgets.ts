const NONE = {
  chunkBakes: 0,
  humanBakes: 0,
  bossBakes: 0,
  objCompositeBakes: 0,
  /** Builds that had to wait for a later frame. */
  bakeBudgetSkips: 0,
  /** Visible ground drawn in its fallback colour. */
  chunkDefers: 0,
}

/** How often the caches of the world were built or had to wait. */
export const RenderStats = {
  ...NONE,
  reset(): void {
    Object.assign(RenderStats, NONE)
  },
}

const pins = new Map<string, Set<string>>()

/** The cache entries that this frame uses: they are never evicted, however full the cache is. */
export const CachePins = {
  pin(id: string, key: string): void {
    const keys = pins.get(id)
    if (keys) keys.add(key)
    else pins.set(id, new Set([key]))
  },

  has: (id: string, key: string): boolean => pins.get(id)?.has(key) ?? false,

  reset(): void {
    for (const keys of pins.values()) keys.clear()
  },
}

let isOpen = false

/**
 * How many pictures may be built in one frame. Building a piece of ground takes about 3 ms, so a new map appears over
 * some frames instead of in one long one.
 */
export const BakeBudget = {
  frameLimit: 3,
  frameUsed: 0,

  /** Sets the limit from the milliseconds that the last frame took. */
  adapt(frameMs: number): void {
    BakeBudget.frameLimit = frameMs > 20 ? 1 : frameMs > 14 ? 2 : 3
  },

  beginFrame(): void {
    isOpen = true
    BakeBudget.frameUsed = 0
    CachePins.reset()
  },

  endFrame(): void {
    isOpen = false
  },

  /** Opens a frame unless the loop already has one open; true makes the caller its owner. */
  openFrame(): boolean {
    if (isOpen) return false
    BakeBudget.beginFrame()
    return true
  },

  closeFrame(owned: boolean): void {
    if (owned) isOpen = false
  },

  /** Whether one more picture may be built in this frame; true counts it. */
  allow(): boolean {
    if (BakeBudget.frameUsed >= BakeBudget.frameLimit) {
      RenderStats.bakeBudgetSkips++
      return false
    }
    BakeBudget.frameUsed++
    return true
  },
}
