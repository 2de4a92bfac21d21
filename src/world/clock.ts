import { clamp, GM, pad, round, type Table, table } from '../core'
import { YT } from '../namespace'
import { hero } from './hero'
import { World } from './world'

export type Stage = '白天' | '黄昏' | '夜晚' | '深夜'

/** What a stage changes: less hit rate for the hero's side, more encounters, more experience from a victory. */
export interface StageMods {
  hit: number
  enc: number
  exp: number
}

export interface NextStage {
  name: Stage
  /** Whole seconds until it begins. */
  secs: number
}

export interface ClockHM {
  h: number
  m: number
  text: string
}

/** Seconds. */
export const DAY_LENGTH = 1200

/** Sunrise, at 06:00. The day counter and the night market move on then, not when the stage of day begins. */
const DAWN = 0.25

/** Times of day to which the testers' tools jump. */
export const SKY_PHASES: Table<number> = table({ day: 0.5, dusk: 0.74, night: 0.86, deep: 0 })

// biome-ignore format: a table
export const STAGE_MODS: { readonly [stage in Stage]: StageMods } = {
  白天: { hit: 0,    enc: 1.0, exp: 1.0  },
  黄昏: { hit: 0.04, enc: 1.2, exp: 1.05 },
  夜晚: { hit: 0.08, enc: 1.5, exp: 1.15 },
  深夜: { hit: 0.15, enc: 2.0, exp: 1.35 },
}

const MORNING = 0.22

/** When each stage begins. The last one goes on beyond midnight, until the morning. */
// biome-ignore format: a table
const STAGES: readonly { name: Stage; from: number }[] = [
  { name: '白天', from: MORNING },
  { name: '黄昏', from: 0.62 },
  { name: '夜晚', from: 0.75 },
  { name: '深夜', from: 0.90 },
]

const ICONS: { readonly [stage in Stage]: string } = { 白天: '☀', 黄昏: '🌇', 夜晚: '🌙', 深夜: '🌌' }

/** The day goes on: dawn, the first deep night and the change of stages. */
export function updateClock(dt: number): void {
  if (GM.autoSky) World.skyPhase = (World.skyPhase + dt / World.effDayLength()) % 1
  greetDawn()
  warnOfDeepNight()
  tellStage()
}

/** A jump of the clock counts as a dawn too when it leads from one day into the next. */
function greetDawn(): void {
  const { skyPhase: now, _lastSky: before = now } = World
  World._lastSky = now
  if (now >= DAWN && (before < DAWN || before > now)) World.nextDay()
}

/** The night market moves on. */
export function nextDay(): void {
  World.day += 1
  World.rerollBlack()
  World.blackNightTip = false
  World._blackHintMap = null
}

/** Once in a hero's life. */
function warnOfDeepNight(): void {
  const player = hero()
  if (!player || World.skyName() !== '深夜' || player.flags.deepNightTip === true) return
  player.flags.deepNightTip = true
  YT.UI?.toast('夜深了……视线受阻（命中下降），但妖物也活跃起来（经验更高）')
  // The first battle of this night needn't warn again.
  World._tipStage = '深夜'
}

/** Tells a hero who begins to fight what the night does to it, once for each of its stages. */
export function warnOfNight(): void {
  const { hit, exp } = World.stageMods()
  const stage = hit > 0 ? World.skyName() : null
  if (stage && stage !== World._tipStage) {
    YT.UI?.toast(`夜色渐深：命中 -${round(100 * hit)}%，战斗经验 +${round(100 * (exp - 1))}%`)
  }
  World._tipStage = stage
}

function tellStage(): void {
  const stage = World.skyName()
  if (stage === World._lastStage) return
  World._lastStage = stage
  const { hit, exp } = World.stageMods()
  const effect = hit > 0 ? `（命中 -${round(100 * hit)}%，经验 +${round(100 * (exp - 1))}%）` : ''
  YT.UI?.sysMsgQuiet('sys', `天色变化：${stage}${effect}`)
}

/** Seconds of one day, which testers may change. */
export function effDayLength(): number {
  return GM.dayLength > 0 ? GM.dayLength : DAY_LENGTH
}

export function skyName(): Stage {
  return STAGES.findLast(({ from }) => from <= World.skyPhase)?.name ?? '深夜'
}

/** The hours of those who shun the light. */
export function isNight(stage: string = World.skyName()): boolean {
  return stage === '夜晚' || stage === '深夜'
}

export function skyIcon(): string {
  return ICONS[World.skyName()]
}

export function stageMods(): StageMods {
  return STAGE_MODS[World.skyName()]
}

/** How much of the night there is, from 0 at noon to 1 at midnight. */
export function nightFactor(): number {
  return clamp((1 - Math.cos(2 * Math.PI * (World.skyPhase - 0.5))) / 2, 0, 1)
}

export function nextStage(): NextStage {
  const { skyPhase } = World
  const { name, from } = STAGES.find((stage) => stage.from > skyPhase + 1e-9) ?? { name: '白天', from: 1 + MORNING }
  return { name, secs: Math.ceil((from - skyPhase) * World.effDayLength()) }
}

export function clockHM(): ClockHM {
  const minutes = Math.floor(World.skyPhase * 24 * 60)
  const [h, m] = [Math.floor(minutes / 60) % 24, minutes % 60]
  return { h, m, text: `${pad(h, 2)}:${pad(m, 2)}` }
}

export function setSky(name: string): void {
  World.skyPhase = SKY_PHASES[name] ?? World.skyPhase
}
