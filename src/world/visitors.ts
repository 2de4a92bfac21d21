import { DATA } from '../data'
import type { DynamicNpc } from '../data/people/person'
import { YT } from '../namespace'
import type { BossRequest } from './encounters'
import { hero, inTransition, isFighting } from './hero'
import { World } from './world'

/** Seconds on the map of a hunt before the ghost king comes. */
const KING_DELAY = 1.5

/** As good as never: he comes once in a stay. */
const NOT_AGAIN = 9999

/** Seconds between two looks whether the map has grown too easy. */
const HINT_EVERY = 3

/** Who is here only for a time: merchants of the night, whoever a festival brings, and the keeper of the open well. */
export function guests(): DynamicNpc[] {
  const { Fest, Tower } = YT
  const all = [World.blackNpc(), Fest?.npc(), Fest?.bossNpc(World.skyName()), Tower?.npc()]
  return all.flatMap((guest) => guest ?? [])
}

/** A ghost king is about to show himself, if this is the map of his hunt. */
export function awaitGhost(): void {
  World._ghostCd = KING_DELAY
}

/** The ghost king of a hunt shows himself. */
export function updateGhost(dt: number): void {
  const player = hero()
  const hunt = player?.ghost
  if (!player || !hunt || hunt.done) return
  if (World.map?.id !== hunt.map) {
    World.awaitGhost()
    return
  }
  // Whoever reads a panel isn't attacked behind it. The autopilot, which fights by itself, goes on.
  if (!World.autoQuest && YT.UI?.isPanelOpen()) return
  World._ghostCd -= dt
  if (World._ghostCd > 0 || inTransition() || World.bossNear || isFighting()) return
  World._ghostCd = NOT_AGAIN
  const lv = Math.max(DATA.monster(hunt.monster).lv, player.lv)
  challenge({ id: hunt.monster, lv }, player.lv)
}

/** A king far above the hero asks first. */
function challenge(king: Required<BossRequest>, heroLevel: number): void {
  const { UI } = YT
  if (!UI || heroLevel >= king.lv - 4) {
    World.startBoss(king)
    return
  }
  UI.openBossConfirm(king, () => {
    World._ghostCd = NOT_AGAIN
  })
}

/** Tells a hero who has outgrown the map. */
export function checkLevelHint(dt: number): void {
  World._hintT -= dt
  if (World._hintT > 0) return
  World._hintT = HINT_EVERY
  const { map, _hintFor } = World
  const player = hero()
  if (!map || !player || !map.def.monsters.length || _hintFor === map.def.id) return
  const strongest = Math.max(...map.def.monsters.map(({ max }) => max))
  if (player.lv <= strongest + 2) return
  World._hintFor = map.def.id
  YT.UI?.toast('这里的妖怪已不是对手，去更高阶的区域历练吧')
}
