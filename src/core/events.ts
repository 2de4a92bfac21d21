/**
 * The events of the game and what each brings. The floor that raises an event adds it here, beside the code that
 * raises it: `declare module './events' { interface GameEvents { 'map:enter': { map: string } } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the floors that raise events
export interface GameEvents {}

type Listener<K extends keyof GameEvents> = (data: GameEvents[K]) => void

const listeners = new Map<keyof GameEvents, Listener<never>[]>()

/** Registers a listener. Registered twice, it is called twice. */
export function on<K extends keyof GameEvents>(name: K, fn: Listener<K>): Listener<K> {
  const list = listeners.get(name)
  if (list) list.push(fn)
  else listeners.set(name, [fn])
  return fn
}

/** Takes back the earliest registration of the listener. */
export function off<K extends keyof GameEvents>(name: K, fn: Listener<K>): void {
  const list = listeners.get(name)
  const at = list?.indexOf(fn) ?? -1
  if (at >= 0) list?.splice(at, 1)
}

/** Calls every listener of the event at once, in the order of registration, whatever one of them throws. */
export function emit<K extends keyof GameEvents>(name: K, data: GameEvents[K]): void {
  const list = (listeners.get(name) ?? []) as Listener<K>[]
  // By index over the live list: a listener added meanwhile is called too.
  for (let i = 0; i < list.length; i++) {
    try {
      list[i]?.(data)
    } catch (error) {
      console.error(`[YT.emit:${name}]`, error)
    }
  }
}
