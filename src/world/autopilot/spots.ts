import { emit, TILE } from '../../core'
import { DATA } from '../../data'
import type { QuestDefinition } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { hero, inTransition } from '../hero'
import { pointOf } from '../points'
import { World } from '../world'
import type { ChannelState } from './state'
import { reaches } from './steps'

declare module '../../core/events' {
  interface GameEvents {
    /** A quest's spot has been searched or dug up. */
    'spot:done': string
  }
}

/** How far from the middle of its tile a spot can still be searched, to each side. */
const REACH = 2.1 * TILE

export function spotNear(spot: { x: number; y: number }): boolean {
  const { x, y } = pointOf(spot)
  return Math.abs(World.px - x) <= REACH && Math.abs(World.py - y) <= REACH
}

/** Goes to the spot of a quest and stands still there. */
export function autoExplore({ map, goal }: QuestDefinition): void {
  if (goal.kind !== 'spot' || !reaches(map)) return
  YT.UI?.setAutoFight(true)
  if (World.channeling || World.spotNear(goal)) World.halt()
  else if (!World.target?.spotGoal) World.target = { ...pointOf(goal), spotGoal: true }
}

/** Whoever stands at the spot of a quest searches it, also without the autopilot. Leaving it means to begin again. */
export function updateChannel(dt: number): void {
  const quest = questHere()
  if (!quest) {
    World.channeling = null
    return
  }
  if (World.channeling?.qid !== quest.id) World.channeling = beginChannel(quest)
  const channel = World.channeling
  channel.t += dt
  if (channel.t < channel.dur) return
  World.channeling = null
  emit('spot:done', quest.id)
}

type SpotQuest = QuestDefinition & { goal: { kind: 'spot' } }

/** The quest whose spot is within reach and not yet searched. */
function questHere(): SpotQuest | undefined {
  const player = hero()
  if (!player || inTransition()) return undefined
  return DATA.QUESTS.find(
    (quest): quest is SpotQuest =>
      quest.goal.kind === 'spot' &&
      quest.map === World.map?.id &&
      player.quests[quest.id]?.state === 'active' &&
      World.spotNear(quest.goal) &&
      !E.questDone(player, quest),
  )
}

function beginChannel({ id, type, goal }: SpotQuest): ChannelState {
  const kind = type === 'dig' ? 'dig' : 'explore'
  YT.sfx('page')
  YT.UI?.toast(`正在${kind === 'dig' ? '挖掘' : '探查'}：${goal.name}……`)
  return { qid: id, t: 0, dur: goal.chg ?? 2.5, kind, name: goal.name }
}
