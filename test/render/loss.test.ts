/*
 * Plays whole games to see when the plain `#game` canvas is replaced by one for the GPU, and when
 * a plain one comes back. The tests move time on by `frame` and `wait`. The element itself is
 * exchanged, so it is looked up anew at each check, and comparing elements tells whether a change
 * took place.
 */
import { afterEach, expect, test } from 'vitest'
import { closeGames, type GameWindow, holdGame, touch } from '../harness'
import { loseGpu } from './losing'
import { screenOf } from './pictures'

afterEach(closeGames)

test('the GPU draws once the title stands, and without it, when it never comes back, the game goes on', async () => {
  const { window, YT, frame, wait } = await holdGame({ width: 540, height: 960, gpu: true })
  const canvas = () => window.document.querySelector<HTMLCanvasElement>('#game')
  const first = canvas()
  expect(first?.getContext('2d')).not.toBeNull()

  for (let i = 0; i < 10; i++) frame(100)
  const taken = canvas()
  expect(taken).not.toBe(first)
  const show = (isShown: boolean) => {
    // An own property hides the getter of the document; it must be configurable, as it is defined
    // twice.
    Object.defineProperty(window.document, 'hidden', { configurable: true, value: !isShown })
    window.document.dispatchEvent(new Event('visibilitychange'))
  }
  await loseGpu(window)
  // The lost canvas must outlast 4000 in view, 600,000 hidden and 4000 in view again, then go
  // within another 2000. Hidden time must not use up the patience.
  wait(4000)
  show(false)
  wait(600_000)
  show(true)
  wait(4000)
  frame()
  // A lost one would show a glaring white.
  expect([canvas() === taken, taken?.style.opacity]).toEqual([true, '0'])

  wait(2000)
  frame()
  expect([canvas() === taken, YT.Game._gl, canvas()?.style.opacity]).toEqual([false, undefined, ''])
  // The moon.
  expect([...screenOf(window).data.subarray(4 * (396 * 540 + 421))].slice(0, 2).every((channel) => channel > 200)).toBe(
    true,
  )

  YT.Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
  YT.UI?.closePanel()
  const fresh = canvas()
  if (!fresh) throw new Error('no canvas')
  // The drag goes to the new canvas, so input has to work there too: 60 to the right must raise
  // `px`.
  touch(fresh, 'touchstart', { x: 100, y: 500 })
  touch(fresh, 'touchmove', { x: 160, y: 500 })
  const start = YT.World?.px ?? 0
  for (let i = 0; i < 10; i++) frame()
  expect(YT.World?.px).toBeGreaterThan(start)
}, 60_000)

test('whoever leaves the title early has the GPU from the first frame on: no press meets a canvas that goes', async () => {
  const { window, YT, frame } = await holdGame({ gpu: true })
  const canvas = () => window.document.querySelector('#game')
  const plain = canvas()
  frame()
  expect(canvas()).toBe(plain)
  YT.Game.setState('create')
  frame()
  expect(canvas()).not.toBe(plain)
}, 60_000)

// An empty wish leaves the choice to the name of the GPU; `0` and `1` overrule it.
test.each([
  ['Adreno (TM) 640', '', true],
  ['Adreno (TM) 640', '0', false],
  ['llvmpipe, or similar', '', false],
  ['ANGLE (Microsoft, Microsoft Basic Render Driver Direct3D11)', '', false],
  ['ANGLE (Microsoft, Microsoft Basic Render Driver Direct3D11)', '1', true],
])(
  'with a GPU named %s and the wish “%s”, it draws: %s',
  async (name, wish, draws) => {
    // Counts linked programs, since a refused GPU must not have cost even one.
    let programs = 0
    const before = ({ WebGL2RenderingContext: { prototype } }: GameWindow) => {
      const { linkProgram } = prototype
      Object.assign(prototype, {
        getParameter: () => name,
        linkProgram(program: WebGLProgram) {
          programs++
          linkProgram.call(this, program)
        },
      })
    }
    const { YT, frame } = await holdGame({ stored: { lxy_gl: wish }, before })
    for (let i = 0; i < 10; i++) frame(100)
    expect([YT.Game._gl !== undefined, programs > 0]).toEqual([draws, draws])
  },
  60_000,
)
