// Makes a new code for each gift, prints the codes for whoever hands them out, and writes gift-codes.json, from which
// the build knows them again without knowing them. Codes of earlier builds end with the next build.
//   npm run gift-codes
import { randomInt } from 'node:crypto'
import { writeFileSync } from 'node:fs'
import { runnerImport } from 'vite'

const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789'

const text = (length) => Array.from({ length }, () => LETTERS[randomInt(LETTERS.length)]).join('')
const { giftDigest } = (await runnerImport('./src/rules/gift-digest.ts')).module
const { GIFTS } = (await runnerImport('./src/rules/gift-list.ts')).module

const salt = [text(3), text(5), text(3)].join('-')
const codes = []
while (codes.length < GIFTS.length) {
  const code = text(12)
  const digest = giftDigest(salt + code)
  if (digest.length >= 13) codes.push({ code, digest })
}
writeFileSync('gift-codes.json', `${JSON.stringify({ salt, digests: codes.map(({ digest }) => digest) }, null, 2)}\n`)
for (const { code } of codes) console.log(code)
