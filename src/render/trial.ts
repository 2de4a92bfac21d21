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

/** Has the GPU draw a first quad, which shows nothing, without waiting for it. */
function begin(): Trial | null {
  const gl = request(document.createElement('canvas'))
  if (!gl) return null
  const program = preparePipeline(gl)
  gl.blendFunc(gl.ONE, gl.ONE_MINUS_SRC_ALPHA)
  gl.drawElements(gl.TRIANGLES, 6, gl.UNSIGNED_SHORT, 0)
  gl.flush()
  return { gl, program }
}

let early: Trial | null = null

/** Weak graphics take half a second to ready themselves. They have it before they are needed. */
export function beginEarly(): void {
  early = begin()
}

/** Whether the GPU draws. One that took a canvas and doesn't would leave it black: it can't go back to plain drawing. */
export function canDraw(): boolean {
  const trial = early ?? begin()
  early = null
  if (!trial) return false
  const { gl, program } = trial
  // A browser keeps about 16 such contexts. This one is given back once the GPU has time for it.
  setTimeout(() => gl.getExtension('WEBGL_lose_context')?.loseContext(), BUSY)
  return isTaken(gl, program)
}
