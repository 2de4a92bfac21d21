import type { GameWindow } from '../harness'

/** Takes the GPU from a game. What it returns gives it back. */
export async function loseGpu({ document }: GameWindow): Promise<() => Promise<void>> {
  const canvas = document.querySelector<HTMLCanvasElement>('#game')
  const gpu = canvas?.getContext('webgl2')?.getExtension('WEBGL_lose_context')
  if (!canvas || !gpu) throw new Error('the GPU draws nothing')
  const happens = (event: string) =>
    new Promise<void>((done) => canvas.addEventListener(event, () => done(), { once: true }))
  const lost = happens('webglcontextlost')
  gpu.loseContext()
  await lost
  // Until the event is over, the browser gives nothing back.
  await new Promise((over) => setTimeout(over))
  return () => {
    const restored = happens('webglcontextrestored')
    gpu.restoreContext()
    return restored
  }
}
