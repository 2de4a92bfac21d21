import { H, now, W } from '../core'
import { perf } from './profile'

/** Times the filling of a canvas, which tells whether the browser rasters with the GPU. */
export function rasterBench(): void {
  try {
    // The core's canvases ask for the processor. Here the browser is to choose.
    const ctx = Object.assign(document.createElement('canvas'), { width: W, height: H }).getContext('2d')
    if (!ctx) return
    const pass = (color: string) => {
      ctx.fillStyle = color
      ctx.fillRect(0, 0, W, H)
      // The copy forces the fill to be carried out.
      ctx.drawImage(ctx.canvas, 0, 0)
    }
    pass('#224466')
    const start = now()
    for (let i = 0; i < 20; i++) pass(i % 2 === 0 ? '#664422' : '#224466')
    perf.rasterMs = Math.round(((now() - start) / 20) * 100) / 100
    perf.rasterGpu = perf.rasterMs < 2.5
    console.log(`[诊断] canvas 光栅基准 ${perf.rasterMs}ms → ${perf.rasterGpu ? 'GPU 光栅' : '软件光栅（CPU）'}`)
  } catch {
    // Nobody needs the figure.
  }
}
