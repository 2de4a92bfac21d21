import { H, W } from '../../core'
import { display } from '../display'
import { Joystick, type Point } from './joystick'
import { onTap } from './taps'

/** Browsers repeat a tap by touch as a mouse press, within so many milliseconds. */
const REPEATED_PRESS = 500

/** When a finger last left the canvas. */
let touchedAt = Number.NEGATIVE_INFINITY

/** Listens to the fingers and to the mouse on a canvas. Returns the joystick that they move. */
export function listenToPresses(canvas: HTMLCanvasElement): Joystick {
  const stick = new Joystick()
  listenToFingers(canvas, stick)
  listenToMouse(canvas, stick)
  return stick
}

/** From the window's coordinates to logical ones, whatever the stage's size and place. */
function toLocal({ clientX, clientY }: { clientX: number; clientY: number }): Point {
  // Another canvas may have taken the place of the first one since the press began.
  const { left = 0, top = 0, width = W, height = H } = display.canvas?.getBoundingClientRect() ?? {}
  return [(clientX - left) / (width / W), (clientY - top) / (height / H)]
}

function listenToFingers(canvas: HTMLCanvasElement, stick: Joystick): void {
  const passive = { passive: true }
  const start = ({ changedTouches }: TouchEvent) => {
    const touch = changedTouches[0]
    if (touch) stick.start(toLocal(touch), touch.identifier)
  }
  const move = ({ changedTouches }: TouchEvent) => {
    const first = changedTouches[0]
    if (first) stick.drift(toLocal(first))
    for (const touch of changedTouches) if (touch.identifier === stick.finger) stick.move(toLocal(touch))
  }
  const end = (event: TouchEvent) => {
    const touch = event.changedTouches[0]
    touchedAt = event.timeStamp
    if (stick.end()) onTap(event, ...(touch ? toLocal(touch) : stick.from))
    // The browser's click would close the card at once.
    if (stick.hasCard) event.preventDefault()
  }
  canvas.addEventListener('touchstart', start, passive)
  canvas.addEventListener('touchmove', move, passive)
  canvas.addEventListener('touchend', end, { passive: false })
  canvas.addEventListener('touchcancel', (event) => stick.end() && onTap(event, ...stick.from), passive)
}

function listenToMouse(canvas: HTMLCanvasElement, stick: Joystick): void {
  let isDown = false
  canvas.addEventListener('mousedown', (event) => {
    if (event.button !== 0 || event.timeStamp - touchedAt < REPEATED_PRESS) return
    stick.start(toLocal(event), null)
    isDown = true
  })
  window.addEventListener('mousemove', (event) => {
    if (!isDown) return
    if (event.buttons !== 0) {
      stick.drift(toLocal(event))
      stick.move(toLocal(event))
      return
    }
    // A menu of the browser has kept the end of the press to itself.
    isDown = false
    stick.release()
  })
  window.addEventListener('mouseup', (event) => {
    if (!isDown) return
    isDown = false
    if (stick.end()) onTap(event, ...toLocal(event))
  })
  canvas.addEventListener('click', (event) => {
    if (stick.isAnswered) {
      stick.isAnswered = false
      event.preventDefault()
      event.stopImmediatePropagation()
      return
    }
    onTap(event, ...toLocal(event))
  })
}
