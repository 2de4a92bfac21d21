/*
 * Offers two ways of drawing test frames through WebGL. Both get a function from openQuads(), fill
 * its texture with upload() and hand it corners made by quad(): one uploads a whole new picture at
 * every frame, the other its atlas just once. upload() writes to whichever texture is bound, so
 * openQuads() has to run first.
 */
import { canvas, context, H, W } from '../../core'
import { useProgram } from '../program'
import { atlas, type Drawing, sceneOn, sprites } from './scene'

/**
 * W and H have to be even: half of 5 would give 2.5.0, which GLSL can't read.
 */
const VERTEX = `
attribute vec4 aCorner;
varying vec2 vUV;
void main() {
  gl_Position = vec4(aCorner.x / ${W / 2}.0 - 1.0, 1.0 - aCorner.y / ${H / 2}.0, 0.0, 1.0);
  vUV = aCorner.zw;
}`

const FRAGMENT = `
precision mediump float;
uniform sampler2D uTex;
varying vec2 vUV;
void main() {
  gl_FragColor = texture2D(uTex, vUV);
}`

export function requestGPU(of: HTMLCanvasElement): WebGLRenderingContext | null {
  try {
    return of.getContext('webgl', { alpha: false, antialias: true })
  } catch {
    return null
  }
}

/** Draws each frame in plain 2D, and has the GPU show it as one picture. */
export function forwarded(gl: WebGLRenderingContext): Drawing {
  const frame = canvas(W, H)
  const draw = sceneOn(context(frame))
  const show = openQuads(gl)
  const corners = new Float32Array(quad(0, 0, W, H, 0, 1))
  return (t) => {
    draw(t)
    upload(gl, frame)
    show(corners)
  }
}

/** Has the GPU draw every sprite by itself. */
export function native(gl: WebGLRenderingContext): Drawing {
  const show = openQuads(gl)
  upload(gl, atlas())
  // Cell 2 spans 0.5 to 0.75 of the atlas's width.
  const corners = new Float32Array(
    sprites.flatMap(({ x, y, size, cell }) => quad(x, y, size, size, cell / 4, (cell + 1) / 4)),
  )
  return () => show(corners)
}

/** Two triangles over a rectangle: each corner's place on the canvas and in the texture. */
function quad(x: number, y: number, w: number, h: number, u0: number, u1: number): number[] {
  const [a, b, c, d] = [
    [x, y, u0, 0],
    [x + w, y, u1, 0],
    [x + w, y + h, u1, 1],
    [x, y + h, u0, 1],
  ] as const
  return [a, b, c, a, c, d].flat()
}

function upload(gl: WebGLRenderingContext, picture: HTMLCanvasElement): void {
  gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture)
}

/** Readies a context; what comes back uploads corners and draws them. */
function openQuads(gl: WebGLRenderingContext): (corners: Float32Array) => void {
  useProgram(gl, VERTEX, FRAGMENT, ['aCorner'])
  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer())
  gl.enableVertexAttribArray(0)
  // Four floats of 4 bytes make 16 for each corner. The pointer keeps to the buffer bound here,
  // which later uploads refill.
  gl.vertexAttribPointer(0, 4, gl.FLOAT, false, 16, 0)

  const texture = gl.createTexture()
  gl.bindTexture(gl.TEXTURE_2D, texture)
  // The default minifying filter needs mipmaps; without them the texture would read as black.
  for (const filter of [gl.TEXTURE_MIN_FILTER, gl.TEXTURE_MAG_FILTER])
    gl.texParameteri(gl.TEXTURE_2D, filter, gl.LINEAR)
  // WebGL 1 can't repeat a texture whose sides aren't powers of two.
  for (const wrap of [gl.TEXTURE_WRAP_S, gl.TEXTURE_WRAP_T]) gl.texParameteri(gl.TEXTURE_2D, wrap, gl.CLAMP_TO_EDGE)
  return (corners) => {
    gl.viewport(0, 0, W, H)
    gl.bindTexture(gl.TEXTURE_2D, texture)
    gl.bufferData(gl.ARRAY_BUFFER, corners, gl.DYNAMIC_DRAW)
    // A quad has 24 numbers, thus 6 corners.
    gl.drawArrays(gl.TRIANGLES, 0, corners.length / 4)
  }
}
