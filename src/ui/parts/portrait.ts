import { Art } from '../../art'
import type { CreatureSpec } from '../../art/figures/creature/spec'
import { box, context, kept } from '../../core'
import { paintOnArrival, soon } from './arrivals'
import { h } from './elements'

/** Painted pixels for each one of the stage: phones are dense. */
const DENSITY = 2
/** The edge on which still portraits are painted, whatever size they are shown in. */
const EDGE = 72 * DENSITY

/** A species hands out the same description to all who show it. */
const painted = new WeakMap<CreatureSpec, HTMLCanvasElement>()

/**
 * A still portrait of a creature; of an unknown one only a shadow. To paint one for the first time takes long: it waits
 * until it comes into view.
 */
export function portrait(art: CreatureSpec, size: number, isKnown = true): HTMLCanvasElement {
  const made = sized(size, EDGE)
  const fill = () => {
    const picture = painted.get(art) ?? Art.petAvatar(art, EDGE)
    painted.set(art, picture)
    const ctx = context(made)
    ctx.drawImage(picture, 0, 0)
    if (!isKnown) overshadow(ctx, EDGE)
  }
  if (painted.has(art)) fill()
  else paintOnArrival(made, fill)
  return made
}

/** Those who have moved on a panel before: they are quick to draw. */
const alive = new WeakSet<CreatureSpec>()

/** A portrait that moves for as long as it stands on the page. */
export function livingPortrait(art: CreatureSpec, size: number, isKnown = true): HTMLCanvasElement {
  const made = sized(size, size * DENSITY)
  const begin = () => {
    alive.add(art)
    const ctx = context(made)
    ctx.imageSmoothingEnabled = false
    ctx.scale(DENSITY, DENSITY)
    const draw = (seconds: number) => {
      Art.petAvatarFrame(ctx, art, size, seconds, 1)
      if (!isKnown) overshadow(ctx, size)
    }
    const move = (ms: number) => {
      if (!made.isConnected) return
      draw(ms / 1000)
      requestAnimationFrame(move)
    }
    draw(0)
    requestAnimationFrame(move)
  }
  if (alive.has(art)) begin()
  else soon(begin)
  return made
}

/** Without its context, which costs the first picture of a page a little for each canvas. */
function sized(size: number, edge: number): HTMLCanvasElement {
  const made = h('canvas', { width: edge, height: edge })
  made.style.width = made.style.height = `${size}px`
  return made
}

/** Takes the colours out of a picture, and most of its light. */
function overshadow(ctx: CanvasRenderingContext2D, edge: number): void {
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'saturation'
    box(ctx, '#000', 0, 0, edge, edge)
    ctx.globalCompositeOperation = 'multiply'
    box(ctx, '#777', 0, 0, edge, edge)
  })
}
