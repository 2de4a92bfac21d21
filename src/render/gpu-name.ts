/** How the GPU names itself; empty when it doesn't tell. */
export function gpuName(gl: WebGLRenderingContext): string {
  const known = gl.getExtension('WEBGL_debug_renderer_info')
  const name: unknown = gl.getParameter(known ? known.UNMASKED_RENDERER_WEBGL : gl.RENDERER)
  return typeof name === 'string' ? name : ''
}
