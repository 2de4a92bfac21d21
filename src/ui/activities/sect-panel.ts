/*
 * Shows the day's rounds for the sect, the orders of the current one and, at the end, the reward.
 * `tasks.ring` is the index of the current round and drives it all: earlier rounds are ticked off,
 * and an index without a round means that the day's work is done. Claiming and giving up close the
 * panel on success and draw it anew otherwise, so that it shows the present state.
 */
import type { SectRing } from '../../activities/daily/sect-rounds'
import type { SectDailyState } from '../../activities/daily/sect-tasks'
import { DATA } from '../../data'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import { button, h, heading } from '../parts/elements'
import { giveUp } from '../parts/give-up'
import { goodsIcon, goodsOf } from '../parts/goods'
import { portrait } from '../parts/portrait'
import { aimText } from '../quests/texts'
import { UI } from '../ui'
import { ABANDON_SECT } from './questions'
import { goThere, lamps, openTask, picture, words } from './task'

/** Shows what the sect asks for today, round by round. */
export function openSectTasks(): void {
  const { player } = YT.Game
  if (!player) return
  // This and the sync below come before `sectTasks` is read, so that the panel is built from what
  // they leave on the record.
  const isClaimed = UI.sectEnsure(player) === 'claimed'
  // What the round collects may have been bought or sold since the last fight.
  UI.sectSync()
  const { sectTasks: tasks, sectRep = 0 } = player
  openTask(
    '门派日课',
    picture('shizhang'),
    [
      heading(`门派日课 · 门派贡献 ${sectRep}`),
      words(isClaimed ? '今日门派日课已完成并领取奖励，明日再来吧。' : '完成门派日课可得银两、经验与门派贡献。'),
    ],
    isClaimed || !tasks ? [] : [rounds(tasks), ...stateOf(tasks)],
  )
}

function stateOf(tasks: SectDailyState): (Node | null)[] {
  // Past the last round there is no entry, and `ring` is undefined. The test below then offers the
  // reward, just as `claimable` does.
  const ring = tasks.rings[tasks.ring]
  if (tasks.claimable || !ring) return [button('btn primary big', '领取日课奖励', claim)]
  return [
    words(`第${tasks.ring + 1}环：${orders(ring)}`),
    lamps(ring.prog, ring.need),
    h('div', { class: 'btn-row' }, [goThere(ring.map), giveUp('放弃日课', () => ABANDON_SECT, abandon)]),
  ]
}

function orders(ring: SectRing): string {
  const place = `「${Maps.nameOf(ring.map)}」`
  // A travel round asks only for the visit, so it is answered before `aimText` is called.
  if (ring.type === 'travel') return `前往${place}巡视一番`
  return `${ring.type === 'kill' ? '前往' : '在'}${place}${aimText(ring)}`
}

/** All rounds of the day, each with what it is about. */
function rounds({ ring: current, rings }: SectDailyState): HTMLElement {
  const tiles = rings.map((ring, i) => {
    // With `current` at 2 of five rounds, the first two tiles carry a tick, the third is lit and
    // shows 3, and the others show plain 4 and 5.
    const style = i < current ? 'past' : i === current ? 'on' : ''
    return h('div', { class: `round card ${style}` }, [h('b', { text: i < current ? '✓' : i + 1 }), aimPicture(ring)])
  })
  return h('div', { class: 'rounds' }, tiles)
}

function aimPicture(ring: SectRing): HTMLElement | null {
  if (ring.type === 'kill') return portrait(DATA.monster(ring.monster).art, 72)
  // A round that is neither a kill nor a collection borrows the picture of the item `p_tmap`. If
  // no goods are found, the tile has only its number.
  const goods = goodsOf(ring.type === 'collect' ? ring.item : 'p_tmap')
  return goods ? goodsIcon(goods, 52) : null
}

function claim(): void {
  if (UI.sectClaim()) UI.closePanel()
  else UI.openSectTasks()
}

/** The autopilot may have ended the last round since the panel was opened. */
function abandon(): void {
  // If there was nothing left to give up, the panel opens again with what holds now.
  if (UI.abandonSect()) UI.closePanel()
  else UI.openSectTasks()
}
