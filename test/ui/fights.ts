import { vi } from 'vitest'
import { Battle } from '../../src/battle'
import type { BattleCommand } from '../../src/battle/commands'
import type { Fighter } from '../../src/battle/fighter'
import { E } from '../../src/rules'
import type { PlayerRecord } from '../../src/rules/records'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import '../../src/ui/style.css'

/** The hero with his pets against these species. The first command is awaited. */
export function fight(player: PlayerRecord, species = ['yezhu'], isBoss = false): Battle {
  Game.player = player
  const refs = species.map((id) => E.monsterRef(id))
  const battle = new Battle({ game: Game, enemies: refs, isBoss, mapId: 'guojing' })
  const playerUnit = Object.assign(E.makeUnit(player, 'ally'), { isPlayer: true }) as Fighter
  const pets = E.team(player).map((pet) => Object.assign(E.makeUnit(pet, 'ally'), { petUid: pet.uid }) as Fighter)
  const enemies = refs.map((ref) => E.makeUnit(ref, 'enemy') as Fighter)
  Object.assign(battle, { playerUnit, allies: [playerUnit, ...pets], enemies, phase: 'command' })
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
