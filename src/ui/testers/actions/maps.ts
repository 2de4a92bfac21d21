/*
 * Lets testers provoke or stop encounters, return to a city, open up travel and go to a boss. The
 * encounter switch stores the opposite of what its label tells: while GM.noEncounter is true, it
 * reads as off.
 */
import { GM, TILE } from '../../../core'
import { DATA } from '../../../data'
import { Maps } from '../../../map'
import { YT } from '../../../namespace'
import type { PlayerRecord } from '../../../rules/records'
import { World } from '../../../world'
import { UI } from '../../ui'
import { type ActionGroup, action, deed } from './action'
import { toggle } from './switches'

// biome-ignore format: a table
export const MAPS: ActionGroup = {
  title: '🗺 地图',
  acts: [
    toggle('enc', '野外遇敌', 'noEncounter', () => !GM.noEncounter),
    action('forceenc', '强制遇敌（需在世界中）', meetWild),
    deed('unstuck',    '回最近城市', getFree),
    deed('unlockmap',  '解锁全图传送', knowAll),
    action('bossjump', '传送至本图 BOSS（需在世界中）', visitGuardian),
  ],
}

function meetWild(): string {
  if (!World.map) return '当前不在世界中'
  UI.closePanel()
  if (World.startEncounter()) return '已触发遇敌'
  // The reason is sought only after the attempt has failed, the switch first, since it blocks
  // encounters even on a map full of monsters.
  if (GM.noEncounter) return '野外遇敌已关闭，无法触发'
  return World.map.def.monsters.length > 0 ? '此刻无法遇敌，稍后再试' : '本图没有野外妖物'
}

function getFree(): string {
  YT.Game.unstuck()
  return '已回到最近城市'
}

function knowAll({ visited }: PlayerRecord): string {
  for (const id of Maps.ids()) visited[id] = true
  return '已解锁全图传送'
}

function visitGuardian(): string {
  if (!World.map) return '需在世界中'
  const { boss } = World.map.def
  if (!boss) return '本图无 BOSS'
  // Comes before the move, because a journey under way could lead the hero off again.
  World.stayPut()
  // Just below him.
  World.placeAt(TILE * boss.x + TILE / 2, TILE * boss.y + 44)
  return `已传送到 ${DATA.monster(boss.id).name} 附近`
}
