import { afterEach, beforeEach, vi } from 'vitest'
import { DATA } from '../../src/data'
import { YT } from '../../src/namespace'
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
  UI.forgetHero()
  Game.setState('world')
  UI.updateHUD()
  return player
}

/** The story up to a link, which is taken when it gets a progress. */
export function at(link: string, prog?: number, others: PlayerRecord['quests'] = {}): PlayerRecord['quests'] {
  const story = DATA.QUESTS.filter(({ main }) => main).map(({ id }) => id)
  const told = story.slice(0, story.indexOf(link)).map((id) => [id, { state: 'done', prog: 1 }])
  return {
    ...Object.fromEntries(told),
    ...(prog === undefined ? {} : { [link]: { state: 'active', prog } }),
    ...others,
  }
}

/** What is heard and said during an action, clicks apart. */
export function told(act: () => void): string[] {
  const sfx = vi.spyOn(YT, 'sfx').mockReturnValue()
  const toast = vi.spyOn(UI, 'toast').mockReturnValue()
  act()
  const all = [...sfx.mock.calls, ...toast.mock.calls].map(([text]) => text).filter((text) => text !== 'click')
  sfx.mockRestore()
  toast.mockRestore()
  return all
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

interface ShownRow {
  name: string
  text: string
  end: string
  tap(): void
}

/** The rows of the list that lies on top. */
export function rows(): ShownRow[] {
  const part = (row: Element, style: string) => row.querySelector(style)?.textContent ?? ''
  return [...(topmost() ?? document).querySelectorAll<HTMLElement>('.row')].map((row) => ({
    name: part(row, '.si-name'),
    text: part(row, '.si-desc'),
    end: part(row, '.si-cost'),
    tap: () => row.click(),
  }))
}

/** The pages that can be turned to, the open one in brackets. */
export function tabs(): string[] {
  const all = [...(topmost() ?? document).querySelectorAll('.tabs > .tab')]
  return all.map(({ textContent, classList }) => (classList.contains('on') ? `[${textContent}]` : textContent))
}

/** What the topmost sheet says, piece by piece, its title first; nothing when there is none. */
export function sheet(): string[] {
  const pieces = [...(topmost()?.querySelectorAll(':not(:has(*))') ?? [])]
  return pieces.map(({ textContent }) => textContent).filter(Boolean)
}

function topmost(): HTMLElement | undefined {
  return [...document.querySelectorAll<HTMLElement>('.sheet-overlay > .panel, .intro-overlay > .panel')].at(-1)
}
