/*
 * Packs all games into one text and begins its upload; memory agrees to it only once the event
 * tells of success.
 */
import { UI } from '../../ui'
import { allGames } from './bundles'
import { begin } from './exchange'
import { agree, noteSending } from './memory'
import { showNote, warn } from './notes'
import { type CloudEvent, friendly } from './plugin'
import { cloud } from './state'

/** Sends all games to the cloud, over whatever it holds. */
export function upload(isAsked = false): void {
  const games = allGames()
  if (cloud.exchange || !games) return
  const { count } = games
  if (count === 0) {
    if (isAsked) UI.toast('本地还没有存档')
    return
  }
  const newest = noteSending(games.newest)
  // Runs when the event comes, with `count` as it was at the sending: 3 sent and 2 left now
  // differ.
  const answer = ({ ok, msg }: CloudEvent) => {
    showNote(ok ? '☁ 存档已同步至云端' : '☁ 云端同步失败')
    if (isAsked) UI.toast(ok ? '已上传到云端' : `上传失败：${friendly(msg)}`)
    else if (!ok) warn(`自动上传失败：${msg ?? ''}`)
    // A game that was deleted meanwhile still has to go.
    if (ok) agree(newest, allGames()?.count !== count)
    cloud.refreshPanel()
  }
  showNote('☁ 存档上传中…')
  const extra = JSON.stringify({ newest, count })
  // Standing after the spread, `newest` replaces the one in `games`, so blob, `extra` and
  // agreement carry the same time.
  begin({ operation: 'upload', isAsked, answer }, { blob: JSON.stringify({ ...games, newest }), extra })
}
