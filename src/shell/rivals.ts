import { UI } from '../ui'
import { Game } from './game'
import { Save, slotText } from './saves'

/**
 * A slot can change behind the game that is played from it: the same game goes on in another tab, or a backup is
 * restored. What stands there then is newer, and the older game gives way.
 */

/** What the slot held when the game was begun, loaded or last saved. */
let left: string | null = null

/** What the slot holds now belongs to the game. */
export function claimSlot(): void {
  left = slotText(Game.slot)
}

/** Whether the game may write its slot. A deleted game comes back only while it is played. */
export function ownsSlot(): boolean {
  const held = slotText(Game.slot)
  return held === left || (held === null && Save.isPlayed(Game.slot))
}

/** Whether somebody plays on in a game whose slot holds another one. */
export function isOvertaken(): boolean {
  return Save.isPlayed(Game.slot) && !ownsSlot()
}

/** Takes whoever plays an overtaken game to the title, and says why. */
export function giveWay(): void {
  const { slot } = Game
  if (!isOvertaken()) return
  Game.toTitle()
  // In place of the panel that was open, if any.
  UI.openSlots()
  const reason = `第 ${slot + 1} 个存档已在别处更新，\n这里较旧的进度不再保存。`
  UI.confirm(reason, () => UI.readSlot(slot), '读取新进度')
}

/** The newer game may have been saved while this page was hidden, or in a window beside it. */
export function watchForRivals(): void {
  document.addEventListener('visibilitychange', () => {
    if (!document.hidden) giveWay()
  })
  window.addEventListener('storage', giveWay)
}
