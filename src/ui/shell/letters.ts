import { DATA } from '../../data'
import { soon } from '../parts/arrivals'
import { h } from '../parts/elements'
import { root } from './modal'

/** The game's faces lack these signs: the browser looks for each in all faces of the device. */
const SIGNS = '✕▸⚡⚒◈😐️'

/** What panels are written in. */
const FONTS = [
  'var(--text) / 1 var(--face-brush)',
  'var(--text-large) / 1 var(--face-brush)',
  'bold var(--text-large) / 1 var(--face-brush)',
  'bold var(--text-heading) / 1 var(--face-brush)',
  'var(--text-small) / 1 var(--face-text)',
  'bold var(--text-small) / 1 var(--face-text)',
  'var(--text) / 1 var(--face-text)',
  'var(--text-large) / 1 var(--face-text)',
]

/** How many letters are looked up at a time. */
const SOME = 60

/**
 * Letters take the browser long the first time. It meets those of names and signs here, a few in each frame, so that the
 * first panels don't have to wait for them. Whatever a screen wants painted meanwhile comes in between.
 */
export function learnLetters(): void {
  const { ITEMS, EQUIPS, SKILLS } = DATA
  const names = Object.values({ ...ITEMS, ...EQUIPS, ...SKILLS }).map((one) => one?.name)
  const letters = [...new Set([...names.join(''), ...'0123456789'])]
  const texts = [SIGNS]
  while (letters.length > 0) texts.push(letters.splice(0, SOME).join(''))
  const lines = texts.flatMap((text) => FONTS.map((font) => ({ text, font })))
  const learnNext = () => {
    const next = lines.shift()
    if (!next) return
    learn(next.text, next.font)
    soon(learnNext)
  }
  soon(learnNext)
}

function learn(text: string, font: string): void {
  const line = h('div', { class: 'unseen', text })
  line.style.font = font
  root().append(line)
  // Asking for its width has the browser lay it out.
  line.offsetWidth
  line.remove()
}
