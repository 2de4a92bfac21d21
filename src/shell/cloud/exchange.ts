import { UI } from '../../ui'
import { ask, type CloudEvent, friendly } from './plugin'
import { cloud, type Exchange, isLongAgo, MOMENT } from './state'

/** Begins an upload or a download. If the shell fails at once, that is its answer. */
export function begin(exchange: Exchange, args?: { blob: string; extra: string }): void {
  cloud.exchange = exchange
  cloud.begun = Date.now()
  setTimeout(() => giveUpLate(cloud.exchange === exchange), MOMENT)
  ask(exchange.operation, args).catch((error) => {
    if (cloud.exchange === exchange) finish({ type: exchange.operation, ok: false, msg: error?.message ?? error })
  })
}

/** Hands its answer to the exchange that waits for it. */
export function finish(event: CloudEvent): void {
  const { exchange } = cloud
  if (exchange?.operation !== event.type) return
  cloud.exchange = null
  exchange.answer(event)
}

/** After two minutes, or a night's sleep, no event tells any more what it means. Whether one was still waited for. */
export function giveUpLate(isLate = isLongAgo(cloud.begun)): boolean {
  const { exchange, looked } = cloud
  if (!exchange || !isLate) return false
  finish({ type: exchange.operation, ok: false, msg: 400006 })
  if (cloud.looked === looked) cloud.compare()
  return true
}

/** The service has failed, and with it whatever was under way. */
export function breakOff(code?: number): void {
  const { exchange } = cloud
  cloud.exchange = null
  if (exchange?.isAsked) UI.toast(code === undefined ? '云服务异常' : friendly(code))
}

/** Whether the player has to wait, which he is told. */
export function isBusy(): boolean {
  if (cloud.exchange) UI.toast('同步进行中，稍候')
  return cloud.exchange !== null
}
