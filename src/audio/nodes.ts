/**
 * The parts of which every voice is made. Each plays into what it is given from the start, and the browser takes it away
 * once its source has stopped. Times are seconds on the audio clock, frequencies hertz.
 */

/** Exponential curves never reach zero: this is as good as silent. */
const SILENCE = 0.0001

/** A level that rises from silence to its peak, stays there until `hold` if that is given, and fades away. */
export function swell(
  to: AudioNode,
  at: number,
  attack: number,
  peak: number,
  length: number,
  hold?: number,
): GainNode {
  const node = new GainNode(to.context, { gain: 0 })
  node.gain.setValueAtTime(SILENCE, at)
  node.gain.linearRampToValueAtTime(peak, at + attack)
  if (hold !== undefined) node.gain.setValueAtTime(peak, at + hold)
  node.gain.exponentialRampToValueAtTime(SILENCE, at + length)
  node.connect(to)
  return node
}

/** A level that begins at its peak, as that of something struck. */
export function strike(to: AudioNode, at: number, peak: number, length: number): GainNode {
  const node = new GainNode(to.context, { gain: 0 })
  node.gain.setValueAtTime(peak, at)
  node.gain.exponentialRampToValueAtTime(SILENCE, at + length)
  node.connect(to)
  return node
}

export function filter(to: AudioNode, type: BiquadFilterType, frequency: number, Q = 1): BiquadFilterNode {
  const node = new BiquadFilterNode(to.context, { type, frequency, Q })
  node.connect(to)
  return node
}

/** A frequency that slides from one value to another. */
export function glide(param: AudioParam, at: number, from: number, to: number, length: number): void {
  param.setValueAtTime(from, at)
  param.exponentialRampToValueAtTime(to, at + length)
}

export function wave(to: AudioNode, type: OscillatorType, frequency: number, at: number, end: number): OscillatorNode {
  const node = new OscillatorNode(to.context, { type, frequency })
  node.connect(to)
  node.start(at)
  node.stop(end)
  return node
}

/** Lets the pitch of waves tremble by `depth` hertz to both sides. */
export function vibrato(waves: OscillatorNode[], rate: number, depth: number, at: number, end: number): void {
  const [first] = waves
  if (!first) return
  const sway = new GainNode(first.context, { gain: depth })
  for (const { frequency } of waves) sway.connect(frequency)
  wave(sway, 'sine', rate, at, end)
}

/** One second of white noise, from which all of it comes. */
let noise: AudioBuffer | undefined

function noiseOf({ sampleRate }: BaseAudioContext): AudioBuffer {
  if (noise) return noise
  noise = new AudioBuffer({ length: sampleRate, sampleRate })
  const samples = noise.getChannelData(0)
  for (let i = 0; i < samples.length; i++) samples[i] = 2 * Math.random() - 1
  return noise
}

export function hiss(to: AudioNode, at: number, end: number): void {
  const node = new AudioBufferSourceNode(to.context, { buffer: noiseOf(to.context), loop: true })
  node.connect(to)
  node.start(at)
  node.stop(end)
}

/**
 * The first wave of each kind, and the first noise, take many times as long as all others. Whoever calls this early saves
 * the first blow of a battle from a late frame.
 */
export function warmUp(context: BaseAudioContext): void {
  for (const type of ['sine', 'triangle', 'square', 'sawtooth'] as const) new OscillatorNode(context, { type })
  noiseOf(context)
}
