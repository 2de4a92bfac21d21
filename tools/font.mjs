// The shipped face holds the glyphs that the game's own texts use, and no others.
//   node tools/font.mjs          makes fonts/lxgw-wenkai.woff2 anew
//   node tools/font.mjs --check  fails when a text uses a glyph that the file lacks
import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import fontverter from 'fontverter'
import { Blob, Face } from 'harfbuzzjs'
import subsetFont from 'subset-font'

const root = fileURLToPath(new URL('..', import.meta.url))
const shipped = `${root}/fonts/lxgw-wenkai.woff2`
const whole = readFileSync(`${root}/node_modules/@fontsource/lxgw-wenkai/files/lxgw-wenkai-latin-500-normal.woff2`)

/** Every character of the page, its scripts and its style sheet, and all that a keyboard has. */
function usedCharacters() {
  const sources = readdirSync(`${root}/src`, { recursive: true })
    .filter((file) => /\.(ts|css)$/.test(file))
    .map((file) => readFileSync(`${root}/src/${file}`, 'utf8'))
  const keyboard = String.fromCharCode(...Array.from({ length: 95 }, (_, i) => 32 + i))
  const text = [keyboard, readFileSync(`${root}/index.html`, 'utf8'), ...sources].join('')
  return [...new Set(text)].filter((character) => character >= ' ').sort()
}

async function glyphsOf(font) {
  const face = new Face(new Blob(await fontverter.convert(font, 'sfnt')))
  return new Set(face.collectUnicodes())
}

const isIn = (glyphs) => (character) => glyphs.has(character.codePointAt(0))

const used = usedCharacters()
const known = await glyphsOf(whole)
// Pictographs come from the system; a word that the face can't write must be another word.
const unwritable = used.filter((character) => /\p{L}/u.test(character) && !isIn(known)(character))
if (unwritable.length > 0) {
  console.error(`The game's face has no glyph for ${unwritable.join(' ')}: choose other words.`)
  process.exit(1)
}
const wanted = used.filter(isIn(known))

if (process.argv.includes('--check')) {
  const has = isIn(await glyphsOf(readFileSync(shipped)))
  const missing = wanted.filter((character) => !has(character))
  if (missing.length > 0) {
    console.error(`fonts/lxgw-wenkai.woff2 lacks ${missing.join(' ')}: run "npm run font".`)
    process.exit(1)
  }
} else {
  const subset = await subsetFont(whole, wanted.join(''), { targetFormat: 'woff2' })
  writeFileSync(shipped, subset)
  console.log(`fonts/lxgw-wenkai.woff2: ${wanted.length} glyphs, ${Math.round(subset.length / 1024)} kB`)
}
