import { store } from '../core'
import { Backend, type GLContext } from './backend'
import { gpuName } from './gpu-name'
import { openPipeline } from './pipeline'
import { stats } from './stats'

/** The GPU, as it names itself. */
interface Renderer {
  renderer: string
  /** The processor plays the GPU. */
  software: boolean
}

const MOST_OF_NAME = 40

/** The renderer that was attached last, when it tells. */
let info: Renderer | null = null

export const rendererInfo = (): Renderer | null => info

/** Gives a canvas to the GPU. Null when the player or the GPU doesn't want that: then it is free for plain drawing. */
export function attach(to: HTMLCanvasElement): GLContext | null {
  if (store.text('lxy_gl') === '0' || !canDraw()) return null
  const gl = request(to, store.text('lxy_glparity') === '1')
  if (!gl) return null
  info = describe(gl)
  const backend = new Backend(to, gl)
  stats.attached = true
  return backend as unknown as GLContext
}

/** Tries the GPU on a canvas that nobody needs: one that the GPU took can't go back to plain drawing. */
function canDraw(): boolean {
  const gl = request(document.createElement('canvas'), false)
  const draws = gl !== null && openPipeline(gl) !== null
  // A browser keeps about 16 such contexts.
  gl?.getExtension('WEBGL_lose_context')?.loseContext()
  return draws
}

function request(from: HTMLCanvasElement, keepsPicture: boolean): WebGLRenderingContext | null {
  const wanted: WebGLContextAttributes = {
    alpha: true,
    antialias: false,
    depth: false,
    preserveDrawingBuffer: keepsPicture,
    powerPreference: 'high-performance',
  }
  try {
    const gl = from.getContext('webgl', wanted) ?? from.getContext('experimental-webgl', wanted)
    return gl as WebGLRenderingContext | null
  } catch {
    return null
  }
}

function describe(gl: WebGLRenderingContext): Renderer | null {
  try {
    const name = gpuName(gl)
    if (!name) return null
    const software = /swiftshader|software|llvmpipe/i.test(name)
    console.log(`[GLBackend] renderer: ${name}${software ? '（软件渲染）' : ''}`)
    const renderer = name.length > MOST_OF_NAME ? `${name.slice(0, MOST_OF_NAME)}…` : name
    return { renderer, software }
  } catch {
    return null
  }
}
