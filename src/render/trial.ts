import { gpuName } from './gpu-name'
import { preparePipeline } from './pipeline'
import { isTaken } from './program'

/** How long the GPU is left to its first frames, in milliseconds: it answers only after all that it was told to do. */
export const BUSY = 1000

/** A canvas that nobody needs, on which the GPU has to show that it takes the game's program. */
interface Trial {
  readonly gl: WebGLRenderingContext
  readonly program: WebGLProgram
}

/** Asks a canvas for its GPU. Null when there is none. */
export function request(from: HTMLCanvasElement, keepsPicture = false): WebGLRenderingContext | null {
  const wanted: WebGLContextAttributes = {
    alpha: true,
    antialias: false,
    depth: false,
    preserveDrawingBuffer: keepsPicture,
    powerPreference: 'high-performance',
  }
  try {
    for (const name of ['webgl2', 'webgl', 'experimental-webgl']) {
      const gl = from.getContext(name, wanted)
      if (gl) return gl as WebGLRenderingContext
    }
    return null
  } catch {
    return null
  }
}

/** Names of GPUs that a processor plays. */
const PLAYED = /swiftshader|software|llvmpipe|softpipe|basic render/i

/** Has the GPU draw a first quad, which shows nothing, without waiting for it. Null when there is none that will do. */
function begin(mayBePlayed: boolean): Trial | null {
  const gl = request(document.createElement('canvas'))
  if (!gl) return null
  // It tells its name at once, as long as it has nothing else to do.
  if (!mayBePlayed && PLAYED.test(gpuName(gl))) {
    giveBack(gl)
    return null
  }
  const program = preparePipeline(gl)
  gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA)
  gl.drawElements(gl.TRIANGLES, 6, gl.UNSIGNED_SHORT, 0)
  gl.flush()
  return { gl, program }
}

/** A browser keeps about 16 such contexts. */
function giveBack(gl: WebGLRenderingContext): void {
  gl.getExtension('WEBGL_lose_context')?.loseContext()
}

/** Undefined until a trial has begun before it was needed, and once it is over. */
let early: Trial | null | undefined

/** Weak graphics take half a second to ready themselves. They have it before they are needed. False when none will do. */
export function beginEarly(mayBePlayed: boolean): boolean {
  if (early === undefined) early = begin(mayBePlayed)
  return early !== null
}

/** Whether the GPU draws. One that took a canvas and doesn't would leave it black: it can't go back to plain drawing. */
export function canDraw(): boolean {
  const trial = early ?? begin(true)
  early = undefined
  if (!trial) return false
  const { gl, program } = trial
  // The GPU has no time for it yet.
  setTimeout(() => giveBack(gl), BUSY)
  return isTaken(gl, program)
}
