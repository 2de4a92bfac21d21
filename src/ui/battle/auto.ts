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
  }
}
UI.autoFight = false

/** The next look at the battle. There is never more than one. */
let next: ReturnType<typeof setTimeout> | undefined

/** Has the hero fight by himself, or not. Where there is no battle, it begins with the next one. */
export function setAutoFight(on: boolean): void {
  UI.autoFight = on
  if (!on) stop()
  else if (next === undefined) look()
  refreshAuto()
}

function stop(): void {
  clearTimeout(next)
  next = undefined
}

function look(): void {
  next = undefined
  const { battle, player, state } = YT.Game
  if (!battle || !player || state !== 'battle') return
  const pause = act(battle, player)
  // By now the battle may have been left, or the hero taken back.
  stop()
  if (UI.autoFight) next = setTimeout(look, pause)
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
