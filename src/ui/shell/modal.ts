import { tap } from '../../core'
import { YT } from '../../namespace'
import { button, clear, h } from '../elements'
import { UI } from '../ui'
import './panel.css'

declare module '../ui' {
  interface Remembered {
    /** Moves the open dialog on. */
    _dlgAdvance: (() => void) | null
    /** A layer that a panel has laid over itself; it goes with the panel. */
    popLayer: HTMLElement | null
  }
}
UI._dlgAdvance = null
UI.popLayer = null

/** The one panel. What it shows is built anew at each opening. */
const title = h('div', { class: 'panel-title' })
const body = h('div', { class: 'panel-body scroll' })
const closer = button('panel-close', '×', () => UI.closePanel(), '')
closer.ariaLabel = '关闭'
const layer = h('div', { id: 'modal', class: 'modal' }, [
  h('div', { class: 'panel' }, [h('div', { class: 'panel-head' }, [title, closer]), body]),
])

/** What the open panel wants to be told when it is closed. */
let onClosed: (() => void) | null = null
/** The question that goes with the panel. */
let question: HTMLElement | null = null

export function buildModal(): void {
  tap(layer, ({ target }) => {
    // A talk goes on at a tap anywhere; every other panel is closed by one beside it.
    if (layer.classList.contains('dlg-sheet')) UI._dlgAdvance?.()
    else if (target === layer) UI.closePanel()
  })
  // A touch that the layer answers would never bring up the keyboard.
  body.addEventListener('touchend', (event) => {
    if (event.target instanceof HTMLInputElement) event.stopPropagation()
  })
  root().append(layer)
}

/** The element that everything above the canvas stands in. */
export function root(): HTMLElement {
  return document.getElementById('ui') ?? document.body
}

/**
 * Opens a panel in place of the open one, which isn't told. `variant` names its looks; `build` fills it; `onClose` runs
 * once when it is closed.
 */
export function openPanel(
  name: string,
  build: (body: HTMLElement) => void,
  variant = '',
  onClose?: () => void,
): HTMLElement {
  dropOverlays()
  title.textContent = name
  clear(body)
  body.scrollTop = 0
  layer.className = `modal on ${variant}`.trim()
  onClosed = onClose ?? null
  build(body)
  return body
}

export function closePanel(): void {
  dropOverlays()
  UI._dlgAdvance = null
  // First: the callback may open or close panels itself.
  const callback = onClosed
  onClosed = null
  layer.className = 'modal'
  clear(body)
  YT.sfx('back')
  try {
    callback?.()
  } catch (error) {
    console.error(error)
  }
}

export function isPanelOpen(): boolean {
  return layer.classList.contains('on')
}

function dropOverlays(): void {
  question?.remove()
  question = null
  UI.popLayer?.remove()
  UI.popLayer = null
}

/** Asks yes or no above everything else. Only a yes is told, once; a tap beside the box means no. */
export function confirm(text: string, onYes: () => void, yesText = '确定', { danger = false } = {}): HTMLElement {
  const box = h('div', { class: `panel confirm-box ${danger ? 'danger' : ''}` }, [
    h('div', { class: 'confirm-text spoken', text }),
    h('div', { class: 'btn-row confirm-btns' }, [
      button(danger ? 'btn danger' : 'btn primary', yesText, () => settle('click', onYes), ''),
      button('btn', '取消', () => settle('back'), ''),
    ]),
  ])
  const overlay = layAbove('confirm-overlay', box, () => settle('back'))
  let isSettled = false
  const settle = (sound: string, answer?: () => void) => {
    if (isSettled) return
    isSettled = true
    YT.sfx(sound)
    overlay.remove()
    if (question === overlay) question = null
    answer?.()
  }
  question = overlay
  return overlay
}

/** Lays a small panel over the open one, which stays as it is. What `build` returns may take it away again. */
export function openAbove(title: string, build: (close: () => void) => (Node | null)[]): void {
  const close = () => {
    overlay.remove()
    if (UI.popLayer === overlay) UI.popLayer = null
  }
  const panel = h('div', { class: 'panel' }, [
    h('div', { class: 'panel-head' }, [
      h('div', { class: 'panel-title', text: title }),
      button('panel-close', '✕', close, 'back'),
    ]),
    h('div', { class: 'panel-body scroll' }, build(close)),
  ])
  const overlay = layAbove('intro-overlay', panel, () => {
    YT.sfx('back')
    close()
  })
  UI.popLayer = overlay
}

/** Dims everything below a box. A tap beside the box is answered. */
function layAbove(style: string, box: HTMLElement, onBeside: () => void): HTMLElement {
  const overlay = h('div', { class: style }, box)
  tap(overlay, ({ target }) => {
    if (target === overlay) onBeside()
  })
  root().append(overlay)
  return overlay
}
