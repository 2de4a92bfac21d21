import { store } from '../core'
import type { Backend } from './backend'
import type { Box } from './geometry'
import type { Path } from './paths'
import { styleKey } from './styles'

/**
 * An aid for debugging: with "1" stored under lxy_gltrace, everything that is drawn at the pixel `__ytTracePt` ("x,y") is
 * listed in `__ytTrace`.
 */
const page = globalThis as { __ytTracePt?: unknown; __ytTrace?: string[]; __ytBigPaths?: string[] }

const MOST_ENTRIES = 2000

/** Read when the page starts, and never again; null without tracing. */
const point = readPoint()

/** Whether a rectangle holds the pixel, or nearly. */
export function isTraced(x: number, y: number, w: number, h: number): boolean {
  if (!point) return false
  return point.x >= x - 2 && point.x <= x + w + 2 && point.y >= y - 2 && point.y <= y + h + 2
}

function readPoint(): { x: number; y: number } | null {
  if (store.text('lxy_gltrace') !== '1') return null
  const [x = Number.NaN, y = Number.NaN] = String(page.__ytTracePt).split(',').map(Number.parseFloat)
  return { x, y }
}

export function tracePush(entry: string): void {
  page.__ytTrace ??= []
  if (page.__ytTrace.length < MOST_ENTRIES) page.__ytTrace.push(entry)
}

/** Notes what is drawn in plain 2D, and why. Only a path says where it lies. */
export function traceFallback(
  { canvas, path, state }: Backend,
  tag: string,
  box: { left: number; top: number; right: number; bottom: number } | null,
): void {
  const at = /^path:(unbakeable|toobig)$/.test(tag) ? box : null
  const { left, top, right, bottom } = at ?? { left: 0, top: 0, right: canvas.width, bottom: canvas.height }
  if (!isTraced(left, top, right - left, bottom - top)) return
  const { a, b, c, d, e, f } = state.transform
  tracePush(
    [
      `T2 ${tag}`,
      ...(at ? [`bb=${[left, top, right, bottom].map(Math.round)}`] : []),
      `n=${path.length} m=${[a, b, c, d, e, f]}`,
      `fill=${styleKey(state.fill)} stroke=${styleKey(state.stroke)} a=${state.alpha} comp=${state.mode}`,
    ].join(' '),
  )
}

/** Lists paths that are baked and larger than 200 pixels, for whoever looks for what makes a frame slow. */
export function noteBigPath(path: Path, isStroke: boolean, box: Box | null): void {
  const [w, h] = box ? [Math.round(box.right - box.left), Math.round(box.bottom - box.top)] : [0, 0]
  if (w <= 200 && h <= 200) return
  const steps = path.slice(0, 10).map(({ name, args }) => `${name}(${args.slice(0, 4)})`)
  page.__ytBigPaths ??= []
  if (page.__ytBigPaths.length >= MOST_ENTRIES) return
  page.__ytBigPaths.push(`isStroke=${isStroke} n=${path.length} bbox=${w}x${h} :: ${steps.join(' ')}`)
}
