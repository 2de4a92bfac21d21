// All checks of the project: first those that only read, side by side, then the tests in a browser.
import { spawn } from 'node:child_process'
import { fileURLToPath } from 'node:url'
import { ensureBrowser } from './browser.mjs'

const root = fileURLToPath(new URL('..', import.meta.url))

/** A terminal shows colours, a log doesn't. */
const env = { ...process.env, [process.stdout.isTTY ? 'FORCE_COLOR' : 'NO_COLOR']: '1' }

/** Runs a command and shows what it printed once it has ended; whether it succeeded. */
function run(title, command, ...args) {
  return new Promise((done) => {
    const start = performance.now()
    const child = spawn(command, args, { cwd: root, env, shell: process.platform === 'win32' })
    const output = []
    child.stdout.on('data', (data) => output.push(data))
    child.stderr.on('data', (data) => output.push(data))
    child.on('close', (code) => {
      const seconds = ((performance.now() - start) / 1000).toFixed(1)
      console.log(`${code === 0 ? '✓' : '✗'} ${title} (${seconds} s)`)
      if (code !== 0 || title === 'tests') process.stdout.write(Buffer.concat(output))
      done(code === 0)
    })
  })
}

const bin = (name) => `${root}/node_modules/.bin/${name}`

const read = await Promise.all([
  run('types', bin('tsc')),
  run('lint and format', bin('biome'), 'check', '--error-on-warnings'),
  run('glyphs of the shipped face', 'node', 'tools/font.mjs', '--check'),
])
ensureBrowser()
const tested = await run('tests', bin('vitest'), 'run', ...process.argv.slice(2))
process.exit(read.every(Boolean) && tested ? 0 : 1)
