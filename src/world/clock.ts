export type Stage = '白天' | '黄昏' | '夜晚' | '深夜'

export interface StageMods {
  hit: number
  enc: number
  exp: number
}

export interface NextStage {
  name: Stage
  secs: number
}

export interface ClockHM {
  h: number
  m: number
  text: string
}

export const DAY_LENGTH = 1200

export const SKY_PHASES: { [name: string]: number | undefined } = {}

export const STAGE_MODS = {} as { [stage in Stage]: StageMods }

/** The day goes on: dawn, the first deep night and the change of stages. */
export function updateClock(_dt: number): void {}

export function effDayLength(): number {
  return DAY_LENGTH
}

export function skyName(): Stage {
  return '白天'
}

export function skyIcon(): string {
  return '☀'
}

export function stageMods(): StageMods {
  return { hit: 0, enc: 1, exp: 1 }
}

export function nightFactor(): number {
  return 0
}

export function nextStage(): NextStage {
  return { name: '白天', secs: 0 }
}

export function clockHM(): ClockHM {
  return { h: 12, m: 0, text: '12:00' }
}

export function setSky(_name: string): void {}
