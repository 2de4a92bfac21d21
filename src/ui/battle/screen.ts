import { h } from '../parts/elements'
import { root } from '../shell/modal'
import { autoButton } from './auto-button'
import { chips } from './chips'
import { commandDock } from './commands'
import { logBox } from './log'
import { quickSkills } from './quick-skills'
import { sheet, sheetBackdrop } from './sheet'
import { cancelButton, targetTip } from './targeting'
import './battle.css'

/** What the hero can do. */
export const commandGrid = h('div', { id: 'cmd-grid' }, [
  commandDock,
  h('div', { id: 'pri-cluster' }, [quickSkills, autoButton]),
])

/** What stands above a battle. Taps beside its controls reach the fighters. */
export const battleScreen = h('div', { id: 'battle-ui' }, [
  ...chips,
  targetTip,
  logBox,
  commandGrid,
  cancelButton,
  sheetBackdrop,
  sheet,
])

export function buildBattleUI(): void {
  root().append(battleScreen)
}
