import { chance } from '../core'
import { accompany } from './accompaniment'
import { engine, openOutput } from './engine'
import { playBellAt, playFlute, playReed } from './instruments'
import type { MELODIES } from './melodies'
import { settings } from './settings'
import { frequencyOf, TRACKS, type TrackConfig } from './tracks'

/**
 * The music is played a little ahead: each pass places the notes of the next moments on the audio clock, which keeps the
 * rhythm however late the next pass comes. All times are seconds.
 */

export type TrackName = keyof typeof MELODIES

/** Between two passes, and how far ahead each of them plays. */
const PERIOD = 0.12
const AHEAD = 0.4

/** Until the first note of a track. */
const LEAD_IN = 0.1

/** Music that fell further behind doesn't catch up: it goes on a moment from now. */
const STALL = 0.5
const AFTER_STALL = 0.05

const BEATS_IN_BAR = 4

interface Playing {
  playing: boolean
  /** The last one asked for, even if the player wants no music. */
  track: TrackName | null
  cfg?: TrackConfig
  /** When the next eighth note is due on the audio clock. */
  nextTime: number
  /** The next pass; none while the page is hidden or the device silent. */
  timer: ReturnType<typeof setTimeout> | null
  /** Eighth notes since the track began. */
  subIdx: number
  /** Notes of the melody since then. */
  melPos: number
  /** Beats until the next one. */
  melBeat: number
}

const START = { timer: null, subIdx: 0, melPos: 0, melBeat: 0 }

let bgm: Playing = { playing: false, track: null, nextTime: 0, ...START }

/** Plays a track from its first note; the one that already plays goes on. A name that no track has gets the town's. */
export function music(name: TrackName): void {
  const output = engine.unlocked && openOutput()
  if (!output) return
  if (bgm.playing && bgm.track === name) return
  stopMusic()
  const nextTime = output.context.currentTime + LEAD_IN
  bgm = { playing: settings.musicOn, track: name, cfg: TRACKS[name] ?? TRACKS.city, nextTime, ...START }
  playAhead()
}

/** Notes that are already placed still ring. */
export function stopMusic(): void {
  bgm.playing = false
  pauseMusic()
}

/** Starts the last track anew. */
export function restartMusic(): void {
  const { track } = bgm
  stopMusic()
  if (track !== null) music(track)
}

/** Rests until `resumeMusic`. */
export function pauseMusic(): void {
  if (bgm.timer !== null) clearTimeout(bgm.timer)
  bgm.timer = null
}

/** Goes on where the music rested, if it plays at all. */
export function resumeMusic(): void {
  resyncMusicClock()
  if (bgm.timer === null) playAhead()
}

function playAhead(): void {
  bgm.timer = null
  const { output } = engine
  const { cfg, playing } = bgm
  if (!output || !cfg || !playing) return
  // A hidden page is silent until `resumeMusic`, and so is a device whose clock stands: the beginnings of all tracks that
  // are asked for during a call would sound at once after it.
  if (document.hidden || output.context.state !== 'running') return
  resyncMusicClock()
  const now = output.context.currentTime
  while (bgm.nextTime < now + AHEAD) {
    playStep(output.musicBus, bgm.nextTime - now, cfg)
    bgm.nextTime += cfg.tempo / 2
  }
  bgm.timer = setTimeout(playAhead, 1000 * PERIOD)
}

/** Leaves out what a stalled page has missed. The bar stays, and the melody goes on with its next note. */
function resyncMusicClock(): void {
  const now = engine.output?.context.currentTime ?? 0
  if (!bgm.playing || bgm.nextTime >= now - STALL) return
  bgm.nextTime = now + AFTER_STALL
  bgm.melBeat = 0
}

/** Plays what begins on one eighth note. */
function playStep(to: AudioNode, delay: number, cfg: TrackConfig): void {
  if (bgm.melBeat <= 0) sing(to, delay, cfg)
  bgm.melBeat -= 0.5
  const beat = bgm.subIdx / 2
  if (Number.isInteger(beat)) accompany(to, delay, cfg, Math.floor(beat / BEATS_IN_BAR), beat % BEATS_IN_BAR)
  bgm.subIdx++
}

/** The next note of the melody. */
function sing(to: AudioNode, delay: number, { root, tempo, lead, leadType, bell, melody }: TrackConfig): void {
  const note = melody[bgm.melPos % melody.length]
  if (!note) return
  const [degree, beats] = note
  bgm.melPos++
  bgm.melBeat = beats
  const frequency = frequencyOf(root, degree)
  const play = leadType === 'reed' ? playReed : playFlute
  play(to, delay, frequency, 0.92 * beats * tempo, lead)
  if (bell && chance(0.2)) playBellAt(to, delay, 2 * frequency, 0.5 * lead)
}
