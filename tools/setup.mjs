// Installs the locked packages when they are missing or not the ones that package-lock.json names.
import { spawnSync } from 'node:child_process'
import { createHash } from 'node:crypto'
import { readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'

/**
 * The address points at tools/setup.mjs, so '..' is the folder above tools, whatever folder the
 * script is started from.
 */
const root = fileURLToPath(new URL('..', import.meta.url))
const stamp = `${root}/node_modules/.locked`
const locked = createHash('sha256')
  .update(readFileSync(`${root}/package-lock.json`))
  .digest('hex')

if (read(stamp) !== locked) {
  console.log('Installing the packages …')
  const { status } = spawnSync('npm', ['ci', '--no-audit', '--no-fund', '--loglevel=error'], {
    cwd: root,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  // The status is null when a signal ended npm or it could not start, hence the 1. Leaving here
  // keeps the stamp unwritten, so the next run installs again.
  if (status !== 0) process.exit(status ?? 1)
  // npm ci deletes node_modules first, and an old stamp with it, so this has to come last.
  writeFileSync(stamp, locked)
}

function read(file) {
  try {
    return readFileSync(file, 'utf8')
  } catch {
    return ''
  }
}
