import { UI } from '../../ui'
import { askWhetherLoggedIn, changeLogin, login } from './account'
import { breakOff, finish, giveUpLate } from './exchange'
import { warn } from './notes'
import type { CloudEvent, CloudPlugin } from './plugin'
import { beginRounds } from './rounds'
import { cloud } from './state'

/** When a player is first shown the login, in milliseconds. */
const GREETING = 1800

/** Begins to listen to the shell. The game has started: what comes from the cloud finds its slots and screens. */
export async function openCloud(plugin: CloudPlugin): Promise<void> {
  listen(plugin).catch((error) => warn(`听不到云服务：${error?.message ?? error}`))
  beginRounds()
  await askWhetherLoggedIn()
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
  const { type, ok, msg, code } = event
  if (type === 'login') {
    UI.toast(ok ? 'TapTap 登录成功，正在比对云端存档…' : `登录未完成：${msg || '已取消'}`)
    if (ok) changeLogin(true)
  } else if (type === 'state') {
    if (code === 300001 && !cloud.loggedIn) warn('云存档需要登录')
    if (code === 300002) warn('云存档初始化失败')
    breakOff(code)
    // A phone that has slept may hear of what was under way before anything else wakes up.
  } else if (!giveUpLate()) finish(event)
}
