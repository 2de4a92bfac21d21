import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { browserArgs, findBrowser } from './tools/browser.mjs'
import { builtGame } from './tools/built-game.mjs'

/** Tests run in a real browser, against its canvas, storage and audio. */
export default defineConfig({
  plugins: [builtGame()],
  // Every test file loads the whole game: the browser takes it from its cache, unless files may change meanwhile.
  server: { headers: process.argv.includes('run') ? { 'cache-control': 'max-age=3600' } : {} },
  test: {
    include: ['test/**/*.test.ts'],
    // A worker takes a second to open its window: more of them would wait for one another.
    maxWorkers: 2,
    browser: {
      enabled: true,
      headless: true,
      provider: playwright({ launchOptions: { executablePath: findBrowser(), args: browserArgs } }),
      instances: [{ browser: 'chromium' }],
      viewport: { width: 900, height: 1000 },
      screenshotFailures: false,
    },
  },
})
