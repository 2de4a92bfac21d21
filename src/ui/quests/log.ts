/*
 * Shows the hero's quests and daily activities in a panel with three tabs. Opening it picks a
 * page, turns the player's record into entries and lists them grouped by state. Switching tabs or
 * giving up an errand opens the log again, so entries are always read afresh, and only the extent
 * and scroll position of the same page carry over.
 */
import { $ } from '../../core'
import { DATA } from '../../data'
import type { QuestDefinition } from '../../data/quests/quest'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'
import { button, h } from '../parts/elements'
import { giveUp } from '../parts/give-up'
import { fill } from '../parts/long-list'
import { tabs } from '../parts/tabs'
import { UI } from '../ui'
import { dailyEntries, NOTHING_DAILY } from './daily-log'
import { type LogEntry, sections } from './log-entry'
import { rewardText } from './reward-text'
import { progressText } from './texts'

type LogTab = 'main' | 'side' | 'daily'

interface Page {
  id: LogTab
  label: string
  entries(p: PlayerRecord): LogEntry[]
  /** What an empty page says. */
  nothing: string
}

// biome-ignore format: a table
const PAGES: readonly [Page, ...Page[]] = [
  { id: 'main',  label: '主线', entries: (p) => questEntries(p, true),  nothing: '主线暂无进展，跟随指引继续冒险吧。' },
  { id: 'side',  label: '支线', entries: (p) => questEntries(p, false), nothing: '暂无支线任务，去各处城镇探索或能遇到奇遇。' },
  { id: 'daily', label: '其它', entries: dailyEntries,                  nothing: NOTHING_DAILY },
]

/** Lists the hero's quests and daily activities. */
export function openQuestLog(tab?: string): void {
  const { player } = YT.Game
  if (!player) return
  // An unknown or missing tab leads to the first page; the tuple type of `PAGES` guarantees that
  // there is one.
  const page = PAGES.find(({ id }) => id === tab) ?? PAGES[0]
  const entries = page.entries(player)
  // After something has been given up the page is built anew, and stays where it was.
  const old = $(`#modal .quest-list.${page.id}`)
  // The page's id in the class is what the next opening searches for, so a list of another tab
  // isn't found and the new page starts at the top.
  const list = h('div', { class: `quest-list ${page.id} scroll` })
  const nothing = () => h('div', { class: 'nothing', text: page.nothing })
  fill(list, entries.length > 0 ? sections(entries) : [nothing], old?.childElementCount)
  // Read before the panel is opened, since a list that has left the page reports 0.
  const scrolled = old?.scrollTop ?? 0
  UI.openPanel(
    '任务日志',
    (body) =>
      body.append(
        tabs(PAGES, page.id, (id) => UI.openQuestLog(id)),
        list,
      ),
    'steady quest-panel',
  )
  // Works only now that the list stands on the page: without a layout the position would stay 0.
  list.scrollTop = scrolled
}

export { openQuestLog as openQuest }

function questEntries(p: PlayerRecord, isStory: boolean): LogEntry[] {
  const quests = DATA.QUESTS.filter(({ main }) => Boolean(main) === isStory)
  // Called without a state, it finds the quests that have no record yet, because a missing record
  // also yields undefined.
  const inState = (state?: string) => quests.filter(({ id }) => p.quests[id]?.state === state)
  // The order here becomes the order of the headings: under way, on offer, done.
  return [
    ...inState('active').map((quest) => underWay(p, quest)),
    ...inState().flatMap((quest) => (E.isOffered(p, quest) ? offered(quest) : [])),
    ...inState('done').map((quest): LogEntry => ({ ...told(quest), state: '已完成' })),
  ]
}

function told({ name, desc, main }: QuestDefinition): Pick<LogEntry, 'name' | 'kind' | 'color' | 'text'> {
  return { name, text: desc, ...(main ? { kind: '主线', color: '#C0392B' } : { kind: '支线', color: '#2E6DA4' }) }
}

function underWay(p: PlayerRecord, quest: QuestDefinition): LogEntry {
  const state = p.quests[quest.id]
  return {
    ...told(quest),
    state: '进行中',
    notes: state ? [progressText(quest, state)] : [],
    buttons: [
      button('btn primary', quest.main ? '自动执行（主线）' : '自动跑（支线）', () => sendTo(quest)),
      quest.main ? null : giveUpErrand(quest),
    ],
  }
}

function offered(quest: QuestDefinition): LogEntry {
  const giver = DATA.npc(quest.giver)
  const name = giver?.name ?? '任务人'
  const notes = [`奖励：${rewardText(quest.reward)}`]
  // Without a known giver the quest's own map is named.
  if (!quest.main) notes.push(`前往「${Maps.nameOf(giver?.map ?? quest.map)}」找 ${name} 接取`)
  const act = () => {
    UI.toast(`自动寻路：找 ${quest.main ? '任务人' : name} 接取「${quest.name}」`)
    sendTo(quest)
  }
  return { ...told(quest), state: '可接取', notes, act }
}

/** Has the autopilot play a quest, or take it first. */
function sendTo(quest: QuestDefinition): void {
  UI.closePanel()
  World.startAutoQuest(quest)
}

function giveUpErrand({ id, name }: QuestDefinition): HTMLElement {
  const question = () => `放弃「${name}」？放弃后可在发布人处重新接取。`
  return giveUp('放弃任务', question, () => {
    // When the quest can't be given up, the open page stays as it is.
    if (UI.abandonQuest(id)) UI.openQuestLog('side')
  })
}
