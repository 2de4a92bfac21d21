import { pictures } from './pictures'

type Kind = keyof typeof pictures

/** Forgets pictures, so that they are painted anew: those of one kind, all of them, or those of the ground. */
export function clearCache(scope?: Kind | 'all'): void {
  const kinds = Object.keys(pictures) as Kind[]
  for (const kind of kinds) {
    if (scope === undefined ? kind === 'tiles' || kind === 'objects' : scope === 'all' || scope === kind)
      pictures[kind].clear()
  }
}

/** How many pictures of each kind are kept. */
export function cacheStats(): { [kind in Kind]: number } {
  const { tiles, objects, icons, clouds } = pictures
  return { tiles: tiles.size, objects: objects.size, icons: icons.size, clouds: clouds.size }
}
