/*
 * Paints the props of the map and compares them in two ways: by identity, which shows that one
 * canvas is shared, and by pixels, which shows that two canvases look alike. The expected colours
 * at fixed points depend on the order in which random numbers are drawn, so an extra draw in a
 * painter can move them.
 */
import { expect, test } from 'vitest'
import { Art } from '../../src/art'
import { context } from '../../src/core'

const pixels = (sprite: HTMLCanvasElement) =>
  context(sprite).getImageData(0, 0, sprite.width, sprite.height).data.join()

function colorAt(sprite: HTMLCanvasElement, x: number, y: number): string {
  const channels = context(sprite).getImageData(x, y, 1, 1).data.slice(0, 3)
  // The alpha is dropped, so a clear pixel would read as #000000.
  return `#${[...channels].map((c) => c.toString(16).padStart(2, '0')).join('')}`.toUpperCase()
}

// What is painted last lies where all random numbers before it have put it.
test.each([
  ['a leaf of the peach tree', () => Art.tree('peach', 1), 57, 42, '#5AA04F'],
  ['another one', () => Art.tree('peach', 1), 22, 46, '#5AA04F'],
  ['a floret of the osmanthus', () => Art.tree('osmanthus', 1), 52, 21, '#F4D24A'],
  ['a berry of the bush', () => Art.bush(1), 16, 18, '#C77FD0'],
] as const)('%s is where players know it', (_, sprite, x, y, color) => expect(colorAt(sprite(), x, y)).toBe(color))

test('what looks the same is painted once', () => {
  // The pairs differ in their arguments but mean the same look, such as a default spelt out or a
  // stall number that comes round again, so they must yield the very same canvas.
  const shared = [
    [Art.tree('pine'), Art.tree('pine', 0)],
    [Art.stoneLion(), Art.stoneLion(false)],
    [Art.banner(), Art.banner('#C8352B', '酒', 0)],
    [Art.stall(), Art.stall(4)],
    [Art.stall(3), Art.stall(1)],
    [Art.pailou(), Art.pailou('')],
  ] as const
  for (const [one, other] of shared) expect(one).toBe(other)
})

test('a tree of an unknown kind has broad leaves', () => {
  // Names of one length grow the same tree.
  const looks = (kind: string) => pixels(Art.tree(kind, 2))
  expect(looks('maple')).toBe(looks('plain'))
  expect(looks('constructor')).toBe(looks('cherryplums'))
  expect(looks('peach')).not.toBe(looks('plain'))
  // Equal looks do not make one canvas here, since the name is kept apart.
  expect(Art.tree('maple', 2)).not.toBe(Art.tree('plain', 2))
})

test('a banner shows three characters, where a longer text would have them', () => {
  const flag = (text: string, frame = 0) => pixels(Art.banner('#3E7FB5', text, frame))
  expect(flag('HHHI')).toBe(flag('HHHM'))
  expect(flag('HHHI')).not.toBe(flag('HHH'))
  expect(flag('I', 2)).toBe(flag('I', 1))
  expect(flag('I', 1)).not.toBe(flag('I', 0))
})

test('the lions of a gate face each other', () => {
  const bell = '#E0B04A'
  // The bell moves from x = 27 to x = 20, its mirror image under x → 47 - x.
  expect([colorAt(Art.stoneLion(), 27, 38), colorAt(Art.stoneLion(true), 20, 38)]).toEqual([bell, bell])
  expect(colorAt(Art.stoneLion(true), 27, 38)).not.toBe(bell)
})
