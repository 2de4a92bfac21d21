import { round } from '../core'
import { type Table, table } from '../core/tables'
import type { MapId } from '../data/words'
import { Maps } from '../map'
import { YT } from '../namespace'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'
import { UI } from '../ui'
import { World } from '../world'
import { Game } from './game'
import { playMapMusic } from './steps'

/** Where a map sends its fallen when they remember no town. */
const RESPAWN: Table<MapId> = table<MapId>({
  jianye: 'jianye',
  changan: 'changan',
  donghai: 'jianye',
  guojing: 'jianye',
  huaguo: 'changan',
})

/** Seconds without wild monsters after waking up. */
const GRACE = 3

/** The town in which a fallen hero wakes up: the last one that he entered. */
export function respawnTown({ lastCity, map }: PlayerRecord): MapId {
  return Maps.def(lastCity) ? lastCity : (RESPAWN[map] ?? 'jianye')
}

/** Leaves the hero half of his strength, even if he had more. */
export function halvePools(player: PlayerRecord): void {
  const { maxHp, maxMp } = E.derived(player)
  player.hp = Math.max(1, round(0.5 * maxHp))
  player.mp = round(0.5 * maxMp)
}

/** Takes a fallen hero to his town. What a defeat costs, the battle itself has taken. */
export function wakeUpInTown(player: PlayerRecord): void {
  World.stayPut('自动执行中断：角色被击败')
  E.healFull(player)
  halvePools(player)
  const town = respawnTown(player)
  Game.enterMap(town)
  Game.setState('world')
  YT.music('sad')
  World.keepPeace(GRACE)
  UI.updateHUD()
  UI.sysMsg('battle', `战斗失败，已回到 ${Maps.nameOf(town)}，可找客栈老板免费回满气血`)
  setTimeout(() => {
    if (Game.state === 'world' && !Game.battle && World.map?.id === town) playMapMusic(town)
  }, 4500)
}
