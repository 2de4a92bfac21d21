/*
 * Turns a slot into the words and the bar of one tracker row. The finished story and the daily
 * work are settled first, so what remains surely has a quest. Its goal then depends on whether the
 * autopilot is at it, whether it has been accepted and where the world says it leads. Nothing is
 * kept between calls, so the texts follow the hero from map to map.
 */
import { clamp, round } from '../../core'
import { DATA } from '../../data'
import type { QuestDefinition } from '../../data/quests/quest'
import { Maps } from '../../map'
import { World } from '../../world'
import { progressText, questCount } from '../quests/texts'
import type { TrackerSlot } from './tracker'

/** What a row says. */
interface RowTexts {
  name: string
  goal: string
  prog: string
  /** The part that is done, from 0 to 1. */
  done: number
}

type QuestSlot = Extract<TrackerSlot, { q: QuestDefinition }>

export function rowTexts(slot: TrackerSlot): RowTexts {
  if (slot.kind === 'maindone') {
    return { name: '【主线】已完结', goal: '妖神已封，三界太平', prog: `可做：${slot.todo}`, done: 0 }
  }
  if (slot.kind === 'daily') {
    const goal = isRunning(slot) ? '自动执行中…（点击行停止）' : slot.goal
    return { name: `【其它】${slot.name}`, goal, prog: '', done: 0 }
  }
  const { kind, q, st } = slot
  const label = kind === 'main' ? '主线' : slot.isNew ? '支线·可接' : '支线'
  const offer = kind === 'main' ? '可接取 · 点击自动寻路接取' : '可接取 · 点击前往 NPC 接取'
  // The bar stays empty without a record, and also for a need of 0, which can't be divided by. A
  // count of 3 out of 5 gives 0.6, and 7 out of 5 is held at 1.
  return {
    name: `【${label}】${q.name}`,
    goal: questGoal(slot),
    prog: st ? progressText(q, st) : offer,
    done: st && q.need ? clamp(questCount(q, st) / q.need, 0, 1) : 0,
  }
}

/** Whether the autopilot is at what a row shows. */
export function isRunning(slot: TrackerSlot): boolean {
  const run = World.autoQuest
  if (!run || slot.kind === 'maindone') return false
  // Quests are compared by id, so the run and the slot needn't hold the same object.
  return slot.kind === 'daily' ? run.sys === slot.sys : run.q?.id === slot.q.id
}

function questGoal(slot: QuestSlot): string {
  const { kind, q, st } = slot
  if (isRunning(slot)) return `${goalText(q, true) || '执行中…'} · 自动执行`
  // goalText gives an empty string when the world knows no goal. An accepted quest then shows an
  // empty line, and one not yet accepted shows how to get it.
  if (kind === 'main') return goalText(q, false) || (st ? '' : '点击自动寻路，在 NPC 处接取')
  if (!slot.isNew) return '点击自动执行'
  const giver = DATA.npc(q.giver)
  return `前往「${Maps.nameOf(giver?.map ?? q.map)}」找 ${giver?.name ?? '任务人'} 接取 · 点击接取`
}

/** Where an accepted quest leads from here, said otherwise while the autopilot is at it. */
function goalText({ id }: QuestDefinition, auto: boolean): string {
  const goal = World.goalInfo(id)
  if (!goal) return ''
  const isHere = goal.map === World.map?.id
  const spot = goal.kind === 'spot' ? goal.name : ''
  if (!isHere) return `前往${auto ? ' ' : '：'}${Maps.nameOf(goal.map)}${spot && ` 的${spot}`}`
  const reading = World.channeling
  // The percentage is shown only if the channelling belongs to this quest. With t at 1.5 and dur
  // at 3 it reads 50%, and the minimum keeps a last long frame from showing more than 100%.
  if (spot && reading?.qid === id) {
    return `${reading.kind === 'dig' ? '挖掘中' : '探查中'} ${round(Math.min(1, reading.t / reading.dur) * 100)}%`
  }
  if (spot) return auto ? `已到${spot}，读条中…` : `目标：${spot}（站定读条）`
  if (goal.kind === 'hunt') return auto ? '本图猎杀敌人' : '目标：就在本图猎杀'
  return auto ? '前往目标点互动' : '目标：就在本图'
}
