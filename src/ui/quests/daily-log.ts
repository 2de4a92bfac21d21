/*
 * Builds the quest log's entries for two daily activities, the ghost hunt and the sect's tasks.
 * Each builder returns null when it has nothing to show, and the remaining entries are sorted by
 * state. Tapping an entry closes the log before the activity opens, while giving one up builds the
 * daily page anew.
 */
import { Daily } from '../../activities'
import { Maps } from '../../map'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { ABANDON_SECT, abandonGhostText } from '../activities/questions'
import { giveUp } from '../parts/give-up'
import { UI } from '../ui'
import type { LogEntry } from './log-entry'
import { roundText } from './texts'

export const NOTHING_DAILY = '今日门派日课已完成，次日可再次接取。'

/**
 * Decides the order of the headings too, as `sections` takes states as they first come. A state
 * missing here gets index -1 and sorts to the front.
 */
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
    act: () => leaveFor(() => UI.openGhost()),
  }
  // Must precede the next check, which also holds for a finished hunt.
  if (p.ghost?.done) return { ...entry, state: '可领取', text: '鬼王已伏诛！前往领取赏金。' }
  if (p.ghost) {
    return {
      ...entry,
      state: '进行中',
      text: `目标：前往「${Maps.nameOf(p.ghost.map)}」降服鬼王。`,
      buttons: [
        quit(
          '放弃除祟',
          () => abandonGhostText(p),
          () => UI.abandonGhost(),
        ),
      ],
    }
  }
  if (!Daily.ghostOffered(p)) return null
  const left = `${UI.ghostQuotaLeft(p)}/${Daily.GHOST_DAILY}`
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
    act: () => leaveFor(() => UI.openSectTasks()),
  }
  // Tasks of an earlier day count as not taken, however far they got.
  if (tasks?.day !== today) {
    return { ...entry, state: '可接取', text: '每日多环功课，完成可得银两、经验与门派贡献。' }
  }
  // `ring` counts from zero: with three rounds, `rings[3]` is undefined, which reads as all done.
  const ring = tasks.rings[tasks.ring]
  if (tasks.claimable || !ring) return { ...entry, state: '可领取', text: '今日功课已全部完成，可领取日课奖励。' }
  return {
    ...entry,
    state: '进行中',
    text: `${roundText(tasks, ring)}，位于「${Maps.nameOf(ring.map)}」`,
    buttons: [
      quit(
        '放弃日课',
        () => ABANDON_SECT,
        () => UI.abandonSect(),
      ),
    ],
  }
}

function leaveFor(open: () => void): void {
  UI.closePanel()
  open()
}

/** Gives an activity up. If that isn't possible any more, the page shows why. */
function quit(label: string, question: () => string, abandon: () => void): HTMLElement {
  return giveUp(label, question, () => {
    abandon()
    UI.openQuestLog('daily')
  })
}
