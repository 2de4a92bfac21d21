import { Battle } from '../../battle'
import type { TargetingState } from '../../battle/commands'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { button, h, write } from '../parts/elements'
import { elementChar } from './badge'

/** Asks for a target. It has no action, but keeps taps from whoever stands behind it. */
export const targetTip = h('div', { id: 'target-tip' })

/** Leads back to the commands, of which one comes under the finger; a tap on empty ground doesn't. */
export const cancelButton = button('btn', '取消选择', cancel, 'back', ['cancel', 'choice', 'gone'])
cancelButton.id = 'battle-cancel'

function cancel(): void {
  YT.Game.battle?.cancelTarget()
}

export function showTip(choice: TargetingState | null): void {
  targetTip.classList.toggle('on', choice !== null)
  if (!choice) return
  const { element = 'none' } = DATA.SKILLS[choice.cmd.skillId ?? ''] ?? {}
  const strength = ` · ${elementChar(element)}系（克${elementChar(Battle.ELEM_CYCLE[element])}）`
  write(targetTip, element === 'none' ? '请选择目标' : `请选择目标${strength}`)
}
