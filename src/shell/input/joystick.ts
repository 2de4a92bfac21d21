import { H, W } from '../../core'
import { YT } from '../../namespace'
import { UI } from '../../ui'
import { World } from '../../world'
import { display } from '../display'
import { Game } from '../game'
import { onTap } from './taps'

/** The knob's greatest offset, at which the figure walks at full speed. */
const R_STICK = 52
/** A press that moves this far on either axis is a drag. */
const STICK_THRESHOLD = 10
/** How long a unit is held before its card opens, in milliseconds, and how far the finger may drift meanwhile. */
const LONG_PRESS = 500
const LONG_PRESS_DRIFT = 12
/** Browsers repeat a tap by touch as a mouse press, within so many milliseconds. */
const REPEATED_PRESS = 500

type Point = [x: number, y: number]

/**
 * The floating joystick: it appears wherever a drag on the canvas begins. A press without a drag is a tap. Returns a
 * function that tells whether somebody is dragging.
 */
export function bindJoystick(canvas: HTMLCanvasElement): () => boolean {
  let down = false
  /** The finger that owns the gesture; null for the mouse. */
  let id: number | null = null
  let sx = 0
  let sy = 0
  let dragged = false
  /** The click that follows a gesture has been answered already. */
  let suppressClick = false
  let mDown = false
  /** When a finger last left the canvas. */
  let touchedAt = Number.NEGATIVE_INFINITY
  let pressTimer: ReturnType<typeof setTimeout> | undefined
  let pressX = 0
  let pressY = 0
  /** The press has opened a card. */
  let hasCard = false

  /** From the window's coordinates to logical ones, whatever the stage's size and place. */
  function toLocal({ clientX, clientY }: { clientX: number; clientY: number }): Point {
    // Another canvas may have taken the place of this one since the gesture began.
    const box = (display.canvas ?? canvas).getBoundingClientRect()
    return [(clientX - box.left) / (box.width / W), (clientY - box.top) / (box.height / H)]
  }

  function cancelPress(): void {
    clearTimeout(pressTimer)
    pressTimer = undefined
  }

  function cancelDriftedPress(x: number, y: number): void {
    if (pressTimer !== undefined && Math.hypot(x - pressX, y - pressY) > LONG_PRESS_DRIFT) cancelPress()
  }

  function showCard(): void {
    pressTimer = undefined
    if (Game.state !== 'battle' || !Game.battle || UI.isPanelOpen()) return
    const unit = Game.battle.unitAt(pressX, pressY)
    if (!unit?.alive) return
    YT.sfx('click')
    UI.showUnitCard(unit)
    hasCard = true
  }

  function start([x, y]: Point, finger: number | null): void {
    cancelPress()
    hasCard = false
    // A drag by touch is followed by no click: the next press must not wait for one.
    suppressClick = false
    // A second finger ends the first one's drag and takes over.
    release()
    if (Game.state === 'battle' && Game.battle && !UI.isPanelOpen()) {
      pressX = x
      pressY = y
      pressTimer = setTimeout(showCard, LONG_PRESS)
      return
    }
    if (Game.state !== 'world' || UI.isPanelOpen()) return
    down = true
    id = finger
    sx = x
    sy = y
  }

  function move([x, y]: Point, finger: number | null): void {
    cancelDriftedPress(x, y)
    if (!down || (finger !== null && id !== null && finger !== id)) return
    let dx = x - sx
    let dy = y - sy
    if (!dragged) {
      if (Math.abs(dx) < STICK_THRESHOLD && Math.abs(dy) < STICK_THRESHOLD) return
      dragged = true
      UI.showStick(sx, sy)
    }
    const length = Math.hypot(dx, dy)
    if (length > R_STICK) {
      dx *= R_STICK / length
      dy *= R_STICK / length
    }
    UI.moveStickKnob(dx, dy)
    World.setInput(dx / R_STICK, dy / R_STICK)
  }

  function end(x: number, y: number): void {
    cancelPress()
    if (!down) return
    suppressClick = true
    if (!release()) onTap(x, y)
  }

  /** Ends the gesture; whether it was a drag. */
  function release(): boolean {
    const wasDragged = dragged
    down = false
    id = null
    dragged = false
    if (wasDragged) {
      UI.hideStick()
      World.setInput(0, 0)
    }
    return wasDragged
  }

  const passive = { passive: true }
  canvas.addEventListener(
    'touchstart',
    (event) => {
      const touch = event.changedTouches[0]
      if (touch) start(toLocal(touch), touch.identifier)
    },
    passive,
  )
  canvas.addEventListener(
    'touchmove',
    (event) => {
      const first = event.changedTouches[0]
      if (!first) return
      cancelDriftedPress(...toLocal(first))
      for (const touch of event.changedTouches) if (down && touch.identifier === id) move(toLocal(touch), id)
    },
    passive,
  )
  canvas.addEventListener(
    'touchend',
    (event) => {
      const touch = event.changedTouches[0]
      touchedAt = event.timeStamp
      end(...(touch ? toLocal(touch) : ([sx, sy] satisfies Point)))
      // The browser's click would close the card at once.
      if (hasCard) event.preventDefault()
    },
    { passive: false },
  )
  canvas.addEventListener('touchcancel', () => end(sx, sy), passive)

  canvas.addEventListener('mousedown', (event) => {
    if (event.button !== 0 || event.timeStamp - touchedAt < REPEATED_PRESS) return
    start(toLocal(event), null)
    mDown = true
  })
  window.addEventListener('mousemove', (event) => {
    if (!mDown) return
    if (event.buttons !== 0) {
      move(toLocal(event), null)
      return
    }
    // A menu of the browser has kept the end of the press to itself.
    mDown = false
    cancelPress()
    release()
  })
  window.addEventListener('mouseup', (event) => {
    if (!mDown) return
    mDown = false
    end(...toLocal(event))
  })
  canvas.addEventListener('click', (event) => {
    if (suppressClick) {
      suppressClick = false
      event.preventDefault()
      event.stopImmediatePropagation()
      return
    }
    onTap(...toLocal(event))
  })

  return () => dragged
}
