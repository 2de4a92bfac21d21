import { H, store, W } from '../../core'
import { gpuName } from '../gpu-name'
import { forwarded, native, requestGPU } from './gpu'
import { paceOf } from './pace'
import { type Drawing, sceneOn } from './scene'
import { type ProbeResult, verdict } from './verdict'

const TESTS = [
  { key: 'canvas2d', label: 'Canvas2D 直绘（现状对照）' },
  { key: 'blit', label: 'Canvas2D→WebGL 转发（改动最小方案）' },
  { key: 'webgl', label: 'WebGL 原生绘制（GPU 通道上界）' },
] as const

type Test = (typeof TESTS)[number]

/** Milliseconds between two tests. */
const PAUSE = 300

/** Measures on the player's own device whether drawing with the GPU avoids the hitches of plain drawing. */
export const WebGLProbe = {
  running: false,
  /** What the last run has measured. */
  last: null as ProbeResult[] | null,
  TESTS,
  /** How long each test takes. */
  SECS: 8,
  run,
  verdict,
}

/** Covers the screen and runs all tests one after another, unless they run already. */
function run(host: HTMLElement, onStatus?: (text: string) => void, onDone?: (results: ProbeResult[]) => void): void {
  if (WebGLProbe.running) return
  WebGLProbe.running = true
  const overlay = document.createElement('div')
  overlay.style.cssText = 'position:fixed;inset:0;z-index:99999;background:#000'
  const status = document.createElement('div')
  status.style.cssText = 'position:absolute;left:10px;top:10px;right:10px;color:#FFE39A;font-size:14px;line-height:1.6'
  status.textContent = '准备中…'
  overlay.append(status)
  host.append(overlay)

  const results: ProbeResult[] = []
  const next = () => {
    const test = TESTS[results.length]
    if (!test) {
      overlay.remove()
      Object.assign(WebGLProbe, { running: false, last: results })
      store.set('lxy_webgl_probe', results)
      onDone?.(results)
      return
    }
    const place = `[${results.length + 1}/${TESTS.length}]`
    onStatus?.(`${place} ${test.label}：测试中 ${WebGLProbe.SECS} 秒，请保持屏幕亮着…`)
    measure(test, overlay, (result) => {
      results.push(result)
      setTimeout(next, PAUSE)
    })
  }
  next()
}

/** Draws for some seconds on a canvas over the whole overlay. */
function measure({ key, label }: Test, overlay: HTMLElement, onDone: (result: ProbeResult) => void): void {
  const shown = document.createElement('canvas')
  Object.assign(shown, { width: W, height: H })
  shown.style.cssText = 'position:absolute;inset:0;width:100%;height:100%'
  overlay.append(shown)
  const gl = key === 'canvas2d' ? null : requestGPU(shown)
  const result = { key, label, fps: 0, hitches: 0, n: 0, renderer: gl ? gpuName(gl) : '' }
  const end = (found: Partial<ProbeResult>) => {
    shown.remove()
    // A browser keeps about 16 such contexts.
    gl?.getExtension('WEBGL_lose_context')?.loseContext()
    onDone({ ...result, ...found })
  }
  if (key !== 'canvas2d' && !gl) {
    end({ error: 'WebGL 不可用' })
    return
  }
  const draw = drawingFor(key, shown, gl)
  const stamps: number[] = []
  const frame = (now: number) => {
    stamps.push(now)
    if (stamps.length > 1) draw(now / 1000)
    if (now - (stamps[0] ?? now) >= 1000 * WebGLProbe.SECS) end(paceOf(stamps))
    else requestAnimationFrame(frame)
  }
  requestAnimationFrame(frame)
}

function drawingFor(key: Test['key'], shown: HTMLCanvasElement, gl: WebGLRenderingContext | null): Drawing {
  if (gl) return key === 'blit' ? forwarded(gl) : native(gl)
  const ctx = shown.getContext('2d')
  return ctx ? sceneOn(ctx) : () => {}
}
