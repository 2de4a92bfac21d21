// Has a phone's hero cross all places and fight, and tells after each how many megabytes of pictures the GPU keeps, how many
// it kept at most, and how often it is called for a frame: npm run textures
// Fails when it ever kept more than it should.
import { openPage, startGame } from './game-page.mjs'

const MOST = 96

/** Runs before the game does, and counts what the page has the GPU keep. */
function countTextures() {
  const sizes = new Map()
  const kept = { now: 0, most: 0 }
  let bound
  const note = (texture, width, height) => {
    const bytes = 4 * width * height
    kept.now += bytes - (sizes.get(texture) ?? 0)
    kept.most = Math.max(kept.most, kept.now)
    sizes.set(texture, bytes)
  }
  const { bindTexture, deleteTexture, texImage2D } = WebGL2RenderingContext.prototype
  Object.assign(WebGL2RenderingContext.prototype, {
    bindTexture(target, texture) {
      bound = texture
      bindTexture.call(this, target, texture)
    },
    texImage2D(...args) {
      const { width, height } = args.length === 6 ? args[5] : { width: args[3], height: args[4] }
      note(bound, width, height)
      texImage2D.apply(this, args)
    },
    deleteTexture(texture) {
      note(texture, 0, 0)
      deleteTexture.call(this, texture)
    },
    // Where the processor plays the GPU, it would take minutes.
    drawElements() {},
  })
  globalThis.texturesKept = kept
}

/** The last place is the first one again: it should look no worse to the GPU. */
async function tour() {
  const { Art, E, GLBackend, Game, GM, Map: maps, UI, World } = YT
  const rows = {}
  const frames = async (count, act) => {
    for (let i = 0; i < count; i++) {
      act?.(i / count)
      await new Promise(requestAnimationFrame)
    }
  }
  const look = async (name) => {
    const { drawCalls } = GLBackend.stats
    await frames(10)
    const { now, most } = texturesKept
    const calls = Math.round((GLBackend.stats.drawCalls - drawCalls) / 10)
    rows[name] = { now: Math.ceil(now / 1e6), most: Math.ceil(most / 1e6), calls }
  }

  GM.noEncounter = true
  Game.startNew({ name: '林夏', sect: 'longgong', gender: 'f' })
  // Only a new game hides the place behind a welcome.
  Game.loadGame()
  const ids = maps.ids()
  for (const [i, id] of [...ids, ids[0]].entries()) {
    Game.enterMap(id)
    const { name, w, h } = World.map
    await frames(200, (progress) => {
      World.px = progress * w * Art.TILE
      World.py = progress * h * Art.TILE
      World.updateCamera(true)
    })
    await look(i < ids.length ? name : `${name}, again`)
  }
  E.setLevel(Game.player, 60)
  UI.setAutoFight(true)
  for (const foes of [
    ['haiturtle', 'paopao'],
    ['juwa', 'haiturtle', 'paopao'],
  ]) {
    Game.startBattle(foes.map((id) => E.monsterRef(id, 50)))
    await frames(600)
    await look(`a fight against ${foes.length}`)
    UI.closeBattleResult()
  }
  return rows
}

const { page, url, close } = await openPage({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true })
await page.addInitScript(countTextures)
await startGame(page, url, { lxy_gl: '1' })
const rows = await page.evaluate(tour)
await close()
console.table(rows)
process.exit(Object.values(rows).some(({ most }) => most > MOST) ? 1 : 0)
