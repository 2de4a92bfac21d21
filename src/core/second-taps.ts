import { now } from './device'

/** Milliseconds in which a finger that taps twice still means what it saw before. */
const HASTE = 300
/** A finger takes longer to stop where it taps one thing again and again, or wants to. */
const HABIT = 600
/** Nobody has seen an answer sooner after it was given. */
const GLANCE = 100
/** Whoever goes on tapping waits no longer than this. */
const LONGEST = 1000
/** How many pixels the second tap may lie from the first. On a phone held sideways, the next control is only 24 away. */
const REACH = 20
/** A control no wider than that is often hit at one edge, and then at the other. */
const THUMB = 60

type Tap = TouchEvent | MouseEvent

/**
 * What tells a control: its element, or whatever stays the same where its page is built anew after each tap. One that is
 * `gone` after a tap, though the finger may want it again, says so.
 */
type Control = readonly unknown[]

/**
 * The last tap that was answered: by whom, and where. Other controls leave that place alone, as far as it reaches, `until`
 * then. Each tap there that they don't answer begins the `pause` anew, up to the `latest` time.
 */
let answered = { control: [] as Control, x: 0, y: 0, reach: 0, pause: 0, until: 0, latest: 0 }

/** Whether a tap only hits what the one before has moved or shown under the finger. It must do nothing there. */
export function isStray(event: Tap, control: Control = []): boolean {
  const finger = fingerOf(event)
  if (!finger || event.timeStamp >= answered.until) return false
  if (Math.hypot(finger.clientX - answered.x, finger.clientY - answered.y) > answered.reach) return false
  if (areSame(control, answered.control)) return false
  answered.until = Math.max(answered.until, Math.min(event.timeStamp + answered.pause, answered.latest))
  return true
}

/** Has a control answer a tap that was meant for it. The next one may come while a slow phone still works at the answer. */
export function answerTap(event: Tap, control: Control, answer: () => void): void {
  if (isStray(event, control)) return
  const isGone = control.includes('gone')
  const width = isGone ? (event.currentTarget as Element).getBoundingClientRect().width : 0
  answer()
  const finger = fingerOf(event)
  if (!finger) return
  const { clientX: x, clientY: y } = finger
  const { timeStamp: time } = event
  const isHabit = time < answered.latest && areSame(control, answered.control)
  const pause = isGone ? HABIT : HASTE
  const until = Math.max(time + (isHabit ? HABIT : pause), now() + GLANCE)
  const reach = width <= THUMB ? Math.max(width, REACH) : REACH
  answered = { control, x, y, reach, pause, until, latest: time + LONGEST }
}

/** Where a finger or the mouse has tapped. Keys and scripts press what they mean. */
function fingerOf(event: Tap): Touch | MouseEvent | undefined {
  if (!event.isTrusted) return undefined
  if ('changedTouches' in event) return event.changedTouches[0]
  return event.detail > 0 ? event : undefined
}

function areSame(some: Control, others: Control): boolean {
  return some.length === others.length && some.every((part, i) => part === others[i])
}
