import { Art } from '../../art'
import type { SoundName } from '../../audio/effects'
import { answerTap, baked, tap } from '../../core'
import { YT } from '../../namespace'

export { clear } from '../../core'

type Child = Node | string | null | undefined | false

/** The markup of `html` is the program's own; names and stored texts go into `text`. `on…` keys are listeners. */
export interface Attributes {
  class?: string
  text?: string | number
  html?: string
  [name: string]: string | number | EventListener | undefined
}

/** A new element with its attributes and children. */
export function h<K extends keyof HTMLElementTagNameMap>(
  tag: K,
  attributes: Attributes = {},
  children: Child | Child[] = [],
): HTMLElementTagNameMap[K] {
  const made = document.createElement(tag)
  for (const [name, value] of Object.entries(attributes)) {
    if (value === undefined) continue
    if (typeof value === 'function') made.addEventListener(name.slice(2), value)
    else if (name === 'class') made.className = String(value)
    else if (name === 'text') made.textContent = String(value)
    else if (name === 'html') made.innerHTML = String(value)
    else made.setAttribute(name, String(value))
  }
  for (const child of [children].flat()) if (child) made.append(child)
  return made
}

/** A stretch of text up to the next pause, or the end of a line. */
const PHRASE = /\n|.[^\n，。、；！？（]*[，。、；！？—]*/g

/** A text that breaks where a reader pauses, and nowhere else if it can. */
export function phrases(text: string): (string | HTMLElement)[] {
  return (text.match(PHRASE) ?? []).map((part) => (part === '\n' ? part : h('span', { class: 'phrase', text: part })))
}

/** What the lines below it are about. */
export function heading(text: string): HTMLElement {
  return h('div', { class: 'heading', text })
}

/** What a part of a page is about. */
export function chapter(text: string): HTMLElement {
  return h('div', { class: 'chapter ruled', text })
}

/** An icon in its own size, or a copy in another one that no layout stretches. */
export function iconCanvas(kind: string, id?: string, color?: string, size?: number): HTMLCanvasElement {
  const master = Art.icon(kind, id, color)
  if (!size) return master
  const copy = baked(size, size, (ctx) => ctx.drawImage(master, 0, 0, size, size))
  copy.style.width = copy.style.height = `${size}px`
  return copy
}

/** Shows a text. What stands there already isn't written again, so that a refresh without news costs nothing. */
export function write(node: HTMLElement, text: string): void {
  if (node.textContent !== text) node.textContent = text
}

/**
 * What a control does, and to what. Whatever is meant to be pressed again and again has such a name: after each tap its
 * page may be built anew, and neither an element nor a label tells then whether it is still the same control. One that is
 * gone by then, though the finger may want it again, says so: what lies there instead is left alone for longer.
 *
 * An element that stays, and does something else after a tap, says its deed anew each time. So whoever taps twice on a
 * switch has it over, and not back where it was.
 */
export type Deed = readonly [deed: string, thing: unknown, after?: 'gone']

/** Answers a tap on an element, with a sound, and keeps it from what the element lies on: a touch would go on to that. */
export function press(
  node: HTMLElement,
  action: () => void,
  sound: SoundName | '' = 'click',
  deed?: Deed | (() => Deed),
): void {
  tap(node, (event) => {
    event.stopPropagation()
    answerTap(event, (typeof deed === 'function' ? deed() : deed) ?? [node], () => {
      if (sound) YT.sfx(sound)
      action()
    })
  })
}

/** Two characters alone stand apart: many labels are written with a space between them, and all look like those. */
function labelled(style: string, content: unknown): string {
  return typeof content === 'string' && /^\p{Script=Han}{2}$/u.test(content) ? `${style} pair` : style
}

/** A button with a text, or with whatever else it shows. */
export function button(
  style: string,
  content: string | Child[],
  action: () => void,
  sound?: SoundName | '',
  deed?: Deed | (() => Deed),
): HTMLButtonElement {
  const made = h('button', { class: labelled(style, content) }, content)
  press(made, action, sound, deed)
  return made
}

/** Stands in a button's place where there is nothing to press. */
export function idle(text: string): HTMLButtonElement {
  return h('button', { class: labelled('btn', text), disabled: '', text })
}
