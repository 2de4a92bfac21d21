import { table } from '../core'
import { SECTS, type SectId } from './sects'
import { type EffectFamily, kindOf, SKILLS, type SkillDefinition, type Tune } from './skills'

/** One tone. Frequencies are in hertz, times in seconds. */
interface SfxNote {
  f: number
  /** The pitch glides there while the note sounds. */
  to?: number
  d: number
  /** The loudest moment; 0.24 when absent. */
  g?: number
  delay?: number
  /** In place of the recipe's wave. */
  type?: OscillatorType
}

/** A burst of filtered noise. */
interface SfxNoise {
  /** Of the filter; 900 when absent. */
  freq?: number
  to?: number
  /** 1.2 when absent. */
  q?: number
  d: number
  /** 0.2 when absent. */
  g?: number
  /** A band-pass when absent. */
  filter?: BiquadFilterType
  delay?: number
}

/** A sound that is described, not recorded. */
export interface SfxRecipe {
  /** A sine when absent. */
  wave?: OscillatorType
  notes: SfxNote[]
  noise?: SfxNoise
  /** One more tone, by default a softer sine. */
  pad?: Omit<SfxNote, 'type'> & { wave?: OscillatorType }
}

/** Effects that belong to one skill of each sect. */
export type SignatureEffect =
  | 'triple_slash'
  | 'dragonrain'
  | 'thunder_array'
  | 'spring'
  | 'revive_lotus'
  | 'roar'
  | 'inferno'
  | 'soul_drain'
  | 'web'
  | 'sky_thunder'
  | 'ginseng'
  | 'darts'

export interface SkillFxEntry {
  sfx: SfxRecipe
  /** What is drawn on each target. */
  efx: EffectFamily | SignatureEffect
}

/** Particles that a hit throws besides the ring and the sparks of every hit. */
interface HitParticles {
  n: number
  /** Speed in pixels a second. */
  spread: number
  /** Pixels fallen after one second; below 0 they rise. */
  grav: number
  /** Pixels. */
  size: number
  /** Seconds. */
  life: number
}

export interface FxStyle {
  /** How projectiles fly. */
  path: 'straight' | 'wave' | 'arc' | 'zigzag' | 'spiral' | 'sink'
  hit: HitParticles | null
}

interface SectTone {
  wave: OscillatorType
  base: number
}

interface FamilyTone {
  /** Factor on the sect's pitch. */
  pitch: number
  noise?: SfxNoise
}

// biome-ignore format: a table
const SECT_TONE: { [sect in SectId]: SectTone } = {
  datang:       { wave: 'sawtooth', base: 300 },
  longgong:     { wave: 'sine',     base: 330 },
  fangcun:      { wave: 'triangle', base: 430 },
  huasheng:     { wave: 'sine',     base: 360 },
  putuo:        { wave: 'triangle', base: 400 },
  shituoling:   { wave: 'sawtooth', base: 240 },
  mowangzhai:   { wave: 'square',   base: 280 },
  yincao:       { wave: 'sawtooth', base: 300 },
  pansidong:    { wave: 'triangle', base: 380 },
  tiangong:     { wave: 'square',   base: 360 },
  wuzhuangguan: { wave: 'triangle', base: 340 },
  nver:         { wave: 'triangle', base: 460 },
}

// biome-ignore format: a table
const FX_TONE: { [family in EffectFamily]: FamilyTone } = {
  slash:   { pitch: 1,    noise: { freq: 2200, to: 300, d: 0.16, g: 0.26, q: 0.7 } },
  claw:    { pitch: 1.1,  noise: { freq: 1800, to: 260, d: 0.16, g: 0.24, q: 0.8 } },
  water:   { pitch: 1.15, noise: { freq: 800,  to: 200, d: 0.4,  g: 0.2,  q: 0.6, filter: 'lowpass' } },
  wind:    { pitch: 1.3,  noise: { freq: 1400, to: 500, d: 0.28, g: 0.18, q: 1.4 } },
  thunder: { pitch: 1,    noise: { freq: 2600, to: 400, d: 0.22, g: 0.3,  q: 0.7 } },
  fire:    { pitch: 0.9,  noise: { freq: 700,  to: 160, d: 0.4,  g: 0.26, q: 0.6, filter: 'lowpass' } },
  seal:    { pitch: 1.4 },
  heal:    { pitch: 1.5 },
  buff:    { pitch: 1.6 },
  dark:    { pitch: 0.85, noise: { freq: 300,  to: 80,  d: 0.32, g: 0.18, q: 0.5, filter: 'lowpass' } },
  poison:  { pitch: 1.1,  noise: { freq: 900,  to: 300, d: 0.3,  g: 0.16, q: 1.2 } },
}

