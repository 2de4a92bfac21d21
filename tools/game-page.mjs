import { chromium } from 'playwright'
import { createServer } from 'vite'
import { browserArgs, ensureBrowser, findBrowser } from './browser.mjs'

/** Opens an empty page in a browser, beside a server that has the game's sources at `url`. */
export async function openPage(options) {
  ensureBrowser()
  // Alone in its process, a page may read a clock that is exact enough to time a frame.
  const headers = { 'Cross-Origin-Opener-Policy': 'same-origin', 'Cross-Origin-Embedder-Policy': 'require-corp' }
  const server = await createServer({ logLevel: 'warn', server: { open: false, headers } })
  await server.listen()
  const browser = await chromium.launch({ executablePath: findBrowser(), args: browserArgs })
  const page = await browser.newPage({ ...options, locale: 'zh-CN' })
  page.on('pageerror', (error) => console.error(error))
  page.on('console', (message) => message.type() === 'error' && console.error(message.text()))
  const close = async () => {
    await browser.close()
    await server.close()
  }
  return { page, url: server.resolvedUrls.local[0], close }
}

/** Starts the game from its sources in a browser that has `stored` something, and leaves the loading screen behind. */
export async function openGamePage(options, stored = {}) {
  const { page, url, close } = await openPage(options)
  await startGame(page, url, stored)
  return { page, close }
}

/** The same in a page that is there already, and from wherever the game is served. */
export async function startGame(page, url, stored) {
  await page.addInitScript((entries) => Object.assign(localStorage, entries), stored)
  await page.goto(url)
  await page.waitForFunction(() => globalThis.YT?.Game?.started)
  // Any key closes the loading screen.
  await page.keyboard.press('Shift')
  await page.waitForFunction(() => !document.getElementById('loading'))
}
