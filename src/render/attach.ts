import { store } from '../core'
import { Backend } from './backend'
import { gpuName } from './gpu-name'
import { stats } from './stats'
import { BUSY, beginEarly, canDraw, request } from './trial'

/** The GPU, as it names itself. */
interface Renderer {
  renderer: string
  /** The processor plays the GPU. */
  software: boolean
}

const MOST_OF_NAME = 40

let info: Renderer | null = null
/** The GPU that wasn't asked yet. */
let unnamed: WebGLRenderingContext | null = null

/** The renderer that was attached last, when it tells. */
export function rendererInfo(): Renderer | null {
  if (unnamed) info = describe(unnamed)
  unnamed = null
  return info
}

const isUnwanted = () => store.text('lxy_gl') === '0'

/**
 * Has the GPU ready itself for the game. False when the game is better drawn plainly: a processor that plays the GPU takes
 * several times as long. The player's word goes before that.
 */
export const prepare = (): boolean => !isUnwanted() && beginEarly(store.text('lxy_gl') === '1')

/** Gives a canvas to the GPU. Null when the player or the GPU doesn't want that: then it is free for plain drawing. */
export function attach(to: HTMLCanvasElement): Backend | null {
  if (isUnwanted() || !canDraw()) return null
  const gl = request(to, store.text('lxy_glparity') === '1')
  if (!gl) return null
  unnamed = gl
  setTimeout(rendererInfo, BUSY)
  const backend = new Backend(to, gl)
  stats.attached = true
  return backend
}

// Once the first frame is shown: the title doesn't wait for it.
requestAnimationFrame(() => setTimeout(() => stats.attached || prepare(), 100))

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
