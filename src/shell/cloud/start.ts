import { UI } from '../../ui'
import { login } from './account'
import { compare, compareAnew } from './comparing'
import { breakOff, finish } from './exchange'
import { warn } from './notes'
import type { CloudEvent, CloudPlugin } from './plugin'
import { askWhetherLoggedIn, enterAccount } from './session'
import { cloud } from './state'
import { uploadNews } from './uploads'

/** How often the cloud is looked after, and when a player is first shown the login, in milliseconds. */
const ROUND = 60000
const GREETING = 1800
/** After how long a return to the game counts as a new start, in milliseconds. */
const ABSENCE = 600000

/** Begins to listen to the shell. The game has started: what comes from the cloud finds its slots and screens. */
export async function openCloud(plugin: CloudPlugin): Promise<void> {
  plugin.addListener?.('cloudEvent', (a, b) => hear(isEvent(a) ? a : b))
  setTimeout(lookAfter, ROUND)
  compareOnReturn()
  await askWhetherLoggedIn()
  if (cloud.loggedIn) return
  setTimeout(() => {
    if (!cloud.loggedIn && !cloud.exchange) login()
  }, GREETING)
}

/** Catches up on what was impossible or failed before. */
function lookAfter(): void {
  setTimeout(lookAfter, ROUND)
  if (!cloud.loggedIn) return
  if (cloud.isCompared) uploadNews()
  else compare()
}

/** Phones keep a game open for days, and it may have been played elsewhere meanwhile. */
function compareOnReturn(): void {
  let left = Date.now()
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) left = Date.now()
    else if (cloud.loggedIn && Date.now() - left > ABSENCE) compareAnew()
  })
}

function isEvent(value: unknown): value is CloudEvent {
  return typeof value === 'object' && value !== null && 'type' in value
}

function hear(event: unknown): void {
  if (!isEvent(event)) return
  if (event.type === 'login') hearLogin(event)
  else if (event.type === 'state') hearState(event)
  else finish(event)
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
