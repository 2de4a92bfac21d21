/** One frame that came much later than its neighbours; all times in milliseconds to one decimal. */
interface PerfHitch extends FrameTimes {
  /** The number of the frame. */
  i: number
  /** The usual interval at that time. */
  base: number
}

interface FrameTimes {
  /** Since the frame before. */
  raw: number
  /** Spent by the script. */
  work: number
  logic: number
  draw: number
  /** What the script did not use: composition, presentation, waiting. */
  present: number
}

interface Summary {
  enabled: boolean
  n: number
  /** How many hitches are held. */
  hitches: number
  workAvg?: number
  workMax?: number
  presentAvg?: number
  /** Frames between two hitches, the middle value. */
  gapMedian?: number
  recent?: PerfHitch[]
}

const tenths = (v: number) => Math.round(v * 10) / 10

/** Remembers the frames that stuttered, for whoever switches it on from the console. */
export const PerfTrace = {
  enabled: false,
  n: 0,
  /** The usual interval between frames in milliseconds. */
  ema: 0,
  hitches: [] as PerfHitch[],
  hitchCap: 40,

  sample(o: FrameTimes): void {
    if (!PerfTrace.enabled) return
    PerfTrace.n++
    PerfTrace.ema = PerfTrace.n === 1 ? o.raw : PerfTrace.ema * 0.94 + o.raw * 0.06
    if (o.raw <= Math.max(PerfTrace.ema * 2.2, 34)) return
    PerfTrace.hitches.push({
      i: PerfTrace.n,
      raw: tenths(o.raw),
      work: tenths(o.work),
      logic: tenths(o.logic),
      draw: tenths(o.draw),
      present: tenths(o.present),
      base: tenths(PerfTrace.ema),
    })
    if (PerfTrace.hitches.length > PerfTrace.hitchCap) PerfTrace.hitches.shift()
  },

  reset(): void {
    PerfTrace.n = 0
    PerfTrace.ema = 0
    PerfTrace.hitches = []
  },

  summary(): Summary {
    const { enabled, n, hitches } = PerfTrace
    const count = hitches.length
    if (count === 0) return { enabled, n, hitches: 0 }
    const average = (of: 'work' | 'present') => tenths(hitches.reduce((sum, h) => sum + h[of], 0) / count)
    const gaps = hitches.slice(1).map((h, k) => h.i - (hitches[k]?.i ?? 0))
    gaps.sort((a, b) => a - b)
    return {
      enabled,
      n,
      hitches: count,
      workAvg: average('work'),
      workMax: tenths(Math.max(...hitches.map((h) => h.work))),
      presentAvg: average('present'),
      gapMedian: gaps[Math.floor(gaps.length / 2)] ?? 0,
      recent: hitches.slice(-8),
    }
  },
}
