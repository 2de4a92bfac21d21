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

/** A hero on a tile of a map at noon, in a clear view, with nothing going on. */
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
  })
  YT.UI = ui
  World.init(game)
  World.enter(map, null, { x, y })
  // biome-ignore format: a table
  Object.assign(World, {
    input: { x: 0, y: 0 }, target: null, travelMap: null, autoQuest: null, pending: null, noEncounter: 0,
    fade: 0, fadeDir: 0, _snapPending: false, battleSnap: null, digging: null, _ghostCd: 0, _hintT: 0, _hintFor: null,
    skyPhase: 0.5, day: 0, _lastSky: 0.5, _lastStage: '白天', _tipStage: null,
    blackActive: false, blackNightTip: false, _blackHintMap: null, blackSpot: null, blackStock: null,
  })
  World.updateNearby()
  return { player, game, ui, said: () => told.splice(0) }
}
