import type { SoundName } from '../audio/effects'
import { emit } from '../core'
import type { ItemDefinition } from '../data/items/item'
import type { SfxRecipe } from '../data/skill-effects'
import type { SkillDefinition } from '../data/skills/skill'
import type { DamageKind } from '../data/skills/types'
import type { MapId } from '../data/words'
import { Maps } from '../map'
import { YT } from '../namespace'
import type { PetRecord, PlayerRecord } from '../rules/records'
import type { MonsterRef } from '../rules/units'
import type { Game } from '../shell/game'
import * as ai from './ai'
import * as capture from './capture'
import * as clock from './clock'
import type { BattleCommand, TargetingState } from './commands'
import * as rolls from './damage'
import * as elements from './elements'
import * as ending from './ending'
import { type Fighter, fighter } from './fighter'
import { health } from './health'
import * as items from './items'
import * as ordering from './ordering'
import type { BattleResult } from './result'
import * as rounds from './rounds'
import * as scene from './scene/contents'
import * as shatter from './scene/shatter'
import * as places from './setup'
import * as skills from './skills'
import * as actions from './staging/actions'
import * as hits from './staging/hits'
import { showMiss } from './staging/marks'
import * as summon from './summon'
import { TOLLS } from './toll'
import { BAL } from './tuning'

declare module '../core/events' {
  interface GameEvents {
    /** The hero waits for a command. */
    'battle:command': Fighter
    /** A target is to be chosen; `null` when that is over. */
    'battle:target': TargetingState | null
    'battle:log': string
    'battle:refresh': undefined
    'battle:end': BattleResult
    /** A species that was defeated in a won battle, once for each enemy. */
    kill: string
    capture: PetRecord
  }
}

export interface BattleOptions {
  /** Only its player is read, who must be there. */
  game: Pick<Game, 'player'>
  enemies: MonsterRef[]
  isBoss: boolean
  mapId?: MapId
  /** The last frame of the world, at half its size. */
  snap?: HTMLCanvasElement | null
  onEnd?(result: BattleResult): void
}

/** One moment of an action. What the rules do in it happens at its end. */
export interface ActionStep {
  pre?: (() => void) | null
  /** Seconds of the battle's clock. */
  dur: number
  post?: (() => void) | null
  actor: Fighter | null
  /** Begins an action that makes no sense without a foe who stands. */
  needsFoe?: boolean
}

/** One fight, from the last frame of the world to its result. */
export class Battle {
  static readonly BAL = BAL
  static readonly ELEM_CYCLE = elements.ELEM_CYCLE
  static readonly ELEM_CHAR = elements.ELEM_CHAR
  static readonly ELEM_OF_FX = elements.ELEM_OF_FX
  static readonly elemMul = elements.elemMul
  static readonly elemCounterOf = elements.elemCounterOf
  static readonly AI_PROFILES = ai.AI_PROFILES
  static readonly TOLLS = TOLLS
  static readonly SHAKE_TIERS = hits.SHAKE_TIERS
  static readonly IDLE_BUCKET_PERIOD = scene.IDLE_BUCKET_PERIOD
  static readonly IDLE_BUCKETS = scene.IDLE_BUCKETS
  static readonly SHATTER_FREEZE = shatter.SHATTER_FREEZE
  static readonly SHATTER_FLY = shatter.SHATTER_FLY
  static readonly SHATTER_DUR = shatter.SHATTER_DUR

  readonly game: BattleOptions['game']
  /** Whose fight it is, whoever plays later. */
  readonly player: PlayerRecord
  readonly enemyRefs: MonsterRef[]
  readonly isBoss: boolean
  readonly mapId: MapId
  readonly onEnd?: BattleOptions['onEnd']
  /** Of the map: they choose the stage. */
  readonly theme: string
  readonly tint: string | null
  /** The floor of the tower, which the world writes. */
  towerFloor?: number

  /** The hero first, then the pets; after a summon by their slots. */
  allies: Fighter[] = []
  enemies: Fighter[] = []
  units: Fighter[] = []
  readonly playerUnit: Fighter

  phase: 'intro' | 'command' | 'resolve' | 'result' = 'intro'
  /** Rounds so far. */
  turn = 0
  /** Who acts in this round, in this order. */
  round: Fighter[] = []
  /** The hero, while he waits for a command. */
  actor: Fighter | null = null
  playerCmd: BattleCommand | null = null
  lastCmd: Omit<BattleCommand, 'targetUnit' | 'charged'> | null = null
  targeting: TargetingState | null = null
  escapeAttempts = 0
  newPets: PetRecord[] = []
  /** The pets that came without health. */
  cameFallen: PetRecord[] = []
  ended = false
  result: BattleResult | null = null
  /** Set by the frame loop once it has taken the result. */
  shown = false

