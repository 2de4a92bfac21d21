import { YT } from '../../namespace'
import { UI } from '../../ui'
import { resolve } from './bundles'
import { breakOff, finish, isUnderWay } from './exchange'
import {
  askWhetherLoggedIn,
  changeLogin,
  ensureLogin,
  isLoggedIn,
  loggedInText,
  login,
  logout,
  settings,
  titleAccountToggle,
} from './login'
import { noteLogin, openMemory } from './memory'
import { warn } from './notes'
import { openPanel } from './panel'
import type { CloudEvent, CloudPlugin } from './plugin'
import { beginRounds, onLocalSave } from './rounds'
import { restoreNow, uploadNow } from './syncing'

/** Saved games that follow the player's account. The phone app's shell keeps them; in a plain browser there are none. */
const members = {
  resolve,
  login,
  logout,
  ensureLogin,
  uploadNow,
  restoreNow,
  onLocalSave,
  loggedInText,
  titleAccountToggle,
  openPanel,
}

export type ActiveCloudSave = typeof settings & typeof members

/** Whoever calls another member asks for `active` first. */
export type CloudSave = ActiveCloudSave | { active: false; onLocalSave?: undefined }

// The title asks for it when it is built.
YT.cloudSave = YT.nativeBridge?.cloudSave ? Object.assign(settings, members) : { active: false }

/** When a player is first shown the login, in milliseconds. */
const GREETING = 1800

/** Begins to keep both sides equal. The game has started: what comes from the cloud finds its slots and screens. */
export async function startCloudSave(): Promise<void> {
  const plugin = YT.nativeBridge?.cloudSave
  if (!plugin) return
  openMemory()
  listen(plugin).catch((error) => warn(`听不到云服务：${error?.message ?? error}`))
  beginRounds()
  await askWhetherLoggedIn()
  setTimeout(() => {
    if (!isLoggedIn() && !isUnderWay()) login()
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
    if (!ok) return
    noteLogin()
    changeLogin(true)
  } else if (type === 'state') {
    if (code === 300001 && !isLoggedIn()) warn('云存档需要登录')
    if (code === 300002) warn('云存档初始化失败')
    breakOff(code)
  } else finish(event)
}
