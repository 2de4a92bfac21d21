/*
 * Shows the stage of the day as a small picture with a countdown to the next stage.
 * `updateDayNight` writes the texts at each call but repaints the dial only when the stage differs
 * from `painted`. `drawSkyIcon` chooses among sun, sunset and moon, and takes its context and size
 * from the caller, so it can also draw elsewhere.
 */
import { baked, context, glow, kept, line, oval, pad, round } from '../../core'
import { World } from '../../world'
import type { Stage } from '../../world/clock'
import { button, h, write } from '../parts/elements'
import { UI } from '../ui'

type Ctx = CanvasRenderingContext2D

/** The dial's edge in pixels, and how many of the device's pixels it has for each. */
const SIDE = 26
const ratio = window.devicePixelRatio || 1

/**
 * The canvas holds device pixels while drawing counts in shown ones: at a ratio of 2 it is 52
 * wide, and `SIDE` still spans it.
 */
const dial = baked(round(SIDE * ratio), round(SIDE * ratio), (ctx) => ctx.scale(ratio, ratio))
dial.style.width = dial.style.height = `${SIDE}px`
const label = h('span', { class: 'dn-label' })
const time = h('span', { class: 'dn-time' })

/** The time of day, and how long it lasts. */
export const dayClock = button('plate reach', [dial, h('span', { class: 'dn-text' }, [label, time])], () =>
  UI.openClockInfo(),
)
dayClock.id = 'daynight-clock'

let painted: Stage | null = null

export function updateDayNight(): void {
  const stage = World.skyName()
  const { secs } = World.nextStage()
  write(label, stage)
  // 125 seconds left read as 02:05.
  write(time, `${pad(Math.floor(secs / 60), 2)}:${pad(secs % 60, 2)}`)
  if (stage === painted) return
  painted = stage
  const ctx = context(dial)
  ctx.clearRect(0, 0, SIDE, SIDE)
  drawSkyIcon(ctx, SIDE, stage)
}

/** The sun or the moon of a stage, on a square of so many pixels. */
export function drawSkyIcon(ctx: Ctx, side: number, stage: string): void {
  // Centre and radius follow from the side: 26 gives 13 and 6.76. One `c` serves both axes because
  // the icon is square.
  const [c, r] = [side / 2, 0.26 * side]
  // Any stage but the first two gets a moon, and only 深夜 the deep one.
  if (stage === '白天') drawSun(ctx, c, r)
  else if (stage === '黄昏') drawSunset(ctx, c, r)
  else drawMoon(ctx, c, r, stage === '深夜')
}

function drawSun(ctx: Ctx, c: number, r: number): void {
  kept(ctx, () => {
    ctx.lineCap = 'round'
    // Eight rays stand 45 degrees apart, each from 1.25 to 1.72 radii. At a side of 26 they end
    // about 11.6 from the centre, inside the edge at 13.
    for (let k = 0; k < 8; k++) {
      const [x, y] = [r * Math.cos((k * Math.PI) / 4), r * Math.sin((k * Math.PI) / 4)]
      line(ctx, 'rgba(255,206,84,0.95)', 2.4, [c + 1.25 * x, c + 1.25 * y], [c + 1.72 * x, c + 1.72 * y])
    }
  })
  const light = glow(ctx, [c - 0.3 * r, c - 0.3 * r, 0.2 * r], [c, c, r], { 0: '#FFF4B4', 1: '#FFB23A' })
  oval(ctx, light, c, c, r)
}

function drawSunset(ctx: Ctx, c: number, r: number): void {
  const light = glow(ctx, [c, c - 0.2 * r, 0.2 * r], [c, c, r], { 0: '#FFD884', 0.55: '#FF8A3C', 1: '#DF4A28' })
  oval(ctx, light, c, c, r)
  const horizon = c + 0.25 * r
  line(ctx, 'rgba(255,196,140,0.45)', 2, [c - 1.7 * r, horizon], [c + 1.7 * r, horizon])
}

function drawMoon(ctx: Ctx, c: number, r: number, isDeepNight: boolean): void {
  kept(ctx, () => {
    // Everything but the disc that covers a part of the moon.
    ctx.beginPath()
    ctx.rect(0, 0, 2 * c, 2 * c)
    ctx.arc(c + 0.46 * r, c - 0.12 * r, 0.95 * r, 0, 2 * Math.PI)
    // By the even-odd rule the square counts once and the disc within it twice, so the disc is
    // left out and a crescent remains on the left.
    ctx.clip('evenodd')
    oval(ctx, isDeepNight ? '#AEBBE8' : '#E8EEFF', c, c, r)
  })
  if (!isDeepNight) return
  const star = 'rgba(222,230,255,0.9)'
  oval(ctx, star, c - 1.2 * r, c - 1.15 * r, 1.4)
  oval(ctx, star, c + 1.35 * r, c - 0.5 * r, 1.1)
}
