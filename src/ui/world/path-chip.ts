import { YT } from '../../namespace'
import { World } from '../../world'
import { button } from '../parts/elements'
import { UI } from '../ui'

/** Says that the hero walks by himself to a place that the player chose, and stops him. */
export const pathChip = button('plate reach', '正在寻路 · 点击停止', stopWalking, '')
pathChip.id = 'path-chip'

function stopWalking(): void {
  if (isHunting()) {
    YT.sfx('back')
    // It says so itself.
    World.cancelTreasureHunt()
  } else if (World.target || World.travelMap) {
    World.callOff()
    YT.sfx('back')
    UI.toast('已停止寻路')
  }
  UI.updatePathChip()
}

/** The autopilot walks too, but the tracker tells of that. */
export function updatePathChip(): void {
  const isWalking = World.target || World.travelMap || (isHunting() && !World.digging)
  pathChip.classList.toggle('on', Boolean(isWalking) && !World.autoQuest)
}

/** A hunt for treasure sets its next target by itself: it has to end as a whole. */
function isHunting(): boolean {
  return Boolean(YT.Game.player?.treasureHunt)
}
