/*
 * Checks the particles in the air: resetAmbient fills World.amb from the map's weather, the
 * festival and the quality, updateAmbient moves them against the camera and brings back those that
 * left the view, and drawAmbient paints them in two layers. Most cases count the particles by kind
 * or compare their places. The quality and the festival have to be set before the air is filled,
 * since they decide how many particles there are.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Fest } from '../../src/activities/festivals/fest'
import type { FestivalTheme } from '../../src/activities/festivals/festival'
import { context, canvas as newCanvas, Quality } from '../../src/core'
import type { MapId } from '../../src/data/words'
import { Maps } from '../../src/map'
import { YT } from '../../src/namespace'
import { World } from '../../src/world'
import type { AmbientParticle } from '../../src/world/weather/particle'
import { chance, standIn } from '../harness'
import { abroad, given } from './abroad'

beforeEach(() => {
  abroad('jianye', 17, 20)
  // The expected counts hold for this quality, and one test below switches to another.
  Quality.set('high')
})

afterEach(() => {
  // A plain assignment, which restoring the mocks would not undo.
  YT.Fest = undefined
  vi.restoreAllMocks()
})

/** A particle at rest. */
const particle = (kind: string, x: number, y: number, more: Partial<AmbientParticle> = {}): AmbientParticle => ({
  ...{ kind, x, y, vx: 0, vy: 0, s: 1, rot: 0, vr: 0, ph: 0, c: '#ffffff', life: 1, max: 1, a: 0.5, len: 12 },
  ...{ w: 200, h: 80 },
  ...more,
})

/** How many particles of each kind there are. */
function air(): { [kind: string]: number } {
  const counts: { [kind: string]: number } = {}
  // A kind without particles gets no key, so comparing the whole record also shows that no other
  // kind is in the air.
  for (const { kind } of World.amb) counts[kind] = (counts[kind] ?? 0) + 1
  return counts
}

/** Enters the map, while a festival is held there. */
function enter(map: MapId, theme: FestivalTheme | null = null): void {
  // Has to be in place before resetAmbient, which adds the particles of the theme.
  YT.Fest = standIn<Fest>({ decoTheme: () => theme })
  World.map = Maps.get(map)
  World.resetAmbient(World.map.def)
}

// biome-ignore format: a table
test.each([
  ['jianye',   { rain: 140, petals: 8, splash: 18 }],
  ['changan',  { petals: 21, mist: 12 }],
  ['donghai',  { mist: 12, spray: 30 }],
  ['guojing',  { fireflies: 28, petals: 7 }],
  ['huaguo',   { petals: 35, fireflies: 21 }],
  ['longgong', { bubbles: 81, fog: 7 }],
  ['difu',     { ghostfire: 25, fog: 7 }],
  ['tiangong', { cloud: 6 }],
  ['yuegong',  { snow: 130 }],
  ['dayanta',  { sand: 84, embers: 11 }],
  ['kunlun',   { snow: 111, cloud: 4 }],
  ['guixu',    { fog: 10, bubbles: 43, ghostfire: 12 }],
] as const)('the air over %s', (map, particles) => {
  enter(map)
  expect(air()).toEqual(particles)
})

test('no weather is thicker than 1.4 times its full strength, and what no one knows falls like petals', () => {
  const { def } = Maps.get('jianye')
  // Rain of 2 is held at 1.4, and 1.4 * 200 = 280 drops; a negative strength gives none. The cast
  // lets a kind pass that the type of weather doesn't know.
  World.resetAmbient({ ...def, weather: { rain: 2, dust: 1, petals: -1 } as object })
  expect(air()).toEqual({ rain: 280, dust: 70 })
  // Without any weather the tint decides what is in the air.
  World.resetAmbient({ ...def, weather: undefined, tint: 'sea' })
  expect(air()).toEqual({ bubble: 20 })
})

test('many particles are spread evenly over the view', () => {
  World.resetAmbient({ ...Maps.get('jianye').def, weather: { cloud: 1 } })
  // Cells of 180 by 240 divide the view of 540 by 960 into 3 * 4 = 12, and each must hold a
  // particle.
  const cells = World.amb.map(({ x, y }) => `${Math.floor(x / 180)} ${Math.floor(y / 240)}`)
  expect(new Set(cells).size).toBe(12)
})

