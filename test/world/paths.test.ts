/*
 * Checks how World finds a way, thins it to its corners and tests a straight line for blocks, on
 * small maps drawn as text. A call of field comes first, as it sets both the map and the hero's
 * place, from which findPath starts.
 */
import { expect, test } from 'vitest'
import { World } from '../../src/world'
import { given } from './abroad'
import { field, middle } from './fields'

/** The tiles of a way, or null. */
const way = (x: number, y: number) =>
  World.findPath(x, y)?.map((point) => [Math.floor(point.x / 32), Math.floor(point.y / 32)].join()) ?? null

test('a way leads round what blocks, and out of it', () => {
  field('.#..', '@#..', '....')
  // The hero's own tile, 0,1, is not part of the way.
  expect(way(2, 1)).toEqual(['0,2', '1,2', '2,2', '2,1'])
  expect(World.findPath(0, 1)).toEqual([{ x: 16, y: 48 }])
  // Both goals lie outside the field of 4 by 3 tiles.
  expect([way(4, 1), way(1, -1)]).toEqual([null, null])
  const [px, py] = middle(1, 1)
  // Moves the hero into the block at 1,1 and keeps the map.
  given({ px, py })
  expect(way(3, 1), 'from inside a wall').toEqual(['2,1', '3,1'])
  field('@#.')
  expect(way(2, 0)).toBeNull()
})

test('a blocked goal gives way to the free tile on the side of the hero', () => {
  const house = ['.....', '.###.', '.###.', '.###.', '.....']
  const goalFrom = (x: number, y: number) => {
    field(...house.map((row, i) => (i === y ? `${row.slice(0, x)}@${row.slice(x + 1)}` : row)))
    return way(2, 2)?.at(-1)
  }
  expect([goalFrom(0, 2), goalFrom(4, 2), goalFrom(2, 4)]).toEqual(['0,2', '4,2', '2,4'])
  expect(goalFrom(0, 0), 'the upper one of two').toBe('2,0')
  // Tiles 1 to 10 are blocked, so 0,0 is the nearest free one: eight tiles from the first goal,
  // which still finds it, but nine from the second, which gives null.
  field(`@${'#'.repeat(10)}`)
  expect([way(8, 0), way(9, 0)]).toEqual([['0,0'], null])
})

test('a way is thinned to the corners that it needs', () => {
  const points = (...tiles: [number, number][]) => tiles.map((tile) => middle(...tile)).map(([x, y]) => ({ x, y }))
  field('......', '@.....', '...#..', '...#..')
  expect(World.simplifyPath(World.findPath(5, 1))).toEqual(points([1, 1], [5, 1]))
  // The middle of row 3, as 32 * 3 + 16 = 112. Now the wall in column 3 stands between hero and
  // goal, and the way needs a corner above it, at 3,1.
  World.py = 112
  expect(World.simplifyPath(World.findPath(5, 3))).toEqual(points([1, 3], [3, 1], [5, 3]))
  expect([World.simplifyPath(null), World.simplifyPath(points([1, 1]))]).toEqual([null, points([1, 1])])
})

test('a line passes between two blocks that touch at a corner, but through none', () => {
  field('@#..', '#...', '..#.')
  // biome-ignore format: a table
  const lines: [x0: number, y0: number, x1: number, y1: number, clear: boolean][] = [
    [0, 0, 1, 1, true],
    [1, 1, 0, 0, true],
    [0, 0, 2, 0, false],
    [3, 0, 1, 0, false], // it ends in a block
    [1, 0, 3, 0, false], // it begins in one
    [0, 2, 3, 1, true],
    [1, 2, 3, 2, false],
  ]
  for (const [x0, y0, x1, y1, clear] of lines)
    expect(World.lineClear(x0, y0, x1, y1), `${x0},${y0} to ${x1},${y1}`).toBe(clear)
})