const EFX_OVERRIDE = table<SignatureEffect>({
  hsqj: 'triple_slash',
  ljyj: 'dragonrain',
  sjbl: 'thunder_array',
  wlfz: 'spring',
  ylgl: 'revive_lotus',
  shizihou: 'roar',
  hyshao: 'inferno',
  gouhun: 'soul_drain',
  qingwang: 'web',
  wlhd: 'sky_thunder',
  rsdg: 'ginseng',
  anqi: 'darts',
})

// biome-ignore format: a table
export const FX_STYLE: { [family in EffectFamily]: FxStyle } = {
  slash:   { path: 'straight', hit: null },
  claw:    { path: 'straight', hit: null },
  water:   { path: 'wave',     hit: { n: 10, spread: 120, grav: 240, size: 3.2, life: 0.5 } },
  wind:    { path: 'spiral',   hit: { n: 8,  spread: 160, grav: -20, size: 2.6, life: 0.42 } },
  thunder: { path: 'zigzag',   hit: { n: 6,  spread: 210, grav: 60,  size: 2.8, life: 0.28 } },
  fire:    { path: 'arc',      hit: { n: 9,  spread: 105, grav: -60, size: 3.6, life: 0.55 } },
  seal:    { path: 'straight', hit: null },
  heal:    { path: 'straight', hit: null },
  buff:    { path: 'straight', hit: null },
  dark:    { path: 'sink',     hit: { n: 8,  spread: 85,  grav: 190, size: 3.2, life: 0.55 } },
  poison:  { path: 'sink',     hit: { n: 8,  spread: 75,  grav: 230, size: 3,   life: 0.5 } },
}

/** What the skill does is its melody: strikes fall one after the other, magic and healing rise, seals sink. */
const TUNES: { readonly [tune in Tune]: (f0: number, skill: SkillDefinition) => SfxNote[] } = {
  blows: (f0, { hits }) =>
    Array.from({ length: hits }, (_, i) =>
      i === 0
        ? { f: f0 * 1.4, to: f0 * 0.7, d: 0.16, g: 0.3 }
        : { f: Math.round(f0 * (1.4 - 0.15 * i)), to: f0 * 0.7, d: 0.12, delay: 0.14 * i, g: 0.24 },
    ),
  surge: (f0, { target }) => [
    { f: f0 * 0.8, to: f0 * 1.5, d: 0.3, g: 0.26 },
    target === 'allEnemy'
      ? { f: f0 * 1.2, to: f0 * 0.9, d: 0.34, delay: 0.12, g: 0.2 }
      : { f: f0 * 1.5, d: 0.18, delay: 0.16, g: 0.16 },
  ],
  rise: (f0) => [
    { f: f0, to: f0 * 1.5, d: 0.4, g: 0.24 },
    { f: f0 * 1.5, d: 0.5, delay: 0.12, g: 0.16 },
  ],
  swell: (f0) => [{ f: f0 * 0.8, to: f0 * 1.3, d: 0.34, g: 0.2 }],
  sink: (f0) => [{ f: f0 * 1.2, to: f0 * 0.6, d: 0.4, g: 0.2 }],
  lift: (f0) => [{ f: f0, to: f0 * 1.4, d: 0.3, g: 0.2 }],
  note: (f0) => [{ f: f0, d: 0.22, g: 0.24 }],
}

/** The sound and the drawn effect of every skill, by its id. */
export const SKILL_FX = table<SkillFxEntry>({})
for (const skill of Object.values(SKILLS)) {
  if (skill) SKILL_FX[skill.id] = { sfx: soundOf(skill), efx: EFX_OVERRIDE[skill.id] ?? skill.fx }
}

/** The sect gives the voice, the family colours it, and the id shifts it by up to 12 hertz, so that no two are alike. */
function soundOf(skill: SkillDefinition): SfxRecipe {
  const owner = SECTS.find(({ skills }) => skills.includes(skill.id)) ?? SECTS[0]
  const { wave, base } = SECT_TONE[owner.id]
  const { pitch, noise } = FX_TONE[skill.fx]
  const f0 = Math.round(base * pitch + (idHash(skill.id) % 25) - 12)
  const notes = TUNES[kindOf(skill).tune](f0, skill)
  return noise ? { wave, notes, noise } : { wave, notes }
}

function idHash(id: string): number {
  let h = 0
  for (let i = 0; i < id.length; i++) h = (h * 31 + id.charCodeAt(i)) & 0xffff
  return h
}
