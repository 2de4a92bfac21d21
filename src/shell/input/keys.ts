import { DEV } from '../../core'
import { UI } from '../../ui'
import { World } from '../../world'
import { Game } from '../game'

const MOVES = {
  left: ['a', 'arrowleft'],
  right: ['d', 'arrowright'],
  up: ['w', 'arrowup'],
  down: ['s', 'arrowdown'],
}

/** The keys that are held, in lower case: a letter pressed with Shift may be released without it. */
const keys = new Set<string>()

/** Whether the keyboard, and not the joystick, set the direction of walking. */
let kbActive = false

export function bindKeys(): void {
  window.addEventListener('keydown', (event) => {
    const key = nameOf(event)
    if (key === 'escape') UI.closePanel()
    // Whoever types keeps the keys.
    if (isTyping(event.target)) return
    if (key.startsWith('arrow')) event.preventDefault()
    // A shortcut is no step. Under Command no release of another key is told, and under Option it has another name.
    if (event.ctrlKey || event.metaKey || event.altKey) {
      keys.clear()
      return
    }
    keys.add(key)
    if (!['e', ' ', 'enter'].includes(key)) return
    if (isWalking()) {
      event.preventDefault()
      World.interact()
    } else if (UI.isTalking() && !isAnswering(event.target)) {
      event.preventDefault()
      // The key that began the talk may still be held.
      if (!event.repeat) UI._dlgAdvance?.()
    }
  })
  window.addEventListener('keyup', (event) => keys.delete(nameOf(event)))
  // The release of a key is never told to a window that has lost the focus.
  window.addEventListener('blur', () => keys.clear())
}

/** Browsers that fill a field in by themselves send key events without a key. */
function nameOf(event: KeyboardEvent): string {
  return (event.key ?? '').toLowerCase()
}

function isTyping(target: EventTarget | null): boolean {
  return target instanceof Element && target.closest('input, textarea, select, [contenteditable]') !== null
}

/** Whether one of the answers that a talk offers has the focus: it is pressed. */
function isAnswering(target: EventTarget | null): boolean {
  return target instanceof Element && target.closest('.dlg button') !== null
}

function isWalking(): boolean {
  return Game.state === 'world' && !UI.isPanelOpen() && !UI.isAsking()
}

/** Turns the held keys into the direction of walking; without any, a joystick's direction stays in force. */
export function readKeys(): void {
  const held = (move: keyof typeof MOVES) => Number(MOVES[move].some((key) => keys.has(key)))
  const x = held('right') - held('left')
  const y = held('down') - held('up')
  if (x === 0 && y === 0 && !kbActive) return
  World.setInput(x, y)
  kbActive = x !== 0 || y !== 0
}

/** The testers' toolbox opens in development builds only. */
export function bindToolboxKey(): void {
  if (!DEV) return
  window.addEventListener('keydown', (event) => {
    if ((event.key !== '`' && event.key !== '~') || isTyping(event.target)) return
    if (Game.state !== 'world') return
    event.preventDefault()
    UI.openGM()
  })
}
