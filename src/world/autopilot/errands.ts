import { DATA } from '../../data'
import type { DynamicNpc } from '../../data/people/person'
import type { QuestDefinition } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { hero } from '../hero'
import { World } from '../world'
import { act, joins, meets } from './steps'

/** Takes a quest from its giver. */
export function autoAccept(quest: QuestDefinition): void {
  const giver = person(quest.giver, '接取 NPC')
  if (giver && meets(giver)) settle(quest, giver, quest.id)
}

/** Hands a quest in: a letter to its reader, everything else to the giver. */
export function autoTalk(quest: QuestDefinition): void {
  const taker = person(E.letterOf(quest)?.npc ?? quest.giver, '任务 NPC')
  if (!taker || !joins(taker)) return
  // The story is told without a pause.
  if (quest.main || act()) settle(quest, taker)
}

/** Asks the next one of a list of people. */
export function autoInvestigate(quest: QuestDefinition): void {
  const [next] = E.unvisited(quest, hero()?.quests[quest.id])
  const witness = next && person(next, '走访对象')
  if (witness && meets(witness)) talk(witness)
}

/** Somebody whom the run can't do without. */
function person(id: string, part: string): DynamicNpc | undefined {
  const found = DATA.npc(id)
  if (!found) World.stopAutoQuest(`找不到${part}：${id}`)
  return found
}

/** The story is told in a talk; an errand is settled without one. */
function settle(quest: QuestDefinition, npc: DynamicNpc, wanted?: string): void {
  if (quest.main) {
    talk(npc, wanted)
  } else {
    attend(npc)
    YT.UI?.runQuestAtNPC(npc, quest.id)
  }
}

/** Opens a talk, which then goes on by itself. */
function talk(npc: DynamicNpc, wanted?: string): void {
  attend(npc, wanted)
  YT.UI?.openDialog(npc, wanted)
}

/** Remembers whom the run came for. Their talk goes on by itself. */
function attend(npc: DynamicNpc, wanted?: string): void {
  const run = World.autoQuest
  if (!run) return
  run.dialogNpc = npc.id
  run.wantQid = wanted
}
