import type { CreatureSpec } from '../art/figures/creature/spec'
import type { HumanLook } from '../art/figures/human/look'
import { clamp, round } from '../core'
import { DATA } from '../data'
import type { Drop, MonsterDefinition } from '../data/monsters/monster'
import type { PassiveEffects, SkillDefinition } from '../data/skills/skill'
import type { Attributes, Element } from '../data/words'
import { ATTRIBUTES } from './attributes'
import { expNeed } from './levels'
import { look } from './look'
import { loyaltyState } from './pets/care'
import { attributesOf, growthDelta } from './pets/species'
import type { PetRecord, PlayerRecord } from './records'
import { playerSkills } from './skills'
import { type Character, type DerivedStats, derived, heroPassiveMods, K, petPassiveMods } from './stats'
import type { StatusEffect } from './statuses'

/** One enemy at a level, before a battle. */
export interface MonsterRef {
  kind: 'monster'
  /** The species. */
  mid: string
  name: string
  lv: number
  base: Attributes
  /** What its defeat brings. */
  exp: number
  money: number
  drops: Drop[]
  capture: boolean
  boss: boolean
  ai?: MonsterDefinition['ai']
  hp: number
  mp: number
  equip: object
}

/** Someone who fights. The battle adds fields of its own. */
export interface BattleUnit extends DerivedStats {
  side: 'ally' | 'enemy'
  kind: Character['kind']
  ref: Character
  name: string
  lv: number
  hp: number
  mp: number
  /** Figures without buffs. */
  base: Pick<DerivedStats, 'atk' | 'def' | 'spd' | 'spr' | 'crit'>
  skills: SkillDefinition[]
  art: HumanLook | CreatureSpec
  statuses: StatusEffect[]
  alive: boolean
  guarding: boolean
  resting: boolean
  /** Offsets in pixels, opacity, hit flash and scale of the drawing. */
  ox: number
  oy: number
  alpha: number
  flash: number
  scale: number
  boss: boolean
  element: Element
  passives?: PassiveEffects
}

type Nature = Pick<BattleUnit, 'name' | 'skills' | 'art' | 'boss' | 'element' | 'passives'>

export function makeUnit(ref: Character, side: 'ally' | 'enemy'): BattleUnit {
  const d = derived(ref)
  if (ref.kind === 'pet') weaken(d, loyaltyState(ref).mul)
  const { atk, def, spd, spr, crit } = d
  const own = ref.kind === 'monster' ? undefined : ref
  return {
    ...d,
    side,
    kind: ref.kind,
    ref,
    lv: ref.lv,
    hp: pool(own?.hp, 1, d.maxHp),
    mp: pool(own?.mp, 0, d.maxMp),
    base: { atk, def, spd, spr, crit },
    statuses: [],
    alive: true,
    guarding: false,
    resting: false,
    ox: 0,
    oy: 0,
    alpha: 1,
    flash: 0,
    scale: 1,
    ...(ref.kind === 'player' ? heroNature(ref) : ref.kind === 'pet' ? petNature(ref) : monsterNature(ref)),
  }
}

/** What a record says of its pool. A monster has a full one, and so has a damaged record. */
function pool(value: number | undefined, least: number, most: number): number {
  return typeof value === 'number' && Number.isFinite(value) ? clamp(value, least, most) : most
}

/** An unhappy pet fights below its strength. */
function weaken(d: DerivedStats, mul: number): void {
  if (mul >= 1) return
  for (const stat of ['atk', 'def', 'spd', 'spr'] as const) d[stat] = round(d[stat] * mul)
}

function heroNature(p: PlayerRecord): Nature {
  return {
    name: p.name,
    skills: playerSkills(p),
    art: look(p),
    boss: false,
    element: 'none',
    passives: heroPassiveMods(p),
  }
}

function petNature(pet: PetRecord): Nature {
  return {
    name: pet.name,
    skills: skillsOf(pet.skills).filter(({ type }) => type !== 'passive'),
    art: petArt(pet),
    boss: false,
    element: DATA.monster(pet.mid).element,
    passives: petPassiveMods(pet),
  }
}

function monsterNature(ref: MonsterRef): Nature {
  const species = DATA.monster(ref.mid)
  return {
    name: ref.name || species.name,
    skills: skillsOf(species.skills),
    art: species.art,
    boss: Boolean(ref.boss),
    element: species.element,
  }
}

function skillsOf(ids: string[]): SkillDefinition[] {
  return (ids ?? []).flatMap((id) => DATA.SKILLS[id] ?? [])
}

/** An enemy of a species at a level. Its attributes stay unrounded, so at its own level it has the species' figures. */
export function monsterRef(monsterId: string, lv?: number): MonsterRef {
  const species = DATA.monster(monsterId)
  const level = Math.max(1, lv ?? species.lv)
  const above = level - species.lv
  const base = attributesOf(species)
  const gain = growthDelta(species.growth)
  for (const name of ATTRIBUTES) base[name] = Math.max(1, base[name]) + Math.max(0, above) * gain[name]
  return {
    kind: 'monster',
    mid: species.id,
    name: species.name,
    lv: level,
    base,
    exp: Math.max(1, round((expNeed(level) / K.killsPerLevel) * (species.expRate ?? 1))),
    money: Math.max(1, round(species.money * (1 + 0.06 * above))),
    drops: species.drops,
    capture: species.capture,
    boss: Boolean(species.boss),
    ai: species.ai,
    hp: 0,
    mp: 0,
    equip: {},
  }
}

export function petArt(pet: PetRecord): CreatureSpec {
  return DATA.monster(pet.mid).art
}

/** How large a pet of this level is drawn. */
export function petScale(pet: PetRecord): number {
  return 0.85 + Math.min(0.5, 0.006 * pet.lv)
}
