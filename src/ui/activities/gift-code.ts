/*
 * Asks for a gift code, redeems it and shows what it brought. The enter handler of the field and
 * the button both lead to `redeem`, which reads the code at that moment. A refused code leaves the
 * panel and its text in place for another try, while a good one is followed by the reward panel.
 */
import { Ach } from '../../activities'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { RedeemEntry } from '../../rules/gifts'
import { button, h, heading } from '../parts/elements'
import { field } from '../parts/field'
import { tell } from '../parts/tell'
import { rewardText } from '../quests/reward-text'
import { UI } from '../ui'
import './gift-code.css'

/** Asks for a gift code. */
export function openRedeem(): void {
  const code = field(
    {
      maxlength: 12,
      placeholder: '输入兑换码',
      autocomplete: 'off',
      autocapitalize: 'characters',
      spellcheck: 'false',
    },
    () => redeem(code.value),
  )
  // No letter of a code moves the hero, and no key closes the panel.
  code.addEventListener('keydown', (event) => event.stopPropagation())
  // The callback given to `field` names `code` before it is assigned, which works because it runs
  // only on a later event.
  UI.openPanel(
    '兑换码',
    (body) =>
      body.append(
        h('p', { text: '输入兑换码领取礼包，每个存档每码限兑一次。' }),
        code,
        h('div', { class: 'btn-row' }, [
          button('btn primary', '兑 换', () => redeem(code.value), ''),
          button('btn', '取 消', () => UI.closePanel(), ''),
        ]),
      ),
    'redeem-panel',
  )
  // Only an element in the document can take the focus, so this comes after the panel is opened.
  code.focus()
}

function redeem(code: string): void {
  const { player } = YT.Game
  if (!player) return
  const outcome = E.redeemCode(player, code)
  const isPaid = tell(outcome, ({ reward }) => `兑换成功：${reward.label}`, 'levelup', {
    already: '该兑换码已使用过',
    expired: '该兑换码已过期',
    other: '兑换码无效',
  })
  // `isPaid` alone doesn't tell the compiler that `outcome` holds a reward; the test of
  // `outcome.ok` does.
  if (!isPaid || !outcome.ok) return
  UI.updateHUD()
  // Achievements are checked before the save, so that what the check changes on the record is
  // saved as well.
  Ach.check(player)
  YT.Game.saveGame(true)
  UI.openRedeemReward(outcome.reward)
}

/** Shows what a code has brought. */
export function openRedeemReward(reward: Partial<RedeemEntry>): void {
  UI.openPanel(
    '兑换成功',
    (body) =>
      body.append(
        h('div', { class: 'gift-mark', text: '✦' }),
        heading(reward.label || '礼包奖励'),
        h('div', { class: 'gift card' }, [
          h('div', { class: 'note', text: '获得奖励' }),
          h('div', { class: 'spoken', text: rewardText(reward) || '奖励已到账' }),
        ]),
        h('div', { class: 'note', text: '奖励已放入背包，随时可以查看。' }),
      ),
    'result-panel redeem-result-panel',
  )
}
