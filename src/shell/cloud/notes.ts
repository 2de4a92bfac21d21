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
