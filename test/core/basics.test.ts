/*
 * Pins down the small helpers that the rest of the game leans on: hashing and seeded random
 * numbers, number and colour formatting, events, storage and lookup tables. The tests are
 * independent of each other, apart from the browser storage that is emptied after each.
 */
import { afterEach, expect, test } from 'vitest'
import { catalogue, emit, fmt, hash2, off, on, rgba, seeded, shade, store, table } from '../../src/core'
import { errorsOf } from '../harness'

/**
 * Merged into the game's own interface for the type checker alone, so that `on` and `emit` accept
 * this event name.
 */
declare module '../../src/core/events' {
  interface GameEvents {
    'test:bell': string
  }
}

afterEach(() => localStorage.clear())

test('maps and drawings get the numbers that they have always had', () => {
  const places = [
    [0, 0, 0],
    [1, 0, 2182377940],
    [0, 1, 3299714093],
    [3, 7, 260807307],
    [-1, 0, 2321422622],
    [6, 0, 4162406425],
  ] as const
  for (const [x, y, hash] of places) expect(hash2(x, y)).toBe(hash)
  expect(seeded(1)()).toBe(0.6270739405881613)
  expect(seeded(12345)()).toBe(0.9797282677609473)
  // Both seeds are the same 32-bit pattern, so a negative seed has to give the same series as its
  // unsigned twin.
  const [a, b] = [seeded(-1), seeded(2 ** 32 - 1)]
  expect([a(), a(), a()]).toEqual([b(), b(), b()])
})

// The unit is chosen before rounding, which is why 99999999 reads 10000.0万 and does not move up to
// 亿. Small numbers are rounded down, so -5.5 becomes -6.
test.each([
  [9999.9, '9999'],
  [12500, '1.3万'],
  [99999999, '10000.0万'],
  [112500000, '1.13亿'],
  [-5.5, '-6'],
])('%d reads %s', (n, text) => expect(fmt(n)).toBe(text))

test('colours', () => {
  // A positive amount moves each channel towards white, a negative one towards black: 0x88 is 136,
  // and halfway to 255 is 196, or c4.
  expect([shade('#888', 0.5), shade('#abc', -0.5), shade('ABCDEF', 0)]).toEqual(['#c4c4c4', '#555e66', '#abcdef'])
  expect([rgba('#FFF', 0), rgba('#0a0b0c', 0.9)]).toEqual(['rgba(255,255,255,0)', 'rgba(10,11,12,0.9)'])
})

test('an event reaches everyone who listens, whatever one of them throws', () => {
  const heard: string[] = []
  const hear = on('test:bell', (who) => heard.push(who))
  on('test:bell', () => {
    throw new Error('deaf')
  })
  on('test:bell', () => {
    // Listening begins in the middle of the first event, and the newcomer still hears that event.
    // At the second one `heard` already holds two entries, so no further newcomer joins.
    if (heard.length === 1) on('test:bell', () => heard.push('newcomer'))
  })
  const errors = errorsOf(() => emit('test:bell', 'first'))
  expect(heard).toEqual(['first', 'newcomer'])
  expect(errors.map(([tag]) => tag)).toEqual(['[YT.emit:test:bell]'])
  off('test:bell', hear)
  errorsOf(() => emit('test:bell', 'second'))
  expect(heard).toEqual(['first', 'newcomer', 'newcomer'])
})

test('stored values that cannot be read or written harm nobody', () => {
  localStorage.setItem('broken', '{')
  const loop: { self?: object } = {}
  loop.self = loop
  // A value that refers to itself cannot become JSON; `set` reports this with false instead of
  // throwing.
  expect([store.get('broken', 1), store.get('missing', 2), store.set('loop', loop)]).toEqual([1, 2, false])
  expect([store.set('pets', ['p1']), store.get('pets')]).toEqual([true, ['p1']])
})

test('an id that no row has finds nothing', () => {
  const skills = table({ fire: 1 })
  // `constructor` and `toString` exist on ordinary objects, so a plain lookup would find functions
  // where no row is.
  expect([skills.fire, skills.constructor, skills.toString]).toEqual([1, undefined, undefined])
})

test('no row of a catalogue takes the place of another', () => {
  const [fire, water] = [{ id: 'fire' }, { id: 'water' }]
  expect(catalogue([fire, water])).toEqual({ fire, water })
  expect(() => catalogue([fire, water, { id: 'fire' }])).toThrow('"fire"')
})
