/** Keeps what was used last. Whatever has to go is handed to `release`. */
export class Recent<Key, Value> {
  /** The longest unused one comes first. */
  private readonly values = new Map<Key, Value>()
  private readonly most: number
  private readonly release: (value: Value) => void

  constructor(most: number, release: (value: Value) => void) {
    this.most = most
    this.release = release
  }

  use(key: Key): Value | undefined {
    const value = this.values.get(key)
    if (value === undefined) return undefined
    this.values.delete(key)
    this.values.set(key, value)
    return value
  }

  put(key: Key, value: Value): void {
    this.drop(key)
    this.values.set(key, value)
    const [oldest] = this.values.keys()
    if (this.values.size > this.most && oldest !== undefined) this.drop(oldest)
  }

  private drop(key: Key): void {
    const value = this.values.get(key)
    if (value !== undefined) this.release(value)
    this.values.delete(key)
  }

  /** Forgets everything without a release: it is gone already. */
  clear(): void {
    this.values.clear()
  }
}
