import { pick } from '../../core'
import { DATA } from '../../data'
import type { MapId } from '../../data/words'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'

/** One round of the sect's tasks: what is to be done on which map, and how far it is. */
export type SectRing = { map: MapId; need: number; prog: number } & (
  | { type: 'kill'; monster: string }
  | { type: 'collect'; item: string }
  | { type: 'travel' }
)

type Kind = SectRing['type']

/** Every second round is a hunt. */
const KINDS: readonly [Kind, ...Kind[]] = ['kill', 'kill', 'collect', 'travel']

const kill = (map: MapId, monster: string, need: number): SectRing => ({ type: 'kill', map, monster, need, prog: 0 })
const collect = (map: MapId, item: string, need: number): SectRing => ({ type: 'collect', map, item, need, prog: 0 })
const travel = (map: MapId): SectRing => ({ type: 'travel', map, need: 1, prog: 0 })

/** What a sect may ask for. The first of each kind suits every level. */
// biome-ignore format: a table
const ROUNDS: { [kind in Kind]: [SectRing, ...SectRing[]] } = {
  kill: [
    kill('donghai',  'haiturtle', 5),
    kill('guojing',  'yezhu',     5),
    kill('huaguo',   'houjing',   5),
    kill('longgong', 'yecha',     4),
    kill('difu',     'niutou',    4),
  ],
  collect: [
    collect('donghai', 'guike',  3),
    collect('huaguo',  'yaodan', 2),
  ],
  travel: [
    travel('jianye'), travel('changan'), travel('donghai'), travel('guojing'), travel('huaguo'), travel('longgong'),
    travel('difu'),
  ],
}

/** A round that suits the hero's level. What he has in his bag counts at once. */
export function drawRound(p: PlayerRecord): SectRing {
  const rounds = ROUNDS[pick(KINDS)]
  const round = { ...(pick(rounds.filter(({ map }) => DATA.isWithinReach(map, p.lv))) ?? rounds[0]) }
  if (round.type === 'collect') round.prog = E.bagCount(p, round.item)
  return round
}
