/*
 * Sends touch and click events to elements bound with `tap` and counts the calls of their
 * handlers. The questions are which movements still make a press, which of two nested elements
 * answers, and what happens once an answer has removed the elements.
 */
import { expect, test, vi } from 'vitest'
import { tap } from '../../src/core'
import { touch } from '../harness'

type Moves = [x: number, y: number][]

// The limit holds for each axis: 20 and -20 together are still a press, 21 on one axis is a
// scroll, and returning to the start does not undo it. If the browser takes the touch over, the
// allowance is smaller: 3 pixels pass, 4 do not.
test.each<[string, Moves, string, number]>([
  ['a press', [], 'touchend', 1],
  ['a drift of 20 pixels', [[20, -20]], 'touchend', 1],
  [
    'a scroll that comes back',
    [
      [21, 0],
      [0, 0],
    ],
    'touchend',
    0,
  ],
  ['a still touch that the browser takes over', [[3, 3]], 'touchcancel', 1],
  ['a scroll that the browser takes over', [[4, 0]], 'touchcancel', 0],
])('%s', (_, moves, end, calls) => {
  const button = document.createElement('button')
  const handler = vi.fn()
  tap(button, handler)
  touch(button, 'touchstart', { x: 0, y: 0 })
  for (const [x, y] of moves) touch(button, 'touchmove', { x, y })
  const { defaultPrevented } = touch(button, end, { x: 0, y: 0 })
  expect(handler).toHaveBeenCalledTimes(calls)
  // A click must not follow what was answered; a scroll stays the browser's.
  expect(defaultPrevented).toBe(end === 'touchend' && calls === 1)
})

test('a click calls the innermost handler, unless its owner has suspended it', () => {
  const [list, row] = [document.createElement('div'), document.createElement('button')]
  const [onList, onRow] = [vi.fn(), vi.fn()]
  list.append(row)
  tap(list, onList)
  tap(row, onRow)
  row.click()
  // With the mark set, the row stays silent and the second click goes to the list around it.
  row._ytTapHandled = true
  row.click()
  expect([onRow.mock.calls.length, onList.mock.calls.length]).toEqual([1, 1])
})

test('of two fingers on one card, the first to lift decides', () => {
  const card = document.createElement('div')
  const [use, sell] = [document.createElement('button'), document.createElement('button')]
  const [onUse, onSell] = [vi.fn(() => card.remove()), vi.fn()]
  card.append(use, sell)
  document.body.append(card)
  tap(use, onUse)
  tap(sell, onSell)
  // Both fingers go down before either lifts. The first answer removes the card, so the second
  // button is no longer on the page when its finger lifts.
  for (const type of ['touchstart', 'touchend']) {
    touch(use, type, { id: 0, x: 0, y: 0 })
    touch(sell, type, { id: 1, x: 0, y: 0 })
  }
  expect([onUse.mock.calls.length, onSell.mock.calls.length]).toEqual([1, 0])
})
