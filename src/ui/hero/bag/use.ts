import type { ItemDefinition, ItemUse } from '../../../data/items/item'
import { Maps } from '../../../map'
import { YT } from '../../../namespace'
import { E } from '../../../rules'
import type { BagEntry, PlayerRecord, TreasureSpot } from '../../../rules/records'
import { World } from '../../../world'
import { refuse, tell } from '../../parts/tell'
import { UI } from '../../ui'

/** Uses one piece outside of a fight, or unfolds a map. Whether it was used. */
export function useItem(p: PlayerRecord, item: ItemDefinition, entry: BagEntry): boolean {
  const { use = {} } = item
  if (!p.bag.includes(entry)) {
    refuse('背包里已经没有它了')
    return false
  }
  if (use.tmap) return seekTreasure(p, entry)
  // A fight keeps its own count of health and mana, and writes it back after each round.
  if (YT.Game.state === 'battle' && (use.hp || use.mp)) {
    refuse('战斗中请用「道具」指令服药')
    return false
  }
  const outcome = E.useMedicine(p, item.id)
  if (!outcome.ok && outcome.reason === 'no-use') {
    YT.sfx('error')
    return false
  }
  const isUsed = tell(outcome, () => effect(use), use.petExp ? 'petup' : 'heal', {
    'full-hp': '气血已满',
    'full-mp': '魔法已满',
    'fight-only': `${item.name}需在战斗中使用`,
    'no-pet': '没有出战的灵宠',
    'pet-max': '出战灵宠均已满级',
    other: '背包里已经没有它了',
  })
  if (isUsed) UI.updateHUD()
  return isUsed
}

function effect({ hp, mp, all, petExp }: ItemUse): string {
  if (petExp) return '出战灵宠获得经验'
  const amounts = [hp && `${hp} 点气血`, mp && `${mp} 点魔法`].filter(Boolean).join('与 ')
  return `${all ? '全队恢复了' : '恢复了'} ${amounts}`
}

/** Sends the hero to where the treasure lies. The map is used up when he has dug. */
function seekTreasure(p: PlayerRecord, entry: BagEntry): boolean {
  const refusal =
    (YT.Game.state !== 'world' && '需在野外展开藏宝图') ||
    (p.treasureHunt && '已有一张藏宝图生效中——先挖完它，或移动终止寻路')
  if (refusal) {
    refuse(refusal)
    return false
  }
  const spot = entry.spot ?? E.rollTreasureSpot()
  if (!World.startTreasureHunt(spot)) return false
  YT.sfx('quest')
  UI.toast(`藏宝图浮现：${placeName(spot)}`)
  UI.toast(`已自动寻路，抵达后挖掘 ${World.DIG_TIME} 秒开宝（挖完才消耗此图）`)
  return true
}

export function placeName({ map, name }: TreasureSpot): string {
  return `${Maps.nameOf(map)} · ${name}`
}
