/** JSON values in the device's storage. What is read is foreign data: whoever reads it checks it. */
export const store = {
  /** The stored value, or `def` where there is none that can be read. */
  get(key: string, def?: unknown): unknown {
    try {
      const text = store.text(key)
      return text === null ? def : JSON.parse(text)
    } catch {
      return def
    }
  },

  /** The text of a stored value, which shows whether it is still the same. */
  text(key: string): string | null {
    try {
      return localStorage.getItem(key)
    } catch {
      return null
    }
  },

  /** Whether the value could be written. */
  set(key: string, val: unknown): boolean {
    try {
      localStorage.setItem(key, JSON.stringify(val))
      return true
    } catch {
      return false
    }
  },

  del(key: string): void {
    try {
      localStorage.removeItem(key)
    } catch {
      // Without storage there is nothing to remove.
    }
  },
}
