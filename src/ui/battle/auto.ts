import type { Battle } from '../../battle/battle'
import { YT } from '../../namespace'
import type { PlayerRecord } from '../../rules/records'
import { UI } from '../ui'
import { chooseCommand, chooseTarget } from './auto-commands'
import { refreshAuto } from './refresh'

declare module '../ui' {
  interface Remembered {
    /** The hero fights by himself. */
    autoFight: boolean
    /** Whether he keeps an eye on the battle, and since which switch: only its looks count. */
    _autoLoop: boolean
    _autoToken: number
  }
}
UI.autoFight = false
UI._autoLoop = false
UI._autoToken = 0

/** Has the hero fight by himself, or not. Where there is no battle, it begins with the next one. */
export function setAutoFight(on: boolean): void {
  UI.autoFight = on
  if (!on || !UI._autoLoop) {
    UI._autoToken++
    UI._autoLoop = on
    if (on) look(UI._autoToken)
  }
  refreshAuto()
}

function look(token: number): void {
  // Meanwhile the player may have taken the fight back, and handed it over once more.
  if (token !== UI._autoToken) return
  const { battle, player, state } = YT.Game
  if (UI.autoFight && battle && player && state === 'battle') setTimeout(() => look(token), act(battle, player))
  else UI._autoLoop = false
}

/** Gives the battle what it waits for, if it waits; returns the milliseconds until the next look. */
function act(battle: Battle, player: PlayerRecord): number {
  if (answer(battle)) return 300
  if (battle.phase !== 'command') return 500
  const command = chooseCommand(battle, player)
  battle.submit(command)
  // At once: the player shall not see a question that isn't his.
  answer(battle)
  return command.type === 'capture' ? 900 : 500
}

/** Chooses the target that the battle asks for; whether it asks. */
function answer(battle: Battle): boolean {
  const { targeting } = battle
  if (targeting) chooseTarget(battle, targeting)
  return targeting !== null
}
