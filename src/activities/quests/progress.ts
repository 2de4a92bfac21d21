import { DATA } from '../../data'
import type { DynamicNpc } from '../../data/people/person'
import type { QuestDefinition, QuestState } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PetRecord, PlayerRecord } from '../../rules/records'

/** A defeated monster counts for every quest that asks for its species. */
export function countKill(monster: string): void {
  for (const [quest, state, player] of underWay()) {
    const { type, target, need } = quest
    // What the monster has left behind is in the bag already.
    if (type === 'collect') state.prog = Math.min(need, E.bagCount(player, target.item ?? ''))
    if (type !== 'kill' && type !== 'boss') continue
    const isWanted = target.monster === monster || target.any?.includes(monster)
    if (isWanted && advance(quest, state)) YT.UI?.toast(`「${quest.name}」目标达成，回去找 ${giverName(quest)} 交付`)
  }
}

/** A pet, or still the unit that it was in battle. */
type Caught = Partial<Pick<PetRecord, 'mid'>> & { ref?: Pick<PetRecord, 'mid'> }

/** A caught monster counts for its species, and for the quests that want one. */
export function countCapture(caught?: Caught): void {
  const { player } = YT.Game
  const mid = caught?.mid ?? caught?.ref?.mid
  if (!player || !mid) return
  player.captures ??= {}
  player.captures[mid] = (player.captures[mid] ?? 0) + 1
  for (const [quest, state] of underWay()) {
    if (quest.type !== 'capture' || quest.target.monster !== mid || !advance(quest, state)) continue
    YT.UI?.sysMsg('quest', `「${quest.name}」收服达标，回去找 ${giverName(quest)} 交付`)
  }
}

/** After a talk: whoever is on the list of an investigation has been asked. */
export function questVisit({ id, name }: Pick<DynamicNpc, 'id' | 'name'>): void {
  for (const [quest, state] of underWay()) {
    if (quest.type !== 'investigate' || !E.unvisited(quest, state).includes(id)) continue
    state.talked = { ...state.talked, [id]: true }
    const isLast = advance(quest, state)
    YT.sfx('quest')
    YT.UI?.toast(`走访了 ${name}（${state.prog}/${quest.need}）`)
    if (isLast) YT.UI?.sysMsg('quest', `走访完成，回去找 ${giverName(quest)} 交付`)
  }
}

/** The quests that are taken and not handed in. */
function underWay(): [QuestDefinition, QuestState, PlayerRecord][] {
  const { player } = YT.Game
  if (!player) return []
  return DATA.QUESTS.flatMap((quest) => {
    const state = player.quests[quest.id]
    return state?.state === 'active' ? [[quest, state, player]] : []
  })
}

/** Counts one more; true when it was the last one needed. */
function advance({ need }: QuestDefinition, state: QuestState): boolean {
  const before = state.prog ?? 0
  state.prog = Math.min(need, before + 1)
  return before < need && state.prog === need
}

/** To whom the player shall go back. */
export function giverName({ giver }: QuestDefinition): string {
  return DATA.npc(giver)?.name ?? '任务人'
}
