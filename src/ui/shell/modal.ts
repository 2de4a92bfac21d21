import type { SoundName } from '../../audio/effects'
import { answerTap, tap } from '../../core'
import { YT } from '../../namespace'
import { button, clear, h, phrases } from '../parts/elements'
import { UI } from '../ui'
import { flushNotices } from './notices'
import './panel.css'

declare module '../ui' {
  interface Remembered {
    /** Moves the open dialog on. */
    _dlgAdvance: (() => void) | null
    /** A layer that a panel has laid over itself; it goes with the panel. */
    popLayer: HTMLElement | null
    /** How many pages panels have shown. */
    pagesShown: number
  }
}
UI._dlgAdvance = null
UI.popLayer = null
UI.pagesShown = 0

/** The one panel. What it shows is built anew at each opening. */
const title = h('div', { class: 'panel-title ruled' })
const body = h('div', { class: 'panel-body scroll' })
const closer = button('panel-close', '×', () => UI.closePanel(), '')
closer.ariaLabel = '关闭'
const panel = h('div', { class: 'panel' }, [h('div', { class: 'panel-head' }, [title, closer]), body])
const layer = h('div', { id: 'modal', class: 'modal' }, panel)
const surroundings = h('div', { class: 'surroundings' })

type Told = (() => void) | undefined

/** What the open panel wants to be told when it is closed. */
let onClosed: Told
/** The sheets above the panel, the topmost last, and what each wants to be told at its end. */
let sheets: { overlay: HTMLElement; onEnd: Told }[] = []
/** The latest question, which goes with the panel. Whoever has asked it may take it away. */
let question: HTMLElement | null = null

export function buildModal(): void {
  tap(layer, (event) => {
    // The layer stays for the next panel, but to the player that is another thing.
    const control = [layer, UI.pagesShown]
    // A talk goes on at a tap anywhere; every other panel is closed by one beside it.
    if (UI.isTalking()) answerTap(event, control, () => UI._dlgAdvance?.())
    else if (event.target === layer) answerTap(event, control, () => UI.closePanel())
  })
  // A touch that the layer answers would never bring up the keyboard.
  body.addEventListener('touchend', (event) => {
    if (event.target instanceof HTMLInputElement) event.stopPropagation()
  })
  root().append(layer)
  tap(surroundings, tapCorner)
  document.body.prepend(surroundings)
}

/** Most windows are longer or wider than the stage: a tap out there is one beside whatever lies above the game. */
function tapCorner(event: TouchEvent | MouseEvent): void {
  const { left, top } = root().getBoundingClientRect()
  const corner = document.elementFromPoint(left + 1, top + 1)
  if (!(corner instanceof HTMLElement && root().contains(corner))) return
  answerTap(event, [corner, UI.pagesShown], () => corner.click())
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
  UI.pagesShown++
  tell(takeLayers())
  UI.holdGainBubble()
  goToTop()
  title.textContent = name
  clear(body)
  body.className = 'panel-body scroll'
  layer.className = `modal on ${variant}`.trim()
  takeKeys(panel)
  onClosed = onClose
  build(body)
  return body
}

export function closePanel(): void {
  const told = [...takeLayers(), onClosed]
  UI._dlgAdvance = null
  onClosed = undefined
  goToTop()
  layer.className = 'modal'
  clear(body)
  YT.sfx('back')
  // They may open or close panels themselves.
  tell(told)
  flushNotices()
}

/** Scrolls the panel back for the next one, which begins at its top. While it is hidden it would keep its place. */
function goToTop(): void {
  if (isPanelOpen()) body.scrollTop = 0
}

export function isPanelOpen(): boolean {
  return layer.classList.contains('on')
}

/** Whether somebody talks, and goes on when asked to. */
export function isTalking(): boolean {
  return layer.classList.contains('dlg-sheet')
}

/** Whether a question waits for its answer, with or without a panel below it. */
export function isAsking(): boolean {
  return question?.isConnected ?? false
}

/** Whether the open panel leaves nothing to see of what lies behind it. */
export function fillsScreen(): boolean {
  return isPanelOpen() && layer.classList.contains('hero-full')
}

/** Lays a layer over the whole panel, in place of the one that lies there. It goes with the panel. */
export function layOnPanel(pop: HTMLElement): void {
  UI.popLayer?.remove()
  UI.popLayer = pop
  layer.append(pop)
}

/** Takes away whatever lies above the panel; returns what is to be told of it. */
function takeLayers(): Told[] {
  question?.remove()
  UI.popLayer?.remove()
  UI.popLayer = null
  return takeSheets()
}

function takeSheets(): Told[] {
  const taken = sheets.toReversed()
  sheets = []
  for (const { overlay } of taken) overlay.remove()
  return taken.map(({ onEnd }) => onEnd)
}

function tell(told: Told[]): void {
  for (const callback of told) {
    try {
      callback?.()
    } catch (error) {
      console.error(error)
    }
  }
}

/**
 * Lays a box over whatever is open, which stays as it is. The sheet ends at a tap beside it, or when the returned function
 * is called; a panel that opens or closes and a change of state end all sheets.
 */
export function laySheet(style: string, box: HTMLElement, onEnd?: Told): () => void {
  const close = () => {
    if (!overlay.isConnected) return
    sheets = sheets.filter((one) => one.overlay !== overlay)
    overlay.remove()
    tell([onEnd])
  }
  const overlay = layAbove(style, box, () => {
    YT.sfx('back')
    close()
  })
  sheets.push({ overlay, onEnd })
  return close
}

export function closeSheets(): void {
  tell(takeSheets())
}

interface Asking {
  danger?: boolean
  /** The player has said no. A tap beside the box may be a slip, and a panel takes the question away unanswered. */
  onNo?: () => void
}

/** Asks yes or no above everything else. The answer is told once. */
export function confirm(
  text: string,
  onYes: () => void,
  yesText?: string | null,
  { danger = false, onNo }: Asking = {},
): HTMLElement {
  const box = h('div', { class: `panel confirm-box ${danger ? 'danger' : ''}` }, [
    h('div', { class: 'confirm-text spoken' }, phrases(text)),
    h('div', { class: 'btn-row confirm-btns' }, [
      button(danger ? 'btn danger' : 'btn primary', yesText || '确定', () => settle('click', onYes), ''),
      button('btn', '取消', () => settle('back', onNo), ''),
    ]),
  ])
  const overlay = layAbove('confirm-overlay', box, () => settle('back'))
  let isSettled = false
  const settle = (sound: SoundName, answer?: () => void) => {
    if (isSettled) return
    isSettled = true
    YT.sfx(sound)
    overlay.remove()
    answer?.()
  }
  question = overlay
  return overlay
}

/** Dims everything below a box. A tap beside the box is answered. */
function layAbove(style: string, box: HTMLElement, onBeside: () => void): HTMLElement {
  UI.pagesShown++
  const overlay = h('div', { class: style }, box)
  tap(overlay, (event) => {
    // Whoever taps twice beside a box that lies on another one of its kind wants both gone.
    if (event.target === overlay) answerTap(event, [style], onBeside)
  })
  root().append(overlay)
  takeKeys(box)
  return overlay
}

/**
 * Else the enter key would press the button that opened the box once more, from below, and tab would go on from there. A
 * finger gives no focus to what it taps, and to move it takes the browser a moment.
 */
function takeKeys(box: HTMLElement): void {
  if (document.activeElement === document.body) return
  box.tabIndex = -1
  box.focus({ preventScroll: true })
}
