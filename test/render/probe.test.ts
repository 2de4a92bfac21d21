/*
 * Checks how `paceOf` tells late frames from slow devices, and that a probe run reports, stores
 * its results and clears its host.
 */
import { expect, test } from 'vitest'
import { WebGLProbe } from '../../src/render/probe'
import { paceOf } from '../../src/render/probe/pace'

test('a frame is a hitch when it comes late for its device', () => {
  const stamps = (...gaps: number[]) => {
    let now = 0
    // Gaps become running times: 16 and 16 give 0, 16, 32.
    return [0, ...gaps.map((gap) => (now += gap))]
  }
  const steady = Array(20).fill(16.7)
  // Beside a steady 16.7, a gap of 40 is a hitch and 30 is not. A steady 50 has none.
  expect(paceOf(stamps(...steady, 40, ...steady, 30))).toMatchObject({ hitches: 1, n: 42 })
  expect(paceOf(stamps(...Array(20).fill(50)))).toEqual({ fps: 20, hitches: 0, n: 20 })
})

test('a run measures every test once, and leaves the page as it was', async () => {
  WebGLProbe.SECS = 0.1
  const said: string[] = []
  const host = document.createElement('div')
  document.body.append(host)
  const results = await new Promise((done) => {
    WebGLProbe.run(host, (text) => said.push(text), done)
    // The second call comes while the first still runs and must add nothing: three messages, not
    // six.
    WebGLProbe.run(host, (text) => said.push(text), done)
  })
  expect(results).toEqual(WebGLProbe.TESTS.map(({ key }) => expect.objectContaining({ key, n: expect.any(Number) })))
  expect(said).toHaveLength(3)
  expect(said[0]).toBe('[1/3] Canvas2D 直绘（现状对照）：测试中 0.1 秒，请保持屏幕亮着…')
  expect(host.childElementCount).toBe(0)
  expect(JSON.parse(localStorage.getItem('lxy_webgl_probe') ?? '')).toEqual(results)
  expect(WebGLProbe).toMatchObject({ running: false, last: results })
})
