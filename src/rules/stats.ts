import { round } from '../core'
import { DATA } from '../data'
import { HERO_PASSIVE_STEP } from '../data/skills/hero-passives'
import type { PassiveEffects, SkillDefinition } from '../data/skills/skill'
import type { Attributes, EquipSlot, StatKey } from '../data/words'
import { normInst } from './equipment/instances'
import { enhancementOf, gemBonuses } from './equipment/pieces'
import { finite } from './numbers'
import type { PetRecord, PlayerRecord } from './records'
import type { MonsterRef } from './units'

/** Every number that turns levels and attributes into a fight. */
export const K = {
  hpBase: 66,
  hpLv: 14,
  hpCon: 7,
  mpBase: 30,
  mpLv: 8,
  mpMag: 5,
  atkBase: 14,
  atkLv: 2.0,
  atkStr: 1.6,
  defBase: 10,
  defLv: 1.4,
  defEnd: 1.7,
  spdBase: 10,
  spdLv: 0.8,
  spdAgi: 1.1,
  sprBase: 12,
  sprLv: 1.6,
  sprMag: 1.5,
  physA: 1.3,
  physB: 0.64,
  magicA: 1.4,
  magicB: 0.9,
  enemyBonus: 0.95,
  minPhys: 0.15,
  minMagic: 0.15,
  /** Monsters of the hero's level that fill one level. */
  killsPerLevel: 60,
}

/** What each enhancement level adds to the template's stats. */
export const ENH_PER = 0.1

export interface DerivedStats {
  maxHp: number
  maxMp: number
  atk: number
  def: number
  spd: number
  spr: number
  /** Percentage points. */
  hit: number
  dodge: number
  /** A probability. */
  crit: number
}

export type Character = PlayerRecord | PetRecord | MonsterRef
type Bonus = { [stat in StatKey]: number }

export function derived(ref: Character): DerivedStats {
  const lv = finite(ref.lv) || 1
  const attribute = (name: keyof Attributes) => finite(ref.base?.[name])
  const add = ref.kind === 'player' ? equipmentBonus(ref) : noBonus()
  const mag = attribute('mag')
  const d: DerivedStats = {
    maxHp: round(K.hpBase + K.hpLv * lv + K.hpCon * attribute('con') + add.hp),
    maxMp: round(K.mpBase + K.mpLv * lv + K.mpMag * mag + add.mp),
    atk: round(K.atkBase + K.atkLv * lv + K.atkStr * attribute('str') + add.atk),
    def: round(K.defBase + K.defLv * lv + K.defEnd * attribute('end') + add.def),
    spd: round(K.spdBase + K.spdLv * lv + K.spdAgi * attribute('agi') + add.spd),
    spr: round(K.sprBase + K.sprLv * lv + K.sprMag * mag + add.spr),
    hit: 0,
    dodge: 0,
    crit: 0.05 + add.crit / 100,
  }
  if (ref.kind === 'pet') {
    const mods = petPassiveMods(ref)
    multiply(d, mods)
    add.hit += mods.hitAdd ?? 0
    add.dodge += mods.dodgeAdd ?? 0
    d.crit += mods.critAdd ?? 0
  } else if (ref.kind === 'player') multiply(d, heroPassiveMods(ref))
  guard(d)
  d.hit = 95 + round(lv * 0.35) + add.hit
  d.dodge = round(lv * 0.25 + attribute('agi') * 0.22) + add.dodge
  return d
}

function noBonus(): Bonus {
  return { hp: 0, mp: 0, atk: 0, def: 0, spd: 0, spr: 0, hit: 0, dodge: 0, crit: 0 }
}

/** The sum of all worn pieces, unrounded. */
function equipmentBonus(p: PlayerRecord): Bonus {
  const add = noBonus()
  const raise = (key: string, value: unknown) => {
    if (Object.hasOwn(add, key)) add[key as StatKey] += finite(value)
  }
  for (const slot of Object.keys(p.equip ?? {}) as EquipSlot[]) {
    const piece = normInst(p.equip[slot])
    const stats = piece && DATA.EQUIPS[piece.id]?.stats
    if (!stats) continue
    const enhanced = 1 + ENH_PER * enhancementOf(p, slot)
    for (const [key, value] of Object.entries(stats)) raise(key, value * enhanced)
    for (const line of piece.aff) raise(line?.k, Number(line?.v))
    for (const stat of gemBonuses(piece)) raise(...stat)
  }
  return add
}

/** Passives multiply the rounded figures, and what comes out is rounded again. */
function multiply(d: DerivedStats, mods: PassiveEffects): void {
  const raised = (value: number, by: number | undefined) => (by ? round(value * (1 + by)) : value)
  d.maxHp = raised(d.maxHp, mods.hpMul)
  d.maxMp = raised(d.maxMp, mods.mpMul)
  d.atk = raised(d.atk, mods.atkMul)
  d.def = raised(d.def, mods.defMul)
  d.spd = raised(d.spd, mods.spdMul)
  d.spr = raised(d.spr, mods.sprMul)
}

/** A damaged record still fights with sound figures. */
function guard(d: DerivedStats): void {
  if (!(d.maxHp >= 1 && d.maxHp < Infinity)) d.maxHp = 1
  if (!(d.maxMp >= 0 && d.maxMp < Infinity)) d.maxMp = 0
  for (const key of ['atk', 'def', 'spd', 'spr'] as const) if (!Number.isFinite(d[key])) d[key] = 1
}

/** What the hero's own passives multiply; the first level adds nothing. */
export function heroPassiveMods(p: PlayerRecord): PassiveEffects {
  const mods: PassiveEffects = {}
  for (const id of DATA.HERO_PASSIVES) {
    const raises = DATA.SKILLS[id]?.heroPassive
    const lv = finite(p.skills?.[id])
    if (raises && lv > 1) mods[raises] = HERO_PASSIVE_STEP * (lv - 1)
  }
  return mods
}

export function petPassives(pet: PetRecord): SkillDefinition[] {
  return (pet.skills ?? []).flatMap((id) => {
    const skill = DATA.SKILLS[id]
    return skill?.type === 'passive' && skill.passive ? [skill] : []
  })
}

/** All effects of a pet's passives. Of two grades of one passive the stronger counts, never the sum. */
export function petPassiveMods(pet: PetRecord): PassiveEffects {
  const mods: PassiveEffects = {}
  for (const { passive } of petPassives(pet))
    for (const [name, value] of Object.entries(passive ?? {}) as [keyof PassiveEffects, number][]) {
      const held = mods[name]
      // The one effect that weakens blows: the smaller factor is the stronger.
      const stronger = name === 'critResist' ? Math.min : Math.max
      mods[name] = held === undefined ? value : stronger(held, value)
    }
  return mods
}
