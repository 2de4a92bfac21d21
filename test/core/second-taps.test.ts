/*
 * Checks when a second tap counts as meant and when it is swallowed because the screen has just
 * changed under the finger. A single button covers the whole window, and the variable `control`
 * says what is supposed to lie there, so no real controls have to be swapped. Accepted taps end up
 * in `answers`, which `answersTo` reads and empties.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { answerTap, tap } from '../../src/core'
import { fingerOn } from '../harness'

type Tap = [control: string, after?: number, x?: number]

const finger = fingerOn(window)
const ground = document.createElement('button')
let control = ''
const answers: string[] = []

beforeAll(() => {
  ground.style.cssText = 'position: fixed; inset: 0'
  document.body.append(ground)
  tap(ground, (event) => answerTap(event, [control], answer))
})
afterAll(() => {
  vi.restoreAllMocks()
})

function answer(): void {
  answers.push(control)
  // The next reading of the clock lies 900 ms ahead, as if showing the answer had taken that long.
  // The argument reads the clock first, before that value is queued.
  if (control === 'slow') vi.mocked(performance.now).mockReturnValueOnce(performance.now() + 900)
}

/** What answers, where one control after the other lies under the finger. */
async function answersTo(...taps: Tap[]): Promise<string> {
  for (const [name, after, x = 100] of taps) {
    control = name
    await finger({ x, y: 100 }, after)
  }
  return answers.splice(0).join(' ')
}

// The limits show in pairs: 299 ms is too early and 301 late enough, 20 pixels away is the same
// place and 121 - 100 = 21 is not. In the last row the swallowed taps add up to 999 ms; 2 ms more
// and the page answers.
test.each<[string, Tap[], string]>([
  ['hits what has come under the finger', [['card'], ['page', 299, 120]], 'card'],
  ['comes late enough', [['sheet'], ['page', 301]], 'sheet page'],
  ['lies elsewhere', [['plus'], ['minus', 100, 121]], 'plus minus'],
  ['is for the same control, and others are not', [['bun'], ['bun', 390], ['hat', 599], ['hat', 301]], 'bun bun hat'],
  ['is for what is gone, as the one after it', [['gone'], ['page', 599], ['page', 399], ['page', 3]], 'gone page'],
  ['comes before a slow phone has shown the answer', [['slow'], ['page', 500], ['page', 499]], 'slow'],
  [
    'is followed by others, which wait a second at most',
    [['card'], ['page', 299], ['page', 299], ['page', 299], ['page', 102], ['page', 2]],
    'card page',
  ],
])('a second tap %s', async (_, taps, answered) => {
  expect(await answersTo(...taps)).toBe(answered)
})

test('keys and scripts mean what they press', async () => {
  await answersTo(['card'])
  control = 'page'
  ground.focus()
  await userEvent.keyboard('{Enter}')
  ground.click()
  // Both come right after a finger's tap and on another control, where a second finger tap would
  // have been swallowed.
  expect(answers).toEqual(['page', 'page'])
})
