import { h, press } from '../parts/elements'
import { UI } from '../ui'
import { root } from './modal'
import './notices.css'

export interface GainBubbleOptions {
  title?: string
  desc?: string
  btnText?: string
  onBtn?(): void
  /** Milliseconds. */
  dur?: number
  /** Keeps the offer in mind when a panel, a battle or another offer takes its place. */
  onHold?(): void
}

/** All of the bubble is its button. */
const bubble = h('div', { id: 'gain-bubble', class: 'gain-bubble plaque' })
press(
  bubble,
  () => {
    const action = shown?.onBtn
    UI.hideGainBubble()
    action?.()
  },
  'equip',
)

let shown: GainBubbleOptions | null = null
let timer: ReturnType<typeof setTimeout> | undefined

/** Offers what makes the hero stronger. Something else that is offered now comes back another time. */
export function showGainBubble(options: GainBubbleOptions): void {
  const { title = '', desc, btnText = '一键装备', dur = 10000 } = options
  if (shown?.btnText !== options.btnText) shown?.onHold?.()
  if (!bubble.isConnected) root().append(bubble)
  bubble.replaceChildren(
    h('div', { class: 'gain-title spoken', text: title }),
    ...(desc ? [h('div', { class: 'gain-desc spoken', text: desc })] : []),
    h('div', { class: 'gain-action btn primary', text: `${btnText} ▸` }),
  )
  shown = options
  clearTimeout(timer)
  timer = setTimeout(() => UI.hideGainBubble(), dur)
  // A new element has to lie there before it can slide in.
  setTimeout(() => bubble.classList.toggle('on', shown !== null), 30)
}

/** Puts the offer off until the player is free to take it. */
export function holdGainBubble(): void {
  const keep = shown?.onHold
  UI.hideGainBubble()
  keep?.()
}

export function hideGainBubble(): void {
  clearTimeout(timer)
  shown = null
  bubble.classList.remove('on')
}
