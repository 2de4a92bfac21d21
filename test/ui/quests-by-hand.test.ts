/*
 * Takes, plays and hands in one quest of each type through the game's own controls. The table PLAY
 * holds what happens between taking and returning, and the single test below wraps it in the same
 * frame for all types: read the offer, accept, play, come back, collect. All cases share one game
 * and one hero, so each begins by overwriting his quests.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import { DATA } from '../../src/data'
import type { QuestDefinition, QuestType } from '../../src/data/quests/quest'
import { Maps } from '../../src/map'
import { closeGames } from '../harness'
import { byHand } from './by-hand'
import { at } from './playing'

let game: Awaited<ReturnType<typeof byHand>>
beforeAll(async () => {
  game = await byHand()
})
afterAll(closeGames)

/** What the hero does between taking a quest and coming back. */
const PLAY: { [type in QuestType]: (quest: QuestDefinition) => void } = {
  // Nothing to do on the way: going back to the giver is enough.
  talk: () => {},
  kill: hunt,
  collect: hunt,
  boss({ map }) {
    const guardian = Maps.def(map)?.boss
    if (!guardian) throw new Error(`nobody guards ${map}`)
    game.goTo(map, guardian.x, guardian.y)
    game.finger('挑战·')
    game.fight()
  },
  capture({ target }) {
    game.E.bagAdd(game.player, 'p_fuse', 99)
    game.meet([target.monster ?? ''])
    // The callback acts in the hero's place during the fight: it chooses the capture and then
    // points at the enemy.
    game.fight(() => {
      game.finger('捕捉')
      game.pointAtEnemy()
    })
  },
  explore: search,
  dig: search,
  investigate({ target }) {
    for (const witness of target.npcs ?? []) game.talkTo(witness)
  },
}

/** Fights whoever counts, or carries what is wanted, until there is enough. */
function hunt(quest: QuestDefinition): void {
  // Meets three at a time until the rules call the quest done. A fight that brings no progress
  // would keep this going without end.
  while (!game.E.questDone(game.player, quest)) {
    game.meet(Array(3).fill(quest.target.monster ?? 'haiturtle'))
    game.fight()
  }
}

function search({ id, goal }: QuestDefinition): void {
  // Only goals of the kind spot have coordinates, so this check also lets the compiler accept the
  // next line.
  if (goal.kind !== 'spot') throw new Error(`${id} leads nowhere`)
  game.goTo(goal.map, goal.x, goal.y)
  game.until(() => game.player.quests[id]?.prog === 1, goal.name)
}

test.each<[QuestType, string]>([
  ['talk', 'q52'],
  ['kill', 's1'],
  ['collect', 's3'],
  ['boss', 'q6'],
  ['capture', 's20'],
  ['explore', 'q19'],
  ['dig', 'q21'],
  ['investigate', 'q30'],
])('a finger takes, plays and hands in a quest of the type %s', (type, id) => {
  const { player, finger, talkTo } = game
  const quest = DATA.quest(id)
  if (quest?.type !== type) throw new Error(`${id} is no ${type}`)
  // A quest of the main story needs all links before it done; for a side quest the story stands at
  // q1. Either way the quest itself is absent, so it can be offered.
  player.quests = at(quest.main ? id : 'q1')
  talkTo(quest.giver, quest.name)
  expect(player.quests[id], 'reading an offer takes nothing').toBeUndefined()
  finger('接受任务')
  expect(player.quests[id]).toEqual({ state: 'active', prog: 0 })
  PLAY[type](quest)
  // Read after playing, so that silver won in fights doesn't count and the difference is the
  // reward alone.
  const { money } = player
  talkTo(quest.giver, quest.name)
  expect([player.quests[id]?.state, player.money - money]).toEqual(['done', quest.reward.money])
  finger('太好了')
  expect(game.isPanelOpen()).toBe(false)
})
