import { $, GM, Quality, round, TILE } from '../../core'
import { YT } from '../../namespace'
import { World } from '../../world'
import { h, write } from '../parts/elements'
import { root } from '../shell/modal'
import { UI } from '../ui'
import './testers.css'

declare module '../ui' {
  interface Remembered {
    /** Tells testers where they are, and how fast the game runs. */
    _gmDebug: HTMLElement | null
  }
}
UI._gmDebug = null

export function buildGMDebug(): void {
  if ($('#gm-debug')) return
  UI._gmDebug = h('pre', { id: 'gm-debug', hidden: '' })
  root().append(UI._gmDebug)
}

/** Shows the overlay as long as its switch is on. Then this runs in every frame. */
export function updateGMDebug(): void {
  const { _gmDebug: overlay } = UI
  const { map, px, py } = World
  if (!overlay) return
  overlay.hidden = !GM.showDebug || !map
  if (!overlay.hidden && map) write(overlay, report(map.id, px, py))
}

function report(map: string, x: number, y: number): string {
  const { perf } = YT.Game
  return [
    `GM ▸ ${map}`,
    `瓦片 (${Math.floor(x / TILE)},${Math.floor(y / TILE)})`,
    `像素 x${round(x)} y${round(y)}`,
    `FPS ${perf?.fps ?? '-'}｜帧 ${perf?.frameMs ?? '-'}ms`,
    `档位 ${Quality.get()}`,
  ].join('\n')
}
