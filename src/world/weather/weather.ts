import { clamp, H, hash2, kept, rand, round, table, W } from '../../core'
import type { MapDefinition } from '../../map/definitions/definition'
import { World } from '../world'
import { festiveAir } from './festivals'
import { kindOf, scatter, type Weather } from './kinds'
import type { AmbientParticle } from './particle'

/** No kind of weather has more particles. */
const MOST = 320

/** How far a particle may leave the view, in pixels. */
const MARGIN = 48

/** What is in the air of maps that name no weather, by their tint. */
const USUAL = table<Weather>({ sea: 'bubble', jiang: 'bubble', ghost: 'ghostfire', heaven: 'light', moon: 'snow' })

export function ambTintFallback(tint?: string): Weather {
  return USUAL[tint ?? ''] ?? 'petals'
}

/** The wind of the current map: how fast fog goes, and to which side. */
let wind = 1

/** The view's corner at the last step. A map that was just entered has none. */
let lastX: number | null = null
let lastY: number | null = null

/** Fills the air of a map that is entered. */
export function resetAmbient(def?: MapDefinition): void {
  const { id = '', tint, weather = { [World.ambTintFallback(tint)]: 1 } } = def ?? {}
  wind = windOver(id.length || 3)
  lastX = lastY = null
  World.amb = [...Object.entries(weather), ...festiveAir(id)].flatMap(([kind, strength = 0]) => spread(kind, strength))
}

function windOver(seed: number): number {
  const side = hash2(131 * seed, 77) % 2 === 1 ? 1 : -1
  return side * (0.85 + (hash2(seed, 31) % 36) / 100)
}

/** Many particles are spread evenly, a few by chance. */
function spread(kind: string, strength: number): AmbientParticle[] {
  const count = Math.min(MOST, round(kindOf(kind).count * clamp(strength, 0, 1.4)))
  const columns = Math.max(1, round(Math.sqrt((count * W) / H)))
  const rows = Math.max(1, Math.ceil(count / columns))
  return Array.from({ length: count }, (_, i) => {
    const particle = World._mkAmb(kind, W, H)
    if (count < 12) return particle
    particle.x = ((i % columns) + rand(0.05, 0.95)) * (W / columns)
    particle.y = (Math.floor(i / columns) + rand(0.05, 0.95)) * (H / rows)
    return particle
  })
}

/** A new particle in a view of w × h. */
export function _mkAmb(kind: string, w: number, h: number): AmbientParticle {
  const particle: AmbientParticle = {
    kind,
    x: rand(0, w),
    y: rand(0, h),
    vx: 0,
    vy: 0,
    s: rand(0.6, 1.7),
    rot: rand(0, 6.28),
    vr: rand(-1, 1),
    ph: rand(0, 6.28),
    c: '#fff',
    life: 1,
    max: 1,
    a: 0.6,
    ...kindOf(kind).begin?.(w, h, wind),
  }
  particle.max = particle.life
  return particle
}

/**
 * Moves the air by some seconds. What is in it stays with the ground when the view moves, and what leaves the view comes
 * back, so that the air is never empty.
 */
export function updateAmbient(dt: number): void {
  const { camX, camY, amb } = World
  const dx = camX - (lastX ?? camX)
  const dy = camY - (lastY ?? camY)
  lastX = camX
  lastY = camY
  for (const particle of amb) {
    particle.x -= dx
    particle.y -= dy
    const { move, comesBack } = kindOf(particle.kind)
    move(particle, dt)
    if (comesBack === 'opposite') crossOver(particle)
    else if (comesBack === 'above' && particle.y > H + MARGIN) {
      particle.x = rand(0, W)
      particle.y = rand(-24, 24)
    } else if (isOutside(particle)) scatter(particle)
  }
}

const isOutside = ({ x, y }: AmbientParticle) => x < -MARGIN || x > W + MARGIN || y < -MARGIN || y > H + MARGIN

/** A bank of fog that has wholly left the view comes back on its other side. */
function crossOver(bank: AmbientParticle): void {
  const { w = 0 } = bank
  if (bank.x > W + w) bank.x = -w
  else if (bank.x < -w) bank.x = W + w
  // As it is drawn, it reaches half its width up and down.
  if (bank.y > H + w / 2) bank.y = -w / 2
  else if (bank.y < -w / 2) bank.y = H + w / 2
}

/** Draws the air behind the names of people, or that before them. */
export function drawAmbient(ctx: GameContext, back: boolean): void {
  const { amb, time } = World
  if (amb.length === 0) return
  kept(ctx, () => {
    let isShining = false
    for (const particle of amb) {
      const { isFar = false, shines = false, draw } = kindOf(particle.kind)
      if (isFar !== back) continue
      // Each change ends the batch that a GPU draws at once.
      if (shines !== isShining) {
        isShining = shines
        ctx.globalCompositeOperation = shines ? 'lighter' : 'source-over'
      }
      ctx.globalAlpha = particle.a
      draw(ctx, particle, time)
    }
  })
}