  /** What is still to be played, and the step that runs. */
  steps: ActionStep[] = []
  cur: { t: number; dur: number; post?: (() => void) | null } | null = null
  /** To whom new steps belong, and whose step runs. */
  _pendingActor: Fighter | null = null
  _curActor: Fighter | null = null

  /** Seconds of the battle's clock: in all, and in the first or the last phase. */
  time = 0
  timer = 0
  /** How many times faster than the frames it runs. */
  speed = YT.UI?.battleSpeed || 1
  /** Seconds of frame time for which it stands still, and for which it runs slowly. */
  hitStop = 0
  slowT = 0
  slowFactor = 1
  /** The shaking of the screen: seconds left and in all, and pixels. */
  shakeT = 0
  shakeD = 0.3
  shakeP = 0
  /** How hard the blow that lands shakes it. */
  _shakeLv: hits.ShakeTier = 1

  /** The last lines, and the one in the middle of the screen with its seconds. */
  log: string[] = []
  msg = ''
  msgTimer = 0

  snap: HTMLCanvasElement | null
  /** The world falling to pieces, and for how long it has done so. */
  _shatter: shatter.ShatterState | null
  _shatterT = 0
  _shatterSfx = false

  /** Written by auto-battle: the quest that wants a pet, whether there is no room for it, and whom to catch. */
  _capQid?: string
  _capFull?: boolean
  _capFullWarned?: boolean
  _capFocus?: Fighter | null

  constructor({ game, enemies, isBoss, mapId = 'donghai', snap = null, onEnd }: BattleOptions) {
    if (!game.player) throw new Error('a fight needs a hero')
    this.game = game
    this.player = game.player
    this.enemyRefs = enemies
    this.isBoss = Boolean(isBoss)
    this.mapId = mapId
    this.onEnd = onEnd
    const place = Maps.def(mapId)
    this.theme = place?.theme ?? 'field'
    this.tint = place?.tint ?? null
    this.snap = snap
    this._shatter = shatter.buildShatter(snap)
    this.playerUnit = { ...fighter(this.player, 'ally', 1), isPlayer: true }
    this.setup()
  }

  setup(): void {
    places.setup(this)
  }

  layout(): void {
    places.layout(this)
  }

  update(dt: number): void {
    clock.advance(this, dt)
  }

  roundOrder(): Fighter[] {
    return rounds.roundOrder(this)
  }

  startRound(): void {
    rounds.startRound(this)
  }

  submit(command: BattleCommand): boolean {
    return ordering.submit(this, command)
  }

  repeatLast(): boolean {
    return ordering.repeatLast(this)
  }

  rememberCmd(command?: BattleCommand | null): void {
    if (!command || ['defend', 'flee', 'summon'].includes(command.type)) return
    const { type, skillId, itemId, petUid } = command
    this.lastCmd = { type, skillId, itemId, petUid }
  }

  pickTargetAt(x: number, y: number): boolean {
    return ordering.pickTargetAt(this, x, y)
  }

  pickTargetUnit(unit?: Fighter | null): boolean {
    return ordering.pickTargetUnit(this, unit)
  }

  cancelTarget(): void {
    this.targeting = null
    emit('battle:target', null)
  }

  hitUnit(x: number, y: number, list: Fighter[], radius?: number): Fighter | null {
    return ordering.hitUnit(x, y, list, radius)
  }

  /** Whom a finger at a point of the screen means. */
  unitAt(x: number, y: number): Fighter | null {
    return this.hitUnit(x, y, [...this.enemies, ...this.allies], 84)
  }

  buildRound(): void {
    rounds.buildRound(this)
  }

  enqueue(actor: Fighter, command?: BattleCommand | null): void {
    actions.enqueue(this, actor, command)
  }

  addStep(pre: ActionStep['pre'], dur: number, post?: ActionStep['post'], needsFoe?: boolean): void {
    this.steps.push({ pre, dur: dur || 0.2, post, actor: this._pendingActor, needsFoe })
  }

  busy(): boolean {
    return this.cur !== null || this.steps.length > 0
  }

  enemyAI(unit: Fighter): BattleCommand {
    return this.chooseAIAction(unit)
  }

  petAI(unit: Fighter): BattleCommand {
    return ai.petAI(this, unit)
  }

  chooseAIAction(unit: Fighter): BattleCommand {
    return ai.chooseAIAction(this, unit)
  }

  aiProfile(unit: Fighter): ai.AiProfile {
    return ai.aiProfile(unit)
  }

  estimateDamage(actor: Fighter, target: Fighter, skill: SkillDefinition): number {
    return ai.estimateDamage(actor, target, skill)
  }

  applySkill(caster: Fighter, skill: SkillDefinition, targets: Fighter[], strike = 0, charged = false): void {
    skills.applySkill(this, caster, skill, targets, strike, charged)
  }

