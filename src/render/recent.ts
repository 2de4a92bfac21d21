interface Entry<Value> {
  value: Value
  used: number
}

/** Keeps what was used last. Whatever has to go is handed to `release`. */
export class Recent<Key, Value> {
  private readonly entries = new Map<Key, Entry<Value>>()
  private readonly most: number
  private readonly release: (value: Value) => void
  private clock = 0

  constructor(most: number, release: (value: Value) => void) {
    this.most = most
    this.release = release
  }

  use(key: Key): Value | undefined {
    const entry = this.entries.get(key)
    if (!entry) return undefined
    entry.used = ++this.clock
    return entry.value
  }

  put(key: Key, value: Value): void {
    const old = this.entries.get(key)
    if (old) this.release(old.value)
    this.entries.set(key, { value, used: ++this.clock })
    if (this.entries.size > this.most) this.dropOldest()
  }

  /** Forgets everything without a release: it is gone already. */
  clear(): void {
    this.entries.clear()
  }

  private dropOldest(): void {
    let oldest: [Key, Entry<Value>] | undefined
    for (const entry of this.entries) if (!oldest || entry[1].used < oldest[1].used) oldest = entry
    if (!oldest) return
    this.entries.delete(oldest[0])
    this.release(oldest[1].value)
  }
}
