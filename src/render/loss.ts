import { emit } from '../core'

declare module '../core/events' {
  interface GameEvents {
    /** The GPU was taken from a canvas and doesn't come back. */
    'gpu:gone': HTMLCanvasElement
  }
}

/** How long a lost GPU may stay away while the page is shown, in milliseconds. */
const PATIENCE = 5000

/** Phones take the GPU from a page and give it back later. Whatever is drawn meanwhile shows nothing. */
export function watchForLoss(canvas: HTMLCanvasElement, onReturn: () => void): void {
  let isLost = false
  let timer: ReturnType<typeof setTimeout> | undefined

  /** A hidden page gets its GPU back some time after it is shown: the wait begins anew then. */
  function wait(): void {
    clearTimeout(timer)
    if (!document.hidden) timer = setTimeout(giveUp, PATIENCE)
  }

  function giveUp(): void {
    end()
    emit('gpu:gone', canvas)
  }

  function end(): void {
    isLost = false
    clearTimeout(timer)
    document.removeEventListener('visibilitychange', wait)
    canvas.style.opacity = ''
  }

  canvas.addEventListener('webglcontextlost', (event) => {
    // Without this the browser never gives it back.
    event.preventDefault()
    isLost = true
    // Without a GPU, some browsers show a glaring white. Taps still count.
    canvas.style.opacity = '0'
    document.addEventListener('visibilitychange', wait)
    wait()
  })
  canvas.addEventListener('webglcontextrestored', () => {
    if (!isLost) return
    end()
    onReturn()
  })
}
