/*
 * Checks buildings and landmarks as finished sprites. `difference` finds the box in which two
 * sprites differ; comparing a sign with a blank one isolates its lettering. `floating` walks over
 * solid pixels from the foot of a sprite and counts those it cannot reach. The last tests fix what
 * unknown names give and which requests share one canvas.
 */
import { expect, test } from 'vitest'
import { Art } from '../../src/art'
import { context } from '../../src/core'

type Sprite = HTMLCanvasElement

const pixels = (sprite: Sprite) => context(sprite).getImageData(0, 0, sprite.width, sprite.height).data

/** The edges of what differs in two pictures of one size: left, top, right, bottom. */
function difference(a: Sprite, b: Sprite): number[] {
  const [p, q] = [pixels(a), pixels(b)]
  const places = [...p.keys()].filter((i) => p[i] !== q[i]).map((i) => i >> 2)
  const xs = places.map((i) => i % a.width)
  const ys = places.map((i) => Math.floor(i / a.width))
  // For equal pictures the lists are empty, and the result is Infinity twice and -Infinity twice.
  // A later test uses this as its sign of equality.
  return [Math.min(...xs), Math.min(...ys), Math.max(...xs), Math.max(...ys)]
}

/** How many pixels hang in the air: no way leads from them over others to the foot of the picture. */
function floating(sprite: Sprite): number {
  const { width, height } = sprite
  const left = new Set<number>()
  for (const [i, value] of pixels(sprite).entries()) if (i % 4 === 3 && value > 60) left.add(i >> 2)
  // The walk starts from the solid pixels in the lowest 20 rows, which count as standing on the
  // ground.
  const carried = [...left].filter((i) => i >= width * (height - 20))
  // The list grows while it is being walked, and the loop also visits what is added, so it serves
  // as the queue of the search.
  for (const i of carried) {
    left.delete(i)
    for (const row of [-width, 0, width]) {
      // `delete` returns true just once for a pixel, so none is queued twice and the walk must
      // end.
      for (const next of [i + row - 1, i + row, i + row + 1]) if (left.delete(next)) carried.push(next)
    }
  }
  return left.size
}

test('no part of a house, a gate or a landmark hangs in the air', () => {
  const types =
    'palace arena pagoda tower dragonPalace cave lighthouse boat bridge statue pavilion coral pearl redFlower pailou'
  const sprites = [
    ...['inn', 'shop', 'temple', 'home'].flatMap((style) =>
      [0, 1, 2].map((v) => Art.house(5, 4, style, '客栈', 'tang', v)),
    ),
    ...types.split(' ').flatMap((type) => Art.landmark(type, '临江') ?? []),
    Art.coral(1),
    Art.boat('wupeng'),
    Art.gate('临江'),
  ]
  // 4 styles by 3 variants, 15 landmarks and 3 single sprites. An unknown landmark is null and
  // drops out above, which this count would reveal.
  expect(sprites).toHaveLength(30)
  expect(sprites.filter((sprite) => floating(sprite) > 0).map((sprite) => sprite._objKey)).toEqual([])
})

test('a sign stays on its stone or board, however long it is', () => {
  const inside = (edges: number[], [left, top, right, bottom]: [number, number, number, number]) => {
    const [l = 0, t = 0, r = 0, b = 0] = edges
    expect([l >= left, t >= top, r <= right, b <= bottom], String(edges)).toEqual([true, true, true, true])
  }
  // Signs of two, three and six characters, so that the lettering has to adapt to the same board.
  for (const sign of ['天兵', '西岭界', '天下第一雄关']) {
    inside(difference(Art.statue(sign), Art.statue(' ')), [18, 20, 37, 65])
    inside(difference(Art.gate(sign), Art.gate(' ')), [24, 45, 136, 72])
    inside(difference(Art.palace(sign), Art.palace(' ')), [114, 120, 206, 145])
    inside(difference(Art.house(4, 3, 'shop', sign), Art.house(4, 3, 'shop', ' ')), [39, 46, 121, 69])
  }
  const motto = [75, 44, 117, 57] as const
  const [, top = 0] = difference(Art.house(5, 4, 'temple', '临江府'), Art.house(5, 4, 'temple', ' '))
  // Here the sign must begin below row 57, so that it keeps clear of the band above it.
  expect(top).toBeGreaterThan(motto[3])
})

// What is painted last lies where all random numbers before it have put it.
test.each([
  ['the last polyp of the staghorn coral', 0, 41, 19, '242,160,136,255'],
  ['the last bubble of the cluster', 1, 14, 22, '248,192,208,255'],
  ['the last polyp of the sea fan', 2, 40, 20, '192,144,232,255'],
])('%s is where players know it', (_, kind, x, y, color) => {
  expect(context(Art.coral(kind)).getImageData(x, y, 1, 1).data.join()).toBe(color)
})

test('whoever asks for something unknown gets a plain house, or no landmark', () => {
  const plain = Art.house(5, 4, 'shop', '药铺', 'generic', 1)
  for (const name of ['', 'atlantis', 'constructor']) {
    const house = Art.house(5, 4, 'shop', '药铺', name, 1)
    // The key keeps the name that was asked for, although the picture is the generic one.
    expect(house._objKey).toBe(`house|5|4|shop|药铺|${name}|1`)
    expect(difference(house, plain)).toEqual([Infinity, Infinity, -Infinity, -Infinity])
  }
  // Names must match exactly, capitals included, and inherited members do not count as landmarks.
  expect(['gate', 'Palace', '', 'constructor', '__proto__'].map((type) => Art.landmark(type, '临江'))).toEqual(
    Array(5).fill(null),
  )
})

test('requests for the same picture share it', () => {
  const pairs = [
    [Art.house(4, 3, 'home', '', 'tang', 3), Art.house(4, 3, 'home', null, 'tang')],
    [Art.landmark('coral', '临江'), Art.coral(3)],
    [Art.landmark('boat', 'wupeng'), Art.boat('raft')],
    [Art.landmark('cave', '桂花洞'), Art.cave()],
    [Art.landmark('statue'), Art.statue('')],
    [Art.landmark('tower', null), Art.tower('')],
    [Art.gate(null), Art.gate('')],
  ]
  // Compares identity, not looks: both requests return the same canvas, so painting on one result
  // would alter the other.
  for (const [a, b] of pairs) expect(a).toBe(b)
  expect(Art.palace('皇宫')).not.toBe(Art.palace('广寒宫'))
})
