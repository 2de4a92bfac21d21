/*
 * Draws the two rows of the quest board and answers taps on them. Each update chooses the slots
 * afresh, keeps the first two on UI and renders them. A tap acts on the kept slot, so it starts or
 * stops what the row last showed. Folding hides the rows, but slots go on being chosen and
 * written, so they are current when unfolded.
 */
import { Tutorial } from '../../activities'
import type { QuestDefinition, QuestState } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { World } from '../../world'
import type { DailyRun } from '../../world/autopilot/state'
import { button, h, press, write } from '../parts/elements'
import { UI } from '../ui'
import { chooseSlots } from './tracker-slots'
import { isRunning, rowTexts } from './tracker-texts'
import './tracker.css'

/** What one row of the tracker shows. */
export type TrackerSlot =
  | { kind: 'main'; q: QuestDefinition; st?: QuestState }
  | { kind: 'side'; q: QuestDefinition; st?: QuestState; isNew?: boolean }
  | { kind: 'maindone'; todo: string }
  | { kind: 'daily'; sys: DailyRun; name: string; goal: string }

declare module '../ui' {
  interface Remembered {
    /** What the two rows show. */
    _qtMain: TrackerSlot | null
    _qtSide: TrackerSlot | null
    _qtFolded: boolean
  }
}
// Until the first update both are null, and a tap on a row starts nothing.
UI._qtMain = null
UI._qtSide = null
UI._qtFolded = false

type Row = ReturnType<typeof qtRow>

/**
 * qtRow and fold are function declarations and so can be used above their place. As arrow
 * functions in constants they would not exist yet when these lines run.
 */
export const qtMain = qtRow('main', 'qt-')
export const qtSide = qtRow('side', 'qt-side-')
export const { name: qtName, goal: qtGoal, prog: qtProg, fill: qtBarFill } = qtMain

const folder = button('reach', '', fold)
folder.id = 'qt-fold'
folder.ariaLabel = '收起或展开任务'
const title = button('reach', '任务', () => UI.openQuest())
title.id = 'qt-title'

/** The board that says what to do next. */
export const questTracker = h('div', { id: 'quest-tracker', class: 'plate' }, [
  h('div', { class: 'qt-head' }, [title, folder]),
  qtMain.row,
  qtSide.row,
])

/**
 * The prefix keeps the ids of the two rows apart, as in qt-name and qt-side-name, while both share
 * the class qt-name.
 */
function qtRow(which: 'main' | 'side', id: string) {
  const line = (part: string) => h('span', { id: id + part, class: `qt-${part}` })
  const [name, goal, prog, fill] = [line('name'), line('goal'), line('prog'), line('bar-fill')]
  const row = h('button', { id: `${id}row`, class: `qt-row qt-row-${which} spoken` }, [
    name,
    goal,
    prog,
    h('span', { class: 'qt-bar' }, fill),
  ])
  // Whoever taps twice wants to be on his way, not to be stopped at once.
  const deed = () => ['autopilot', World.autoQuest] as const
  // The tap passes on which row it was and not a slot, because the row's slot changes after it is
  // built.
  press(row, () => trackerTap(which), '', deed)
  return { row, name, goal, prog, fill }
}

function fold(): void {
  UI._qtFolded = !UI._qtFolded
  questTracker.classList.toggle('folded', UI._qtFolded)
  // The rows' visibility depends on the flag just changed, so they are drawn again at once.
  UI.updateQuestTracker()
}

/** Shows what the player's record and the world say now. */
export function updateQuestTracker(): void {
  const { player } = YT.Game
  if (!player) return
  // With fewer than two slots the missing ones become null, which render takes as a row to hide.
  const [first = null, second = null] = chooseSlots(player)
  UI._qtMain = first
  UI._qtSide = second
  questTracker.classList.toggle('on', first !== null)
  render(qtMain, first)
  render(qtSide, second)
}

function render({ row, name, goal, prog, fill }: Row, slot: TrackerSlot | null): void {
  row.classList.toggle('on', slot !== null && !UI._qtFolded)
  // The class is already off by now, so an empty row is hidden and its old texts may stay.
  if (!slot) return
  const texts = rowTexts(slot)
  write(name, texts.name)
  write(goal, texts.goal)
  write(prog, texts.prog)
  const width = `${Math.round(100 * texts.done)}%`
  // This runs many times a second, so the style is touched only when the rounded width differs:
  // 0.333 gives 33%, and so does 0.334.
  if (fill.style.width !== width) fill.style.width = width
  row.classList.toggle('new', slot.kind === 'side' && slot.isNew === true)
  row.classList.toggle('auto', isRunning(slot))
}

/** Sets the autopilot to what a row shows, or stops it there. */
function trackerTap(which: 'main' | 'side'): void {
  // This stands before the checks below, so the tutorial's step is done even if the row has
  // nothing to start.
  if (Tutorial.current() === 'quest_tracker') Tutorial.advance('tracker')
  const slot = which === 'main' ? UI._qtMain : UI._qtSide
  if (!slot || slot.kind === 'maindone') return
  // A quest has to be stopped here, since startAutoQuest with a quest ends the old run and begins
  // the new one, so a second tap would only restart it. Daily work needs no such check:
  // startAutoDaily ends a run of the same kind by itself.
  if (slot.kind !== 'daily' && isRunning(slot)) {
    World.stopAutoQuest('已停止自动执行')
    return
  }
  YT.sfx('click')
  if (slot.kind === 'daily') World.startAutoDaily(slot.sys)
  else World.startAutoQuest(slot.q)
}
