import { emit } from '../../core'
import { UI } from '../../ui'
import { ask, type CloudEvent, friendly } from './plugin'

declare module '../../core/events' {
  interface GameEvents {
    /** Nobody knows how an upload or a download has ended. */
    'cloud:silent': undefined
  }
}

/** An upload or a download that waits for its event. */
interface Exchange {
  operation?: 'upload' | 'download'
  /** Whether the player wants it, and hears how it ends. */
  isAsked: boolean
  answer(event: CloudEvent): void
}

/** After two minutes, or a night's sleep, no event tells any more what it means. Nor does one in the next second. */
const PATIENCE = 120000
const SILENCE = 1000

/** Never more than one, and when it began. */
let exchange: Exchange | null = null
let begun = 0

/** Whether two minutes have gone by, or may have, since the player has set the phone's clock back. */
export function isLongAgo(time: number): boolean {
  return Math.abs(Date.now() - time) >= PATIENCE
}

/** Begins an upload or a download. If the shell fails at once, that is its answer. */
export function begin(
  next: Exchange & { operation: 'upload' | 'download' },
  args?: { blob: string; extra: string },
): void {
  const { operation } = next
  takePlace(next)
  setTimeout(() => exchange === next && giveUp(next), PATIENCE)
  ask(operation, args).catch((error) => {
    if (exchange === next) finish({ type: operation, ok: false, msg: error?.message ?? error })
  })
}

function takePlace(next: Exchange): void {
  exchange = next
  begun = Date.now()
}

/** Hands an event to the exchange that waits for it. */
export function finish(event: CloudEvent): void {
  if (!isUnderWay() || exchange?.operation !== event.type) return
  const { answer } = exchange
  exchange = null
  answer(event)
}

export function isUnderWay(): boolean {
  if (exchange && isLongAgo(begun)) giveUp(exchange)
  return exchange !== null
}

function giveUp({ operation, answer }: Exchange): void {
  const silence: Exchange = { isAsked: false, answer: () => {} }
  takePlace(silence)
  setTimeout(() => {
    if (exchange !== silence) return
    exchange = null
    emit('cloud:silent', undefined)
  }, SILENCE)
  if (operation) answer({ type: operation, ok: false, msg: 400006 })
}

/** The service has failed, and with it whatever was under way. */
export function breakOff(code?: number): void {
  if (exchange?.isAsked) UI.toast(code === undefined ? '云服务异常' : friendly(code))
  exchange = null
}

/** Whether something is under way. It tells nothing any more, and is only waited for. */
export function outlast(then: () => void): boolean {
  if (exchange) exchange.answer = then
  return isUnderWay()
}
