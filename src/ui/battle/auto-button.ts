import { YT } from '../../namespace'
import { button } from '../parts/elements'
import { UI } from '../ui'

/** Hands the fight over, and takes it back at any time. */
export const autoButton = button('cmd-btn auto-btn k-auto', '自动', toggle, 'toggle', () => ['auto', UI.autoFight])
autoButton.id = 'battle-auto'

function toggle(): void {
  // A finger that was on the button when another one opened the choice of a target.
  if (!UI.autoFight && YT.Game.battle?.targeting) return
  UI.setAutoFight(!UI.autoFight)
  UI.toast(UI.autoFight ? '自动战斗：开' : '自动战斗：关')
}
