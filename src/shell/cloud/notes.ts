import { UI } from '../../ui'
import { h } from '../../ui/parts/elements'
import './cloud.css'

/** How long a note stays, in milliseconds. */
const STAY = 2500

const note = h('div', { class: 'cloud-note' })
let timer: ReturnType<typeof setTimeout> | undefined

/** A few words in the corner of the screen, for what happens by itself. */
export function showNote(text: string): void {
  if (!note.isConnected) document.body.append(note)
  note.textContent = text
  note.classList.add('on')
  clearTimeout(timer)
  timer = setTimeout(() => note.classList.remove('on'), STAY)
}

/** For whoever looks for a fault; players are left in peace. */
export function warn(text: string): void {
  console.warn(`[cloud] ${text}`)
}

/** What the player has heard about tries that he didn't ask for: they come again every minute. */
const heard = new Set<string>()

export function tellOnce(text: string): void {
  if (!heard.has(text)) UI.toast(text)
  heard.add(text)
}

let question: HTMLElement | null = null

/** Asks whether the games of the cloud may replace those of this phone. */
export function askToRestore(text: string, onYes: () => void, onNo: () => void): void {
  question = UI.confirm(text, onYes, '恢复', { onNo })
}

export function isAsking(): boolean {
  return question?.isConnected ?? false
}

/** What was asked may no longer be true, and what was told may be told again. */
export function forgetTalk(): void {
  question?.remove()
  heard.clear()
}
