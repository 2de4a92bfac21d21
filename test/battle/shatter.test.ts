/*
 * Checks the passage into battle, in which a picture of the world breaks into shards. The shatter
 * functions get a bare object with the few fields they need, and the clock is moved by hand. The
 * tests read the pixels before the flight, follow sound and state to the end, and try pictures
 * that can't be broken.
 */
import { afterEach, expect, test } from 'vitest'
import type { Battle } from '../../src/battle/battle'
import { buildShatter, drawShatter, SHATTER_DUR, SHATTER_FREEZE, updateShatter } from '../../src/battle/scene/shatter'
import { baked, box, canvas, context, H, W } from '../../src/core'
import { YT } from '../../src/namespace'

const { sfx } = YT
afterEach(() => {
  YT.sfx = sfx
})

/** The world, red on the left and blue on the right, at half the size of the screen. */
const world = baked(W / 2, H / 2, (ctx) => {
  box(ctx, '#FF0000', 0, 0, W / 4, H / 2)
  box(ctx, '#0000FF', W / 4, 0, W / 4, H / 2)
})

const entering = (snap: HTMLCanvasElement | null) =>
  ({ snap, _shatter: buildShatter(snap), _shatterT: 0, _shatterSfx: false }) as Battle

test('the shards make up the picture before they fly', () => {
  const battle = entering(world)
  // The last moment at which every shard still lies in its place.
  battle._shatterT = SHATTER_FREEZE
  const screen = canvas(W, H)
  drawShatter(battle, context(screen), W)
  const { data } = context(screen).getImageData(0, 0, W, H)
  let [points, wrong] = [0, 0]
  for (let y = 2; y < H; y += 10) {
    for (let x = 2; x < W; x += 10) {
      const [red = 0, , blue = 0, alpha = 0] = data.subarray(4 * (y * W + x))
      // A point counts if it is solid and clearly has the colour of its half.
      const isInPlace = alpha > 250 && (x < W / 2 ? red > blue + 50 : blue > red + 50)
      points++
      if (!isInPlace) wrong++
    }
  }
  // Along the cuts the edges are soft.
  expect(wrong / points).toBeLessThan(0.03)
})

test('glass breaks once, and then the battle is seen', () => {
  const heard: string[] = []
  YT.sfx = (name) => heard.push(name)
  const battle = entering(world)
  const story: [number, string[], boolean][] = []
  // Runs one tick past the end, to see the shards and the picture dropped.
  for (let tick = 1; tick <= 10 * SHATTER_DUR + 1; tick++) {
    updateShatter(battle, 0.1)
    if (tick % 4 === 0) story.push([tick, [...heard], battle._shatter !== null])
  }
  expect(story).toEqual([
    [4, [], true],
    [8, ['glass'], true],
    [12, ['glass'], true],
  ])
  expect([battle._shatter, battle.snap, heard]).toEqual([null, null, ['glass']])
})

test('without a picture the battle begins at once', () => {
  const empty = canvas(1, 1)
  // A picture without width counts as no picture.
  empty.width = 0
  expect([null, empty].map((snap) => entering(snap)._shatter)).toEqual([null, null])
})
