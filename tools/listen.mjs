// Writes what the game plays to WAV files, and measures it. The game's own code plays, only faster than it could be heard.
//   npm run listen -- title             a minute of a track: sounds/title.wav
//   npm run listen -- city field 20     20 seconds of each
//   npm run listen -- tracks            all of them
//   npm run listen -- effects           every sound effect; `skills` are those of the skills
//   npm run listen -- hit crit ljyj     some of them
import { mkdirSync, writeFileSync } from 'node:fs'
import { openPage } from './game-page.mjs'

const RATE = 44100
/** What is softer than this counts as silence. */
const AUDIBLE = 0.001

/** The names of everything that can be played. */
async function listSounds() {
  await import('/src/audio/index.ts')
  await import('/src/data/index.ts')
  const { audio, DATA } = YT
  return { tracks: Object.keys(audio.tracks), effects: audio.sfxNames, skills: Object.keys(DATA.SKILL_FX) }
}

/** Plays one of them into a recording, which comes back as base64 of 32-bit samples. */
async function record({ kind, name, seconds, rate }) {
  const { engine } = await import('/src/audio/engine.ts')
  let studio
  let nextPass
  window.AudioContext = class extends OfflineAudioContext {
    constructor() {
      super(1, seconds * rate, rate)
      studio = this
    }
    get state() {
      return 'running'
    }
  }
  window.setTimeout = (pass) => {
    nextPass = pass
    return 1
  }
  engine.output = null
  YT.audio.unlock()
  if (kind === 'tracks') YT.music(name)
  else if (kind === 'effects') YT.sfx(name)
  else YT.sfxSpec(YT.DATA.SKILL_FX[name].sfx)

  // The recording halts wherever the game's timer would have rung.
  for (let time = 0.12; nextPass && time < seconds; time += 0.12) {
    studio.suspend(time).then(() => {
      nextPass()
      studio.resume()
    })
  }
  const samples = (await studio.startRendering()).getChannelData(0)
  YT.stopMusic()
  const reader = new FileReader()
  reader.readAsDataURL(new Blob([samples]))
  await new Promise((done) => {
    reader.onload = done
  })
  return reader.result.split(',')[1]
}

function wav(samples) {
  const file = Buffer.alloc(44 + 2 * samples.length)
  file.write('RIFF')
  file.writeUInt32LE(file.length - 8, 4)
  file.write('WAVEfmt ', 8)
  file.writeUInt32LE(16, 16)
  // Whole numbers, one channel.
  file.writeUInt16LE(1, 20)
  file.writeUInt16LE(1, 22)
  file.writeUInt32LE(RATE, 24)
  file.writeUInt32LE(2 * RATE, 28)
  file.writeUInt16LE(2, 32)
  file.writeUInt16LE(16, 34)
  file.write('data', 36)
  file.writeUInt32LE(2 * samples.length, 40)
  samples.forEach((v, i) => {
    file.writeInt16LE(Math.round(32767 * Math.max(-1, Math.min(1, v))), 44 + 2 * i)
  })
  return file
}

const decibels = (level) => (20 * Math.log10(level)).toFixed(1).padStart(6)
const time = (samples) => (samples / RATE).toFixed(2).padStart(6)

function measure(samples) {
  const first = samples.findIndex((v) => Math.abs(v) > AUDIBLE)
  if (first < 0) return 'silent'
  const heard = samples.subarray(first, samples.findLastIndex((v) => Math.abs(v) > AUDIBLE) + 1)
  const peak = heard.reduce((most, v) => Math.max(most, Math.abs(v)), 0)
  const power = heard.reduce((sum, v) => sum + v * v, 0) / heard.length
  const clipped = samples.reduce((count, v) => count + (Math.abs(v) > 1 ? 1 : 0), 0)
  return [
    `${time(heard.length)} s`,
    `peak ${decibels(peak)} dB`,
    `loudness ${decibels(Math.sqrt(power))} dB`,
    `silence ${time(first)} s before, ${time(samples.length - first - heard.length)} s after`,
    `${clipped} clipped`,
  ].join('  ')
}

const told = process.argv.slice(2)
const length = Number(told.find((word) => Number(word) > 0) ?? 60)
const { page, url, close } = await openPage()
// A page without the game: it would play its own music.
await page.route(`${url}studio`, (route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }))
await page.goto(`${url}studio`)
const sounds = await page.evaluate(listSounds)
const all = Object.entries(sounds).flatMap(([kind, names]) => names.map((name) => ({ kind, name })))
const wanted = all.filter(({ kind, name }) => told.includes(kind) || told.includes(name))
const known = new Set([...wanted.flatMap(({ kind, name }) => [kind, name]), String(length)])
const unknown = told.filter((word) => !known.has(word))
if (unknown.length || !wanted.length) {
  console.error(`Not known: ${unknown.join(', ')}. The tracks are ${sounds.tracks.join(', ')}.`)
  process.exitCode = 1
}
mkdirSync('sounds', { recursive: true })
for (const { kind, name } of wanted) {
  const seconds = kind === 'tracks' ? length : 2
  const bytes = Buffer.from(await page.evaluate(record, { kind, name, seconds, rate: RATE }), 'base64')
  const samples = new Float32Array(bytes.buffer.slice(bytes.byteOffset, bytes.byteOffset + bytes.length))
  writeFileSync(`sounds/${name}.wav`, wav(samples))
  console.log(`${name.padEnd(12)} ${measure(samples)}`)
}
await close()
