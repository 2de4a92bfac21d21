import { answerTap, tap } from '../../core'
import { YT } from '../../namespace'
import { layOnPanel, laySheet } from '../shell/modal'
import { button, h } from './elements'
import './pop-up.css'

/** What can lie above a panel, by its looks, and the sign that closes it. */
const SHEETS = { 'sheet-overlay': '×', 'intro-overlay': '✕' }

/**
 * Lays a sheet over whatever is open, which stays as it is. `build` returns what the sheet shows; with what it is given, a
 * button of the sheet can close it. `onEnd` runs once, however the sheet ends.
 */
export function openAbove(
  title: string,
  build: (close: () => void) => (Node | null)[],
  style: keyof typeof SHEETS = 'sheet-overlay',
  onEnd?: () => void,
): void {
  const close = () => end()
  const body = h('div', { class: 'panel-body scroll' }, build(close))
  const head = h('div', { class: 'panel-head' }, [
    h('div', { class: 'panel-title ruled', text: title }),
    cross(close, SHEETS[style]),
  ])
  const end = laySheet(style, h('div', { class: 'panel' }, [head, body]), onEnd)
}

export interface PopUp {
  /** Shows a card with this content, in place of the one that is shown. What can be done stays in view below it. */
  show(content: (Node | null)[], actions?: Node[]): void
  hide(): void
}

/**
 * Lays a layer for one card at a time over the panel that is being built. It goes with the panel, also when that is built
 * anew. A card is closed by its cross and by a tap beside it.
 */
export function popUp(): PopUp {
  const card = h('div', { class: 'panel pop-card' })
  const layer = h('div', { class: 'char-pop' }, card)
  const hide = () => layer.classList.remove('on')
  // After a deed a page is built anew together with its card, which stands there at once: it was there before.
  let isNew = true
  queueMicrotask(() => {
    isNew = false
  })
  tap(layer, (event) => {
    event.stopPropagation()
    if (event.target !== layer) return
    answerTap(event, [layer], () => {
      YT.sfx('back')
      hide()
    })
  })
  layOnPanel(layer)
  return {
    show(content, actions = []) {
      const body = h('div', { class: 'pop-body scroll' }, content)
      card.replaceChildren(cross(hide), body, ...(actions.length ? [h('div', { class: 'pop-actions' }, actions)] : []))
      layer.classList.add('on')
      layer.classList.toggle('still', isNew)
    },
    hide,
  }
}

/** The button that closes what it stands on. */
export function cross(close: () => void, sign = '✕'): HTMLElement {
  const made = button('panel-close', sign, close, 'back', ['close', 'layer', 'gone'])
  made.ariaLabel = '关闭'
  return made
}
