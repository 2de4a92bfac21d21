/*
 * Lets the player start an upload or a restore himself; both do nothing while another exchange is
 * busy. A restore downloads first, and `restored` then compares time stamps to choose between
 * taking the games in, asking the player and leaving things as they are.
 */
import { UI } from '../../ui'
import { allGames, missingSlots, resolve, unpack } from './bundles'
import { begin, isBusy } from './exchange'
import { type CloudEvent, friendly } from './plugin'
import { takeIn } from './taking-in'
import { askToRestore, OLDER } from './talk'
import { upload } from './uploads'

export function uploadNow(): void {
  if (!isBusy()) upload(true)
}

export function restoreNow(): void {
  if (!isBusy()) begin({ operation: 'download', isAsked: true, answer: restored })
}

function restored({ ok, msg, found, blob }: CloudEvent): void {
  // `unpack` gives null for unreadable text instead of throwing, so it can run before `ok` and
  // `found` are checked.
  const bundle = unpack(blob)
  if (!ok) UI.toast(`恢复失败：${friendly(msg)}`)
  else if (!found) UI.toast('云端暂无存档')
  else if (!bundle) UI.toast('云端存档解析失败')
  else {
    const newer = resolve(allGames()?.newest, bundle.newest)
    const missing = missingSlots(bundle)
    // With 500 here and 300 in the cloud, `resolve` says 'upload': the phone is ahead, so its
    // games are replaced only after a question.
    if (newer === 'upload') askToRestore(OLDER, () => takeIn(bundle, { isAsked: true }))
    else if (newer === 'download') takeIn(bundle, { isAsked: true })
    // The newest game is the same on both sides, but another one has been deleted here.
    else if (missing.length > 0) takeIn(bundle, { isAsked: true, slots: missing })
    else UI.toast('本地与云端进度一致，无需恢复')
  }
}
