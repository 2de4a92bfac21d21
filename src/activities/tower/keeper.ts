import type { DynamicNpc } from '../../data/people/person'
import { YT } from '../../namespace'
import { Tower } from './tower'

/** She listens to the chains, and trusts a rope more than a hero. */
// biome-ignore format: a table
const KEEPER: DynamicNpc = {
  id: 'towerkeep', name: '守井人', map: 'dayanta', x: 7, y: 20, role: 'tower',
  dialog: [
    '镇魔井的锁链接牢了。可夜里你把耳朵贴在井沿上，还能听见底下有东西在数数。',
    '有胆量就下去。绳子我替你攥着，你晃三下，我就往上拉。',
  ],
  art: {
    robe: '#5E6A8A', robe2: '#3A4266', trim: '#C8B07A', pants: '#3E4460',
    skin: '#D8B8A0', hair: '#8A8A96', hairStyle: 3,
  },
}

/** Who stands at the well once it is open. */
export function npc(): DynamicNpc | null {
  return Tower.unlocked(YT.Game.player) ? KEEPER : null
}
