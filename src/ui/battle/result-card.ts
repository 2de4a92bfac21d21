import { Battle } from '../../battle'
import type { BattleResult } from '../../battle/result'
import { clamp, ease, fmt, tap } from '../../core'
import { DATA } from '../../data'
import { button, h } from '../parts/elements'
import { sharpIcon } from '../parts/icon'
import { UI } from '../ui'
import { battleScreen } from './screen'
import './cards.css'

declare module '../ui' {
  interface Remembered {
    /** The card that is open. */
    _battleResult: { el: HTMLElement; finish(): void } | null
  }
}
UI._battleResult = null

/** Gain or loss, money, what is only told, and new pets. */
type Tone = 'up' | 'down' | 'gold' | 'info' | 'pet'

/** Milliseconds in which the experience counts up. */
const COUNT_UP = 650

/** Shows how the battle went; `onConfirm` runs once, when the player has seen it. */
export function showBattleResult(result: BattleResult, onConfirm: () => void): void {
  UI.closeBattleResult()
  const isWon = result.result === 'win'
  let isOver = false
  const finish = () => {
    if (isOver) return
    isOver = true
    UI.closeBattleResult()
    onConfirm()
  }

  const rows = isWon ? gains(result) : losses(result)
  for (const [i, row] of rows.entries()) row.style.animationDelay = `${0.08 + 0.07 * i}s`
  const el = h('div', { id: 'battle-result', class: isWon ? 'win' : 'lose' }, [
    h('div', { class: 'br-card' }, [
      h('div', { class: 'br-title', text: isWon ? '战斗胜利！' : '战斗失败…' }),
      h('div', { class: 'br-rows' }, rows),
      button('btn primary br-confirm', '确认', finish),
    ]),
  ])
  tap(el, () => el.classList.add('skip'))
  // Messages, which come later in the page, make room for it.
  battleScreen.after(el)
  UI._battleResult = { el, finish }
}

/** Takes the card away without an answer. */
export function closeBattleResult(): void {
  UI._battleResult?.el.remove()
  UI._battleResult = null
}

function line(label: string, value: string, tone: Tone): HTMLElement {
  return h('div', { class: `br-row ${tone}` }, [h('span', { text: label }), h('b', { text: value })])
}

/** What a victory brought. What the result says nothing of has no row. */
function gains(result: Partial<BattleResult>): HTMLElement[] {
  const { exp = 0, nightExp, money, items = [], captureNames = [], levels = [] } = result
  const { petExp, petLevels = [], loyaltyMsgs = [] } = result
  const gain = (label: string, amount = 0, tone: Tone) => (amount > 0 ? [line(label, `+${fmt(amount)}`, tone)] : [])
  return [
    experience(exp),
    ...gain('夜战历练', nightExp, 'info'),
    ...gain('银两', money, 'gold'),
    ...items.map(drop),
    ...(captureNames.length > 0 ? [line('★ 收服', captureNames.join('、'), 'pet')] : []),
    ...levels.map(({ name, lv }) => line(name, `升到 ${lv} 级！`, 'up')),
    ...gain('灵宠经验', petExp, 'info'),
    ...petLevels.map(({ name, lv }) => line(name, `升到 ${lv} 级！`, 'info')),
    ...loyaltyMsgs.map((message) => line('灵宠', message, 'info')),
  ]
}

function losses(result: BattleResult): HTMLElement[] {
  if (result.noPenalty) return [line('', '新手保护：本次战败无惩罚', 'info')]
  return Battle.TOLLS.flatMap(({ of, name }) => {
    const amount = result[of] ?? 0
    return amount < 0 ? [line(name, fmt(amount), 'down')] : []
  })
}

/** Things that were dropped stand in two columns. A last one without a neighbour keeps the whole line. */
function drop({ id, name, q, n }: BattleResult['items'][number], i: number, all: unknown[]): HTMLElement {
  const isAlone = i % 2 === 0 && i === all.length - 1
  const { icon = 'item', color = '#C8A85A' } = DATA.ITEMS[id] ?? DATA.EQUIPS[id] ?? {}
  const label = h('span', { text: n > 1 ? `${name} ×${n}` : name, style: `color: ${DATA.qColor(q)}` })
  return h('div', { class: `br-row spoken ${isAlone ? '' : 'half'}` }, [sharpIcon(icon, id, color, 26), label])
}

/** Counts up from nothing. */
function experience(amount: number): HTMLElement {
  const row = line('经验', '+0', 'up')
  const value = row.lastElementChild
  let start: number | undefined
  const count = (time: number) => {
    start ??= time
    const part = clamp((time - start) / COUNT_UP, 0, 1)
    if (value) value.textContent = `+${fmt(Math.round(amount * ease.outCubic(part)))}`
    if (part < 1 && row.isConnected) requestAnimationFrame(count)
  }
  if (amount > 0) requestAnimationFrame(count)
  return row
}
