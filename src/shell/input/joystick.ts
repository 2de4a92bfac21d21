import { YT } from '../../namespace'
import { UI } from '../../ui'
import { World } from '../../world'
import { Game } from '../game'

/** The knob's greatest offset, at which the figure walks at full speed. */
const R_STICK = 52
/** A press that moves this far on either axis is a drag. */
const STICK_THRESHOLD = 10
/** How long a unit is held before its card opens, in milliseconds, and how far the finger may drift meanwhile. */
const LONG_PRESS = 500
const LONG_PRESS_DRIFT = 12

/** A place on the logical screen. */
export type Point = readonly [x: number, y: number]

/**
 * What becomes of a press on the canvas. In the world a drag is a joystick, which appears wherever it begins, and a press
 * without a drag is a tap. In a battle a unit that is held shows its card.
 */
export class Joystick {
  isDragging = false
  /** The press has opened a card. */
  hasCard = false
  /** The click that follows the press has been answered already. */
  isAnswered = false
  /** Where the press began. */
  from: Point = [0, 0]
  /** The finger that owns it; null for the mouse. */
  finger: number | null = null
  private isPressed = false
  private holding: ReturnType<typeof setTimeout> | undefined

  start(at: Point, finger: number | null): void {
    this.hasCard = false
    // A drag by touch is followed by no click: the next press must not wait for one.
    this.isAnswered = false
    // A second finger ends the first one's drag and takes over.
    this.release()
    this.from = at
    this.finger = finger
    if (UI.isPanelOpen()) return
    this.isPressed = Game.state === 'world'
    if (Game.state === 'battle' && Game.battle) this.holding = setTimeout(() => this.showCard(), LONG_PRESS)
  }

  /** Whoever drifts away from a unit doesn't hold it. */
  drift([x, y]: Point): void {
    const [x0, y0] = this.from
    if (Math.hypot(x - x0, y - y0) > LONG_PRESS_DRIFT) clearTimeout(this.holding)
  }

  move([x, y]: Point): void {
    if (!this.isPressed) return
    const [x0, y0] = this.from
    const [dx, dy] = [x - x0, y - y0]
    if (!this.isDragging) {
      if (Math.abs(dx) < STICK_THRESHOLD && Math.abs(dy) < STICK_THRESHOLD) return
      this.isDragging = true
      UI.showStick(x0, y0)
    }
    const held = Math.min(1, R_STICK / Math.hypot(dx, dy))
    UI.moveStickKnob(held * dx, held * dy)
    World.setInput((held * dx) / R_STICK, (held * dy) / R_STICK)
  }

  /** Whether it was a tap in the world. */
  end(): boolean {
    const wasPressed = this.isPressed
    const wasDragged = this.release()
    if (wasPressed) this.isAnswered = true
    return wasPressed && !wasDragged
  }

  /** Lets go without an answer; whether it was a drag. */
  release(): boolean {
    clearTimeout(this.holding)
    const wasDragged = this.isDragging
    this.isPressed = this.isDragging = false
    if (wasDragged) {
      UI.hideStick()
      World.setInput(0, 0)
    }
    return wasDragged
  }

  private showCard(): void {
    if (Game.state !== 'battle' || !Game.battle || UI.isPanelOpen()) return
    const unit = Game.battle.unitAt(...this.from)
    if (!unit?.alive) return
    YT.sfx('click')
    UI.showUnitCard(unit)
    this.hasCard = true
  }
}
