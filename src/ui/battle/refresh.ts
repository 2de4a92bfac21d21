import { YT } from '../../namespace'
import { write } from '../parts/elements'
import { UI } from '../ui'
import { autoButton } from './auto-button'
import { refreshChips } from './chips'
import { refreshCommands } from './commands'
import { refreshQuickSkills } from './quick-skills'
import { battleScreen, commandGrid } from './screen'
import { closeSheet } from './sheet'
import { showTip } from './targeting'

/** Called in every frame of a battle, so it writes only what has changed. */
export function updateBattleUI(): void {
  const { battle, player } = YT.Game
  if (!battle || !player) return
  const isCommanding = battle.phase === 'command'
  // The world falls to pieces first.
  battleScreen.classList.toggle('on', !battle._shatter)
  battleScreen.classList.toggle('targeting', battle.targeting !== null)
  commandGrid.classList.toggle('on', isCommanding)
  showTip(battle.targeting)
  refreshChips()
  refreshAuto()
  refreshCommands()
  refreshQuickSkills()
  UI.updateBattleLog()
  if (!isCommanding) closeSheet()
}

/** While the hero fights by himself, only the way back is shown. */
export function refreshAuto(): void {
  const { autoFight } = UI
  write(autoButton, autoFight ? '取消自动' : '自动')
  autoButton.classList.toggle('on', autoFight)
  battleScreen.classList.toggle('auto-on', autoFight && !YT.Game.battle?.targeting)
}

/** Hides what opens above the commands, and the commands. */
export function closeBattleSheets(): void {
  closeSheet()
  showTip(null)
  commandGrid.classList.remove('on')
}
