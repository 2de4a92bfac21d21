import { playBassAt, playBellAt, playDrumAt, playPadAt, playPluckAt, playWoodAt } from './instruments'
import { frequencyOf, type TrackConfig } from './tracks'

/** What the plucked strings run through on every beat, in even and in odd bars. */
const LOW_RUN = [0, 2, 4, 5]
const HIGH_RUN = [4, 5, 7, 9]

/** The triad on the root, an octave below the melody: two bars rest on it. */
const CHORD = [-5, -3, -2]

/** Plays what surrounds the melody on one beat: `beat` counts from 0 to 3 in each bar. */
export function accompany(to: AudioNode, delay: number, track: TrackConfig, bar: number, beat: number): void {
  const { root, tempo } = track
  const isFirst = beat === 0 && bar % 2 === 0
  const isStrong = beat % 2 === 0
  if (track.arp) {
    const sixteenth = tempo / 4
    for (const [i, degree] of (bar % 2 ? HIGH_RUN : LOW_RUN).entries()) {
      playPluckAt(to, delay + i * sixteenth, frequencyOf(root, degree), 0.92 * sixteenth, track.arpVel)
    }
  }
  if (isStrong) playBassAt(to, delay, frequencyOf(root, beat === 0 ? -5 : -2), 1.6 * tempo, 0.2)
  if (track.drums) playDrumAt(to, delay, isStrong ? 'taiko' : 'cym')
  if (track.bell && isFirst) playBellAt(to, delay, frequencyOf(root, 12), 0.05)
  if (track.wood && !isStrong) playWoodAt(to, delay)
  if (track.pad && isFirst) {
    const chord = CHORD.map((degree) => frequencyOf(root, degree))
    playPadAt(to, delay, chord, 7 * tempo)
  }
}
