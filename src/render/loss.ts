import { emit } from '../core'

declare module '../core/events' {
  interface GameEvents {
    /** The GPU was taken from a canvas and doesn't come back. */
    'gpu:gone': HTMLCanvasElement
  }
}

/** How long a lost GPU may stay away, in milliseconds. */
const PATIENCE = 5000

/** Phones take the GPU from a page and give it back later. Whatever is drawn meanwhile shows nothing. */
export function watchForLoss(canvas: HTMLCanvasElement, onReturn: () => void): void {
  let isLost = false
  let timer: ReturnType<typeof setTimeout> | undefined

  function giveUp(): void {
    if (!isLost) return
    // A hidden page gets its GPU back some time after it is shown.
    if (document.hidden) document.addEventListener('visibilitychange', wait, { once: true })
    else emit('gpu:gone', canvas)
  }

  function wait(): void {
    clearTimeout(timer)
    timer = setTimeout(giveUp, PATIENCE)
  }

  canvas.addEventListener('webglcontextlost', (event) => {
    // Without this the browser never gives it back.
    event.preventDefault()
    isLost = true
    wait()
  })
  canvas.addEventListener('webglcontextrestored', () => {
    clearTimeout(timer)
    if (isLost) onReturn()
    isLost = false
  })
}
