import { once } from '../bakes'
import { baked } from '../canvases'
import { rgba } from '../colors'
import { clamp, H, W } from '../numbers'
import { Quality } from '../quality'
import { box, glow as light } from '../strokes'
import { FXOpts } from '../switches'
import { type FxRecord, fx } from './fx'

/** What an effect is made of; its age and what becomes of it are the list's. */
export type NewFx = Omit<FxRecord, 't' | 'life'> & {
  life?: number
  /** Seconds before the effect shows. */
  delay?: number
}

/** Admits an effect. A refused one comes back `dead` and is not listed. */
export function add<F extends NewFx>(effect: F): F & FxRecord {
  const record = Object.assign(effect, { t: -(effect.delay || 0), life: clamp(effect.life || 1, 0.05, 6) })
  const isPlain = !record.core && !record.onHit && !record.onDone
  const isHidden = record.deco === true && !FXOpts.on('skillFx')
  if (isPlain && (isHidden || fx.list.length >= Quality.cap('fxMax'))) {
    record.dead = true
    return record
  }
  if (isHidden) record.noDraw = true
  fx.list.push(record)
  return record
}

/** Ages every effect, at most by 0.1 s, and takes out those that have run out, newest first. */
export function update(dt: number): void {
  const step = Math.min(dt, 0.1)
  const { list } = fx
  for (let i = list.length - 1; i >= 0; i--) {
    const record = list[i]
    if (!record) continue
    if (!record.dead) {
      record.t += step
      if (record.t < record.life) continue
    }
    list.splice(i, 1)
    if (!record.dead) callBack(record)
  }
}

function callBack(record: FxRecord): void {
  try {
    if (record.onHit) record.onHit()
    else record.onDone?.()
  } catch (error) {
    console.error(error)
  }
}

/** Draws the effects of one layer, or all of them. */
export function draw(ctx: GameContext, w?: number, h?: number, layer?: FxRecord['layer']): void {
  fx.view.w = w || W
  fx.view.h = h || H
  for (const record of fx.list) {
    if (record.dead || record.noDraw || record.t < 0) continue
    if (layer && (record.layer ?? 'front') !== layer) continue
    try {
      record.draw(ctx, record.t / record.life)
    } catch (error) {
      console.error(error)
    }
  }
}

/** Empties the list; nothing is called back. */
export function clear(): void {
  fx.list.length = 0
  fx.bannerSlots.length = 0
}

/** Moves the origin by a random offset of at most half the power, which fades out as t goes from 0 to 1. */
export function shake(ctx: GameContext, power: number, t: number): void {
  const reach = power * (1 - clamp(t, 0, 1))
  ctx.translate((Math.random() - 0.5) * reach, (Math.random() - 0.5) * reach)
}

/** By colour, radius and heart. Effects use few of each. */
const glows = new Map<string, HTMLCanvasElement>()

/**
 * A soft disc of light, scaled and added up by the particles in place of blurred shadows. From white in its middle it
 * takes on its colour at a share of the way, and fades.
 */
export function glow(color: string, r: number, heart = 0.3): HTMLCanvasElement {
  return once(glows, `${color}|${r}|${heart}`, () =>
    baked(2 * r, 2 * r, (ctx) => {
      const { width, height } = ctx.canvas
      const middle = [width / 2, height / 2] as const
      const tones = { 0: '#FFFFFF', [heart]: color, 1: rgba(color, 0) }
      box(ctx, light(ctx, [...middle, 0], [...middle, r], tones), 0, 0, width, height)
    }),
  )
}
