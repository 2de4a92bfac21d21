// Plays the built page as a player would find it, from a server on a phone and as a file on a large screen.
import { chromium } from 'playwright'
import { preview } from 'vite'
import { browserArgs, ensureBrowser, findBrowser } from './browser.mjs'
import { playStory } from './play-story.mjs'

ensureBrowser()
const server = await preview({ logLevel: 'warn', preview: { open: false } })
const devices = {
  phone: {
    baseURL: server.resolvedUrls.local[0],
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    deviceScaleFactor: 3,
  },
  desktop: { baseURL: new URL('../dist/index.html', import.meta.url).href, viewport: { width: 1920, height: 1080 } },
}

/** Opens the game and leaves the loading screen behind. Returns the list of what goes wrong from now on. */
async function open(page) {
  const errors = []
  page.on('pageerror', (error) => errors.push(String(error)))
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()))
  await page.goto('')
  await page.waitForFunction(() => globalThis.YT?.Game?.started)
  await page.keyboard.press('Shift')
  await page.waitForFunction(() => !document.getElementById('loading'))
  return errors
}

/** Taps the control that says so. */
function press(page, text) {
  return page.getByText(text, { exact: true }).locator('visible=true').last().tap()
}

/** Reaches the title and watches it for a second. */
async function play(page) {
  const errors = await open(page)
  await page.evaluate(() => YT.Game.perf.reset())
  const start = await page.evaluate(() => YT.Game.time)
  await page.waitForFunction((time) => YT.Game.time > time + 1, start)
  const { state, report, painter } = await page.evaluate(() => ({
    state: YT.Game.state,
    report: YT.Game.perf.report(),
    painter: YT.Game._gl ? 'the GPU' : 'a plain canvas',
  }))
  if (state !== 'title') errors.push(`the state is "${state}"`)
  if (errors.length > 0) throw new Error(errors.join('\n'))
  const script = (report.logicMs + report.drawMs).toFixed(2)
  return `${report.fps} frames a second on ${painter}, ${script} ms of script each`
}

/** Goes with one finger from the title to another map, and is still there after a restart. */
async function travel(page) {
  await press(page, '开始新的旅程')
  await press(page, '＋ 新建')
  await press(page, '踏入三界')
  await press(page, '就此启程')
  const start = await where(page)
  await drag(page, [200, 500], [200, 540])
  if ((await where(page)).y <= start.y) throw new Error('a drag moved nobody')

  await page.locator('#minimap-box').tap()
  await press(page, '查找 · 本图全部目标')
  await press(page, '传送·碧波湾')
  await page.waitForFunction(() => YT.World.map.id === 'donghai' && YT.World.fade === 0)
  await page.reload()
  await page.waitForFunction(() => globalThis.YT?.Game?.started)
  await page.keyboard.press('Shift')
  await press(page, '继续游戏')
  await press(page, '▶ 读取')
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

/**
 * Calls a pet, catches a monster, wins, loses and flees with one finger. Time and chance are the check's own: it runs as
 * fast as frames can be drawn, and nothing in it is left to luck.
 */
async function fight(page) {
  await page.clock.install()
  const errors = await open(page)
  const until = async (isSo, asked) => {
    for (let tries = 0; !(await page.evaluate(isSo, asked)); tries++) {
      if (tries > 100) throw new Error(`never so: ${isSo}`)
      await page.clock.runFor(100)
    }
  }
  /** Meets a monster in the world, and waits for the first command. */
  const meet = async () => {
    await page.evaluate(() => YT.World.startEncounter())
    await waitForCommand()
  }
  const waitForCommand = () => until(() => YT.Game.battle?.phase === 'command' && !YT.Game.battle._shatter)
  const tapMonster = async () => {
    const [x, y] = await page.evaluate(() => {
      const { left, top, width } = document.getElementById('game').getBoundingClientRect()
      const [{ bx, by }] = YT.Game.battle.enemies
      return [left + (bx * width) / YT.W, top + ((by - 30) * width) / YT.W]
    })
    await page.touchscreen.tap(x, y)
  }
  /** Reads how the fight went, and goes on in the world. */
  const confirm = async (title) => {
    await until((text) => document.querySelector('.br-title')?.textContent === text, title)
    await press(page, '确认')
    await until(() => YT.Game.state === 'world')
  }

  await page.evaluate(() => {
    const { E, Game, Map: maps } = YT
    Math.random = () => 0
    maps.rollEncounter = () => [E.monsterRef('juwa', 1)]
    Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
    Game.enterMap('guojing')
    E.bagAdd(Game.player, 'p_rope')
    E.addPet(Game.player, E.newPet('paopao', 1, Game.player))
    Game.player.team = []
  })
  await until(() => YT.UI.isPanelOpen())
  await press(page, '就此启程')

  await meet()
  await press(page, '召唤')
  await page.locator('.sub-item').tap()
  await waitForCommand()
  await press(page, '捕捉 ×1')
  await tapMonster()
  await confirm('战斗胜利！')
  const pets = await page.evaluate(() => YT.Game.player.pets.map(({ mid, lv }) => `${mid} ${lv}`).join())
  if (pets !== 'paopao 1,juwa 1') throw new Error(`the pets are ${pets}`)

  await meet()
  await page.evaluate(() => Object.assign(YT.Game.battle.enemies[0], { hp: 1 }))
  await tapMonster()
  await confirm('战斗胜利！')

  await meet()
  await page.evaluate(() => Object.assign(YT.Game.battle.playerUnit, { hp: 1 }))
  await press(page, '防御')
  await confirm('战斗失败…')

  await meet()
  await press(page, '逃跑')
  await press(page, '确认逃跑')
  await until(() => YT.Game.state === 'world')
  if (errors.length > 0) throw new Error(errors.join('\n'))
}

/** Leaves the first links of the story to the autopilot. */
async function tellStory(page, links) {
  const errors = await open(page)
  for await (const { n } of playStory(page, 'datang')) if (n === links) break
  if (errors.length > 0) throw new Error(errors.join('\n'))
}

const browser = await chromium.launch({ executablePath: findBrowser(), args: browserArgs })
let failed = 0
for (const [name, device] of Object.entries(devices)) {
  const context = await browser.newContext({ ...device, locale: 'zh-CN' })
  try {
    const page = await context.newPage()
    // The title and the journey are the GPU's, even where the processor plays it.
    await page.addInitScript(() => localStorage.setItem('lxy_gl', '1'))
    console.log(`✓ title on a ${name}: ${await play(page)}`)
    if (device.hasTouch) {
      await travel(page)
      console.log(`✓ to another map and on after a restart on a ${name}`)
      // From here on the game does without the GPU: played by the processor, thousands of frames would take minutes.
      await context.addInitScript(() => localStorage.setItem('lxy_gl', '0'))
      await fight(await context.newPage())
      console.log(`✓ fights of every outcome on a ${name}`)
      await tellStory(await context.newPage(), 10)
      console.log(`✓ the first 10 links of the story on a ${name}`)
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
