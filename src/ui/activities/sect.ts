import { Daily } from '../../activities'
import { fmt } from '../../core'
import { YT } from '../../namespace'
import { UI } from '../ui'

// What the panel, the quest log and the autopilot do about the sect's tasks. Each returns whether it was done.

export function sectClaim(player = YT.Game.player): boolean {
  const paid = player && Daily.sectClaim(player)
  if (!paid?.ok) return false
  YT.sfx('sect')
  UI.toast(`日课奖励：银两 ${fmt(paid.money)}、经验 ${fmt(paid.exp)}、门派贡献 +${Daily.SECT_ESTEEM}`)
  UI.updateHUD()
  return true
}

export function abandonSect(player = YT.Game.player): boolean {
  if (!player || !Daily.abandonSect(player)) return false
  YT.sfx('back')
  UI.toast('已放弃今日门派日课，可随时重新领取')
  UI.updateHUD()
  return true
}
