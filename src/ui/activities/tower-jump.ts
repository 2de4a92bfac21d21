/*
 * Offers a button for each floor of a fixed list; a press hands the floor to `Tower.gmJump`, shows
 * its answer as a toast and closes the panel.
 */
import { Tower } from '../../activities'
import { button, h } from '../parts/elements'
import { UI } from '../ui'

const FLOORS = [1, 10, 30, 50, 80, 120, 200]

/** Lets the testers choose the next floor. */
export function openTowerJump(): void {
  const jumps = FLOORS.map((floor) =>
    button('btn big', `跳至第 ${floor} 层`, () => {
      UI.toast(Tower.gmJump(floor))
      UI.closePanel()
    }),
  )
  UI.openPanel('镇魔井·跳层', (body) => body.append(h('div', { class: 'btn-list' }, jumps)))
}
