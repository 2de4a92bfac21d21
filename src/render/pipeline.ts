import { CORNERS, QUAD_BYTES, SHEETS_PER_RUN } from './quads'

const VERTEX = `
attribute vec2 aPos;
attribute vec2 aUV;
attribute float aSheet;
attribute vec4 aTint;
uniform vec2 uRes;
varying vec2 vUV;
varying float vSheet;
varying vec4 vTint;
void main() {
  gl_Position = vec4(2.0 * aPos.x / uRes.x - 1.0, 1.0 - 2.0 * aPos.y / uRes.y, 0.0, 1.0);
  vUV = aUV;
  vSheet = aSheet;
  vTint = aTint;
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
void main() {
  vec4 texel;
  if (vSheet < 0.5) texel = texture2D(uTex[0], vUV);
  else if (vSheet < 1.5) texel = texture2D(uTex[1], vUV);
  else if (vSheet < 2.5) texel = texture2D(uTex[2], vUV);
  else texel = texture2D(uTex[3], vUV);
  gl_FragColor = texel * vTint;
}`

export type Resize = (w: number, h: number) => void

/** Readies a context for quads. Null, with a message, when the GPU doesn't take the program. */
export function openPipeline(gl: WebGLRenderingContext): Resize | null {
  const program = link(gl)
  if (!program) return null
  gl.useProgram(program)

  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer())
  gl.bufferData(gl.ARRAY_BUFFER, QUAD_BYTES.all, gl.DYNAMIC_DRAW)
  gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, gl.createBuffer())
  gl.bufferData(gl.ELEMENT_ARRAY_BUFFER, CORNERS, gl.STATIC_DRAW)
  for (const [name, count, type, offset] of [
    ['aPos', 2, gl.FLOAT, 0],
    ['aUV', 2, gl.FLOAT, 8],
    ['aSheet', 1, gl.FLOAT, 16],
    ['aTint', 4, gl.UNSIGNED_BYTE, 20],
  ] as const) {
    const at = gl.getAttribLocation(program, name)
    gl.enableVertexAttribArray(at)
    gl.vertexAttribPointer(at, count, type, type === gl.UNSIGNED_BYTE, QUAD_BYTES.vertex, offset)
  }
  gl.uniform1iv(gl.getUniformLocation(program, 'uTex'), [...Array(SHEETS_PER_RUN).keys()])
  gl.activeTexture(gl.TEXTURE0 + SHEETS_PER_RUN)
  gl.enable(gl.BLEND)
  gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
  gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false)

  const size = gl.getUniformLocation(program, 'uRes')
  return (w, h) => {
    gl.viewport(0, 0, w, h)
    gl.uniform2f(size, w, h)
  }
}

function link(gl: WebGLRenderingContext): WebGLProgram | null {
  const program = gl.createProgram()
  const shaders = [compile(gl, gl.VERTEX_SHADER, VERTEX), compile(gl, gl.FRAGMENT_SHADER, FRAGMENT)]
  for (const shader of shaders) {
    if (!shader) return null
    gl.attachShader(program, shader)
  }
  gl.linkProgram(program)
  if (gl.getProgramParameter(program, gl.LINK_STATUS)) return program
  console.error('[GLBackend] program link failed:', gl.getProgramInfoLog(program))
  return null
}

function compile(gl: WebGLRenderingContext, type: GLenum, source: string): WebGLShader | null {
  const shader = gl.createShader(type)
  if (!shader) return null
  gl.shaderSource(shader, source)
  gl.compileShader(shader)
  if (gl.getShaderParameter(shader, gl.COMPILE_STATUS)) return shader
  console.error('[GLBackend] shader compile failed:', gl.getShaderInfoLog(shader))
  return null
}
