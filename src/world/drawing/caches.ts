import { Bakes } from '../../core'

/** Some 20 MB of figures, for as many as there are on the busiest map. */
export const HUMAN_BAKE_MAX = 320

export const newFigures = () => new Bakes('human', HUMAN_BAKE_MAX, HUMAN_BAKE_MAX - 16)

/** Makes something once for each key, and keeps it: the keys are few. */
export function perKey<Key, Made>(make: (key: Key) => Made): (key: Key) => Made {
  const kept = new Map<Key, Made>()
  return (key) => {
    let made = kept.get(key)
    if (made === undefined) {
      made = make(key)
      kept.set(key, made)
    }
    return made
  }
}
