import type { Battle } from '../../battle/battle'
import { YT } from '../../namespace'
import { h, press } from '../parts/elements'
import { UI } from '../ui'

/** How many lines are in view during the fight. */
const IN_VIEW = 10

const newest = h('div', { id: 'battle-log-list' })
const all = h('div', { id: 'battle-log-detail' })

/** What happened last. A tap tells it from the beginning. */
export const logBox = h('div', { id: 'battle-log-box' }, newest)
press(logBox, () => UI.openBattleLog())

/** The story that is shown, and how far: the number of lines and the last one. */
let shown: Battle | null = null
let shownTo = ''

/** Called in every frame, so lines are written only when there is a new one. */
export function updateBattleLog(): void {
  const { battle } = YT.Game
  if (!battle) return
  const { log } = battle
  const end = `${log.length}|${log.at(-1) ?? ''}`
  if (battle === shown && end === shownTo) return
  shown = battle
  shownTo = end
  list(newest, 'battle-log-row', log.slice(-IN_VIEW))
  if (all.isConnected) list(all, 'battle-log-detail-row log-line', log)
}

export function openBattleLog(): void {
  const { battle } = YT.Game
  if (!battle) return
  list(all, 'battle-log-detail-row log-line', battle.log)
  UI.openPanel('战斗记录', (body) => body.append(all), 'battle-log-detail-panel')
}

/** Lists the lines, the newest first. */
function list(where: HTMLElement, style: string, lines: string[]): void {
  where.replaceChildren(...lines.toReversed().map((text) => h('div', { class: style, text })))
}
