import { Art } from '../../art'
import type { SoundName } from '../../audio/effects'
import { arc, fx, kept } from '../../core'
import { DATA } from '../../data'
import type { SfxRecipe, SkillFxEntry } from '../../data/skill-effects'
import type { SkillDefinition } from '../../data/skills/skill'
import type { Fighter } from '../fighter'
import { heartOf } from './targets'

export type ShakeTier = 1 | 2 | 3

/** Seconds and pixels of the three strengths of shaking. */
export const SHAKE_TIERS: readonly [Shake, Shake, Shake] = [
  { t: 0.16, p: 5 },
  { t: 0.3, p: 9 },
  { t: 0.46, p: 14 },
]

export interface Shake {
  t: number
  p: number
}

/** What a skill shows on those it hits. */
export function playFx(skill: SkillDefinition, targets: Fighter[]): void {
  const { color = '#FFFFFF' } = skill
  const kind = effectOf(skill)
  const hit = DATA.FX_STYLE[skill.fx]?.hit
  for (const [i, target] of targets.entries()) {
    const { x, y } = heartOf(target)
    fx.ring(x, y, color, 56, 0.42)
    fx.burst(x, y, color, 14, 150, 0.5, 4.2)
    if (hit) fx.impact(x, y, color, hit)
    if (DATA.kindOf(skill).bright && i === 0) fx.flash(color, 0.12)
    shockWave(x, y, color)
    fx.follow(x, y, color, { delay: 0.2, life: 0.62 })
    // On top of what all hits have in common.
    fx.add({ deco: true, x, y, life: 0.46, draw: (ctx, p) => Art.fx(ctx, kind, x, y, p, color) })
  }
}

function shockWave(x: number, y: number, color: string): void {
  const draw = (ctx: GameContext, p: number) =>
    kept(ctx, () => {
      ctx.globalCompositeOperation = 'lighter'
      ctx.globalAlpha = (1 - p) * 0.5
      arc(ctx, color, 3, x, y, 28 + 44 * p, 0, 2 * Math.PI)
    })
  fx.add({ deco: true, x, y, life: 0.5, draw })
}

/** The picture of a hit: some skills have one of their own, the others that of their family. */
function effectOf(skill: SkillDefinition): SkillFxEntry['efx'] {
  return DATA.SKILL_FX[skill.id]?.efx ?? skill.fx
}

/** The families with a sound of their own, for skills that have none. */
const VOICED = ['fire', 'thunder', 'water', 'wind', 'heal', 'buff', 'seal', 'poison', 'dark'] as const

export function sfxFor(skill: SkillDefinition): SfxRecipe | SoundName {
  return DATA.SKILL_FX[skill.id]?.sfx ?? VOICED.find((family) => family === skill.fx) ?? 'hit'
}

/** How hard a skill shakes the screen: more when it is strong, and most when a boss casts it. */
export function shakeLevel(actor: Fighter, skill: SkillDefinition): ShakeTier {
  const { heavy } = DATA.kindOf(skill)
  const isStrong = heavy || skill.lv >= 45 || skill.power >= 1.45 || effectOf(skill) !== skill.fx
  if (!isStrong) return 1
  return actor.boss ? 3 : 2
}
