import type {} from '@vitest/browser-playwright'
import { vi } from 'vitest'
import { cdp } from 'vitest/browser'
import type { Namespace } from '../src/namespace'
import { type HeldTime, holdTime } from '../tools/held-time'

// A game that the file before has left open may have saved itself at its end.
localStorage.clear()

interface Opening {
  width?: number
  height?: number
  /** What the device has stored. */
  stored?: Record<string, string>
  /** Has the GPU draw. Here the processor plays it, which takes much longer than plain drawing. */
  gpu?: boolean
  /** Called in the new window before the game's first script. */
  before?(window: GameWindow): void
}

export type GameWindow = Window & typeof globalThis & { YT: Namespace }

/** Starts the game in a window of its own, as a player's browser would. */
export async function openGame({
  width = 900,
  height = 1000,
  stored = {},
  gpu = false,
  before,
}: Opening = {}): Promise<GameWindow> {
  localStorage.setItem('lxy_gl', gpu ? '1' : '0')
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value)
  const page = await (await fetch('/game/index.html')).text()
  const frame = document.createElement('iframe')
  Object.assign(frame.style, { position: 'fixed', inset: '0', border: '0', width: `${width}px`, height: `${height}px` })
  Object.assign(window, { beforeGame: before })
  frame.srcdoc = page.replace('<head>', '<head><base href="/game/"><script>parent.beforeGame?.(window)</script>')
  document.body.append(frame)
  await new Promise((loaded) => frame.addEventListener('load', loaded, { once: true }))
  return frame.contentWindow as GameWindow
}

interface HeldGame extends HeldTime {
  window: GameWindow
  YT: Namespace
}

/** A game whose frames and timers run only when the test says so. */
export async function holdGame(opening: Opening = {}): Promise<HeldGame> {
  let time: HeldTime | undefined
  const before = (window: GameWindow) => {
    time = holdTime(window)
    opening.before?.(window)
  }
  const window = await openGame({ ...opening, before })
  if (!time) throw new Error('the game has not been held')
  time.frame()
  return { window, YT: window.YT, ...time }
}

/** Leaves every game that a test has opened, and what it stored. */
export function closeGames(): void {
  document.body.replaceChildren()
  localStorage.clear()
}

/** A neighbour of which a test needs only some members: every other one can be called and does nothing. */
export function standIn<T extends object>(members: Partial<T> = {}): T {
  const known: Record<string | symbol, unknown> = { ...members }
  return new Proxy(known, {
    get: (target, name) => {
      if (!(name in target)) target[name] = vi.fn()
      return target[name]
    },
  }) as T
}

/** Has a neighbour in a running game do only what the test says: all its other functions do nothing. */
export function silence<T extends object>(neighbour: T | undefined, members: Partial<T> = {}): void {
  const own = neighbour as Record<string, unknown>
  for (const name of Object.keys(own)) if (typeof own[name] === 'function') own[name] = vi.fn()
  Object.assign(own, members)
}

/** Runs `act` while every random number is `value`. */
export function chance<T>(value: number, act: () => T): T {
  const spy = vi.spyOn(Math, 'random').mockReturnValue(value)
  try {
    return act()
  } finally {
    spy.mockRestore()
  }
}

/** What is written to the error console meanwhile. */
export function errorsOf(act: () => void): unknown[][] {
  const spy = vi.spyOn(console, 'error').mockImplementation(() => {})
  try {
    act()
    return spy.mock.calls
  } finally {
    spy.mockRestore()
  }
}

interface Touched {
  id?: number
  x: number
  y: number
}

/** Sends one touch event, with one finger at a point of the window. */
export function touch(target: EventTarget, type: string, { id = 0, x, y }: Touched): TouchEvent {
  const finger = new Touch({ identifier: id, target, clientX: x, clientY: y })
  const event = new TouchEvent(type, { bubbles: true, cancelable: true, changedTouches: [finger] })
  target.dispatchEvent(event)
  return event
}

interface Point {
  x: number
  y: number
}

/** Has the browser itself touch a point of the window, or lift without one, at a time since 1970. */
function touchGlass(type: 'touchStart' | 'touchMove' | 'touchEnd', ms: number, at?: Point): Promise<unknown> {
  // The runner may show the page smaller than it is.
  const scale = (window.frameElement?.getBoundingClientRect().width ?? innerWidth) / innerWidth
  const touchPoints = at ? [{ x: scale * at.x, y: scale * at.y }] : []
  return cdp().send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: ms / 1000 })
}

/**
 * A finger for which the browser itself taps on points of a window, each so many milliseconds after the one before. Nobody
 * waits for them: meanwhile the window's clock stands still, and the browser is told when the finger came.
 */
export function fingerOn({ performance }: Window) {
  let clock = performance.now()
  vi.spyOn(performance, 'now').mockImplementation(() => clock)
  return async (place: Point, after = 2000) => {
    clock += after
    const time = performance.timeOrigin + clock
    await touchGlass('touchStart', time, place)
    await touchGlass('touchEnd', time)
  }
}

/** Has the browser's finger push a list up by so many pixels and let go of it, so that it rolls on by itself. */
export async function flick({ x, y }: Point, pixels: number): Promise<void> {
  // A list rolls in real time, however long the browser takes to hear of each step.
  const time = Date.now()
  await touchGlass('touchStart', time, { x, y })
  for (const step of [1, 2, 3, 4, 5]) await touchGlass('touchMove', time + 10 * step, { x, y: y - (step / 5) * pixels })
  await touchGlass('touchEnd', time + 55)
}

export function keyboard(
  type: 'keydown' | 'keyup',
  key: string,
  target: EventTarget,
  held: EventModifierInit = {},
): KeyboardEvent {
  const event = new KeyboardEvent(type, { key, bubbles: true, cancelable: true, ...held })
  target.dispatchEvent(event)
  return event
}
