import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { button } from '../parts/elements'
import { UI } from '../ui'
import type { LogEntry } from './log-entry'
import { placeName, roundText } from './texts'

/** How many ghosts a hero may be sent after each day. */
const HUNTS_A_DAY = 10

export const NOTHING_DAILY = '今日除祟与门派日课均已完成，次日可再次接取。'

const ORDER: LogEntry['state'][] = ['可接取', '进行中', '可领取']

/** What can be done every day. */
export function dailyEntries(p: PlayerRecord): LogEntry[] {
  const entries = [ghostEntry(p), sectEntry(p)].filter((entry) => entry !== null)
  return entries.sort((a, b) => ORDER.indexOf(a.state) - ORDER.indexOf(b.state))
}

function ghostEntry(p: PlayerRecord): LogEntry | null {
  const entry = {
    name: '除祟令 · 钟馗',
    kind: '除祟',
    color: '#6A4A9C',
    act: () => leaveFor(() => UI.openGhost?.()),
  }
  if (p.ghost?.done) return { ...entry, state: '可领取', text: '鬼王已伏诛！前往领取赏金。' }
  if (p.ghost) {
    const question = '放弃除祟令？本次接取次数将退还，可稍后重新接取。'
    return {
      ...entry,
      state: '进行中',
      text: `目标：前往「${placeName(p.ghost.map)}」降服鬼王。`,
      buttons: [giveUp('放弃除祟', question, () => UI.abandonGhost?.())],
    }
  }
  if (!UI.ghostUnlocked?.(p)) return null
  const left = `${UI.ghostQuotaLeft?.(p) ?? 0}/${HUNTS_A_DAY}`
  const text = `三界恶鬼作乱，降服鬼王者可获银两、经验与宝物。今日剩余接取次数：${left}。`
  return { ...entry, state: '可接取', text }
}

function sectEntry({ sectTasks: tasks, sectDayDone }: PlayerRecord): LogEntry | null {
  const today = E.dateKey()
  if (sectDayDone === today) return null
  const entry = {
    name: '门派日课',
    kind: '日课',
    color: '#6A4A9C',
    act: () => leaveFor(() => UI.openSectTasks?.()),
  }
  if (tasks?.day !== today) {
    return { ...entry, state: '可接取', text: '每日多环功课，完成可累积门派贡献换取门派声望。' }
  }
  const ring = tasks.rings[tasks.ring]
  if (tasks.claimable || !ring) return { ...entry, state: '可领取', text: '今日功课已全部完成，可领取日课奖励。' }
  return {
    ...entry,
    state: '进行中',
    text: `${roundText(tasks, ring)}，位于「${placeName(ring.map)}」`,
    buttons: [giveUp('放弃日课', '放弃今日门派日课？可随时重新领取一套新的功课。', () => UI.abandonSect?.())],
  }
}

function leaveFor(open: () => void): void {
  UI.closePanel()
  open()
}

function giveUp(label: string, question: string, abandon: () => boolean | undefined): HTMLElement {
  const answer = () => {
    if (abandon()) UI.openQuestLog('daily')
  }
  return button('btn danger', label, () => UI.confirm(question, answer, '放弃', { danger: true }))
}
