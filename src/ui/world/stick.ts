import { clamp, H, W } from '../../core'
import { h } from '../parts/elements'

const SIZE = 132
/** It keeps this far from the edges of the screen. */
const MARGIN = 4

export const stickKnob = h('div', { id: 'knob' })
/** The floating joystick. */
export const stickEl = h('div', { id: 'stick' }, stickKnob)

/** Shows the joystick around the point where a touch began, as far as the screen has room for it. */
export function showStick(x: number, y: number): void {
  const inside = (middle: number, room: number) => `${clamp(middle - SIZE / 2, MARGIN, room - SIZE - MARGIN)}px`
  stickEl.style.left = inside(x, W)
  stickEl.style.top = inside(y, H)
  stickEl.classList.add('on')
}

/** Moves the knob away from the middle. */
export function moveStickKnob(dx: number, dy: number): void {
  stickKnob.style.transform = `translate(${dx}px, ${dy}px)`
}

export function hideStick(): void {
  stickEl.classList.remove('on')
  moveStickKnob(0, 0)
}
