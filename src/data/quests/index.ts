import { YT } from '../../namespace'
import { chain } from './chain'
import { ERRANDS } from './errands'
import type { QuestDefinition } from './quest'
import { STORY } from './story'

export type * from './quest'

const story = chain(STORY)
const at = (id: string) => story.findIndex((link) => link.id === id)
const links = (first: string, end: string) => story.slice(at(first), at(end))

/**
 * All quests. Whoever scans them takes the first that fits, so their order counts: it is that of the story, but for the
 * moon, whose errands stand behind those at the pagoda.
 */
export const QUESTS: QuestDefinition[] = [
  ...links('q1', 'q44'),
  ...links('q14', 'q15'),
  ...links('q44', 'q14'),
  ...story.slice(at('q15')),
  ...ERRANDS,
]

export function quest(id: string): QuestDefinition | undefined {
  return QUESTS.find((row) => row.id === id)
}

YT.QUEST_DATA = QUESTS
