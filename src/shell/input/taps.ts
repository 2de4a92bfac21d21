import { isStray } from '../../core'
import { UI } from '../../ui'
import { World } from '../../world'
import { Game } from '../game'

/** A tap on the canvas at a logical point. In the world it stops whatever walks by itself, in battle it picks a unit. */
export function onTap(event: TouchEvent | MouseEvent, x: number, y: number): void {
  // What the finger means may have lain above the canvas a moment ago.
  if (UI.isPanelOpen() || isStray(event)) return
  if (Game.state === 'world') {
    if (World.autoQuest) World.stopAutoQuest('已手动操作，停止自动执行')
    World.cancelTreasureHunt()
  } else if (Game.state === 'battle' && Game.battle) {
    const { battle } = Game
    if (battle.targeting) {
      battle.pickTargetAt(x, y)
    } else if (battle.phase === 'command') {
      const unit = battle.unitAt(x, y)
      if (unit?.side === 'enemy' && unit.alive) battle.submit({ type: 'attack', targetUnit: unit })
    }
  }
}
