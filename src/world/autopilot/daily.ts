import { DATA } from '../../data'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { hero } from '../hero'
import { World } from '../world'
import { droppers } from './drops'
import type { DailyRun } from './state'
import { act, begin, reaches } from './steps'

/** Does one of the daily activities until the day has no more of it. While it runs, the same call ends it. */
export function startAutoDaily(wanted?: string): void {
  const sys: DailyRun = wanted === 'sect' ? 'sect' : 'ghost'
  const running = World.autoQuest
  if (running) World.stopAutoQuest('已停止自动执行')
  if (running?.sys === sys || !hero()) return
  // A ghost king who was refused on this map shows himself again.
  World.awaitGhost()
  begin({ sys, onlyThis: true }, sys === 'sect' ? '门派日课' : '除祟令 · 钟馗')
}

/** One step of the ghost hunts: accept, travel, hunt, claim, and again. */
export function autoGhost(dt: number): void {
  const player = hero()
  if (!player) return
  const { ghost } = player
  if (!ghost || ghost.done) {
    YT.UI?.setAutoFight(false)
    if (!act()) return
    if (ghost) YT.UI?.claimGhost()
    else acceptHunt(player)
  } else if (YT.UI?.ghostMapInBand(player.lv, ghost.map) === false) {
    World.stopAutoQuest(`除祟目标「${Maps.nameOf(ghost.map)}」超出你的历练范围，请先去面板放弃或直接前往`)
  } else if (reaches(ghost.map)) {
    // The king shows himself in his own time.
    World.autoHunt(undefined, dt)
  }
}

/** Who refuses a hunt says why; only the end of the day's hunts is also that of the work. */
function acceptHunt(player: PlayerRecord): void {
  if (YT.UI?.acceptGhost()) return
  const isUsedUp = YT.UI?.ghostQuotaLeft(player) === 0
  World.stopAutoQuest(isUsedUp ? '今日除祟次数已用完，自动执行结束' : undefined)
}

/** One step of the sect's tasks: round by round, then the reward. */
export function autoSect(dt: number): void {
  const player = hero()
  if (!player) return
  const status = YT.UI?.sectEnsure(player)
  if (status === 'claimed') {
    World.stopAutoQuest('今日门派日课已完成，自动执行结束')
  } else if (status !== 'claim') {
    playRound(player, dt)
  } else {
    YT.UI?.setAutoFight(false)
    if (!act()) return
    YT.UI?.sectClaim()
    World.stopAutoQuest('门派日课完成，奖励已领取')
  }
}

function playRound(player: PlayerRecord, dt: number): void {
  const tasks = player.sectTasks
  const ring = tasks?.rings[tasks.ring]
  if (!ring) {
    World.stopAutoQuest('日课进度异常，自动执行停止')
    return
  }
  const place = Maps.nameOf(ring.map)
  if (!DATA.isWithinReach(ring.map, player.lv)) {
    World.stopAutoQuest(`日课第${tasks.ring + 1}环目标「${place}」超出你的历练范围，请先放弃日课`)
    return
  }
  if (!reaches(ring.map)) return
  if (ring.type === 'travel') {
    YT.UI?.sectTravel(ring.map)
    return
  }
  if (ring.type === 'collect') {
    const { item, need } = ring
    if (!droppers(ring.map, item).length && E.bagCount(player, item) < need) {
      World.stopAutoQuest(`「${DATA.itemName(item)}」在「${place}」并无产出，自动执行停止`)
      return
    }
    YT.UI?.sectSync()
  }
  World.autoHunt(undefined, dt)
}
