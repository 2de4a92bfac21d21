import { $ } from '../../../core'
import { DATA } from '../../../data'
import type { EquipSlot } from '../../../data/words'
import { YT } from '../../../namespace'
import { E } from '../../../rules'
import type { BagEntry, PlayerRecord } from '../../../rules/records'
import { showAgain } from '../../parts/long-list'
import { hindrance } from '../../parts/piece'
import { refuse } from '../../parts/tell'
import { root } from '../../shell/modal'
import { UI } from '../../ui'

/** Shows the bag as it is now, with the card of a slot if one is named. Both stay where a finger has moved them. */
export function rebuild(slot?: EquipSlot): void {
  UI.updateHUD()
  const grid = $('#modal .bag-grid')
  const seen = grid ? (grid.scrollTop + grid.clientHeight) / grid.scrollHeight : 0
  UI._bagKnown = Math.ceil(seen * (grid?.lastElementChild?.childElementCount ?? 0))
  showAgain(root(), () => UI.openCharacter(slot))
  UI._bagKnown = 0
}

/**
 * Puts on a piece that the player was shown, and says what it replaces. The bag may have changed meanwhile, so it is looked
 * for where it lies now. Whether it is worn.
 */
export function putOn(p: PlayerRecord, entry: BagEntry): boolean {
  const template = DATA.EQUIPS[entry.id]
  const index = p.bag.indexOf(entry)
  if (!template || index < 0) {
    refuse('背包里已经没有它了')
    return false
  }
  if (!E.canEquip(p, entry)) {
    refuse(hindrance(p, template, '本门派无法使用'))
    return false
  }
  const replaced = E.normInst(E.equipAt(p, index))
  const name = replaced && DATA.EQUIPS[replaced.id]?.name
  YT.sfx('equip')
  UI.toast(`已装备 ${template.name}${entry.enh ? ` +${entry.enh}` : ''}${name ? `（换下 ${name}）` : ''}`)
  return true
}

/** Whether a piece in the bag counts as the worn one. Those of old games are known by their template alone. */
export function isSame(p: PlayerRecord, slot: EquipSlot, entry: BagEntry): boolean {
  const worn = p.equip[slot]
  if (!worn) return false
  return typeof worn === 'string' ? worn === entry.id : worn.uid === entry.uid
}

export function takeOff(p: PlayerRecord, slot: EquipSlot): void {
  const worn = E.normInst(p.equip[slot])
  if (!E.unequip(p, slot)) return
  YT.sfx('equip')
  UI.toast(`已卸下 ${DATA.EQUIPS[worn?.id ?? '']?.name ?? ''}`)
  rebuild()
}
