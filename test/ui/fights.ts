import { vi } from 'vitest'
import type { Battle } from '../../src/battle'
import type { BattleCommand } from '../../src/battle/commands'
import type { PlayerRecord } from '../../src/rules/records'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { fight as begin } from '../battle/fights'

/** The hero with his pets against these species. The first command is awaited. */
export function fight(player: PlayerRecord, species = ['yezhu'], isBoss = false): Battle {
  Game.player = player
  const battle = begin(player, species, { game: Game, isBoss, mapId: 'guojing' })
  battle.phase = 'command'
  Game.battle = battle
  Game.setState('battle')
  UI.updateBattleUI()
  return battle
}

/** What the battle is told to do from now on. It does nothing of it. */
export function ordersTo(battle: Battle): BattleCommand[] {
  const orders: BattleCommand[] = []
  vi.spyOn(battle, 'submit').mockImplementation((command) => orders.push(command) > 0)
  return orders
}
