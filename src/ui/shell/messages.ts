/*
 * Keeps the list of messages and draws it in two places, while toasts pass by without being
 * stored. A new message goes through sysMsgQuiet, which stores it, trims the list and redraws the
 * world screen's box, and the history too if that is open. sysMsg does the same and adds a toast.
 * The elements are made once and attached by the build functions, or by the panel when the history
 * opens.
 */
import { pad } from '../../core'
import { YT } from '../../namespace'
import { clear, h, phrases, press } from '../parts/elements'
import { UI } from '../ui'
import { root } from './modal'
import './messages.css'

type MessageType = 'level' | 'battle' | 'gain' | 'quest' | 'sys'

export interface SysMsgRecord {
  /** Milliseconds. */
  t: number
  type: MessageType
  text: string
}

// biome-ignore format: a table
const TYPES: { [type in MessageType]: { label: string; color: string } } = {
  level:  { label: '升级', color: '#E9B84B' },
  battle: { label: '战斗', color: '#C8352B' },
  gain:   { label: '获得', color: '#4FD07A' },
  quest:  { label: '任务', color: '#4FA8E0' },
  sys:    { label: '系统', color: '#C8BCA0' },
}

/** How many messages are kept, and how many of them the world screen shows. */
const KEPT = 200
const AT_HOME = 3

/** The oldest first. */
const messages: SysMsgRecord[] = []

const toasts = h('div', { id: 'toast-box' })
const newest = h('div', { class: 'smb-list' })
const history = h('div', { id: 'msg-log-list' })

export function buildToastBox(): void {
  root().append(toasts)
}

export function buildMessageBox(): void {
  const box = h('div', { id: 'sys-msg-box', class: 'sys-msg-box' }, newest)
  press(box, () => UI.openSysMsgLog(), '')
  root().append(box)
  showNewest()
}

/** A short notice in the middle of the screen. */
export function toast(text: string): void {
  const made = h('div', { class: 'toast spoken' }, phrases(text))
  toasts.append(made)
  // The element first has to be laid out without the class, or the change to it would not be
  // animated.
  setTimeout(() => made.classList.add('show'), 10)
  // Fades at 1900 ms and leaves the page 350 ms later, at 2250. Each toast has its own timers, so
  // several can overlap.
  setTimeout(() => {
    made.classList.remove('show')
    setTimeout(() => made.remove(), 350)
  }, 1900)
}

/** Keeps a message without showing it. A type that there isn't counts as the system's. */
export function sysMsgQuiet(type: string, text: string | number): SysMsgRecord {
  const message: SysMsgRecord = { t: Date.now(), type: isType(type) ? type : 'sys', text: String(text) }
  messages.push(message)
  // One comes in and at most one goes out, so the list never exceeds KEPT: the 201st message drops
  // the first.
  if (messages.length > KEPT) messages.shift()
  // The history is attached only while its panel shows it; otherwise opening it brings it up to
  // date.
  if (history.isConnected) showHistory()
  showNewest()
  return message
}

/**
 * Own keys only: with the in operator, an inherited name such as "toString" would pass and have no
 * label or color.
 */
function isType(type: string): type is MessageType {
  return Object.hasOwn(TYPES, type)
}

/** Keeps a message and shows it. */
export function sysMsg(type: string, text: string | number): SysMsgRecord {
  const message = UI.sysMsgQuiet(type, text)
  UI.toast(message.text)
  return message
}

/**
 * Newest on top: of five messages it shows the fifth, fourth and third.
 */
function showNewest(): void {
  const lines = messages
    .slice(-AT_HOME)
    .reverse()
    .map(({ type, text }) => h('div', { class: 'smb-line spoken', style: `--mark: ${TYPES[type].color}`, text }))
  newest.replaceChildren(
    ...(lines.length > 0 ? lines : [h('div', { class: 'note', text: '暂无重要消息，点击查看记录' })]),
  )
}

export function openSysMsgLog(): void {
  YT.sfx('click')
  UI.openPanel('重要消息', (body) => body.append(history), 'msg-log')
  // The list element is reused between openings and still holds its old rows, so it is filled
  // anew.
  showHistory()
}

function showHistory(): void {
  clear(history)
  if (messages.length === 0) history.append(h('div', { class: 'nothing', text: '暂无重要消息' }))
  // toReversed copies; reversing in place would spoil the oldest-first order that trimming relies
  // on.
  for (const { t, type, text } of messages.toReversed()) {
    const { label, color } = TYPES[type]
    const time = new Date(t)
    history.append(
      h('div', { class: 'msg-row log-line', style: `--mark: ${color}` }, [
        h('time', { text: `${pad(time.getHours(), 2)}:${pad(time.getMinutes(), 2)}` }),
        h('span', { class: 'badge', text: label }),
        h('span', { class: 'spoken', text }),
      ]),
    )
  }
}
