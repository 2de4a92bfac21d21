// Times the frames of a map, as the game's own loop shows them: npm run bench
import { openGamePage } from './game-page.mjs'

/**
 * The camera crosses the largest map from corner to corner, as fast as the autopilot walks, and then stands still in the
 * middle. Gives for each frame the milliseconds of its script and how many pictures it built.
 */
async function crossLargestMap(tier) {
  const { Art, Game, H, Map: maps, Quality, RenderStats, W } = YT
  Quality.set(tier)
  const m = maps
    .ids()
    .map((id) => maps.get(id))
    .reduce((a, b) => (b.w * b.h > a.w * a.h ? b : a))
  const [width, height] = [m.w * Art.TILE, m.h * Art.TILE]

  const film = (count, placeAt) =>
    new Promise((done) => {
      const frames = []
      let [x, y, spent] = [0, 0, 0]
      YT.World = {
        setInput() {},
        update() {
          const place = placeAt(frames.length / count)
          x = place * width - W / 2
          y = place * height - H / 2
          RenderStats.reset()
          const start = performance.now()
          maps.preBakeChunks(m, x, y, W, H, 8)
          spent = performance.now() - start
        },
        draw(ctx) {
          const start = performance.now()
          maps.draw(ctx, m, x, y, W, H, frames.length / 60)
          const ms = spent + performance.now() - start
          frames.push({ ms, built: RenderStats.chunkBakes + RenderStats.objCompositeBakes })
          if (frames.length < count) return
          YT.World = undefined
          done(frames)
        },
        nightFactor: () => 0,
        skyPhase: 0.5,
      }
    })

  Game.state = 'world'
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

const { page, close } = await openGamePage({ viewport: { width: 540, height: 960 } })
for (const tier of ['mobile', 'high']) {
  const { name, moving, still } = await page.evaluate(crossLargestMap, tier)
  console.log(`${name}, quality "${tier}"`)
  report('moving camera', moving)
  report('still camera ', still)
}
await close()
