import type { EquipSlot } from '../../../data/words'
import { YT } from '../../../namespace'
import { E } from '../../../rules'
import { button } from '../../parts/elements'
import { popUp } from '../../parts/layers'
import { UI } from '../../ui'
import { rebuild } from './acts'
import { bagGrid } from './grid'
import { showSlot } from './slot-card'
import { worn } from './worn'
import './bag.css'

/** What the hero wears, and what he carries below. Only the grid scrolls. */
export function buildBagView(stage: HTMLElement, focusSlot?: EquipSlot): void {
  const { player } = YT.Game
  if (!player) return
  // A piece from an old game may just have been taken off.
  E.completePieces(player)
  stage.parentElement?.classList.add('char-body')
  const pop = popUp()
  const best = () => {
    const { changed } = E.equipBestAll(player)
    UI.toast(changed ? `已换上 ${changed} 件更强装备` : '当前已是最强搭配')
    YT.sfx(changed ? 'equip' : 'click')
    rebuild()
  }
  const style = E.hasBetterPiece(player) ? 'btn big primary' : 'btn big'
  stage.append(worn(player, pop), button(style, '⚡ 一键装备', best, ''), ...bagGrid(player, pop))
  if (focusSlot) showSlot(player, focusSlot, pop)
}
