import { Quests } from '../../activities'
import { DATA } from '../../data'
import type { DynamicNpc } from '../../data/people/person'
import type { QuestDefinition } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'
import type { AutoQuestState } from '../../world/autopilot/state'
import { button, h, heading } from '../parts/elements'
import { refuse } from '../parts/tell'
import { UI } from '../ui'
import { rewardText } from './reward-text'
import { progressText } from './texts'

/** Milliseconds for which the autopilot leaves a panel open, so that the player can read it. */
const READING_OFFER = 1800
const READING_REWARD = 2200

/**
 * What a talk leads to: a quest is handed in or offered, a letter delivered. False when there was nothing to do, or only
 * progress to tell.
 */
export function handleQuest(npc: DynamicNpc, wanted?: string): boolean {
  const { player } = YT.Game
  const quest = player && questAt(player, npc, wanted)
  if (!quest) return false
  const run = World.autoQuest?.dialogNpc === npc.id ? World.autoQuest : null
  const state = player.quests[quest.id]
  if (!state) {
    // The autopilot came for something else, and takes on nothing that it wasn't sent for.
    if (run && !wanted) return false
    offer(player, quest, run)
    return true
  }
  if (Quests.replaceLetter(player, quest, npc)) return true
  if (!Quests.handOver(player, quest, npc)) {
    const letter = `「${DATA.item(quest.target.item ?? '')?.name}」`
    refuse(`你还没有${letter}，无法送达`)
    if (run) World.stopAutoQuest(`缺少${letter}，无法送信`)
    return true
  }
  if (Quests.handIn(player, quest)) {
    const close = questDonePanel(quest, DATA.quest(quest.next ?? ''))
    if (run) setTimeout(close, READING_REWARD)
    return true
  }
  UI.toast(progressText(quest, state))
  return false
}

/** The person's business, unless the autopilot came to take another quest. */
function questAt(player: PlayerRecord, npc: DynamicNpc, wanted = ''): QuestDefinition | undefined {
  const quest = DATA.quest(wanted)
  const isFree = quest?.giver === npc.id && !player.quests[quest.id]
  return isFree ? quest : Quests.pickQuestAt(player, npc)
}

function offer(player: PlayerRecord, quest: QuestDefinition, run: AutoQuestState | null): void {
  if (!E.mainQuestReady(player, quest)) {
    refuse(`先完成前置任务「${E.questBefore(quest)?.name ?? '?'}」再来接取吧`)
    if (run) World.stopAutoQuest('前置任务未完成')
    return
  }
  const accept = () => {
    Quests.takeQuest(player, quest)
    close()
  }
  const close = openSlip(
    `任务 · ${quest.name}`,
    quest,
    [quest.desc, `奖励：${rewardText(quest.reward)}`],
    '接受任务',
    accept,
  )
  // Meanwhile the player may have ended the run, or loaded another game.
  if (run) setTimeout(() => World.autoQuest === run && YT.Game.player === player && accept(), READING_OFFER)
}

/** Tells what a quest has paid, and which link of the story comes next. Returns what closes the panel. */
export function questDonePanel(quest: QuestDefinition, next?: QuestDefinition): () => void {
  const lines = [quest.done || '任务完成！', `获得：${rewardText(quest.reward)}`]
  if (next) lines.push(`新任务：${next.name}`)
  const close = openSlip('任务完成', quest, lines, '太好了', () => close())
  return close
}

/** A panel about one quest, with one button. The returned function closes it, unless another one has taken its place. */
function openSlip(
  title: string,
  { name }: QuestDefinition,
  lines: string[],
  answer: string,
  action: () => void,
): () => void {
  const slip = h('div', { class: 'quest-slip' }, [
    heading(name),
    // The story fills its lines. What is paid breaks between two things.
    ...lines.map((text, i) => h('p', { class: i > 0 ? 'spoken' : '', text })),
    h('div', { class: 'btn-row' }, button('btn primary', answer, action)),
  ])
  UI.openPanel(
    title,
    (body) => body.append(slip),
    '',
    // However it is closed: what was earned shows from then on.
    () => UI.updateHUD(),
  )
  return () => {
    if (slip.isConnected) UI.closePanel()
  }
}

/** The quest step without a talk, for errands of the autopilot: takes a quest, delivers its letter and hands it in. */
export function runQuestAtNPC(npc?: DynamicNpc, id?: string): void {
  const { player } = YT.Game
  const quest = player && npc && (id ? DATA.quest(id) : Quests.pickQuestAt(player, npc))
  if (!quest) return
  if (!player.quests[quest.id]) Quests.takeQuest(player, quest, '已接受')
  else Quests.replaceLetter(player, quest, npc)
  const state = player.quests[quest.id]
  if (state?.state !== 'active') return
  Quests.handOver(player, quest, npc)
  if (Quests.handIn(player, quest)) UI.updateHUD()
  else UI.toast(progressText(quest, state))
}
