const caches = new Set<{ clear(): void }>()

/**
 * Enrols a cache whose pictures may show letters. When the game's face comes late, these pictures are painted anew, and
 * only these: a slow device would take many frames to paint all ground and all figures again.
 */
export function lettered<Cache extends { clear(): void }>(cache: Cache): Cache {
  caches.add(cache)
  return cache
}

/** Has everything that may show letters painted anew. */
export function letterAnew(): void {
  for (const cache of caches) cache.clear()
}
