/** A number in [a, b). */
export function rand(a: number, b: number): number {
  return a + Math.random() * (b - a)
}

/** A whole number from a to b, both included. */
export function randi(a: number, b: number): number {
  return Math.floor(a + Math.random() * (b - a + 1))
}

export function chance(p: number): boolean {
  return Math.random() < p
}

/** Any element of the list; an empty list has none. */
export function pick<T>(list: readonly [T, ...T[]]): T
export function pick<T>(list: readonly T[]): T | undefined
export function pick<T>(list: readonly T[]): T | undefined {
  return list[Math.floor(Math.random() * list.length)]
}

/** A copy of the list in random order. */
export function shuffle<T>(list: readonly T[]): T[] {
  const mixed = [...list]
  for (let i = mixed.length - 1; i > 0; i--) {
    const j = Math.floor(Math.random() * (i + 1))
    const [a, b] = [mixed[i] as T, mixed[j] as T]
    mixed[i] = b
    mixed[j] = a
  }
  return mixed
}

/**
 * A reproducible generator of numbers in [0, 1): Mulberry32. Pictures, maps and equipment are drawn from it, so its
 * results must never change.
 */
export function seeded(seed: number): () => number {
  let s = seed >>> 0
  return () => {
    s = (s + 0x6d2b79f5) >>> 0
    let t = Math.imul(s ^ (s >>> 15), s | 1)
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61)
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296
  }
}

/**
 * An unsigned 32-bit hash of a place. Every map and most drawings choose their variants by it. The second product is a
 * double on purpose: it loses its lowest bits, and the maps that players know depend on just these results.
 */
export function hash2(x: number, y: number): number {
  let h = (x * 374761393 + y * 668265263) >>> 0
  h = ((h ^ (h >>> 13)) * 1274126177) >>> 0
  return (h ^ (h >>> 16)) >>> 0
}

/** An unsigned 32-bit hash of a text, FNV-1a. People's faces and equipment come from it. */
export function hashText(text: string): number {
  let h = 2166136261
  for (let i = 0; i < text.length; i++) h = Math.imul(h ^ text.charCodeAt(i), 16777619)
  return h >>> 0
}
