import { Art } from '../../art'
import type { CreatureSpec } from '../../art/figures/creature/spec'
import type { HumanLook } from '../../art/figures/human/look'
import { Bakes, baked, box, groundShadow } from '../../core'
import type { Battle } from '../battle'
import type { Fighter } from '../fighter'

type Ctx = GameContext

/** Seconds of a breath, and the number of pictures it is made of. */
export const IDLE_BUCKET_PERIOD = 2.6
export const IDLE_BUCKETS = 16

/** Strengths from 0 to 1, in quarters. */
export interface Pose {
  cast: number
  hurt: number
  downed: number
}

const AT_REST: Pose = { cast: 0, hurt: 0, downed: 0 }

/**
 * Fighters and their shadows, some 35 MB at the most. They outlive a battle: the hero, the pets and often the enemies
 * are the same in the next one.
 */
const pictures = new Bakes('fighter', 320, 300)

const looks: string[] = []
const numbers = new WeakMap<object, number>()

/** A number in place of a look makes a short key. Equal looks have the same: the hero's is made anew for each battle. */
function numberOf(look: object): number {
  const known = numbers.get(look)
  if (known !== undefined) return known
  const text = JSON.stringify(look)
  const number = looks.includes(text) ? looks.indexOf(text) : looks.push(text) - 1
  numbers.set(look, number)
  return number
}

const isHuman = (unit: Fighter): unit is Fighter & { art: HumanLook } => unit.kind === 'player'

/** Which of the pictures of its breath a unit shows. Neighbours breathe out of step. */
export function breathOf({ time }: Battle, { bx = 0 }: Fighter): number {
  return Math.floor(((time + bx) / IDLE_BUCKET_PERIOD) * IDLE_BUCKETS) % IDLE_BUCKETS
}

/** Seconds from the beginning of a breath to one of its pictures. */
export const phaseOf = (breath: number): number => (breath / IDLE_BUCKETS) * IDLE_BUCKET_PERIOD

/** The picture of a unit: at rest, or in a pose, also as a white outline for the moment of a hit. */
export function getUnitCache(
  battle: Battle,
  unit: Fighter,
  scale: number,
  pose = AT_REST,
  phase = phaseOf(breathOf(battle, unit)),
  atk = 0,
  white = false,
): HTMLCanvasElement {
  const { cast, hurt, downed } = pose
  const figure = [numberOf(unit.art), unit.boss, unit.dir, scale, phase, cast, hurt, downed, atk, white].join()
  return pictures.once(figure, () =>
    white ? whitened(getUnitCache(battle, unit, scale, pose, phase, atk)) : painted(unit, scale, pose, phase, atk),
  )
}

/** Where the feet stand in a picture, as shares of its size. */
const FEET = { x: 80 / 160, y: 160 / 180 }

function painted(unit: Fighter, scale: number, pose: Pose, phase: number, atk: number): HTMLCanvasElement {
  // Bosses fill more than the usual picture.
  const room = Math.max(1, scale / 1.35)
  return baked(160 * room, 180 * room, (ctx) => {
    const { width, height } = ctx.canvas
    const [x, y] = [FEET.x * width, FEET.y * height]
    if (isHuman(unit)) {
      Art.human(ctx, x, y, { ...unit.art, ...pose, scale, dir: unit.dir, phase, moving: false, atkPose: atk })
    } else {
      Art.creature(ctx, x, y, unit.art as CreatureSpec, phase, scale, unit.boss, pose)
    }
  })
}

function whitened(figure: HTMLCanvasElement): HTMLCanvasElement {
  const { width, height } = figure
  return baked(width, height, (ctx) => {
    ctx.drawImage(figure, 0, 0)
    ctx.globalCompositeOperation = 'source-atop'
    box(ctx, '#FFFFFF', 0, 0, width, height)
  })
}

/** Puts a picture with its feet on a point, at a share of its size. */
export function putFigure(ctx: Ctx, figure: HTMLCanvasElement, x: number, y: number, share: number): void {
  const [w, h] = [share * figure.width, share * figure.height]
  ctx.drawImage(figure, x - FEET.x * w, y - FEET.y * h, w, h)
}

/** How high a unit at rest rises above its feet. */
export function heightOf(unit: Fighter): number {
  const height = isHuman(unit) ? 56 : 0.9 * Art.CREATURE_M - Art.measureCreature(unit.art as CreatureSpec).y
  return height * unit.scale
}

/** The shadow at the feet, which falls away from the light. */
export function drawUnitShadow(ctx: Ctx, x: number, y: number, scale: number): void {
  const paint = (on: Ctx) => groundShadow(on, 50, 20, 27 * scale, 8 * scale, 4 * scale, 1.5 * scale)
  const shadow = pictures.once(`shadow ${scale}`, () => baked(100, 40, paint))
  const { dx, dy } = Art.TOK.light
  ctx.drawImage(shadow, x - 50 - 3 * scale * dx, y - 20 - 2 * scale * dy)
}
