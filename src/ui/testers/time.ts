/*
 * Builds the page that sets the world's clock and the night market. Headings take their values
 * when the page is built, so a line that alters them goes through `setting`, which makes the
 * change and then opens the toolbox again. Day lengths are chosen in minutes but kept in seconds
 * in `GM.dayLength`, where 0 stands for the default.
 */
import { GM } from '../../core'
import { World } from '../../world'
import { chapter } from '../parts/elements'
import { UI } from '../ui'
import { line } from './lines'

// biome-ignore format: a table
const STAGES = [
  ['白天', 'day'],
  ['黄昏', 'dusk'],
  ['夜晚', 'night'],
  ['深夜', 'deep'],
] as const

/** Minutes that a day may take. */
const LENGTHS = [1, 5, 10, 20, 60]

/** Turns the clock, and moves the night market. */
export function timePage(): Node[] {
  const usual = `${World.DAY_LENGTH / 60} 分`
  return [
    chapter(`☀ 时段控制（当前：${World.skyIcon()} ${World.skyName()} · ${World.clockHM().text}）`),
    ...STAGES.map(([name, stage]) => setting(`跳到 · ${name}`, () => World.setSky(stage))),
    chapter(`每天时长（当前：${GM.dayLength > 0 ? dayLength() : `默认 ${usual}`}）`),
    ...LENGTHS.map((minutes) => setting(`设为 · ${minutes} 分`, () => setDayLength(60 * minutes))),
    setting(`恢复默认（${usual}）`, () => setDayLength(0)),
    setting(`自动昼夜循环：${GM.autoSky ? '开' : '关'}`, () => {
      GM.autoSky = !GM.autoSky
    }),
    chapter('🌒 黑市商人'),
    line('召唤黑市到当前地图（出摊）', summonMarket),
    setting('刷新黑市商品 / 换藏身处', moveMarket),
  ]
}

/** A line whose effect shows on the page itself. */
function setting(text: string, change: () => void): HTMLElement {
  return line(text, () => {
    change()
    UI.openGM()
  })
}

function dayLength(): string {
  // With 300 seconds in effect this reads `300s（5 分）`; 90 seconds would round up to 2 分.
  const seconds = World.effDayLength()
  return `${Math.round(seconds)}s（${Math.round(seconds / 60)} 分）`
}

function setDayLength(seconds: number): void {
  GM.dayLength = seconds
}

function summonMarket(): void {
  // Without a spot the panel stays open, so that night can be chosen on the same page.
  const spot = World.summonBlack()
  if (!spot) {
    UI.toast('黑市只在夜里出摊，请先跳到夜晚')
    return
  }
  UI.toast(`黑市商人已在 ${spot.label} 出摊`)
  UI.closePanel()
}

function moveMarket(): void {
  World.nextDay()
  UI.toast(`已切到第 ${World.day} 天：${World.blackSpot?.label}`)
}
