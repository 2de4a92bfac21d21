import type { Battle } from '../battle/battle'
import { UI } from '../ui'
import { Game } from './game'

/**
 * Takes the result of a finished battle, once, and ends the battle when the player has seen how it went. By then
 * another battle may run: each step asks for the same one.
 */
export function handOffResult(battle: Battle): void {
  const { result } = battle
  if (battle.phase !== 'result' || battle.shown || !result) return
  battle.shown = true
  const isStillOn = () => Game.state === 'battle' && Game.battle === battle
  const end = () => {
    if (isStillOn()) Game.endBattle(result)
  }

  if (result.result === 'flee') {
    setTimeout(() => {
      if (!isStillOn()) return
      end()
      UI.toast('成功逃走了！')
    }, 800)
    return
  }
  setTimeout(() => {
    if (!isStillOn()) return
    UI.showBattleResult(result, end)
    if (UI.autoFight) {
      setTimeout(() => {
        if (isStillOn()) UI._battleResult?.finish()
      }, 1300)
    }
  }, 620)
}
