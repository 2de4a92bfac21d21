import type { QuestDefinition, QuestType } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { hero, inTransition } from '../hero'
import { World } from '../world'
import type { AutoQuestState } from './state'
import { begin, reaches } from './steps'

/** Seconds from one single action to the next. */
const ACTION_GAP = 1

/** Plays a quest, or the story from where the hero is. While a run is on, a call without a quest ends it. */
export function startAutoQuest(wanted?: QuestDefinition): void {
  const player = hero()
  if (!player) return
  if (World.autoQuest) {
    World.stopAutoQuest('已停止自动执行')
    if (!wanted) return
  }
  const quest = wanted ?? E.currentMainQuest(player)
  const state = quest && player.quests[quest.id]
  if (!quest || (state && state.state !== 'active')) {
    YT.UI?.toast('当前没有可自动执行的任务')
  } else if (!state && !E.mainQuestReady(player, quest)) {
    World.stopAutoQuest(`前置任务「${E.questBefore(quest)?.name}」未完成，暂不能接取`)
  } else {
    begin({ q: quest, onlyThis: !quest.main }, state ? quest.name : `${quest.name}（先去 NPC 处接取）`)
  }
}

/** Ends a run, and every walk with it, and says why. */
export function stopAutoQuest(reason?: string): void {
  World.autoQuest = null
  World.travelMap = null
  World.halt()
  YT.UI?.setAutoFight(false)
  YT.UI?.setAutoQuestIndicator(false)
  if (reason) YT.UI?.toast(reason)
}

/** Whether a single action, such as a talk or a portal, may follow. Without a run it always may. */
export function autoReady(): boolean {
  return (World.autoQuest?.actionCd ?? 0) <= 0
}

export function autoActed(): void {
  if (World.autoQuest) World.autoQuest.actionCd = ACTION_GAP
}

/** One decision of the run. It mostly sets a target, and walking there is up to the world. */
export function updateAutoQuest(dt: number): void {
  const run = World.autoQuest
  if (!run) return
  if (run.actionCd > 0) run.actionCd -= dt
  const player = hero()
  if (!player) World.stopAutoQuest()
  else if (run.q) playQuest(run, run.q, player, dt)
  else if (!inTransition()) playDaily(run, dt)
}

function playDaily({ sys }: AutoQuestState, dt: number): void {
  if (sys === 'sect') World.autoSect(dt)
  else World.autoGhost(dt)
}

function playQuest(run: AutoQuestState, quest: QuestDefinition, player: PlayerRecord, dt: number): void {
  // Nobody should find his hero beaten, or his page gone, when he has spent his points.
  if (YT.UI?.isPanelOpen()) return
  run.dialogNpc = null
  if (World.autoRest(player)) return
  const state = player.quests[quest.id]
  if (!state) World.autoAccept(quest)
  else if (state.state !== 'active') goOn(run, quest, player)
  else if (!inTransition()) work(quest, player, dt)
}

function work(quest: QuestDefinition, player: PlayerRecord, dt: number): void {
  if (E.questDone(player, quest)) World.autoTalk(quest)
  else WORK[quest.type](quest, dt)
}

/** After a link of the story comes the next one; an errand was the whole run. */
function goOn(run: AutoQuestState, { name }: QuestDefinition, player: PlayerRecord): void {
  const next = run.onlyThis ? undefined : E.currentMainQuest(player)
  if (next) {
    run.q = next
    run.wanderT = 0
  } else {
    World.stopAutoQuest(run.onlyThis ? `任务已完成：${name}` : '所有主线任务已完成！')
  }
}

const hunt = (quest: QuestDefinition, dt: number) => {
  if (reaches(quest.map)) World.autoHunt(quest, dt)
}

/** Who has no room for the pet, or nothing to catch it with, would hunt for ever. */
const catchPet = (quest: QuestDefinition, dt: number) => {
  const player = hero()
  const pets = player?.pets.length ?? 0
  if (pets >= E.PET_ROOM) {
    World.stopAutoQuest(`灵宠栏已满（${pets}/${E.PET_ROOM}），自动执行停止——请在灵宠面板放生后再试`)
  } else if (player && !E.pickCaptureItem(player)) {
    World.stopAutoQuest('没有捕捉道具，自动执行停止——杂货铺有捕兽索出售')
  } else {
    hunt(quest, dt)
  }
}

/** How each type of quest is played until it can be handed in. */
const WORK: { [type in QuestType]: (quest: QuestDefinition, dt: number) => void } = {
  talk: (quest) => World.autoTalk(quest),
  investigate: (quest) => World.autoInvestigate(quest),
  explore: (quest) => World.autoExplore(quest),
  dig: (quest) => World.autoExplore(quest),
  boss: (quest) => World.autoBoss(quest),
  collect: (quest, dt) => World.autoCollect(quest, dt),
  kill: hunt,
  capture: catchPet,
}
