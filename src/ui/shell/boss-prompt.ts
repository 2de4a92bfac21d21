/*
 * Puts a boss fight to the player as a panel with two outcomes. Accepting closes the panel and
 * starts the battle, while the cancel button or any other closing ends in the close callback as a
 * refusal. Both outcomes clear the auto quest's pending confirmation.
 */
import { DATA } from '../../data'
import { World } from '../../world'
import type { BossRequest } from '../../world/encounters'
import { button, h, heading } from '../parts/elements'
import { UI } from '../ui'

/** Asks before a fight with a guardian. `onCancel` is told when it doesn't come to one. */
export function openBossConfirm(request: BossRequest, onCancel?: () => void): void {
  const { name } = DATA.monster(request.id)
  let isAccepted = false

  // The flag is set before closePanel, which runs the close callback at once; the other way round,
  // accepting would also count as a refusal.
  const fight = () => {
    isAccepted = true
    UI.closePanel()
    if (World.autoQuest) World.autoQuest.bossConfirm = null
    World.startBoss(request)
  }
  UI.openPanel(
    'BOSS 挑战',
    (body) =>
      body.append(
        heading(`${name}（Lv ${World.bossLevel(request)}）`),
        h('p', { class: 'boss-warning', text: '魔气冲天，此妖远胜寻常妖怪，此战恐有性命之虞。' }),
        h('p', { text: '是否亲自出手挑战？' }),
        h('div', { class: 'btn-row' }, [
          button('btn primary', '挑 战', fight),
          button('btn danger', '取 消', () => UI.closePanel(), ''),
        ]),
      ),
    'boss-confirm',
    () => {
      if (isAccepted) return
      if (World.autoQuest) {
        World.autoQuest.bossConfirm = null
        World.stopAutoQuest('已取消挑战 BOSS')
      }
      onCancel?.()
    },
  )
}
