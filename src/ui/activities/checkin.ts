/*
 * Shows a cycle of check-in rewards as a row of day cards and lets the hero claim today's. The
 * rows of `E.CHECKIN_REWARDS` give only the days; what a day pays is worked out for the hero's
 * present cycle. A claim that succeeds is saved, and the panel is opened again to show the new
 * states.
 */
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { CheckinReward } from '../../rules/checkin'
import type { PlayerRecord } from '../../rules/records'
import { button, h } from '../parts/elements'
import { sharpIcon } from '../parts/icon'
import { tell } from '../parts/tell'
import { UI } from '../ui'
import './checkin.css'

/**
 * Each state is also the style class of its card and the key of its badge.
 */
type DayState = 'done' | 'today' | 'past' | 'lock'

const BADGES: { [state in DayState]: string } = {
  done: '✓ 已领取',
  today: '今日可领',
  past: '已错过',
  lock: '未解锁',
}

/** Shows the seven days of a cycle. */
export function openCheckin(): void {
  const { player } = YT.Game
  if (!player) return
  // `day` is read from `login` right below, so a record without one has to pass through
  // `dailyLogin` first.
  if (!player.login) E.dailyLogin(player)
  const { day, cycle = 1 } = player.login
  UI.openPanel(
    `每日签到 · 第 ${cycle} 轮 第 ${day} 天`,
    (body) =>
      body.append(
        h('p', { text: '每天登录都能领当日奖励；7 天为一轮，轮数越多奖励越丰厚。' }),
        h(
          'div',
          { class: 'days' },
          E.CHECKIN_REWARDS.map((row) => dayCard(player, row)),
        ),
      ),
    'checkin-panel',
  )
}

function dayCard(p: PlayerRecord, { day }: CheckinReward): HTMLElement {
  const reward = E.checkinReward(day, p.login.cycle)
  const state = stateOf(p, day)
  return h('div', { class: `day card ${state}` }, [
    h('div', { class: 'name', text: `第 ${day} 天` }),
    pictureOf(reward),
    h('span', { class: 'spoken', text: reward?.label ?? '' }),
    h('span', { class: 'note', text: BADGES[state] }),
    state === 'today' && button('btn primary', '领取', () => claim(p), ''),
  ])
}

function stateOf({ login }: PlayerRecord, day: number): DayState {
  // Claimed is asked first, so that today's card loses its button after the claim. On day 4 with
  // days 1 and 4 claimed, 1 and 4 are done, 2 and 3 are past, and 5 is locked.
  if (login.claimed?.[day]) return 'done'
  if (day === login.day) return 'today'
  return day < login.day ? 'past' : 'lock'
}

function pictureOf(reward?: CheckinReward): HTMLElement {
  // A reward for which no item is found gets the picture of a coin.
  const item = DATA.item(reward?.item ?? '')
  return item ? sharpIcon(item.icon, item.id, item.color, 40) : sharpIcon('coin', 'coin', '#E0C84A', 40)
}

function claim(p: PlayerRecord): void {
  const refusals = { other: '今日奖励已领取' }
  // A refusal ends here: nothing is saved, and the panel stays as it is.
  if (!tell(E.claimCheckin(p), ({ reward }) => `签到成功：${reward.label}`, 'checkin', refusals)) return
  YT.Game.saveGame(true)
  UI.updateHUD()
  UI.openCheckin()
}
