import { useProgram } from './program'
import { cornersOfAll, QUAD_BYTES, SHEETS_PER_RUN } from './quads'
import { SHARED_SIDE } from './sheets'

const VERTEX = `
attribute vec2 aPos;
attribute vec2 aUV;
attribute float aSheet;
attribute vec4 aTint;
attribute vec4 aPart;
uniform vec2 uRes;
varying vec2 vUV;
varying float vSheet;
varying vec4 vTint;
varying vec4 vPart;
void main() {
  gl_Position = vec4(2.0 * aPos.x / uRes.x - 1.0, 1.0 - 2.0 * aPos.y / uRes.y, 0.0, 1.0);
  vUV = aUV;
  vSheet = aSheet;
  vTint = aTint;
  // A part that ends before it begins has no end. Only a shared sheet has other parts.
  vPart = aPart.x > aPart.z ? vec4(-1e4, -1e4, 1e4, 1e4) : aPart / ${2 * SHARED_SIDE}.0;
}`

/** Half precision can't tell the pixels of a large sheet apart. */
const FRAGMENT = `
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif
uniform sampler2D uTex[${SHEETS_PER_RUN}];
varying vec2 vUV;
varying float vSheet;
varying vec4 vTint;
varying vec4 vPart;
void main() {
  vec2 at = clamp(vUV, vPart.xy, vPart.zw);
  vec4 texel;
  if (vSheet < 0.5) texel = texture2D(uTex[0], at);
  else if (vSheet < 1.5) texel = texture2D(uTex[1], at);
  else if (vSheet < 2.5) texel = texture2D(uTex[2], at);
  else texel = texture2D(uTex[3], at);
  gl_FragColor = texel * vTint;
}`

/** What the GPU reads for each corner of a quad, in this order: the name, how many numbers, their type, and their first byte. */
const CORNER = [
  ['aPos', 2, 'FLOAT', 0],
  ['aUV', 2, 'FLOAT', 8],
  ['aSheet', 1, 'FLOAT', 16],
  ['aTint', 4, 'UNSIGNED_BYTE', 20],
  ['aPart', 4, 'UNSIGNED_SHORT', 24],
] as const

/** Readies a context for quads, without waiting for the GPU. */
export function preparePipeline(gl: WebGLRenderingContext): WebGLProgram {
  const names = CORNER.map(([name]) => name)
  const program = useProgram(gl, VERTEX, FRAGMENT, names)
  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer())
  gl.bufferData(gl.ARRAY_BUFFER, QUAD_BYTES.all, gl.DYNAMIC_DRAW)
  gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer())
  gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, cornersOfAll(), gl.STATIC_DRAW)
  for (const [place, [, count, type, offset]] of CORNER.entries()) {
    gl.enableVertexAttribArray(place)
    gl.vertexAttribPointer(place, count, gl[type], type === 'UNSIGNED_BYTE', QUAD_BYTES.vertex, offset)
  }
  gl.enable(gl.BLEND)
  gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
  gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false)
  return program
}

export type Resize = (w: number, h: number) => void

/** Readies a context for quads on a canvas of any size. */
export function openPipeline(gl: WebGLRenderingContext): Resize {
  const program = preparePipeline(gl)
  gl.uniform1iv(gl.getUniformLocation(program, 'uTex'), [...Array(SHEETS_PER_RUN).keys()])
  gl.activeTexture(gl.TEXTURE0 + SHEETS_PER_RUN)
  const size = gl.getUniformLocation(program, 'uRes')
  return (w, h) => {
    gl.viewport(0, 0, w, h)
    gl.uniform2f(size, w, h)
  }
}
