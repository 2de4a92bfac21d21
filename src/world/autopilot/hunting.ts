import { clamp, rand, randi } from '../../core'
import type { QuestDefinition } from '../../data/quests/quest'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import type { BossRequest } from '../encounters'
import { inTransition, isFighting } from '../hero'
import { pointOf, tileAt } from '../points'
import { World } from '../world'
import { reaches } from './steps'

/** How many tiles away a walk may lead while hunting, and how often a free one is looked for. */
const WANDER = 7
const TRIES = 24

/** Walks about until monsters attack. Which ones come isn't decided here, so the quest doesn't matter. */
export function autoHunt(_quest: QuestDefinition | undefined, dt: number): void {
  const run = World.autoQuest
  if (!run) return
  YT.UI?.setAutoFight(true)
  run.wanderT -= dt
  // An open panel takes the target away in each frame. Another one each time would have the figure tremble.
  if (run.wanderT > 0 && YT.UI?.isPanelOpen()) World.target ??= run.wander ?? null
  if (run.wanderT > 0 && World.target) return
  run.wanderT = rand(1, 1.8)
  run.wander = World.randomWanderTarget()
  World.target = run.wander
}

/** The middle of a free tile nearby, or where the hero stands. A portal would lead him away. */
export function randomWanderTarget(): { x: number; y: number } {
  const { map, px, py } = World
  const here = tileAt(px, py)
  for (let i = 0; map && i < TRIES; i++) {
    const x = clamp(here.x + randi(-WANDER, WANDER), 1, map.w - 2)
    const y = clamp(here.y + randi(-WANDER, WANDER), 1, map.h - 2)
    if (!Maps.solidAtTile(map, x, y) && !Maps.portalAt(map, x, y)) return pointOf({ x, y })
  }
  return { x: px, y: py }
}

/** Goes to the guardian of the quest's map. */
export function autoBoss(quest: QuestDefinition): void {
  if (!reaches(quest.map)) return
  const boss = World.map?.def.boss
  if (!boss) World.stopAutoQuest('找不到 BOSS')
  else if (World.bossNear) World.autoBossConfirm(World.bossNear)
  else World.target = { ...pointOf(boss, 38), boss }
}

/** Lets the player decide about a fight with a guardian. A no ends the run. */
export function autoBossConfirm(request: BossRequest): void {
  const run = World.autoQuest
  if (!run || inTransition() || isFighting()) return
  if (run.bossConfirm) {
    // Another panel may have taken the place of the question, and has been closed.
    if (!YT.UI?.isPanelOpen()) World.stopAutoQuest('已取消挑战 BOSS')
  } else if (YT.UI) {
    run.bossConfirm = true
    YT.UI.openBossConfirm(request)
  } else {
    World.startBoss(request)
  }
}
