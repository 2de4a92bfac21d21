// Times how long each panel takes until it shows its frame and texts, on a processor slowed down four times:
//   npm run panels                               all of them, in the built page
//   npm run panels -- bag pets --runs 5          only those, five times each
//   npm run panels -- --dist /tmp/before --dist dist      two builds in turn
import { parseArgs } from 'node:util'
import { chromium } from 'playwright'
import { build, preview } from 'vite'
import { browserArgs, ensureBrowser, findBrowser } from './browser.mjs'
import { startGame } from './game-page.mjs'

/** What opens each panel, in the page of a hero who has come far, and the tab or the thing in it that is tapped then. */
// biome-ignore format: a table
const PANELS = {
  nothing:      () => {},
  attributes:   () => YT.UI.openStatus(),
  bag:          () => YT.UI.openBag(),
  'worn slot': [() => YT.UI.openBag(), '.at-weapon'],
  skills:       () => YT.UI.openSkill(),
  pets:         () => YT.UI.openPets('mypets'),
  dex:          () => YT.UI.openPets('dex'),
  'skill book': () => YT.UI.openSkillBook(),
  map:          () => YT.UI.openMap(),
  'world map':  [() => YT.UI.openMap(), '世界地图'],
  log:          () => YT.UI.openQuestLog(),
  'side quests': [() => YT.UI.openQuestLog(), '支线'],
  achievements: () => YT.UI.openAchievements(),
  tower:        () => YT.UI.openTower(),
  checkin:      () => YT.UI.openCheckin(),
  ghosts:       () => YT.UI.openGhost(),
  sect:         () => YT.UI.openSectTasks(),
  shop:         () => YT.UI.openShop('wu4'),
  selling:      [() => YT.UI.openShop('wu4'), '出售'],
  forge:        () => YT.UI.openForge(),
  gems:         [() => YT.UI.openForge(), '宝石'],
  sockets:      [() => YT.UI.openForge(), '镶嵌'],
  rework:       [() => YT.UI.openForge(), '改造'],
  salvage:      [() => YT.UI.openForge(), '回收'],
  performance:  () => YT.UI.openPerfOpts(),
  system:       () => YT.UI.openSystem(),
  testers:      () => YT.UI.openGM(),
}

/** Plays a hero of level 60 whose bag, pets and tasks fill their panels. */
function prepare() {
  const { DATA, E, GM, Game, Map: maps, UI } = YT
  GM.noEncounter = true
  // A full bag would be told of piece by piece.
  UI.sysMsg = () => {}
  Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
  const p = Game.player
  E.setLevel(p, 60)
  p.money = 1e6
  for (const id of maps.ids()) p.visited[id] = true
  for (const [i, id] of Object.keys(DATA.EQUIPS).entries()) if (i % 2) E.bagAdd(p, id, 1)
  for (const id of Object.keys(DATA.ITEMS)) E.bagAdd(p, id, 3)
  E.equipBestAll(p)
  const species = DATA.MONSTERS.filter(({ capture }) => capture)
  for (const { id } of species.slice(0, 40)) E.recordSpecies(p, id)
  for (const { id } of species.slice(10, 16)) E.addPet(p, E.newPet(id, 55, p))
  for (const { id } of DATA.QUESTS.slice(0, 30)) p.quests[id] = { state: 'done' }
  UI.closePanel()
  UI.updateHUD()
}

/** Milliseconds from the call to the first picture that shows what it opened. */
async function time({ open, tapped }) {
  const pause = (ms) => new Promise((done) => setTimeout(done, ms))
  const act = new Function(`return (${open})()`)
  if (tapped) {
    act()
    await pause(700)
  }
  const tab = [...document.querySelectorAll('#modal .tab')].find((one) => one.textContent === tapped)
  return new Promise((done) => {
    requestAnimationFrame(() =>
      setTimeout(() => {
        const start = performance.now()
        if (tapped) (tab ?? document.querySelector(tapped)).click()
        else act()
        // The first task after a frame finds everything painted.
        requestAnimationFrame(() =>
          scheduler.postTask(() => done(performance.now() - start), { priority: 'user-blocking' }),
        )
      }, 4),
    )
  })
}

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    runs: { type: 'string', default: '3' },
    slow: { type: 'string', default: '4' },
    gpu: { type: 'boolean', default: false },
    dist: { type: 'string', multiple: true },
  },
})
if (!values.dist) await build({ logLevel: 'error' })
const dists = values.dist ?? ['dist']
const names = positionals.length > 0 ? positionals : Object.keys(PANELS)

ensureBrowser()
const browser = await chromium.launch({ executablePath: findBrowser(), args: browserArgs })
const servers = await Promise.all(
  dists.map((outDir, i) => preview({ build: { outDir }, preview: { port: 4300 + i, open: false }, logLevel: 'error' })),
)

/** Every first opening in a page of its own: a second one finds pictures and styles ready. */
async function measure(server, name) {
  const [open, tapped] = [PANELS[name]].flat()
  const page = await browser.newPage({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    isMobile: true,
    deviceScaleFactor: 3,
    locale: 'zh-CN',
  })
  page.on('pageerror', (error) => console.error(error))
  await startGame(page, server.resolvedUrls.local[0], { lxy_gl: values.gpu ? '1' : '0' })
  await page.evaluate(prepare)
  // What the game does once, some seconds after its start, is over by then.
  await page.waitForTimeout(3500)
  const devTools = await page.context().newCDPSession(page)
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: Number(values.slow) })
  await page.waitForTimeout(300)
  const ms = await page.evaluate(time, { open: String(open), tapped })
  await page.close()
  return ms
}

const median = (numbers) => numbers.toSorted((a, b) => a - b)[numbers.length >> 1]
for (const name of names) {
  const times = servers.map(() => [])
  for (let run = 0; run < Number(values.runs); run++) {
    for (const [i, server] of servers.entries()) times[i].push(await measure(server, name))
  }
  console.log(name.padEnd(14), ...times.map((all) => `${Math.round(median(all))} ms`.padStart(8)))
}
await browser.close()
await Promise.all(servers.map((server) => server.close()))
