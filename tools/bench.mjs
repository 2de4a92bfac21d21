// Times the frames of the world, as the game's own loop shows them, on the plain canvas: npm run bench
// Drawn by the GPU: npm run bench -- gpu
import { openGamePage } from './game-page.mjs'

/**
 * The hero crosses the largest map from corner to corner, as fast as the autopilot walks, and then stands still in the
 * middle. Gives for each frame the milliseconds of its script and how many pictures it built.
 */
async function crossLargestMap(tier) {
  const { Art, Game, H, Map: maps, Quality, RenderStats, UI, W, World } = YT
  Quality.set(tier)
  const m = maps
    .ids()
    .map((id) => maps.get(id))
    .reduce((a, b) => (b.w * b.h > a.w * a.h ? b : a))
  const [width, height] = [m.w * Art.TILE, m.h * Art.TILE]
  const { update, draw } = World

  const film = (count, placeAt) =>
    new Promise((done) => {
      const frames = []
      let spent = 0
      World.update = (dt) => {
        const place = placeAt(frames.length / count)
        World.px = place * width
        World.py = place * height
        World.updateCamera(true)
        RenderStats.reset()
        const start = performance.now()
        World.updateAmbient(dt)
        maps.preBakeChunks(m, World.camX, World.camY, W, H, 8)
        spent = performance.now() - start
      }
      World.draw = (ctx) => {
        const start = performance.now()
        draw(ctx)
        const ms = spent + performance.now() - start
        frames.push({ ms, built: RenderStats.chunkBakes + RenderStats.objCompositeBakes + RenderStats.humanBakes })
        if (frames.length < count) return
        Object.assign(World, { update, draw })
        done(frames)
      }
    })

  Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
  World.enter(m.id, null)
  World.fade = 0
  UI.closePanel()
  // The browser compiles the code meanwhile.
  await film(200, (progress) => progress)
  maps.clearChunks()
  const moving = await film(Math.round((60 * Math.hypot(width, height)) / 200), (progress) => progress)
  await film(30, () => 0.5)
  const still = await film(200, () => 0.5)
  return { name: m.name, moving, still }
}

const total = (numbers) => numbers.reduce((a, b) => a + b, 0)

function report(title, frames) {
  const times = frames.map(({ ms }) => ms).sort((a, b) => a - b)
  const at = (share) => times[Math.floor(share * (times.length - 1))]
  const builders = frames.filter(({ built }) => built > 0)
  // What such a frame takes longer than others went into the pictures, and into showing them for the first time.
  const baking = total(builders.map(({ ms }) => Math.max(0, ms - at(0.5)))) / total(times)
  console.log(
    `  ${title}: median ${at(0.5).toFixed(2)} ms, 99th percentile ${at(0.99).toFixed(2)} ms;`,
    `${total(builders.map(({ built }) => built))} pictures built in ${Math.round(100 * baking)} % of the time`,
  )
}

const gpu = process.argv.includes('gpu')
const { page, close } = await openGamePage({ viewport: { width: 540, height: 960 } }, { lxy_gl: gpu ? '1' : '0' })
for (const tier of ['mobile', 'high']) {
  const { name, moving, still } = await page.evaluate(crossLargestMap, tier)
  console.log(`${name}, quality "${tier}"`)
  report('a walking hero ', moving)
  report('a standing one ', still)
}
await close()
