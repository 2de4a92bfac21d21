/*
 * Builds the rows for a festival's tasks and for the bonus that follows them. Claims go through
 * the visit's `act`, which draws the page anew when the deed returns true, so these rows never
 * update themselves.
 */
import { Fest } from '../../../activities'
import type { FestivalState, FestivalTask } from '../../../activities/festivals/festival'
import { button, idle, phrases } from '../../parts/elements'
import { row } from '../../parts/row'
import type { Visit } from './panel'

export function taskRows(visit: Visit, state: FestivalState): HTMLElement[] {
  return visit.fest.quests.map((task) => taskRow(visit, state, task))
}

function taskRow({ p, fest, act }: Visit, state: FestivalState, task: FestivalTask): HTMLElement {
  const { id, name, desc, need } = task
  // A task without an entry in the state counts as not claimed.
  const isClaimed = state.quests[id]?.claimed
  const isReady = Fest.questClaimable(p, fest, state, task)
  const count = `${Fest.questProg(p, fest, state, task)}/${need}`
  // Claimed goes before ready in label and style, and the bare count, such as 3/5, is left for a
  // task still under way.
  return row({
    name,
    text: phrases(desc),
    end: isClaimed ? '已领取' : isReady ? '可领取' : count,
    actions: [isReady ? claimButton(() => act(() => Fest.claim(p, fest.id, id))) : idle(isClaimed ? '已领' : '进行中')],
    style: isClaimed ? 'sold' : isReady ? 'ready' : '',
  })
}

/** What waits for whoever has claimed every task. */
export function bonusRow({ p, fest, act }: Visit): HTMLElement {
  // Nothing is checked here: the page adds this row only while `Fest.bonusClaimable` holds.
  return row({
    name: fest.bonus?.title ?? '全清豪礼',
    text: fest.bonus?.desc,
    actions: [claimButton(() => act(() => Fest.claimBonus(p, fest.id)))],
    style: 'ready',
  })
}

const claimButton = (claim: () => void) => button('btn primary', '领 取', claim, '')
