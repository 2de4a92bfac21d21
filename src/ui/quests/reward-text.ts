import { fmt } from '../../core'
import { DATA } from '../../data'
import type { QuestEquipSpec, QuestReward } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { RedeemEntry } from '../../rules/gifts'
import { slotName } from '../parts/labels'

/** What a quest pays or a gift code brings. */
type Reward = Partial<QuestReward> | Partial<RedeemEntry>

/** A reward in words; nothing for one that is empty. */
export function rewardText(reward: Reward): string {
  const { exp, money, items = [] } = reward
  const pet = 'pet' in reward ? reward.pet : undefined
  return [
    exp ? `经验 ${fmt(exp)}` : '',
    money ? `银两 ${fmt(money)}` : '',
    pet ? `灵宠「${DATA.monster(pet.id).name}」` : '',
    ...items.map((it) => ('eq' in it ? pieceText(it.eq) : goodsText(it.id, it.n))),
  ]
    .filter(Boolean)
    .join('、')
}

/** A piece that is made only when it is paid: all that is known is its slot, or that it is the plainest. */
function pieceText({ slot, fixed, q }: QuestEquipSpec): string {
  if (!fixed) return `随机${slotName(slot)}${DATA.qSuffix({ q })}`
  const { player } = YT.Game
  return (player && E.starterPiece(player, slot)?.name) ?? `入门${slotName(slot)}`
}

function goodsText(id: string, n = 1): string {
  const goods = DATA.item(id) ?? DATA.equip(id)
  return `${goods?.name ?? id}${DATA.qSuffix(goods)}×${n}`
}
