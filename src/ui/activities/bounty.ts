/*
 * Runs the bounty panel through its stages: an offer while the hero has no bounty, his progress
 * while he hunts, and the reward once `done` reaches `need`. The stage is read from
 * `player.bounty` at each opening, so taking, claiming and giving up change the record first and
 * then open the panel again. The steward is handed along on the way, so that his name is still
 * there for the next offer.
 */
import { Ach, Daily } from '../../activities'
import type { BountyTask } from '../../activities/daily/bounties'
import { DATA } from '../../data'
import type { DynamicNpc } from '../../data/people/person'
import { YT } from '../../namespace'
import type { PlayerRecord } from '../../rules/records'
import { button, h } from '../parts/elements'
import { giveUp } from '../parts/give-up'
import { goodsOf } from '../parts/goods'
import { haunts } from '../parts/labels'
import { livingPortrait } from '../parts/portrait'
import { UI } from '../ui'
import { lamps, openTask, PICTURE, picture, words } from './task'

type Steward = Pick<DynamicNpc, 'name'>

/** Offers a bounty, or shows how far the hero is with the one he has. */
export function openBounty(npc?: Steward): void {
  const { player } = YT.Game
  if (!player) return
  const { bounty } = player
  if (!bounty) {
    const offer = `${npc?.name ?? '赏金管事'}：近来妖物横行，少侠可愿接取赏金，替我等清剿？`
    const accept = button('btn primary big', '接取赏金任务', () => take(player, npc))
    openTask('赏金任务', picture('shangbiao'), [words(offer)], [accept])
    return
  }
  const { mid, need, done } = bounty
  // The count in the text is capped: 12 kills of 10 read as 10 / 10.
  openTask(
    '赏金任务',
    livingPortrait(DATA.monster(mid).art, PICTURE),
    [
      h('div', { class: 'heading' }, ['赏金目标：', h('span', { class: 'aim', text: aim(bounty) })]),
      words(haunts(mid)),
      words(`赏金：${rewardOf(bounty)}`, 'price'),
    ],
    [words(`进度：${Math.min(done, need)} / ${need}`), lamps(done, need), ...nextStep(player, bounty, npc)],
  )
}

function aim({ need, mid }: BountyTask): string {
  return `击败 ${need} 只 ${DATA.monster(mid).name}`
}

function rewardOf({ reward: { money, item } }: BountyTask): string {
  // With 500 silver and two of an item, this gives "500 银两 + name×2". Goods that aren't found are
  // shown by their id, and without an item the second half is left out.
  return `${money} 银两${item ? ` + ${goodsOf(item.id)?.name ?? item.id}×${item.n}` : ''}`
}

function nextStep(player: PlayerRecord, bounty: BountyTask, npc?: Steward): (Node | null)[] {
  // A finished bounty can only be cashed in here; the button for giving up isn't offered.
  if (bounty.done >= bounty.need) return [button('btn primary big', '领取赏金', () => claim(player, npc))]
  // The autopilot may have struck down the last one since the panel was opened.
  const abandon = () => {
    // `done` is read at the click, not when the button was built. A bounty finished meanwhile is
    // kept, and the panel opened next offers its reward.
    if (bounty.done < bounty.need) UI.abandonBounty()
    UI.openBounty(npc)
  }
  return [
    words('前往对应地图击败目标怪物即可，完成后来此领取赏金。', 'note'),
    giveUp('放弃赏金任务', () => '放弃当前赏金任务？可在此处重新接取。', abandon),
  ]
}

function take(player: PlayerRecord, npc?: Steward): void {
  // The bounty must be on the record before the panel opens, or the offer would be shown again.
  player.bounty = UI.genBounty(player)
  UI.toast(`已接取：${aim(player.bounty)}`)
  UI.openBounty(npc)
}

function claim(player: PlayerRecord, npc?: Steward): void {
  // A refused claim makes no sound and no toast, but the panel is drawn anew either way and shows
  // how things stand.
  const paid = Daily.claimBounty(player)
  if (paid.ok) {
    YT.sfx('levelup')
    UI.toast(`赏金已领取！累计完成 ${paid.total} 次`)
    Ach.check(player)
    UI.updateHUD()
  }
  UI.openBounty(npc)
}

export function abandonBounty(player = YT.Game.player): boolean {
  if (!player || !Daily.abandonBounty(player)) return false
  YT.sfx('back')
  UI.toast('已放弃赏金任务')
  UI.updateHUD()
  return true
}
