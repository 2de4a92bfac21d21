import { afterEach, beforeEach, vi } from 'vitest'
import type { PlayerRecord } from '../../src/rules/records'
import { Game } from '../../src/shell/game'
import '../../src/shell'
import { UI } from '../../src/ui'
import { hero } from '../rules/characters'

/** Every test of the file begins with the screens built. Timers and frames run when the test says so. */
export function buildScreens(): void {
  beforeEach(() => {
    vi.useFakeTimers()
    UI.init(Game)
  })
  afterEach(() => {
    // No notice outlives its test.
    vi.advanceTimersByTime(20000)
    vi.useRealTimers()
  })
}

/** Goes into the world with a new hero. */
export function play(over: Partial<PlayerRecord> = {}): PlayerRecord {
  const player = hero(over)
  Game.player = player
  Game.setState('world')
  UI.updateHUD()
  return player
}

/** What the elements say, in their order. */
export function texts(selector: string): string[] {
  return [...document.querySelectorAll(selector)].map(({ textContent }) => textContent)
}

/** Clicks the button with that text; of several the last, which lies on top. */
export function click(text: string): void {
  const buttons = [...document.querySelectorAll('button')].filter((one) => !one.closest('.screen:not(.on)'))
  const found = buttons.findLast((one) => one.textContent === text)
  if (!found) throw new Error(`no button "${text}"`)
  found.click()
}
