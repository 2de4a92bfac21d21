import { CachePins } from './budgets'

/**
 * The picture of a key, painted at its first request. Where there is a limit, what was painted first goes beyond it,
 * however often it was used.
 */
export function once<Picture>(
  kept: Map<string, Picture>,
  key: string,
  paint: () => Picture,
  most = Number.POSITIVE_INFINITY,
): Picture {
  let picture = kept.get(key)
  if (picture === undefined) {
    picture = paint()
    kept.set(key, picture)
    const [first = key] = kept.keys()
    if (kept.size > most) kept.delete(first)
  }
  return picture
}

/**
 * Pictures that were costly to build, in the order of their use. Above `most` entries the oldest go until `keep` are
 * left, but none that the current frame uses. A cache without an id is for pictures of which a frame needs only a few:
 * there nothing but the order counts.
 */
export class Bakes<Picture = HTMLCanvasElement> {
  readonly entries = new Map<string, Picture>()
  private readonly id: string | null
  private readonly most: number
  private readonly keep: number

  constructor(id: string | null, most: number, keep: number) {
    this.id = id
    this.most = most
    this.keep = keep
  }

  get size(): number {
    return this.entries.size
  }

  /** The picture of a key, which this frame then uses. */
  use(key: string): Picture | undefined {
    const picture = this.entries.get(key)
    if (picture === undefined) return undefined
    this.pin(key)
    this.entries.delete(key)
    this.entries.set(key, picture)
    return picture
  }

  /** The picture of a key, painted at its first request. */
  once(key: string, paint: () => Picture): Picture {
    return this.use(key) ?? this.add(key, paint())
  }

  /** Keeps a new picture, which this frame uses. */
  add(key: string, picture: Picture): Picture {
    this.pin(key)
    this.entries.set(key, picture)
    if (this.size > this.most) this.trim()
    return picture
  }

  clear(): void {
    this.entries.clear()
  }

  private pin(key: string): void {
    if (this.id !== null) CachePins.pin(this.id, key)
  }

  private trim(): void {
    for (const key of this.entries.keys()) {
      if (this.size <= this.keep) return
      if (this.id === null || !CachePins.has(this.id, key)) this.entries.delete(key)
    }
  }
}
