import { GM, type Table, table } from '../../../core'
import { UI } from '../../ui'
import type { Action } from './action'
import * as groups from './groups'

declare module '../../../core/debug' {
  interface DebugSwitches {
    /** What each of the testers' actions does, by its id. */
    actions: Table<Action['act']>
    /** Does it, and tells the tester. */
    act(id: string): void
  }
}

const all = Object.values(groups).flatMap(({ acts }) => acts)
const switches = all.filter(({ label }) => typeof label === 'function').map(({ id }) => id)

GM.actions = table(Object.fromEntries(all.map(({ id, act }) => [id, act])))

GM.act = (id) => {
  const act = GM.actions[id]
  if (!act) return
  const told = act()
  UI.updateHUD()
  if (switches.includes(id)) {
    // Opened again, it shows how the switch stands now.
    UI.closePanel()
    UI.openGM()
  } else if (told) UI.toast(told)
}
