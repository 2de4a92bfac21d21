/*
 * Wraps the ghost deeds of `Daily` with what the player hears and sees: messages, sounds and a
 * fresh HUD. The rules are settled in `Daily`; its result decides here which message is shown. No
 * panel is opened or closed, so that is left to the caller.
 */
import { Daily } from '../../activities'
import { fmt } from '../../core'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import { goodsOf } from '../parts/goods'
import { type Refusals, tell } from '../parts/tell'
import { UI } from '../ui'

// What the panel, the quest log and the autopilot do about ghost hunts. Each returns whether it was done.

const REFUSALS: Refusals = {
  // A function, so that the map's name and the level are looked up when the refusal is told, not
  // when the module loads.
  locked: () =>
    `除祟令尚未向你开放——先去「${Maps.nameOf(Daily.ghostGiverMap())}」见过钟馗，且等级达到 ${Daily.ghostNeedLv()} 级`,
  'used-up': `今日除祟次数已用完（${Daily.GHOST_DAILY}/${Daily.GHOST_DAILY}），明天再来`,
  other: '你当前的历练范围附近暂无鬼王出没，先去更深处走走',
}

export function acceptGhost(): boolean {
  const { player } = YT.Game
  if (!player) return false
  return tell(
    Daily.acceptGhost(player),
    ({ map }) => `鬼王出没于「${Maps.nameOf(map)}」，速去降服！`,
    'quest',
    REFUSALS,
  )
}

export function abandonGhost(): boolean {
  const { player } = YT.Game
  // Without a player `given` is null, and the test below covers that together with a refusal.
  const given = player && Daily.abandonGhost(player)
  if (!given?.ok) return false
  YT.sfx('back')
  UI.toast(given.isRefunded ? '已放弃除祟令（本次接取次数已退还）' : '已放弃除祟令')
  UI.updateHUD()
  return true
}

export function claimGhost(): boolean {
  const { player } = YT.Game
  const paid = player && Daily.claimGhost(player)
  if (!paid?.ok) return false
  const { money, exp, id } = paid
  YT.sfx('quest')
  UI.toast(`获得银两 ${fmt(money)}、经验 ${fmt(exp)} 及「${goodsOf(id)?.name ?? id}」`)
  UI.updateHUD()
  return true
}
