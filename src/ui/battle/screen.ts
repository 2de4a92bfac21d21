import type { Element } from '../../data/words'
import { h } from '../elements'

export function buildBattleUI(): void {}

/** Called in every frame of a battle. */
export function updateBattleUI(): void {}

/** Hides what opens above the commands, and the commands. */
export function closeBattleSheets(): void {}

/** The sign of an element; nothing for those who have none. */
export function elemBadge(_element?: Element): HTMLElement | null {
  return h('span')
}