  rollHit(attacker: Fighter, target: Fighter, skill: SkillDefinition): boolean {
    return rolls.rollHit(attacker, target, skill)
  }

  calcDamage(
    attacker: Fighter,
    target: Fighter,
    skill: SkillDefinition,
    strike = 0,
    charged = false,
  ): rolls.DamageRoll {
    return rolls.calcDamage(this, attacker, target, skill, strike, charged)
  }

  damage(target: Fighter, amount: number, crit: boolean, kind: DamageKind, elem = 1): void {
    rolls.damage(this, target, amount, crit, kind, elem)
  }

  miss(target: Fighter): void {
    showMiss(target)
  }

  applyItem(actor: Fighter, item: ItemDefinition, target?: Fighter): void {
    items.applyItem(this, actor, item, target)
  }

  computeCapture(actor: Fighter, target?: Fighter | null, itemId?: string): capture.CaptureCheck {
    return capture.computeCapture(this, actor, target, itemId)
  }

  doCapture(actor: Fighter, target?: Fighter | null, forced?: boolean, itemId?: string): void {
    capture.doCapture(this, actor, target, forced, itemId)
  }

  /** Whether another pet can come into the fight. */
  hasRoomForPet(): boolean {
    return summon.hasRoomForPet(this)
  }

  doSummon(actor: Fighter, petUid: string): void {
    summon.doSummon(this, actor, petUid)
  }

  endRound(): void {
    rounds.endRound(this)
  }

  syncToPlayer(): void {
    ending.syncToPlayer(this)
  }

  finish(result: BattleResult['result']): void {
    ending.finish(this, result)
  }

  /** Keeps a line of the fight's story. */
  pushLog(line?: string): void {
    if (!line) return
    this.log.push(line)
    if (this.log.length > 40) this.log.shift()
    emit('battle:log', line)
  }

  /** Tells something in the middle of the screen. */
  say(text: string, seconds?: number): void {
    this.msg = text
    this.msgTimer = seconds || 1.1
    this.pushLog(text)
  }

  firstAlive(list: Fighter[]): Fighter | null {
    return list.find(({ alive }) => alive) ?? null
  }

  /** The one with the smallest share of health left. */
  lowestHp(list: Fighter[]): Fighter | null {
    return list.reduce<Fighter | null>(
      (least, unit) => (unit.alive && (!least || health(unit) < health(least)) ? unit : least),
      null,
    )
  }

  /** Each target shows the hit on its own body, whatever point was aimed at. */
  playFx(skill: SkillDefinition, _x: number, _y: number, targets: Fighter[]): void {
    hits.playFx(skill, targets)
  }

  sfxFor(skill: SkillDefinition): SfxRecipe | SoundName {
    return hits.sfxFor(skill)
  }

  shakeLevel(actor: Fighter, skill: SkillDefinition): hits.ShakeTier {
    return hits.shakeLevel(actor, skill)
  }

  applyShake(tier: number): hits.Shake {
    const shake = hits.SHAKE_TIERS[Math.min(3, Math.max(1, tier || 1)) - 1] ?? hits.SHAKE_TIERS[0]
    this.shakeT = this.shakeD = shake.t
    this.shakeP = shake.p
    return shake
  }

  draw(ctx: GameContext, w: number, h: number): void {
    scene.draw(this, ctx, w, h)
  }

  drawOrderStrip(ctx: GameContext, w: number): void {
    scene.drawOrderStrip(this, ctx, w)
  }

  drawBG(ctx: GameContext, w: number, h: number): void {
    scene.drawBG(this, ctx, w, h)
  }

  drawFar(ctx: GameContext, w: number, h: number, kind: string): void {
    scene.drawFar(ctx, w, h, kind)
  }

  drawMid(ctx: GameContext, w: number, h: number, kind: string | null): void {
    scene.drawMid(ctx, w, h, kind)
  }

  drawStage(ctx: GameContext, w: number, h: number, kind: string, colors: readonly string[]): void {
    scene.drawStage(ctx, w, h, kind, colors)
  }

  drawAmbient(ctx: GameContext, w: number, h: number): void {
    scene.drawAmbient(this, ctx, w, h)
  }

  drawUnit(ctx: GameContext, unit: Fighter): void {
    scene.drawUnit(this, ctx, unit)
  }

  drawUnitShadow(ctx: GameContext, x: number, y: number, scale: number): void {
    scene.drawUnitShadow(ctx, x, y, scale)
  }

  /** The picture of a unit: at rest, or in a pose, also as a white outline for the moment of a hit. */
  getUnitCache(
    unit: Fighter,
    scale: number,
    pose?: scene.Pose,
    posePhase?: number,
    atk?: number,
    white?: boolean,
  ): HTMLCanvasElement {
    return scene.getUnitCache(this, unit, scale, pose, posePhase, atk, white)
  }
}
