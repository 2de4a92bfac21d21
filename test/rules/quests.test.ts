/*
 * Checks when an active quest counts as done, and which main quest is the current one. Every check
 * builds a hero with a quests record, changes that record or the bag where needed, and asks the
 * rules about quests taken from DATA. The heroes are made anew in each test, so nothing passes
 * from one to the other.
 */
import { expect, test } from 'vitest'
import { DATA } from '../../src/data'
import type { QuestDefinition, QuestState } from '../../src/data/quests/quest'
import { E } from '../../src/rules'
import { hero } from './characters'

const quest = (id: string) => DATA.quest(id) as QuestDefinition
const active = (prog = 0): QuestState => ({ state: 'active', prog })
const done: QuestState = { state: 'done', prog: 0 }

test('each type of quest is done in its own way', () => {
  for (const [id, prog, isDone] of [
    ['q2', 5, false], // six monsters
    ['q2', 6, true],
    ['q6', 1, true], // a guardian
    ['q24', 0, false], // one to catch
    ['q19', 0, false], // a place to see
    ['q21', 1, true], // one to dig at
    ['q30', 2, false], // three people to ask
    ['q1', 0, true], // a talk
    ['q5', 0, false], // a letter
    ['q5', 1, true],
  ] as const)
    expect(E.questDone(hero({ quests: { [id]: active(prog) } }), quest(id)), `${id} at ${prog}`).toBe(isDone)

  const p = hero({ quests: { q16: active(2) } })
  expect(E.questDone(p, quest('q16')), 'what was sold again').toBe(false)
  // For q16 the bag decides and not prog: with prog 2 but no goods it is not done, and two guiwan
  // in the bag make it so.
  E.bagAdd(p, 'guiwan', 2)
  expect(E.questDone(p, quest('q16'))).toBe(true)
  expect(E.questDone(p, quest('q1')), 'never taken').toBe(false)
  // A state without prog has to count as no progress at all.
  expect(E.questDone(hero({ quests: { q2: { state: 'active' } as QuestState } }), quest('q2'))).toBe(false)
})

test('the story goes from link to link, whatever an old game remembers', () => {
  const p = hero({ quests: { q35: active(), gone: done } })
  const at = () => E.currentMainQuest(p)?.id
  // Neither the active q35 nor the finished entry called gone moves the story on: q1 is still
  // current, and q16 has to wait for it.
  expect([at(), E.mainQuestReady(p, quest('q16')), E.mainQuestReady(p, quest('s1'))]).toEqual(['q1', false, true])
  p.quests.q1 = active()
  expect([at(), E.nextMainQuest(p), E.mainQuestReady(p, quest('q16'))]).toEqual(['q1', undefined, false])
  p.quests.q1 = done
  expect([at(), E.nextMainQuest(p)?.id, E.questBefore(quest('q16'))?.id]).toEqual(['q16', 'q16', 'q1'])
  for (const { id, main } of DATA.QUESTS) if (main) p.quests[id] = done
  expect(at()).toBeUndefined()
})