test('a festival adds to the weather, half as much on phones, and lights the night', () => {
  const ctx = context(newCanvas(540, 960))
  // Full night at whatever hour, so that the light depends on the stage and the quality alone.
  vi.spyOn(World, 'nightFactor').mockReturnValue(1)
  const shine = (stage: string) => {
    ctx.fillRect(0, 0, 540, 960)
    World.drawFestDeco(ctx, stage)
    return [...ctx.getImageData(270, 0, 1, 1).data.slice(0, 3)]
  }
  enter('yuegong', 'midautumn')
  expect(air()).toEqual({ snow: 130, osmanthus: 33 })
  const light = shine('深夜')
  // A precision of -0.5 allows a difference of up to 10^0.5 / 2, about 1.6 steps of a colour
  // channel.
  expect(light).toEqual([34, 35, 37].map((channel) => expect.closeTo(channel, -0.5)))
  expect(shine('黄昏')).toEqual([0, 0, 0])

  // The snow of the map stays at 130, while the festival's share falls from 33 to 17.
  Quality.set('mobile')
  enter('yuegong', 'midautumn')
  expect(air()).toEqual({ snow: 130, osmanthus: 17 })
  expect(shine('夜晚')[0]).toBeCloseTo(0.6 * (light[0] ?? 0), -0.5)
})

// biome-ignore format: a table
test.each([
  ['a petal',                           'petals',  100,  100, [ 90,  104]],
  ['rain below the view',               'rain',    100, 1005, [270,    0]],
  ['a petal below the view',            'petals',  100, 1005, [270,  480]],
  ['snow beside the view',              'snow',    -39,  500, [270,  480]],
  ['a bubble above the view',           'bubbles', 100,  -29, [270,  480]],
  ['fog that has left on the left',     'fog',    -191,  500, [740,  504]],
  ['mist that has left on the right',   'mist',    751,  500, [-200, 504]],
  ['fog that has left above the view',  'fog',     100, -105, [ 90, 1060]],
  ['mist that has left below the view', 'mist',    100, 1057, [ 90, -100]],
] as const)('the view moves by 10 to the right and 4 up: %s', (_, kind, x, y, place) => {
  // Lets the air take note of where the camera is, so that the next update sees just the move of
  // 10 and -4. With dt 0 nothing drifts by itself.
  World.updateAmbient(0)
  given({ camX: World.camX + 10, camY: World.camY - 4, amb: [particle(kind, x, y)] })
  // With luck at 0.5 a particle placed anew lands at half the view, 270 or 480. Fog at x -191
  // moves to -201, past its width of 200, and comes back at 540 + 200 = 740; its y only follows
  // the camera, from 500 to 504.
  chance(0.5, () => World.updateAmbient(0))
  expect(World.amb.map((p) => [p.x, p.y])).toEqual([place])
})

test('on a new map the air does not feel where the hero was before', () => {
  enter('jianye')
  World.updateAmbient(0)
  World.camX = 900
  enter('yuegong')
  const places = World.amb.map(({ x, y }) => [x, y])
  // If the jump of the camera to 900 were still felt, this update would shift the new particles.
  World.updateAmbient(0)
  expect(World.amb.map(({ x, y }) => [x, y])).toEqual(places)
})

const FAR = ['fog', 'mist', 'cloud', 'stars', 'galaxy']
const NEAR = ['rain', 'splash', 'spray', 'snow', 'petals', 'osmanthus', 'sand', 'bubbles', 'bubble', 'dust']
const LIGHTS = ['fireflies', 'ghostfire', 'embers', 'ember', 'star', 'light']

test.each([...FAR, ...NEAR, ...LIGHTS])('the air shows %s, behind or before the names', (kind) => {
  const ctx = context(newCanvas(540, 960))
  const isSeen = (back: boolean) => {
    ctx.fillStyle = '#000'
    ctx.fillRect(0, 0, 540, 960)
    World.drawAmbient(ctx, back)
    // Looks at the green channel alone, over black; a value above 8 counts as seen.
    return ctx.getImageData(0, 0, 540, 960).data.some((value, i) => i % 4 === 1 && value > 8)
  }
  World.resetAmbient({ ...Maps.get('jianye').def, weather: { [kind]: 1 } })
  // Ten simulated seconds, in which the particles must neither die out nor drift away for good.
  for (let i = 0; i < 300; i++) World.updateAmbient(1 / 30)
  expect([isSeen(true), isSeen(false)]).toEqual([FAR.includes(kind), !FAR.includes(kind)])
  // Whatever is drawn after the air relies on the context being as it was before.
  expect([ctx.globalAlpha, ctx.globalCompositeOperation, ctx.getTransform().isIdentity]).toEqual([
    1,
    'source-over',
    true,
  ])
})
