import { Maps } from '../map'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'

/** Makes the record of an old or damaged game playable. What is sound in it stays as it is. */
export function mend(player: PlayerRecord): void {
  // Whatever is missing is as a new hero has it.
  const whole = E.newPlayer('', player.sect)
  fillGaps(player, whole)
  fillGaps(player.base, whole.base)
  fillGaps(player.login, whole.login)
  player.bag = player.bag.filter(Boolean)
  player.pets = player.pets.filter(Boolean)
  E.reassignPetUids(player)
  E.ensureSkills(player)

  if (!Maps.def(player.map)) player.map = 'jianye'
  // Nobody finds the way to a place that isn't there.
  if (player.ghost && !Maps.def(player.ghost.map)) player.ghost = null
  if (player.treasureHunt && !Maps.def(player.treasureHunt.map)) player.treasureHunt = null
}

/** Gives a record the fields that it lacks, or that hold something of another kind. */
function fillGaps<R extends object>(record: R, whole: R): void {
  for (const name of Object.keys(whole) as (keyof R)[]) {
    if (kind(record[name]) !== kind(whole[name])) record[name] = whole[name]
  }
}

function kind(value: unknown): string {
  return value === null ? 'none' : Array.isArray(value) ? 'list' : typeof value
}
