/*
 * Plays the game's sound on a clock and a device that the test controls, and looks at which sounds
 * were placed, when and at what pitch. A test opens a studio, makes the first touch, empties the
 * list of sounds and then lets time pass or takes the device away. Looking at the sounds also
 * removes them, so each look shows what came since the last one.
 */
import { afterEach, expect, test } from 'vitest'
import { combatBgm } from '../../src/audio/battle-tracks'
import { chance, closeGames } from '../harness'
import { openStudio, type Studio } from './studio'

afterEach(closeGames)

/** The player's first touch. */
async function begin(studio: Studio): Promise<void> {
  studio.window.dispatchEvent(new Event('touchstart'))
  // The device answers a request later, so its promise has to settle before time passes. The
  // second of music and the look after it clear the opening sounds out of the way.
  await settled()
  studio.pass(1)
  studio.heard()
}

/** Whatever the device was asked for has been answered. */
const settled = () => new Promise((done) => setTimeout(done))

test('nothing sounds before the first touch, and then the title does', async () => {
  const studio = await openStudio()
  studio.YT.sfx('click')
  studio.pass(1)
  // The click is gone for good and must not sound once the device wakes.
  expect(studio.heard()).toEqual([])
  studio.window.dispatchEvent(new Event('touchstart'))
  await settled()
  studio.pass(1)
  expect(studio.heard().length).toBeGreaterThan(10)
})

test('no late timer is heard, and a stall is not made up for', async () => {
  const studio = await openStudio()
  await begin(studio)
  const { audio, music } = studio.YT
  const { tempo = 0, root = 0 } = audio?.tracks.bunder_b ?? {}
  // The bass on the first beat of each bar.
  const bars = () => studio.heard().filter(({ hz }) => Math.abs(hz - root / 2) < 1e-3)
  music?.('bunder_b')
  // Forty rounds of 0.4 seconds make 16 on the audio clock, while the timers run for just 0.13 of
  // each. The beats must still be exactly a bar, four times the tempo, apart.
  for (let i = 0; i < 40; i++) {
    studio.stall(0.27)
    studio.pass(0.13)
  }
  const times = bars().map(({ at }) => at)
  expect(times.length).toBeGreaterThan(9)
  for (const [i, at] of times.slice(1).entries()) expect(at - (times[i] ?? 0)).toBeCloseTo(4 * tempo)

  // After a minute's stall one bar is played. Making up for the lost bars would place a whole row
  // of bass notes at once.
  studio.stall(60)
  studio.pass(4 * tempo)
  expect(bars().length).toBeLessThan(3)
})

test('a call silences the game, and the tap that ends the silence is heard', async () => {
  const studio = await openStudio()
  await begin(studio)
  const { YT, window } = studio
  // With the music off, whatever is heard must be a sound effect.
  YT.audio?.setMusic(false)
  studio.obeys = false
  studio.become('interrupted')
  await settled()
  // These nine are asked for while the device is silent; none may turn up later.
  for (let i = 0; i < 9; i++) YT.sfx('hit')

  // The button plays its sound, and keeps the tap to itself.
  const tap = async () => {
    const end = new Event('touchend', { bubbles: true, cancelable: true })
    window.document.querySelector('button')?.dispatchEvent(end)
    await settled()
    return studio.heard().map(({ hz }) => hz)
  }
  expect(await tap()).toEqual([])
  studio.obeys = true
  // One pitch, that of the button: neither the nine hits nor the tap that was refused are played
  // after all.
  expect(await tap()).toEqual([880])
})

test('what was to play during a call does not pile up behind it', async () => {
  const studio = await openStudio()
  await begin(studio)
  const { music } = studio.YT
  studio.obeys = false
  studio.become('interrupted')
  studio.pass(1)
  studio.heard()
  // The audio clock stands during the call while the timers go on, so each track has time to place
  // notes that would all fall on the same moment.
  for (const track of ['bsea_b', 'donghai', 'boss', 'donghai', 'sad'] as const) {
    music?.(track)
    studio.pass(5)
  }
  expect(studio.heard()).toEqual([])
  studio.become('running')
  studio.pass(1)
  // The bass of the last one, and no other.
  const bass = studio.heard().filter(({ hz }) => hz > 0 && hz < 150)
  expect(bass.map(({ hz }) => Math.round(hz))).toContain(110)
  expect(bass.length).toBeLessThan(6)
})

test('a hidden page has no music, whoever asks for it', async () => {
  const studio = await openStudio()
  await begin(studio)
  studio.show(false)
  studio.YT.music?.('sad')
  studio.become('suspended')
  // The device comes back while the page is still hidden, which must not start the music either.
  studio.become('running')
  studio.pass(5)
  expect(studio.heard()).toEqual([])
  studio.show(true)
  studio.pass(1)
  expect(studio.heard().length).toBeGreaterThan(3)
})

test('the switches are kept, and music begins anew', async () => {
  const studio = await openStudio({ vemo_audio: '{"musicOn":false,"sfxOn":true}' })
  await begin(studio)
  const { audio, music } = studio.YT
  music?.('sad')
  studio.pass(3)
  expect([audio?.isMusicOn(), audio?.isSfxOn(), studio.heard()]).toEqual([false, true, []])

  // No bell joins in by chance.
  studio.window.Math.random = () => 0.9
  const opening = () => {
    studio.pass(2)
    return studio.heard().map(({ hz }) => hz)
  }
  audio?.setMusic(true)
  const first = opening()
  // Switching on what is already on starts the piece from its beginning, hence the same notes.
  audio?.setMusic(true)
  expect(first.length).toBeGreaterThan(9)
  expect(opening()).toEqual(first)
  audio?.setSfx(false)
  studio.YT.sfx('click')
  expect(studio.heard()).toEqual([])
  audio?.save()
  expect(localStorage.getItem('lxy_audio')).toBe('{"musicOn":true,"sfxOn":false}')
})

test('a recipe may be as short as it likes', async () => {
  const studio = await openStudio()
  await begin(studio)
  studio.YT.audio?.setMusic(false)
  for (const recipe of [undefined, {}, { wave: 'sine' as const }]) studio.YT.sfxSpec?.(recipe)
  expect(studio.heard()).toEqual([])
  studio.YT.sfxSpec?.({ noise: { d: 1 }, pad: { f: 220, d: 1 } })
  // Noise counts as 0 hertz. Both begin together, and sorting leaves sounds of equal time in the
  // order in which they were placed.
  expect(studio.heard().map(({ hz }) => hz)).toEqual([0, 220])
})

test('every map has a calm and a fierce fight, and all share their bosses', () => {
  const tracks = (draw: number) =>
    chance(draw, () => [combatBgm('kunlun', 'normal'), combatBgm('difu', 'elite'), combatBgm('difu', 'boss')])
  // The draw picks the calm or the fierce track in a normal fight and one of two for a boss; an
  // elite fight gets the fierce one with either draw.
  expect(tracks(0.4)).toEqual(['bsky_a', 'bunder_b', 'boss'])
  expect(tracks(0.6)).toEqual(['bsky_b', 'bunder_b', 'boss2'])
})
