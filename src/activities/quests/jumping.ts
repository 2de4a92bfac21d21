import { emit } from '../../core'
import { DATA } from '../../data'
import type { QuestDefinition } from '../../data/quests/quest'
import type { PlayerRecord } from '../../rules/records'
import { grantDeliveryItem } from './taking'

/** The links of the story, each after the one that leads to it. The catalogue has an order of its own. */
export function story(): QuestDefinition[] {
  const links: QuestDefinition[] = []
  for (let link = DATA.quest('q1'); link && !links.includes(link); link = DATA.quest(link.next ?? '')) links.push(link)
  return links
}

/** Puts a hero at a link of the story, as if he had just taken it. Nothing is paid, and errands stay as they are. */
export function jumpTo(p: PlayerRecord, link: QuestDefinition): void {
  const links = story()
  const reached = links.indexOf(link)
  for (const [i, { id }] of links.entries()) {
    if (i < reached) p.quests[id] = { state: 'done', prog: 1 }
    else delete p.quests[id]
  }
  p.quests[link.id] = { state: 'active', prog: 0 }
  grantDeliveryItem(p, link)
  // A pet that was caught earlier isn't the one that is asked for.
  const { monster } = link.target
  if (link.type === 'capture' && monster && p.captures) p.captures[monster] = 0
}

/** Marks the story, or all errands, as done. Nothing is paid. */
export function finishAll(p: PlayerRecord, isStory: boolean): void {
  for (const { id, main } of DATA.QUESTS) {
    if (Boolean(main) !== isStory || p.quests[id]?.state === 'done') continue
    p.quests[id] = { state: 'done', prog: 1 }
    emit('quest:done', undefined)
  }
}
