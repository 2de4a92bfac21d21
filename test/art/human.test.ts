/*
 * Draws whole figures onto small canvases and judges them by their pixels or by the calls that
 * their layers receive. Malformed looks must give the same picture as a well-formed one. Spies on
 * Human catch the layers in the act, which shows the arm offsets and the settings that portraits
 * and avatars pass on. Those spies sit on a shared object, so they are taken off after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Art } from '../../src/art'
import type { PosedLook } from '../../src/art/figures/human/look'
import { baked, context } from '../../src/core'

afterEach(() => vi.restoreAllMocks())

const { Human } = Art

/** A figure that stands at (60, 90). */
function figure(look: object): HTMLCanvasElement {
  return baked(120, 110, (ctx) => Art.human(ctx, 60, 90, look))
}

/** Whether something solid is drawn on every row of pixels between two heights over the feet. */
function joined(figure: HTMLCanvasElement, from: number, to: number): boolean {
  // For 20 to 0 this gives the rows 70 to 89; the row at the feet, 90, is left out. Each row needs
  // one pixel with an alpha above 200 among the 24 around x = 60, so faint paint does not count as
  // a joint.
  return Array.from({ length: from - to }, (_, i) => 90 - from + i).every((y) => {
    const row = context(figure).getImageData(48, y, 24, 1).data
    return row.some((value, i) => i % 4 === 3 && value > 200)
  })
}

test.each<[string, object, PosedLook]>([
  ['colours that are none', { robe: 'red', trim: 7, skin: '#12', cape: 'url(x)', outfit: { cape: '#GGGGGG' } }, {}],
  ['styles that nobody knows', { robeStyle: 'constructor', boots: 'toString' }, {}],
  ['an outfit of unknown styles', { outfit: { style: 'constructor', boots: 'valueOf' } }, {}],
  ['numbers that are none', { scale: Number.NaN, phase: '1', build: { w: 'x', h: 0, hunch: null } }, {}],
  ['amounts beyond their ends', { dir: 'north', scale: 0, cast: 1.5, hurt: -3 }, { cast: 1 }],
  ['an outfit before the plain fields', { robeStyle: 'qunju', outfit: { style: 'lieshu' } }, { robeStyle: 'lieshu' }],
])('a stored look with %s is drawn all the same', (_, stored, same) => {
  expect(figure(stored).toDataURL()).toBe(figure(same).toDataURL())
})

test('a layer that fails leaves no trace in the next picture', () => {
  const ctx = context(baked(120, 110, () => {}))
  // A width other than the default of 1 shows whether the caller's own settings come back.
  ctx.lineWidth = 7
  const belt = vi.spyOn(Human, 'belt').mockImplementation((ctx) => {
    ctx.scale(2, 2)
    throw new Error('the buckle broke')
  })
  expect(() => Art.human(ctx, 60, 90, {})).toThrow('buckle')
  expect(belt).toHaveBeenCalledOnce()
  // The scaling and the line width must be undone although the layer threw, and Art._sr must be
  // null again, because it lives on the shared Art object and would outlast the failed call.
  expect([Art._sr, ctx.getTransform().isIdentity, ctx.lineWidth]).toEqual([null, true, 7])
})

test.each<[string, PosedLook, [left: number, right: number]]>([
  ['hang at rest', {}, [0, 0]],
  ['swing against each other on a walk', { moving: true, phase: Math.PI / 2 }, [3, -3]],
  ['rise to cast a spell, even on a walk', { moving: true, phase: Math.PI / 2, cast: 1 }, [-11, -11]],
  ['strike with the right', { atkPose: 1 }, [0, 4]],
  ['draw back without a thrust', { atkPose: -0.4 }, [0, 0]],
  ['sink with the figure', { hurt: 1, downed: 1 }, [6.7, 6.7]],
])('the arms %s', (_, look, offsets) => {
  const hand = vi.spyOn(Human, 'hand')
  // The offsets in the table are for scale 1. At scale 2 an arm that swings by 3 is reported as 6,
  // and halving it below gives 3 again. Negative offsets point up.
  figure({ ...look, scale: 2 })
  // The left hand comes first, which lets the index of a call pick its offset.
  expect(hand.mock.calls.map(([, , side]) => side)).toEqual([-1, 1])
  hand.mock.calls.forEach(([, , , armOff], i) => {
    expect(armOff / 2).toBeCloseTo(offsets[i] ?? Number.NaN)
  })
})

test.each(['jinzhuang', 'lieshu'] as const)('the legs under a short coat (%s) stay joined to the body', (robeStyle) => {
  for (const downed of [0, 0.5, 1]) expect(joined(figure({ robeStyle, downed }), 20, 0)).toBe(true)
})

test('a portrait shows the bust inside its frame, an avatar the whole figure', () => {
  const shadow = vi.spyOn(Human, 'shadow')
  const look = { dir: 'up', moving: true, scale: 9, robe: '#335577' } as const
  const ctx = context(baked(160, 190, (ctx) => Art.drawPortrait(ctx, 10, 10, 132, 168, look)))
  const alpha = (x: number, y: number) => ctx.getImageData(x, y, 1, 1).data[3]
  // The frame covers x 10 to 142 and y 10 to 178. The first two points lie just above and below
  // it, and the third is its corner, which stays clear.
  expect([alpha(76, 8), alpha(76, 180), alpha(10, 10)]).toEqual([0, 0, 0])
  expect(alpha(76, 170)).toBeGreaterThan(240)
  const avatar = Art.avatar({ ...look, skin: '#123456' })
  expect([avatar.width, avatar.height]).toEqual([76, 76])
  Art.drawPortrait(ctx, 0, 0, 132, 168)
  // Every figure casts one shadow, so the spy sees the settings of the portrait, the avatar and
  // the portrait without a look, in this order. Direction, movement and scale of the look are
  // overruled; its colours are kept.
  const drawn = shadow.mock.calls.map(([, c]) => [c.dir, c.moving, c.skin, c.robe, c.s.toFixed(3)])
  expect(drawn).toEqual([
    ['down', false, '#F0C9A0', '#335577', '2.957'],
    ['down', false, '#123456', '#335577', '1.287'],
    ['down', false, '#F0C9A0', Art.PAL.red, '2.957'],
  ])
})
