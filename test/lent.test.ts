/*
 * Opens the game in a window robbed of newer built-in methods, and compares what is lent in their
 * place with the answers of the test's own window.
 */
import { afterEach, expect, test } from 'vitest'
import { closeGames, type GameWindow, openGame } from './harness'

afterEach(closeGames)

/** Takes from a window what the language has learned since 2021. */
function age(window: GameWindow) {
  const young = ['at', 'findLast', 'findLastIndex', 'toReversed', 'toSorted', 'toSpliced', 'with', 'hasOwn', 'groupBy']
  const owners = [window.Array.prototype, window.String.prototype, window.Object]
  // Each window has built-ins of its own, so the test's window keeps its methods. Deleting a name
  // that an owner lacks does nothing.
  for (const owner of owners) for (const name of young) Reflect.deleteProperty(owner, name)
}

/** What the seven methods of a window answer. */
function answers(window: typeof globalThis) {
  const { at, findLast, findLastIndex, toReversed, toSorted } = window.Array.prototype
  const numbers = [5, 40, 3]
  const places = [0, 2, 3, -1, -3, -4, 1.9, -1.9, Number.NaN]
  const tests = [(n: number) => n > 4, () => false]
  return [
    places.map((place) => [at.call(numbers, place), window.String.prototype.at.call('问剑山', place)]),
    tests.map((isIt) => [findLast.call(numbers, isIt), findLastIndex.call(numbers, isIt)]),
    [toReversed.call(numbers), toSorted.call(numbers), toSorted.call(numbers, (a, b) => a - b), numbers],
    ['length', 'at', 'constructor'].map((key) => window.Object.hasOwn(numbers, key)),
  ]
}

test('a browser of 2021 starts the game, and is lent what it lacks', async () => {
  const old = await openGame({ before: age })
  expect(old.YT.Game.started).toBe(true)
  expect(answers(old)).toEqual(answers(window))
  // A method lent by plain assignment would be enumerable and turn up in every for-in loop over an
  // array.
  for (const name in new old.Array<number>()) expect.fail(`a loop over names meets ${name}`)
})
