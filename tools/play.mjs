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

/** Goes with one finger from the title to another map, and is still there after a restart. */
async function travel(page) {
  const press = (text) => page.getByText(text, { exact: true }).locator('visible=true').last().tap()
  await press('开始新的旅程')
  await press('＋ 新建')
  await press('踏入三界')
  await press('就此启程')
  const start = await where(page)
  await drag(page, [200, 500], [200, 540])
  if ((await where(page)).y <= start.y) throw new Error('a drag moved nobody')

  await page.locator('#minimap-box').tap()
  await press('查找 · 本图全部目标')
  await press('传送·碧波湾')
  await page.waitForFunction(() => YT.World.map.id === 'donghai' && YT.World.fade === 0)
  await page.reload()
  await page.waitForFunction(() => globalThis.YT?.Game?.started)
  await page.keyboard.press('Shift')
  await press('继续游戏')
  await press('▶ 读取')
  await page.waitForFunction(() => YT.Game.state === 'world')
  const { map } = await where(page)
  if (map !== 'donghai') throw new Error(`went on in ${map}`)
}

function where(page) {
  return page.evaluate(() => ({ map: YT.World.map.id, y: YT.World.py }))
}

/** Holds a finger away from where it went down, for a moment. */
async function drag(page, [x, y], [toX, toY]) {
  const touches = await page.context().newCDPSession(page)
  const send = (type, ...touchPoints) => touches.send('Input.dispatchTouchEvent', { type, touchPoints })
  await send('touchStart', { x, y })
  await send('touchMove', { x: toX, y: toY })
  await page.waitForTimeout(400)
  await send('touchEnd')
}

ensureBrowser()
const server = await preview({ logLevel: 'warn', preview: { open: false } })
const browser = await chromium.launch({ executablePath: findBrowser(), args: browserArgs })
let failed = 0
for (const [name, device] of Object.entries(devices)) {
  const context = await browser.newContext({ ...device, locale: 'zh-CN' })
  try {
    const page = await context.newPage()
    console.log(`✓ title on a ${name}: ${await play(page)}`)
    if (device.hasTouch) {
      await travel(page)
      console.log(`✓ to another map and on after a restart on a ${name}`)
    }
  } catch (error) {
    failed++
    console.error(`✗ on a ${name}: ${error.message}`)
  }
  await context.close()
}
await browser.close()
await server.close()
console.log(`${Object.keys(devices).length - failed} passed, ${failed} failed`)
process.exit(failed > 0 ? 1 : 0)
