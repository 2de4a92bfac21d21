/**
 * What the language has learned since 2021, for phones that were never updated. The compiler takes the library of that
 * year, so it knows these seven methods from here, and refuses every younger one.
 */
declare global {
  interface Array<T> extends Lent<T> {}
  interface ReadonlyArray<T> extends Lent<T> {}
  interface String {
    at(index: number): string | undefined
  }
  interface ObjectConstructor {
    hasOwn(owner: object, key: PropertyKey): boolean
  }
}

interface Lent<T> {
  at(index: number): T | undefined
  findLast<S extends T>(isIt: (one: T, index: number) => one is S): S | undefined
  findLast(isIt: (one: T, index: number) => unknown): T | undefined
  findLastIndex(isIt: (one: T, index: number) => unknown): number
  toReversed(): T[]
  toSorted(compare?: (a: T, b: T) => number): T[]
}

function at<T>(this: ArrayLike<T>, index: number): T | undefined {
  const whole = Math.trunc(index) || 0
  return this[whole < 0 ? this.length + whole : whole]
}

lend(String.prototype, { at })
lend(Object, {
  hasOwn: (owner: object, key: PropertyKey) => Object.getOwnPropertyDescriptor(owner, key) !== undefined,
})
lend(Array.prototype, {
  at,
  findLast<T>(this: T[], isIt: (one: T, index: number) => unknown): T | undefined {
    return this[this.findLastIndex(isIt)]
  },
  findLastIndex<T>(this: T[], isIt: (one: T, index: number) => unknown): number {
    let index = this.length - 1
    while (index >= 0 && !isIt(this[index] as T, index)) index--
    return index
  },
  toReversed<T>(this: T[]): T[] {
    return [...this].reverse()
  },
  toSorted<T>(this: T[], compare?: (a: T, b: T) => number): T[] {
    return [...this].sort(compare)
  },
})

/** Gives a browser the methods that it lacks. Like its own ones, no loop over names meets them. */
function lend(owner: object, methods: { readonly [name: string]: unknown }): void {
  for (const [name, value] of Object.entries(methods)) {
    if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true })
  }
}

export {}
