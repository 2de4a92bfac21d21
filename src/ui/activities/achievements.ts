/*
 * Builds the achievement panel from the static list and the hero's record, and pays out rewards
 * from it. A card's look hangs on the value kept under its id in `ach`: 'ready' brings a claim
 * button, another truthy value reads as claimed, and none as not yet reached. A successful claim
 * saves the game, refreshes the HUD and opens the panel again, so the counts and cards are drawn
 * from the changed record.
 */
import { Ach } from '../../activities'
import { $, round } from '../../core'
import { DATA } from '../../data'
import type { AchievementDefinition } from '../../data/achievements'
import { YT } from '../../namespace'
import type { PlayerRecord } from '../../rules/records'
import { button, h } from '../parts/elements'
import { sharpIcon } from '../parts/icon'
import { refuse } from '../parts/tell'
import { UI } from '../ui'
import './achievements.css'

/** Shows all that can be achieved. */
export function openAchievements(): void {
  const { player } = YT.Game
  if (!player) return
  const all = DATA.ACHIEVEMENTS
  const got = Ach.count(player)
  const ready = all.filter(({ id }) => player.ach?.[id] === 'ready').length
  const text = `已达成 ${got} / ${all.length}${ready > 0 ? ` · ${ready} 项奖励待领取` : ''}`
  const cards = all.map((one) => card(player, one))
  const grid = h('div', { class: 'ach-grid scroll' }, cards)
  // After a claim the cards are built anew, and stay where they were, though one has lost its button.
  const old = $('#modal .ach-grid')
  // Read before `openPanel` is called, from the grid still in the document. On a first opening
  // there is none, and the list starts at the top.
  const scrolled = old?.scrollTop ?? 0
  cards.forEach(({ style }, i) => {
    const before = old?.children[i]
    // Old and new cards are matched by index, which works because both follow the order of
    // `DATA.ACHIEVEMENTS`.
    if (before) style.minHeight = getComputedStyle(before).height
  })
  UI.openPanel(
    `成就图鉴（${got}/${all.length}）`,
    (body) => {
      // With 10 of 40 reached, the bar is filled to 25%.
      const width = `width: ${round((100 * got) / all.length)}%`
      body.append(
        h('div', { class: 'bar' }, [h('div', { class: 'fill', style: width }), h('div', { class: 'txt', text })]),
      )
      if (ready > 0) body.append(h('div', { class: 'note', text: '点金色卡片的「领取」按钮，奖励直接进背包。' }))
      body.append(grid)
    },
    'ach-panel',
  )
  // An element outside the document can't be scrolled, so this has to wait until the panel holds
  // the grid.
  grid.scrollTop = scrolled
}

function card(p: PlayerRecord, achievement: AchievementDefinition): HTMLElement {
  const { id, name, desc, icon, color } = achievement
  const state = p.ach?.[id]
  const isReady = state === 'ready'
  // 'ready' is tested first, since it is truthy too and would otherwise pass for claimed.
  const [style, badge] = isReady ? ['ready', '可领取'] : state ? ['got', '✓ 已领取'] : ['open', '未达成']
  return h('div', { class: `ach card ${style}` }, [
    sharpIcon(icon, id, state ? color : '#5A5048', 44),
    h('div', { class: 'ach-head' }, [h('div', { class: 'name', text: name }), h('span', { text: badge })]),
    h('div', { class: 'ach-text' }, [
      h('div', { class: 'spoken', text: desc }),
      h('div', { class: 'note', text: `奖励：${Ach.prizeOf(achievement) || '无'}` }),
    ]),
    isReady && button('btn primary', '领取', () => claim(p, id), ''),
  ])
}

function claim(p: PlayerRecord, id: string): void {
  const { ok, msg } = Ach.claim(p, id)
  if (!ok) {
    refuse(msg || '无法领取')
    return
  }
  YT.Game.saveGame(true)
  UI.updateHUD()
  UI.openAchievements()
}
