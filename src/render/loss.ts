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
    // A hidden page gets its GPU back once it is shown.
    if (document.hidden) wait()
    else emit('gpu:gone', canvas)
  }

  function wait(): void {
    timer = setTimeout(giveUp, PATIENCE)
  }

  canvas.addEventListener('webglcontextlost', (event) => {
    // Without this the browser never gives it back.
    event.preventDefault()
    isLost = true
    clearTimeout(timer)
    wait()
  })
  canvas.addEventListener('webglcontextrestored', () => {
    clearTimeout(timer)
    if (isLost) onReturn()
    isLost = false
  })
}
