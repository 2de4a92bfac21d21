// Plays the built page as a player would find it, on a phone and on a large screen.
import { chromium } from 'playwright'
import { preview } from 'vite'
import { browserArgs, ensureBrowser, findBrowser } from './browser.mjs'

const devices = {
  phone: { viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true, deviceScaleFactor: 3 },
  desktop: { viewport: { width: 1920, height: 1080 } },
}

/** Reaches the title and watches it for a second. */
async function play(page) {
  const errors = []
  page.on('pageerror', (error) => errors.push(String(error)))
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()))
  await page.goto(server.resolvedUrls.local[0])
  await page.waitForFunction(() => globalThis.YT?.Game?.started)
  await page.keyboard.press('Shift')
  await page.waitForFunction(() => !document.getElementById('loading'))
  await page.evaluate(() => YT.Game.perf.reset())
  const start = await page.evaluate(() => YT.Game.time)
  await page.waitForFunction((time) => YT.Game.time > time + 1, start)
  const { state, report } = await page.evaluate(() => ({ state: YT.Game.state, report: YT.Game.perf.report() }))
  if (state !== 'title') errors.push(`the state is "${state}"`)
  if (errors.length > 0) throw new Error(errors.join('\n'))
  return `${report.fps} frames a second, ${(report.logicMs + report.drawMs).toFixed(2)} ms of script each`
}

ensureBrowser()
const server = await preview({ logLevel: 'warn', preview: { open: false } })
const browser = await chromium.launch({ executablePath: findBrowser(), args: browserArgs })
let failed = 0
for (const [name, device] of Object.entries(devices)) {
  const context = await browser.newContext({ ...device, locale: 'zh-CN' })
  try {
    console.log(`✓ title on a ${name}: ${await play(await context.newPage())}`)
  } catch (error) {
    failed++
    console.error(`✗ title on a ${name}: ${error.message}`)
  }
  await context.close()
}
await browser.close()
await server.close()
console.log(`${Object.keys(devices).length - failed} passed, ${failed} failed`)
process.exit(failed > 0 ? 1 : 0)
