/*
 * Shows the hero's depths in the well, previews the next floor and offers the weekly chest when it
 * can be claimed. The figures come from `Tower.ensure` at each opening, so claiming the chest
 * opens the panel again instead of changing it in place. The descent leaves the panel and hands
 * over to `Tower.startFloor`.
 */
import { Tower } from '../../activities'
import { YT } from '../../namespace'
import type { PlayerRecord } from '../../rules/records'
import { button, h, heading, phrases } from '../parts/elements'
import { refuse } from '../parts/tell'
import { UI } from '../ui'
import { guards } from './well'
import './tower.css'

/** Shows how deep the hero has come, and who waits on the next floor. */
export function openTower(): void {
  const { player } = YT.Game
  if (!player) return
  // While the well is locked, the refusal returns before `Tower.ensure` is called for this hero.
  if (!Tower.unlocked(player)) {
    refuse('镇魔井尚未苏醒（需完成主线）')
    return
  }
  const { best, cur, weekBest } = Tower.ensure(player)
  UI.openPanel(
    '镇魔井·残魂',
    (body) =>
      body.append(
        h('div', { class: 'well card' }, [
          guards(cur),
          heading('镇魔井·残魂'),
          h('div', {
            text: '封印之下，妖神残魂无穷无尽。每深一层，妖物愈凶——5 的倍数层有词缀妖物把守，10 的倍数层有残魂化的守关妖王。战败不损分毫，但本轮止步。',
          }),
        ]),
        h('div', { class: 'well-depths' }, [
          h('div', { text: `历史最佳：第 ${best} 层` }),
          h('div', { text: `下一层：第 ${cur} 层${remarks(cur)}` }),
          h('div', { text: `本周最高：第 ${weekBest} 层` }),
        ]),
        h('div', { class: 'btn-list' }, [
          ...weekly(player),
          button('btn primary big', `挑战第 ${cur} 层`, descend),
          button('btn big', '离开井口', () => UI.closePanel(), ''),
        ]),
      ),
    'tower-panel',
  )
}

function remarks(floor: number): string {
  // A level 60 floor with a boss and no affix gives "（60 级 · 残魂妖王）".
  const { lv, boss, affix } = Tower.floorInfo(floor)
  return `（${lv} 级${boss ? ' · 残魂妖王' : ''}${affix ? ` · 词缀「${affix}」` : ''}）`
}

/** The chest of the week, and what is to be said of it. */
function weekly(p: PlayerRecord): HTMLElement[] {
  const { weekBest, weekClaimed } = Tower.ensure(p)
  const note = (text: string) => h('div', { class: 'note' }, phrases(text))
  // Without a claimable chest there is a note and no button. `weeklyClaimed` tells apart a chest
  // already taken and one not yet earned.
  if (!Tower.weeklyClaimable(p)) {
    return [note(weekClaimed ? '本周宝箱已领取（下周一重置）' : '本周通过第 10 层后可领周常宝箱')]
  }
  const claim = () => {
    Tower.claimWeekly(p)
    UI.updateHUD()
    UI.openTower()
  }
  // If there is no better band to reach, the note leaves out the hint about going deeper.
  const better = Tower.weeklyBandBelow(weekBest)
  return [
    button('btn primary big', `领取周常宝箱（${Tower.weeklyBandOf(weekBest)?.label}）`, claim),
    note(`每周只能领取一次${better ? `，通过第 ${better.f} 层后宝箱更丰厚` : ''}，下周一前不领即收回`),
  ]
}

function descend(): void {
  UI.closePanel()
  Tower.startFloor()
}
