/** Puts a program to use, without waiting for the GPU. What it reads for each corner gets its places in this order. */
export function useProgram(
  gl: WebGLRenderingContext,
  vertex: string,
  fragment: string,
  names: readonly string[],
): WebGLProgram {
  const program = gl.createProgram()
  for (const [type, source] of [
    [gl.VERTEX_SHADER, vertex],
    [gl.FRAGMENT_SHADER, fragment],
  ] as const) {
    const shader = gl.createShader(type)
    // A lost context makes none.
    if (!shader) continue
    gl.shaderSource(shader, source)
    gl.compileShader(shader)
    gl.attachShader(program, shader)
  }
  for (const [place, name] of names.entries()) gl.bindAttribLocation(program, place, name)
  gl.linkProgram(program)
  gl.useProgram(program)
  return program
}

/** Whether the GPU has taken the program. If not, the console tells why. */
export function isTaken(gl: WebGLRenderingContext, program: WebGLProgram): boolean {
  for (const shader of gl.getAttachedShaders(program) ?? []) {
    if (gl.getShaderParameter(shader, gl.COMPILE_STATUS)) continue
    console.error('[GLBackend] shader compile failed:', gl.getShaderInfoLog(shader))
    return false
  }
  if (gl.getProgramParameter(program, gl.LINK_STATUS)) return true
  console.error('[GLBackend] program link failed:', gl.getProgramInfoLog(program))
  return false
}
