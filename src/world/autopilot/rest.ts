import { round } from '../../core'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { inTransition } from '../hero'
import { World } from '../world'
import { meets } from './steps'

/**
 * At half health or mana, rounded as a defeat leaves them, goes to the map's healer before anything else. True while the
 * detour lasts.
 */
export function autoRest(player: PlayerRecord): boolean {
  const run = World.autoQuest
  const { maxHp, maxMp } = E.derived(player)
  if (!run || (player.hp > round(maxHp / 2) && player.mp > round(maxMp / 2))) return false
  if (!World.map || World.channeling || inTransition()) return false

  const map = World.map.def.id
  const healer = DATA.NPCS.findLast((npc) => npc.map === map && (npc.role === 'heal' || npc.role === 'inn'))
  if (!healer) {
    if (run.noRest !== map) YT.UI?.toast('本图没有可恢复血蓝的NPC，继续自动任务')
    run.noRest = map
    return false
  }
  if (!meets(healer)) return true
  E.healFull(player)
  if (healer.role === 'inn') World.game?.saveGame()
  YT.UI?.toast(`已在${healer.name}处恢复，继续自动任务`)
  YT.UI?.updateHUD()
  World.halt()
  return false
}
