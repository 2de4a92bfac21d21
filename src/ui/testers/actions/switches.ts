import { GM } from '../../../core'
import { type Action, action } from './action'

/** Turns a switch of the game. The label says whether something is on, which may be while the switch is off. */
export function toggle(
  id: string,
  name: string,
  key: 'noEncounter' | 'invincible' | 'showDebug',
  isOn = () => GM[key],
): Action {
  const label = () => `${name}：${isOn() ? '已开启' : '已关闭'}`
  return action(id, label, () => {
    GM[key] = !GM[key]
    return undefined
  })
}
