import { UI } from '../../ui'
import { allGames } from './bundles'
import { begin } from './exchange'
import { showNote, warn } from './notes'
import { type CloudEvent, friendly } from './plugin'
import { cloud } from './state'
import { agree, markEqual } from './taking-in'

/** Sends all games to the cloud, over whatever it holds. */
export function upload(isAsked = false): void {
  const games = allGames()
  if (cloud.exchange || !games) return
  const { newest, count } = games
  if (count === 0) {
    if (isAsked) UI.toast('本地还没有存档')
    return
  }
  // What is saved from now on doesn't go along.
  const { saves } = cloud
  const answer = ({ ok, msg }: CloudEvent) => {
    if (ok) arrived(saves, isAsked)
    else failed(msg, isAsked)
    cloud.refreshPanel()
  }
  showNote('☁ 存档上传中…')
  const extra = JSON.stringify({ newest, count })
  begin({ operation: 'upload', isAsked, answer }, { blob: JSON.stringify(games), extra })
}

function arrived(saves: number, isAsked: boolean): void {
  cloud.sent = saves
  agree()
  markEqual()
  showNote('☁ 存档已同步至云端')
  if (isAsked) UI.toast('已上传到云端')
}

function failed(msg: unknown, isAsked: boolean): void {
  showNote('☁ 云端同步失败')
  if (isAsked) UI.toast(`上传失败：${friendly(msg)}`)
  else warn(`自动上传失败：${msg ?? ''}`)
}

/** Sends what the cloud doesn't have yet, unless that would replace games that this phone has never seen. */
export function uploadNews(): void {
  if (cloud.loggedIn && cloud.isCompared && cloud.sent !== cloud.saves) upload()
}
