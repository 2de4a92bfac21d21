import { YT } from '../../../namespace'
import type { PlayerRecord } from '../../../rules/records'

/** Something that testers do with one tap. */
export interface Action {
  id: string
  /** A switch says how it stands. */
  label: string | (() => string)
  /** Returns what the tester is told, if it isn't told already. */
  act(): string | undefined
}

export interface ActionGroup {
  title: string
  acts: readonly Action[]
}

export function action(id: string, label: Action['label'], act: Action['act']): Action {
  return { id, label, act }
}

/** An action on the hero who is played. */
export function deed(id: string, label: string, act: (p: PlayerRecord) => string | undefined): Action {
  return action(id, label, () => {
    const { player } = YT.Game
    return player ? act(player) : '无角色'
  })
}
