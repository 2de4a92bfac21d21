import { fmt, fx } from '../../core'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord, TreasureSpot } from '../../rules/records'
import { World } from '../../world'
import { amountOf } from '../amounts'
import { giverName } from './progress'

/** The spot of a quest has been searched or dug up. What lay there is paid when the quest is handed in. */
export function finishSpot(id: string): void {
  const quest = DATA.quest(id)
  const state = YT.Game.player?.quests[id]
  if (!quest || state?.state !== 'active') return
  state.prog = 1
  if (quest.type === 'dig') {
    const found = quest.reward.items.flatMap((row) => ('id' in row ? [row] : []))
    throwUpGold(22)
    YT.UI?.toast(`挖出了 ${found.map(amountOf).join('、') || '一箱旧物'}！`)
  } else {
    YT.sfx('quest')
    YT.UI?.toast(`探查完成：${quest.goal.kind === 'spot' ? quest.goal.name : quest.name}`)
  }
  YT.UI?.toast(`回去找 ${giverName(quest)} 交付吧`)
}

/** A treasure has been dug up: it is paid at once, and its map is used up. */
export function digTreasure(hunt: TreasureSpot): void {
  const { player } = YT.Game
  if (!player) return
  throwUpGold(24)
  const { money, items, guard } = E.rollTreasureLoot()
  player.digCount = (player.digCount ?? 0) + 1
  useUpMap(player, hunt)
  player.money += money
  for (const { id, n } of items) E.bagAdd(player, id, n)

  const found = [money > 0 && `${fmt(money)} 银两`, ...items.map(amountOf)].filter(Boolean)
  YT.UI?.toast(`在${hunt.name || '土里'}挖出了 ${found.join('、') || '一堆旧物'}！`)
  if (guard) {
    YT.UI?.toast('不好——惊动了守宝的妖物！')
    World.startEncounter()
  }
  YT.UI?.updateHUD()
  YT.Game.saveGame(true)
}

/** Every map leads to its own spot. Where that one was sold meanwhile, another one is used. */
function useUpMap(p: PlayerRecord, { map, x, y }: TreasureSpot): void {
  const own = p.bag.findIndex(({ id, spot }) => id === 'p_tmap' && spot?.map === map && spot.x === x && spot.y === y)
  if (own >= 0) E.bagRemoveAt(p, own)
  else E.bagRemove(p, 'p_tmap')
}

function throwUpGold(count: number): void {
  YT.sfx('buy')
  fx.burst(World.px - World.camX, World.py - World.camY - 30, '#E8C84A', count, 180, 1, 6)
}
