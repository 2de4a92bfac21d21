import type { MapId } from '../../src/data/words'
import { YT } from '../../src/namespace'
import type { PlayerRecord } from '../../src/rules/records'
import type { Game } from '../../src/shell/game'
import type { UI } from '../../src/ui/ui'
import { World } from '../../src/world'
import { standIn } from '../harness'
import { hero } from '../rules/characters'

interface Journey {
  player: PlayerRecord
  game: Game
  ui: UI
  /** Takes what the player was told since the last call. */
  said(): string[]
}

const { _humanBakes, _humanBakeN, ...fields } = World
/** What the world knows when the page opens. */
const fresh: Partial<World> = Object.fromEntries(
  Object.entries(fields).filter(([, value]) => typeof value !== 'function'),
)

/** Changes what the world knows. */
export function given(state: Partial<World>): void {
  Object.assign(World, state)
}

/** Puts the hero on a tile of a map, in a clear view. */
export function stand(map: MapId, x: number, y: number): void {
  World.enter(map, null, { x, y })
  given({ noEncounter: 0, fade: 0, fadeDir: 0 })
  World.updateNearby()
}

/** A new hero on a tile of a map at noon, with nothing going on. */
export function abroad(map: MapId, x: number, y: number, over: Partial<PlayerRecord> = {}): Journey {
  const told: string[] = []
  const tell = (text: string | number) => {
    told.push(`${text}`)
    return { t: 0, type: 'sys', text: `${text}` } as const
  }
  const player = hero({ visited: { [map]: true }, ...over })
  const game = standIn<Game>({ player, state: 'world', battle: null, _gl: undefined })
  const ui = standIn<UI>({
    toast: tell,
    sysMsg: (_, text) => tell(text),
    sysMsgQuiet: (_, text) => tell(`(${text})`),
    isPanelOpen: () => false,
  })
  YT.UI = ui
  given({ ...fresh, _lastSky: 0.5, _lastStage: '白天' })
  World.init(game)
  stand(map, x, y)
  return { player, game, ui, said: () => told.splice(0) }
}
