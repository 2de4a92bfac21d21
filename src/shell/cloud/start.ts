import { UI } from '../../ui'
import { login } from './account'
import { breakOff, finish } from './exchange'
import { warn } from './notes'
import type { CloudEvent, CloudPlugin } from './plugin'
import { beginRounds, comesBack } from './rounds'
import { askWhetherLoggedIn, enterAccount } from './session'
import { cloud } from './state'

/** When a player is first shown the login, in milliseconds. */
const GREETING = 1800

/** Begins to listen to the shell. The game has started: what comes from the cloud finds its slots and screens. */
export async function openCloud(plugin: CloudPlugin): Promise<void> {
  listen(plugin).catch((error) => warn(`听不到云服务：${error?.message ?? error}`))
  beginRounds()
  await askWhetherLoggedIn()
  if (cloud.loggedIn) return
  setTimeout(() => {
    if (!cloud.loggedIn && !cloud.exchange) login()
  }, GREETING)
}

async function listen(plugin: CloudPlugin): Promise<void> {
  await plugin.addListener?.('cloudEvent', (a, b) => hear(isEvent(a) ? a : b))
}

function isEvent(value: unknown): value is CloudEvent {
  return typeof value === 'object' && value !== null && 'type' in value
}

function hear(event: unknown): void {
  if (!isEvent(event)) return
  if (event.type === 'login') hearLogin(event)
  else if (event.type === 'state') hearState(event)
  else {
    // A comparison that was under way when the phone fell asleep may be answered before anything else wakes up.
    if (!cloud.exchange?.isAsked) comesBack()
    finish(event)
  }
}

function hearLogin({ ok, msg }: CloudEvent): void {
  if (!ok) {
    UI.toast(`登录未完成：${msg || '已取消'}`)
    return
  }
  UI.toast('TapTap 登录成功，正在比对云端存档…')
  enterAccount()
}

function hearState({ code }: CloudEvent): void {
  if (code === 300001 && !cloud.loggedIn) warn('云存档需要登录')
  if (code === 300002) warn('云存档初始化失败')
  breakOff(code)
}
