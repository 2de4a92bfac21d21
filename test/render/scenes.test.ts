/*
 * Plays one game on a plain canvas and one on the GPU through the same scenes, and compares the
 * pictures scene by scene. Each scene starts from the state in which the one before ended, so
 * their order in `SCENES` is part of the test. Both runs draw their chances from the same seed;
 * without it the pictures could not be compared.
 */
import { afterEach, expect, test } from 'vitest'
import { seeded } from '../../src/core'
import { closeGames, holdGame } from '../harness'
import { loseGpu } from './losing'
import { farthest, type Picture, screenOf } from './pictures'

afterEach(closeGames)

type Held = Awaited<ReturnType<typeof holdGame>>

function frames({ frame }: Held, count: number): void {
  for (let i = 0; i < count; i++) frame()
}

/** Shows frames until something is so. */
function until({ frame }: Held, isSo: () => boolean): void {
  for (let count = 0; !isSo(); count++) {
    // Ends a wait that would otherwise hang, and prints the source of the condition.
    if (count > 500) throw new Error(`never so: ${isSo}`)
    frame()
  }
}

/** How the game comes to each scene from the one before. */
const SCENES: { [name: string]: (game: Held) => void } = {
  'the title': (game) => frames(game, 2),
  'a town by day': (game) => {
    const { Game, GM, World } = game.YT
    // A chance encounter would cut short the town or the field; it is allowed again where the
    // battle is wanted.
    GM.noEncounter = true
    Game.startNew({ name: '林夏', sect: 'longgong', gender: 'f' })
    World?.setSky('day')
    frames(game, 10)
  },
  'a field at night': (game) => {
    game.YT.Game.enterMap('guojing')
    game.YT.World?.setSky('night')
    frames(game, 10)
  },
  'the world breaks': (game) => {
    const { E, Game, GM, Map: maps, World } = game.YT
    GM.noEncounter = false
    // Both runs have to meet the same two monsters.
    Object.assign(maps ?? {}, { rollEncounter: () => ['haiturtle', 'juwa'].map((id) => E?.monsterRef(id)) })
    World?.startEncounter()
    // The loose comparison also waits while there is no battle at all.
    until(game, () => Game.battle?._shatter != null)
    frames(game, 27)
  },
  'a battle': (game) => until(game, () => game.YT.Game.battle?.phase === 'command'),
  'a skill': (game) => {
    const { battle } = game.YT.Game
    battle?.enqueue(battle.playerUnit, { type: 'skill', skillId: 'njbz', targetUnit: battle.enemies[0] })
    frames(game, 55)
  },
}

/** Plays through all scenes, and gives a picture of each. */
async function play(gpu: boolean): Promise<{ [scene: string]: Picture }> {
  const before = (window: Window & typeof globalThis) => Object.assign(window.Math, { random: seeded(1) })
  const game = await holdGame({ width: 540, height: 960, gpu, before })
  const { Game } = game.YT
  expect(Game._gl !== undefined).toBe(gpu)
  // It tells real times.
  Game.perf.visible = false
  const pictures: { [scene: string]: Picture } = {}
  for (const [name, reach] of Object.entries(SCENES)) {
    reach(game)
    pictures[name] = screenOf(game.window)
    if (gpu && name === 'a battle') {
      // The battle is pictured before the loss, so the skill is the scene that shows whether
      // everything came back.
      const restore = await loseGpu(game.window)
      await restore()
    }
  }
  return pictures
}

test('every scene looks as on a plain canvas, even when the GPU was lost in the middle of the battle', async () => {
  const plain = await play(false)
  closeGames()
  const drawn = await play(true)
  // A scene missing from the second run counts as 255, the greatest difference.
  const differences = Object.entries(plain).map(([name, picture]) => [name, farthest(picture, drawn[name])] as const)
  expect(differences.filter(([, by]) => by > 12)).toEqual([])
}, 120_000)
