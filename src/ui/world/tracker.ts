import type { QuestDefinition, QuestState } from '../../data/quests/quest'
import type { DailyRun } from '../../world/autopilot/state'

/** What one row of the tracker shows. */
export type TrackerSlot =
  | { kind: 'main'; q: QuestDefinition; st?: QuestState }
  | { kind: 'side'; q: QuestDefinition; st?: QuestState; isNew?: boolean }
  | { kind: 'maindone' }
  | { kind: 'daily'; sys: DailyRun; name: string; goal: string }

export function updateQuestTracker(): void {}
