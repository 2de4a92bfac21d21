import type { SectRing } from '../../activities/daily/sect-rounds'
import type { SectDailyState } from '../../activities/daily/sect-tasks'
import { DATA } from '../../data'
import type { QuestDefinition, QuestState } from '../../data/quests/quest'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import { E } from '../../rules'

/** How far the player is with a quest, in words. */
export function progressText(quest: QuestDefinition, state: QuestState): string {
  const { type, target, need, goal } = quest
  const has = questCount(quest, state)
  const count = `${has}/${need}`
  const spot = goal.kind === 'spot' ? goal.name : '目标地点'
  switch (type) {
    case 'kill':
    case 'boss':
      return `击败 ${(target.any ?? [target.monster]).map((id) => DATA.monster(id).name).join('/')}：${count}`
    case 'capture':
      return `收服 ${DATA.monster(target.monster).name}：${count}`
    case 'collect':
      return `收集 ${DATA.itemName(target.item ?? '')}：${count}`
    case 'investigate':
      return `走访 ${count}`
    case 'explore':
      return has >= 1 ? '已探查' : `前往 ${spot} 读条探查`
    case 'dig':
      return has >= 1 ? '已挖掘' : `前往 ${spot} 挖掘`
    default:
      return `进度：${count}`
  }
}

/** What the player has of the number that a quest needs. What is to be collected counts while it is in the bag. */
export function questCount({ type, target }: QuestDefinition, { prog }: QuestState): number {
  const { player } = YT.Game
  return type === 'collect' && player ? E.bagCount(player, target.item ?? '') : (prog ?? 0)
}

/** The round of the sect's tasks that is running. */
export function roundText({ ring, total }: SectDailyState, task: SectRing): string {
  return `第${ring + 1}/${total}环：${ringText(task)}`
}

function ringText(ring: SectRing): string {
  return ring.type === 'travel' ? `巡视「${Maps.nameOf(ring.map)}」` : aimText(ring)
}

/** What a round of the sect's tasks asks for besides a walk, and how far it is. */
export function aimText(ring: Exclude<SectRing, { type: 'travel' }>): string {
  const aim = ring.type === 'kill' ? `击败 ${DATA.monster(ring.monster).name}` : `收集 ${DATA.itemName(ring.item)}`
  return `${aim} ×${ring.need}（${ring.prog}/${ring.need}）`
}
