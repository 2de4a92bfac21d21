import type { Ach } from './activities/achievements'
import type { Fest } from './activities/festivals/fest'
import type { FestivalDefinition } from './activities/festivals/festival'
import type { Tutorial } from './activities/guide'
import type { TOWER_DATA } from './activities/tower/data'
import type { Tower } from './activities/tower/tower'
import type { Art } from './art'
import type { Audio } from './audio/audio'
import type { SoundName } from './audio/effects'
import type { TrackName } from './audio/sequencer'
import type { Battle } from './battle/battle'
import type { Core } from './core'
import type { Table } from './core/tables'
import type { Data } from './data'
import type { QuestDefinition } from './data/quests/quest'
import type { SfxRecipe } from './data/skill-effects'
import type { MapId } from './data/words'
import type { MapDefinition } from './map/definitions/definition'
import type { Maps } from './map/maps'
import type { GLBackend } from './render'
import type { colorToRgba } from './render/colors'
import type { WebGLProbe } from './render/probe'
import type { Rules } from './rules/e'
import type { CloudSave } from './shell/cloud'
import type { Game } from './shell/game'
import type { NativeBridge } from './shell/native-bridge'
import type { Save } from './shell/saves'
import type { UI } from './ui/ui'
import type { RedDot } from './ui/world/red-dots'
import type { World } from './world/world'

/** Every subsystem, by the name under which the others reach it. What may be missing is asked politely. */
export interface Namespace extends Core {
  Game: Game
  Save?: Save
  Art?: Art
  DATA?: Data
  E?: Rules
  /** The quests of `DATA`, the same list. */
  QUEST_DATA?: QuestDefinition[]
  /** The maps by their id. */
  MAPDEFS?: Table<MapDefinition>
  Map?: Maps
  World?: World
  UI?: UI
  Battle: typeof Battle
  Fest?: Fest
  FEST_DATA?: Table<FestivalDefinition>
  Tower?: Tower
  TOWER_DATA?: typeof TOWER_DATA
  Tutorial?: typeof Tutorial
  Ach?: typeof Ach
  RedDot?: typeof RedDot
  GLBackend?: GLBackend
  /** Tells whether the GPU would spare this device its hitches. */
  WebGLProbe?: typeof WebGLProbe
  /** The channels of a colour, as the GPU takes them. */
  _glColorToRgba?: typeof colorToRgba
  cloudSave?: CloudSave
  nativeBridge?: NativeBridge
  audio?: Audio
  /** Plays a track; the track that already plays goes on. */
  music(track: TrackName): void
  stopMusic(): void
  /** The track of a fight on a map. */
  combatBgm(map: MapId, tier: 'normal' | 'elite' | 'boss'): TrackName
  /** Plays a sound from its description. */
  sfxSpec(recipe?: Partial<SfxRecipe>): void
  /** Plays a sound effect by its name. */
  sfx(name: SoundName): void
}

const page = globalThis as unknown as { YT?: Namespace }
page.YT ??= {} as Namespace

/** The one global object: modules attach themselves to it while they load. */
export const YT = page.YT
