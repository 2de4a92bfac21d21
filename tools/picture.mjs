// Opens the game in a scene of tools/scenes.mjs and writes a picture of it. Under `npm start` the same scene stands at
// http://localhost:5173/?scene=battle, and stands there again after every edit.
//   npm run picture -- title
//   npm run picture -- create --size 390x844 --touch --out pictures/create.png
//   npm run picture -- world --run "YT.UI.openMap()" --size 390x844 --touch
//   npm run picture -- title --run "YT.Quality.set('mobile')"     code to run in the page before the picture
//   npm run picture -- figures/sects             a contact sheet: what `sects` of tools/sheets/figures.ts returns
//   npm run picture -- map jianye                the sheet `map`, with what it is told: see tools/sheets/map.ts
import { existsSync, mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { parseArgs } from 'node:util'
import { openGamePage } from './game-page.mjs'
import { scenes } from './scenes.mjs'

/** Replaces the page by the pictures of a contact sheet, each over its name. */
async function layOut({ file, sheet, told }) {
  const pictures = (await import(`/tools/sheets/${file}.ts`))[sheet](...told)
  document.documentElement.style.cssText = document.body.style.cssText =
    'height:auto;overflow:visible;position:static;background:#9aa68c;font:12px sans-serif;color:#000'
  document.body.replaceChildren(
    ...pictures.map(({ name, canvas }) => {
      const figure = document.createElement('figure')
      figure.style.cssText = 'display:inline-block;margin:4px;text-align:center;vertical-align:bottom'
      const caption = document.createElement('figcaption')
      caption.textContent = name
      figure.append(canvas, caption)
      return figure
    }),
  )
}

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '540x960' },
    /** Device pixels per pixel of the window. */
    dense: { type: 'string', default: '1' },
    touch: { type: 'boolean', default: false },
    run: { type: 'string', default: '' },
    wait: { type: 'string', default: '800' },
    out: { type: 'string' },
  },
})
const [scene = 'title', ...told] = positionals
const isScene = Object.hasOwn(scenes, scene)
const [file, sheet = 'default'] = scene.split('/')
if (!isScene && !existsSync(new URL(`sheets/${file}.ts`, import.meta.url))) {
  console.error(`No scene and no sheet "${scene}": the scenes are ${Object.keys(scenes).join(', ')}.`)
  process.exit(1)
}
const [width, height] = values.size.split('x').map(Number)
const out = values.out ?? `pictures/${[scene, ...told, values.size].join('-').replace(/[/:]/g, '-')}.png`

const { page, close } = await openGamePage({
  viewport: { width, height },
  deviceScaleFactor: Number(values.dense),
  hasTouch: values.touch,
  isMobile: values.touch,
})
if (isScene) await page.evaluate(scenes[scene])
else await page.evaluate(layOut, { file, sheet, told })
if (values.run) await page.evaluate(values.run)
await page.evaluate(() => document.fonts.ready)
await page.waitForTimeout(Number(values.wait))
mkdirSync(dirname(out), { recursive: true })
await page.screenshot({ path: out, fullPage: !isScene })
console.log(out)
await close()
