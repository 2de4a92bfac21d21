export interface HeldTime {
  /** Shows one frame, so many milliseconds after the one before. */
  frame(ms?: number): void
  /** Lets the timers run that are due in the next milliseconds. */
  wait(ms: number): void
}

/** From now on a window's frames and timers run only when they are told to, and as fast as they can. */
export function holdTime(window: Window): HeldTime {
  const frames: FrameRequestCallback[] = []
  const timers = new Map<number, { at: number; call: () => void }>()
  let [clock, lastTimer, shown] = [0, 0, 1e6]
  Object.assign(window, {
    requestAnimationFrame: (call: FrameRequestCallback) => frames.push(call),
    setTimeout: (call: () => void, ms = 0) => {
      timers.set(++lastTimer, { at: clock + ms, call })
      return lastTimer
    },
    clearTimeout: (id: number) => timers.delete(id),
  })
  return {
    frame(ms = 20) {
      shown += ms
      for (const call of frames.splice(0)) call(shown)
    },
    wait(ms) {
      const end = clock + ms
      for (;;) {
        const due = [...timers].filter(([, timer]) => timer.at <= end).sort(([, a], [, b]) => a.at - b.at)[0]
        if (!due) break
        const [id, timer] = due
        timers.delete(id)
        clock = timer.at
        timer.call()
      }
      clock = end
    },
  }
}
