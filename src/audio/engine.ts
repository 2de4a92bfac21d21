import { warmUp } from './nodes'
import { settings } from './settings'

/** What the game plays on. */
interface Output {
  context: AudioContext
  /** Where every effect ends, and where the music does. */
  soundBus: GainNode
  musicBus: GainNode
}

interface Engine {
  output: Output | null
  /** Whether the player has touched the page: before that, browsers keep it silent. */
  unlocked: boolean
  /** A tap has just asked for sound, and the device is about to give it. */
  waking: Promise<void> | null
  /** Called when the device has taken the sound away, or has given it back. */
  stateChanged(): void
}

export const engine: Engine = { output: null, unlocked: false, waking: null, stateChanged() {} }

const MASTER = 0.9

/** Seconds that an effect waits for the tap that wakes the device. One that came later would belong to nothing. */
const PATIENCE = 0.5

/** Opens the way to the loudspeaker, once. The game also runs where there is none. */
export function openOutput(): Output | null {
  if (engine.output) return engine.output
  try {
    const context = new AudioContext()
    context.addEventListener('statechange', () => engine.stateChanged())
    const bus = (gain: number, to: AudioNode) => {
      const node = new GainNode(context, { gain })
      node.connect(to)
      return node
    }
    warmUp(context)
    const master = bus(MASTER, context.destination)
    engine.output = { context, soundBus: bus(settings.sfxVol, master), musicBus: bus(settings.musicVol, master) }
  } catch {
    // Silence.
  }
  return engine.output
}

/** Asks the device to play on. It may refuse, most often until the next tap. */
export async function resume(): Promise<void> {
  const context = engine.output?.context
  if (!context || context.state === 'running' || context.state === 'closed') return
  try {
    await context.resume()
  } catch {
    // The next tap asks again.
  }
}

/** The same for a tap, whose own sound waits until it can be heard. */
export function wake(): void {
  const waking = resume().then(() => {
    if (engine.waking === waking) engine.waking = null
  })
  engine.waking = waking
}

/**
 * Plays an effect now or never. The clock of a silenced device stands: whatever were placed on it would sound at once
 * when the device comes back.
 */
export function playNow(play: () => void): void {
  if (!engine.output || !engine.unlocked) return
  const { context } = engine.output
  if (context.state === 'running') {
    play()
    return
  }
  const asked = performance.now()
  engine.waking?.then(() => {
    if (context.state === 'running' && performance.now() - asked < 1000 * PATIENCE) play()
  })
}
