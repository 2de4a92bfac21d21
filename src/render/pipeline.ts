import { QUAD_BYTES } from './quads'

const VERTEX = `
attribute vec2 aPos;
attribute vec2 aUV;
attribute vec4 aTint;
uniform vec2 uRes;
varying vec2 vUV;
varying vec4 vTint;
void main() {
  gl_Position = vec4(2.0 * aPos.x / uRes.x - 1.0, 1.0 - 2.0 * aPos.y / uRes.y, 0.0, 1.0);
  vUV = aUV;
  vTint = aTint;
}`

/** Half precision can't tell the pixels of a large sheet apart. */
const FRAGMENT = `
#ifdef GL_FRAGMENT_PRECISION_HIGH
precision highp float;
#else
precision mediump float;
#endif
uniform sampler2D uTex;
varying vec2 vUV;
varying vec4 vTint;
void main() {
  gl_FragColor = texture2D(uTex, vUV) * vTint;
}`

export type Resize = (w: number, h: number) => void

/** Readies a context for quads. Null, with a message, when the GPU doesn't take the program. */
export function openPipeline(gl: WebGLRenderingContext): Resize | null {
  const program = link(gl)
  if (!program) return null
  gl.useProgram(program)

  gl.bindBuffer(gl.ARRAY_BUFFER, gl.createBuffer())
  gl.bufferData(gl.ARRAY_BUFFER, QUAD_BYTES.all, gl.DYNAMIC_DRAW)
  let offset = 0
  for (const [name, floats] of [
    ['aPos', 2],
    ['aUV', 2],
    ['aTint', 4],
  ] as const) {
    const at = gl.getAttribLocation(program, name)
    gl.enableVertexAttribArray(at)
    gl.vertexAttribPointer(at, floats, gl.FLOAT, false, QUAD_BYTES.vertex, offset)
    offset += 4 * floats
  }
  gl.uniform1i(gl.getUniformLocation(program, 'uTex'), 0)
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
