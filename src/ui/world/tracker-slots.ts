/*
 * Picks from the player's record, the autopilot and the quest table what the tracker can offer.
 * Each slot helper returns null when it has nothing to say, and the survivors keep their order.
 * The tracker shows only the first two, so a daily slot is seen only when the story or the side
 * quest leaves its place free.
 */
import { Daily, Tower } from '../../activities'
import { DATA } from '../../data'
import type { QuestDefinition } from '../../data/quests/quest'
import { Maps } from '../../map'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'
import { roundText } from '../quests/texts'
import { UI } from '../ui'
import type { TrackerSlot } from './tracker'

/** What the tracker shows, most urgent first: the story, a side quest, and what can be done every day. */
export function chooseSlots(p: PlayerRecord): TrackerSlot[] {
  // With no story slot but a side quest and both dailies, the list is side, ghost, sect, and the
  // board shows side and ghost.
  return [storySlot(p), sideSlot(p), ghostSlot(p), sectSlot(p)].filter((slot) => slot !== null)
}

function storySlot(p: PlayerRecord): TrackerSlot | null {
  // The autopilot's quest comes before other accepted ones, so the row doesn't name a different
  // quest during a run. A quest without a record leaves st undefined, which the texts read as
  // still to be accepted.
  const q = running(true) ?? accepted(p, true) ?? E.nextMainQuest(p)
  if (q) return { kind: 'main', q, st: p.quests[q.id] }
  if (!Tower.mainlineDone(p)) return null
  // Without ghost maps the third entry is false, and the filter drops it before the join.
  const todo = ['赏金', '日课', Daily.ghostTargetMaps(p).length > 0 && '除祟', '灵宠图鉴']
  return { kind: 'maindone', todo: todo.filter(Boolean).join(' · ') }
}

function sideSlot(p: PlayerRecord): TrackerSlot | null {
  const q = running(false) ?? accepted(p, false)
  if (q) return { kind: 'side', q, st: p.quests[q.id] }
  const offered = DATA.QUESTS.find((quest) => !quest.main && E.isOffered(p, quest))
  return offered ? { kind: 'side', q: offered, isNew: true } : null
}

/** The autopilot's quest, when it belongs to the story or when it doesn't. */
function running(isMain: boolean): QuestDefinition | undefined {
  const q = World.autoQuest?.q
  return q && Boolean(q.main) === isMain ? q : undefined
}

function accepted({ quests }: PlayerRecord, isMain: boolean): QuestDefinition | undefined {
  return DATA.QUESTS.find(({ id, main }) => Boolean(main) === isMain && quests[id]?.state === 'active')
}

function ghostSlot(p: PlayerRecord): TrackerSlot | null {
  const goal = ghostGoal(p)
  return goal ? { kind: 'daily', sys: 'ghost', name: '除祟令 · 钟馗', goal } : null
}

function ghostGoal(p: PlayerRecord): string {
  // A finished hunt still has its record, so done has to be asked first, or the row would send the
  // player back to the map.
  if (p.ghost?.done) return '鬼王已伏诛 · 点击自动执行领取赏金'
  if (p.ghost) return `前往「${Maps.nameOf(p.ghost.map)}」降服鬼王 · 点击自动执行`
  const left = Daily.ghostOffered(p) ? UI.ghostQuotaLeft(p) : 0
  // The empty goal is a signal: ghostSlot then leaves the whole slot out.
  return left > 0 ? `今日剩余 ${left} 次 · 点击自动执行` : ''
}

function sectSlot(p: PlayerRecord): TrackerSlot | null {
  const today = E.dateKey()
  return p.sectDayDone === today ? null : { kind: 'daily', sys: 'sect', name: '门派日课', goal: sectGoal(p, today) }
}

function sectGoal({ sectTasks: tasks }: PlayerRecord, today: string): string {
  // Tasks kept from another day count as not begun.
  if (tasks?.day !== today) return '每日多环功课 · 点击自动执行'
  const ring = tasks.rings[tasks.ring]
  // A ring number past the end of the list finds nothing, which is taken as all rounds done.
  if (tasks.claimable || !ring) return '今日功课已全部完成 · 点击自动执行领取'
  return roundText(tasks, ring)
}
