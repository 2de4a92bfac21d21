import { on } from '../../core'
import { bountyOnKill } from './bounties'
import { ghostOnKill } from './ghost-hunts'
import { sectOnKill, sectTravel } from './sect-tasks'

on('kill', (monster) => {
  ghostOnKill(monster)
  sectOnKill(monster)
  bountyOnKill(monster)
})
// Nobody else passes arrivals on: of two equal rounds, each wants its own visit.
on('map:enter', ({ map }) => sectTravel(map))
