/*
 * Lets testers jump to a quest or tower level and complete quests or achievements at once. The
 * jumps swap the toolbox for another panel, while the deeds change the player's record.
 */
import { Ach, Quests } from '../../../activities'
import { DATA } from '../../../data'
import type { PlayerRecord } from '../../../rules/records'
import { UI } from '../../ui'
import { type ActionGroup, action, deed } from './action'

// biome-ignore format: a table
export const QUESTS: ActionGroup = {
  title: '📜 任务 / 成就',
  acts: [
    action('questjump', '任务跳转（跳到指定环测试）', () => turnTo(UI.openQuestJump)),
    action('towerjump', '镇魔井跳层（裸测用）', () => turnTo(UI.openTowerJump)),
    deed('mainq', '全部主线任务完成', (p) => finish(p, true)),
    deed('sideq', '全部支线任务完成', (p) => finish(p, false)),
    deed('ach',   '全部成就解锁', achieveAll),
  ],
}

/**
 * Closes the toolbox first, or closePanel would hit the new panel. Returning undefined keeps
 * GM.act from showing a toast.
 */
function turnTo(open?: () => void): undefined {
  UI.closePanel()
  open?.()
}

function finish(p: PlayerRecord, isStory: boolean): string {
  Quests.finishAll(p, isStory)
  // Runs after finishAll, so the check sees the quests as finished.
  Ach.check(p)
  return `${isStory ? '主线' : '支线'}任务全部完成`
}

function achieveAll(p: PlayerRecord): string {
  for (const { id } of DATA.ACHIEVEMENTS) p.ach[id] = true
  return `成就全部解锁（${DATA.ACHIEVEMENTS.length}）`
}
