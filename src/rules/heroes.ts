import { TILE } from '../core'
import { DATA } from '../data'
import { pay } from './buying'
import { type Outcome, refuse } from './outcome'
import { fillPools } from './pools'
import type { PlayerRecord } from './records'

/** How many characters a name can have, and the silver for a new one. */
export const NAME_LENGTH = 7
export const RENAME_COST = 1000

/** A new character, without equipment and with full pools. */
export function newPlayer(name: string, sectId: string, gender?: 'm' | 'f' | null): PlayerRecord {
  const sect = DATA.sect(sectId)
  const p: PlayerRecord = {
    kind: 'player',
    name: name || '无名少侠',
    sect: sect.id,
    gender: gender || 'm',
    lv: 1,
    exp: 0,
    base: { ...sect.base },
    points: 0,
    hp: 0,
    mp: 0,
    equip: { weapon: null, armor: null, helm: null, boot: null, neck: null },
    bag: [],
    money: 1000,
    pets: [],
    team: [],
    skills: Object.fromEntries([...sect.skills, ...DATA.HERO_PASSIVES].map((id) => [id, 1])),
    eqSeq: 0,
    enhCount: 0,
    evolved: 0,
    quests: {},
    kills: {},
    flags: {},
    ach: {},
    visited: { jianye: true },
    lastCity: 'jianye',
    map: 'jianye',
    x: 26 * TILE,
    y: 24 * TILE,
    time: 0,
    steps: 0,
    bountyTotal: 0,
    bountyDone: 0,
    login: { day: 0, date: '', claimed: {}, streak: 0, cycle: 1 },
    redeemed: {},
    fest: {},
  }
  fillPools(p)
  return p
}

/** Gives the hero another name, for a fee. */
export function rename(p: PlayerRecord, name: string): Outcome {
  if (!name) return refuse('empty')
  if (name.length > NAME_LENGTH) return refuse('too-long')
  const paid = pay(p, RENAME_COST)
  if (paid.ok) p.name = name
  return paid
}
