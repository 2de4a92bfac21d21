import { on } from '../../core'
import { UI } from '../../ui'
import { Game } from '../game'

/** What the player has heard about tries that he didn't ask for: they come again every minute. */
const heard = new Set<string>()

export function tellOnce(text: string): void {
  if (!heard.has(text)) UI.toast(text)
  heard.add(text)
}

export const OLDER = '云端存档比本地旧，覆盖会丢失较新进度。确认仍要恢复？'
export const AHEAD = '云端存档较新，但本机也有未同步的进度，恢复会将其覆盖。确认恢复？'

let question: HTMLElement | null = null

/** Asks whether the games of the cloud may replace those of this phone. */
export function askToRestore(text: string, onYes: () => void, onNo?: () => void): void {
  question = UI.confirm(text, onYes, '恢复', { onNo })
}

export function isAsking(): boolean {
  return question?.isConnected ?? false
}

let waiting: (() => void) | null = null

/** Nobody is thrown out of a battle: what the cloud brings waits for its end. */
export function afterBattle(act = waiting): void {
  waiting = Game.battle ? act : null
  if (!waiting) act?.()
}

// What the battle's end brings comes first.
on('battle:left', () => queueMicrotask(afterBattle))

/** Takes back what was asked about another cloud. What was told may be told again. */
export function dropTalk(): void {
  waiting = null
  question?.remove()
  heard.clear()
}
