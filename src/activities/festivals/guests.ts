import { DATA } from '../../data'
import type { DynamicNpc } from '../../data/people/person'
import type { MapId } from '../../data/words'
import { World } from '../../world'
import type { Stage } from '../../world/clock'
import { current } from './calendar'
import { Fest } from './fest'
import type { FestivalTheme } from './festival'

/** The festival's envoy. */
export function npc(): DynamicNpc | null {
  const fest = current()
  return fest?.npc ? { ...fest.npc, festId: fest.id } : null
}

/** The festival's boss, which comes out at night, every night, however often it was defeated. */
export function bossNpc(stage?: Stage): DynamicNpc | null {
  const fest = current()
  const isOut = Fest.force || !stage || World.isNight(stage)
  if (!fest?.boss || !isOut) return null
  const { monId, map, x, y, dialog = '（夜风里，它慢慢转过头来）' } = fest.boss
  const { name } = DATA.monster(monId)
  return { id: 'fest_boss', name, map, x, y, role: 'festboss', festId: fest.id, festBoss: monId, dialog: [dialog] }
}

/** How a map is decorated today. */
export function decoTheme(map: string): FestivalTheme | null {
  const deco = current()?.deco
  return deco?.maps[map as MapId] === 1 ? deco.theme : null
}
