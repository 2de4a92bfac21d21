import { type GameWindow, holdGame } from '../harness'

interface Sound {
  /** Seconds on the audio clock. */
  at: number
  /** Of the wave; 0 for noise. */
  hz: number
}

export interface Studio {
  YT: GameWindow['YT']
  window: GameWindow
  /** Every sound that was placed since the last look, in the order in which they begin. */
  heard(): Sound[]
  /** Seconds pass, for the game's timers and on the audio clock, which stands while the device is silent. */
  pass(seconds: number): void
  /** The clock runs on while the page can do nothing. */
  stall(seconds: number): void
  /** The device takes the sound away or gives it back. */
  become(state: AudioContextState): void
  /** Whether the device obeys when the game asks for sound. */
  obeys: boolean
  show(isShown: boolean): void
}

/** A game whose loudspeaker and clock are the test's. */
export async function openStudio(stored: Record<string, string> = {}): Promise<Studio> {
  const sounds: Sound[] = []
  let state: AudioContextState = 'suspended'
  let clock = 0
  let output: BaseAudioContext | undefined
  const before = (window: GameWindow) => {
    window.AudioContext = class extends window.OfflineAudioContext {
      constructor() {
        super(1, 1, 44100)
        output = this
      }
      override get currentTime() {
        return clock
      }
      override get state() {
        return state
      }
      override async resume() {
        // A device takes its time.
        await null
        if (!studio.obeys) throw new Error('not now')
        studio.become('running')
      }
    } as unknown as typeof AudioContext
    const { prototype } = window.AudioScheduledSourceNode
    const { start } = prototype
    prototype.start = function (this: AudioScheduledSourceNode, at = 0) {
      sounds.push({ at, hz: this instanceof window.OscillatorNode ? this.frequency.value : 0 })
      start.call(this, at)
    }
    window.AudioBufferSourceNode.prototype.start = prototype.start
  }
  const game = await holdGame({ stored, before })
  const studio: Studio = {
    YT: game.YT,
    window: game.window,
    obeys: true,
    heard: () => sounds.splice(0).sort((a, b) => a.at - b.at),
    pass(seconds) {
      for (let ms = 0; ms < 1000 * seconds; ms += 10) {
        if (state === 'running') clock += 0.01
        game.wait(10)
      }
    },
    stall(seconds) {
      clock += seconds
    },
    become(next) {
      if (state === next) return
      state = next
      output?.dispatchEvent(new Event('statechange'))
    },
    show(isShown) {
      Object.defineProperty(game.window.document, 'hidden', { configurable: true, value: !isShown })
      game.window.document.dispatchEvent(new Event('visibilitychange'))
    },
  }
  return studio
}
