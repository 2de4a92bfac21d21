import { kept, W } from '../core'
import { display } from './display'

/** Milliseconds of all frames that were counted, and of the longest one. */
const NONE = {
  logic: 0,
  draw: 0,
  cleanup: 0,
  present: 0,
  logicMax: 0,
  drawMax: 0,
  cleanupMax: 0,
  presentMax: 0,
  frames: 0,
}

const sections = { ...NONE }
const longest = { logic: 'logicMax', draw: 'drawMax', cleanup: 'cleanupMax', present: 'presentMax' } as const
type Section = keyof typeof longest

interface SectionTimes {
  logicMs: number
  drawMs: number
  cleanupMs: number
  presentMs: number
}

interface PerfReport extends SectionTimes {
  fps: number
  frameMs: number
  max: SectionTimes
  canvas: { width: number; height: number; scale: number }
}

interface Profile {
  /** Shows the frame rate in the corner. */
  visible: boolean
  /** Of the last half second. */
  fps: number
  fpsEma: number
  frameMs: number
  /** Frames counted in the half second that runs, and when it began. */
  samples: number
  windowStart: number
  enabled: boolean
  /** Writes a report to the console every two seconds. */
  log: boolean
  lastReport: number
  sections: typeof sections
  rasterMs?: number
  rasterGpu?: boolean
  report(): PerfReport
  reset(): void
}

const rounded = (v: number, digits: number) => Math.round(v * 10 ** digits) / 10 ** digits

export const perf: Profile = {
  visible: true,
  fps: 0,
  fpsEma: 0,
  frameMs: 0,
  samples: 0,
  windowStart: 0,
  enabled: true,
  log: false,
  lastReport: 0,
  sections,

  report(): PerfReport {
    const n = Math.max(1, sections.frames)
    return {
      fps: rounded(perf.fps, 1),
      frameMs: rounded(perf.frameMs, 1),
      logicMs: rounded(sections.logic / n, 2),
      drawMs: rounded(sections.draw / n, 2),
      cleanupMs: rounded(sections.cleanup / n, 2),
      presentMs: rounded(sections.present / n, 2),
      max: {
        logicMs: rounded(sections.logicMax, 2),
        drawMs: rounded(sections.drawMax, 2),
        cleanupMs: rounded(sections.cleanupMax, 2),
        presentMs: rounded(sections.presentMax, 2),
      },
      canvas: { width: display.canvas?.width ?? 0, height: display.canvas?.height ?? 0, scale: display.q },
    }
  },

  reset(): void {
    Object.assign(sections, NONE)
    perf.lastReport = 0
  },
}

export function perfAdd(name: Section, ms: number): void {
  if (!perf.enabled) return
  sections[name] += ms
  const max = longest[name]
  if (ms > sections[max]) sections[max] = ms
}

/** Counts a frame. The rate is taken over half a second and smoothed, since it jumps. */
export function countFrame(ts: number): void {
  perf.samples++
  if (perf.windowStart === 0) {
    perf.windowStart = ts
    return
  }
  const span = ts - perf.windowStart
  if (span < 500) return
  perf.fps = (perf.samples * 1000) / span
  perf.fpsEma = perf.fpsEma === 0 ? perf.fps : 0.6 * perf.fpsEma + 0.4 * perf.fps
  perf.samples = 0
  perf.windowStart = ts
}

export function logReport(ts: number): void {
  if (!perf.enabled || !perf.log || ts - perf.lastReport < 2000) return
  perf.lastReport = ts
  console.debug('[YT perf]', perf.report())
}

/** The frame rate in the upper right corner. */
export function drawPerfHud(ctx: GameContext): void {
  if (!perf.visible || perf.fps === 0) return
  const rate = Math.round(perf.fpsEma || perf.fps)
  const label = `FPS ${rate}  ${perf.frameMs.toFixed(1)}ms`
  const x = W - 12
  const y = 52
  kept(ctx, () => {
    ctx.font = 'bold 15px sans-serif'
    ctx.textAlign = 'right'
    ctx.textBaseline = 'top'
    const w = ctx.measureText(label).width + 16
    ctx.fillStyle = 'rgba(10, 8, 14, 0.62)'
    ctx.fillRect(x - w, y - 4, w, 26)
    ctx.fillStyle = rate >= 55 ? '#9FF7B0' : rate >= 40 ? '#FFE39A' : '#FF9B8E'
    ctx.fillText(label, x - 8, y)
  })
}
