import { store } from './storage'

const KEY = 'lxy_render_opts'

interface Options {
  /** Frames per second at the most; 0 lets every frame run. */
  fpsCap: number
  /** "default", "opaque", "desync" or "both": what is asked for when the main canvas gets its context. */
  canvasMode: string
  /** Canvas pixels per logical pixel; below 1 the screen chooses. */
  renderScale: number
}

const options = load()

function load(): Options {
  const stored = store.get(KEY)
  const saved: { [K in keyof Options]?: unknown } = typeof stored === 'object' && stored !== null ? stored : {}
  const cap = typeof saved.fpsCap === 'number' ? Math.trunc(saved.fpsCap) : 60
  return {
    fpsCap: cap,
    canvasMode: typeof saved.canvasMode === 'string' && saved.canvasMode ? saved.canvasMode : 'default',
    renderScale: Number(saved.renderScale) || 0,
  }
}

function change(changed: Partial<Options>): void {
  Object.assign(options, changed)
  store.set(KEY, options)
}

/** How the main canvas is presented, kept on the device. */
export const RenderOpts = {
  get fpsCap(): number {
    return options.fpsCap
  },
  get canvasMode(): string {
    return options.canvasMode
  },
  get renderScale(): number {
    return options.renderScale
  },

  setFpsCap: (v: unknown): void => change({ fpsCap: Math.trunc(Number(v)) || 0 }),
  setCanvasMode: (v: string): void => change({ canvasMode: v || 'default' }),
  setRenderScale: (v: unknown): void => change({ renderScale: Number(v) || 0 }),

  /** The attributes for the main canvas's 2D context, if the mode asks for any. */
  ctxOptions(): CanvasRenderingContext2DSettings | undefined {
    const { canvasMode } = options
    if (canvasMode === 'opaque') return { alpha: false }
    if (canvasMode === 'desync') return { desynchronized: true }
    if (canvasMode === 'both') return { alpha: false, desynchronized: true }
    return undefined
  },
}
