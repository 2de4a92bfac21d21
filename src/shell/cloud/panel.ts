/*
 * Fills one list by the login: upload and restore for a member, a login button for a guest. The
 * list is made once and outlives the panel, so the events can refill it even while it is closed.
 */
import { on } from '../../core'
import { UI } from '../../ui'
import { button, h } from '../../ui/parts/elements'
import { Save } from '../saves'
import { askWhetherLoggedIn, isLoggedIn, login, settings } from './login'
import { lastSyncText } from './memory'
import { restoreNow, uploadNow } from './syncing'

const list = h('div', { class: 'btn-list' })

/** What the player can do about the cloud himself. */
export function openPanel(): void {
  UI.openPanel('☁ 云存档', (body) => body.append(list))
  // Filled from the login as known now; nothing here waits for the question that follows.
  fill()
  askWhetherLoggedIn()
}

function fill(): void {
  list.replaceChildren(...(isLoggedIn() ? forMember() : forGuest()))
}

on('cloud:login', fill)
on('cloud:synced', fill)

function forMember(): HTMLElement[] {
  const last = lastSyncText() || '本次会话尚未同步'
  // A gap of 10000 reads as 10 seconds.
  return [
    h('p', {
      text: `已登录 TapTap · 最近同步：${last}。写档后 ${settings._config.gap / 1000} 秒自动上传；换机登录后自动比对恢复。`,
    }),
    button('btn big primary', '上传到云端（覆盖云端）', uploadNow),
    button('btn big', '从云端恢复（覆盖本地）', restoreNow),
  ]
}

function forGuest(): HTMLElement[] {
  return [
    h('p', {
      text: `登录 TapTap 后，${Save.SLOTS} 个存档槽可整包同步到云端：换机、重装不丢档。未登录时存档仅保存在本机。`,
    }),
    button('btn big primary', 'TapTap 登录', login),
  ]
}
