import type { ProbeResult } from './verdict'

/** A frame is a hitch when it comes after more than 34 ms, and after more than twice the usual time. */
export function paceOf(stamps: readonly number[]): Pick<ProbeResult, 'fps' | 'hitches' | 'n'> {
  const gaps = stamps.slice(1).map((now, i) => now - (stamps[i] ?? now))
  let usual = 0
  let hitches = 0
  for (const gap of gaps) {
    usual = usual === 0 ? gap : 0.9 * usual + 0.1 * gap
    if (gap > 34 && gap > 2 * usual) hitches++
  }
  const mean = gaps.reduce((sum, gap) => sum + gap, 0) / Math.max(1, gaps.length)
  return { fps: mean ? Math.round(10_000 / mean) / 10 : 0, hitches, n: gaps.length }
}
