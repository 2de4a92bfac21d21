/*
 * Puts a new hero under the world's screen and presses its controls, in the page the tests of one
 * file share.
 */
import { vi } from 'vitest'
import '../../src/shell'
import { Maps } from '../../src/map'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { hero } from '../rules/characters'

/** A new hero in the first town, under the world's screen. */
export function enterWorld(): void {
  vi.restoreAllMocks()
  // Built once and reused; a second screen would double the ids that the tests look up.
  if (!document.getElementById('world-ui')) UI.buildWorldUI()
  document.getElementById('world-ui')?.classList.add('on')
  Game.player = hero({ visited: { jianye: true } })
  Object.assign(World, { map: Maps.get('jianye'), target: null, travelMap: null, autoQuest: null, channeling: null })
}

/** Presses what can be seen of a control. */
export function press(control: Element | null): void {
  // Without a control the body is measured, just to reach the error below.
  const { x, y, width, height } = (control ?? document.body).getBoundingClientRect()
  const hit = document.elementFromPoint(x + width / 2, y + height / 2)
  if (!control?.contains(hit)) throw new Error(`${hit?.id} lies above ${control?.id}`)
  hit?.dispatchEvent(new MouseEvent('click', { bubbles: true }))
}
