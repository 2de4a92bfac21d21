// Opens the game in a named state and writes a picture of it.
//   npm run picture -- title
//   npm run picture -- create --size 390x844 --touch --out pictures/create.png
//   npm run picture -- figures/sects             a contact sheet: what `sects` of tools/sheets/figures.ts returns
//   npm run picture -- title --run "YT.Quality.set('mobile')"     code to run in the page before the picture
import { mkdirSync } from 'node:fs'
import { dirname } from 'node:path'
import { parseArgs } from 'node:util'
import { chromium } from 'playwright'
import { createServer } from 'vite'
import { browserArgs, ensureBrowser, findBrowser } from './browser.mjs'

/** What the page does to reach each state. */
const states = {
  title: () => YT.Game.setState('title'),
  create: () => YT.Game.setState('create'),
}

/** Replaces the page by the pictures of a contact sheet, each over its name. */
async function layOut({ file, sheet }) {
  const pictures = (await import(`/tools/sheets/${file}.ts`))[sheet]()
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
const [state = 'title'] = positionals
const [file, sheet] = state.split('/')
if (!sheet && !Object.hasOwn(states, state)) {
  console.error(`No state "${state}": ${Object.keys(states).join(', ')}.`)
  process.exit(1)
}
const [width, height] = values.size.split('x').map(Number)
const out = values.out ?? `pictures/${state.replace('/', '-')}-${values.size}.png`

ensureBrowser()
const server = await createServer({ logLevel: 'warn', server: { open: false } })
await server.listen()
const browser = await chromium.launch({ executablePath: findBrowser(), args: browserArgs })
const page = await browser.newPage({
  viewport: { width, height },
  deviceScaleFactor: Number(values.dense),
  hasTouch: values.touch,
  isMobile: values.touch,
  locale: 'zh-CN',
})
page.on('pageerror', (error) => console.error(error))
page.on('console', (message) => message.type() === 'error' && console.error(message.text()))
await page.goto(server.resolvedUrls.local[0])
await page.waitForFunction(() => globalThis.YT?.Game?.started)
// Any key closes the loading screen.
await page.keyboard.press('Shift')
await page.waitForFunction(() => !document.getElementById('loading'))
if (sheet) await page.evaluate(layOut, { file, sheet })
else await page.evaluate(states[state])
if (values.run) await page.evaluate(values.run)
await page.evaluate(() => document.fonts.ready)
await page.waitForTimeout(Number(values.wait))
mkdirSync(dirname(out), { recursive: true })
await page.screenshot({ path: out, fullPage: Boolean(sheet) })
console.log(out)
await browser.close()
await server.close()
