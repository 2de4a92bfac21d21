import { round } from '../../core'
import { DATA } from '../../data'
import type { EquipmentTemplate } from '../../data/equipment/template'
import type { QuestEquipSpec } from '../../data/quests/quest'
import type { EquipSlot } from '../../data/words'
import { bagAddInst, bagCount, bagRemove } from '../bag'
import { type Outcome, refuse } from '../outcome'
import type { EquipInstance, PlayerRecord } from '../records'
import { choose, type Draw } from './draws'
import { lcg, seedOf } from './generator'
import { newInst } from './instances'

/** The level at which each tier of equipment begins. */
export const { EQ_TIERS } = DATA

/** The chance that a won battle drops a piece. */
export const ORDINARY_DROP_RATE = 0.02
export const BOSS_DROP_RATE = 1

/** The highest tier that a level reaches. */
export function bandTier(lv: number): number {
  return Math.max(
    0,
    EQ_TIERS.findLastIndex((from) => lv >= from),
  )
}

/** The templates of a slot and tier that suit the hero's sect; artifacts have no tier. */
function candidates(p: PlayerRecord, slot: string, tier: number): EquipmentTemplate[] {
  const { weapon } = DATA.sect(p.sect)
  return Object.values(DATA.EQUIPS).filter(
    (it): it is EquipmentTemplate =>
      it?.slot === slot && DATA.equipTier(it.id) === tier && !it.artifact && (slot !== 'weapon' || it.wtype === weapon),
  )
}

/** The plain piece of a slot that a hero of this sect begins with. */
export function starterPiece(p: PlayerRecord, slot: EquipSlot): EquipmentTemplate | undefined {
  return candidates(p, slot, 0)[0]
}

/** A random piece of a slot and tier. */
export function genEquip(p: PlayerRecord, slot: string, tier: number, q: number, draw: Draw): EquipInstance | null {
  const list = candidates(p, slot, tier)
  const template = list.length ? choose(draw, list) : undefined
  return template ? newInst(template.id, { p, random: true, q, rng: draw }) : null
}

/** The piece that a won battle drops, if any. Each won battle rolls once. */
export function rollEquipDrop(p: PlayerRecord, { boss = false }: { boss?: boolean } = {}): EquipInstance | null {
  p.dropSeq = (p.dropSeq || 0) + 1
  const draw = lcg(seedOf(p, `drop#${p.dropSeq}`))
  if (draw() >= (boss ? BOSS_DROP_RATE : ORDINARY_DROP_RATE)) return null
  const tier = bandTier(p.lv)
  const slot = choose(draw, DATA.SLOTS)?.id ?? 'weapon'
  const better = boss || draw() < 0.15
  const plain = candidates(p, slot, tier)[0]?.q ?? 0
  return genEquip(p, slot, tier, better ? Math.min(3, plain + 1) : plain, draw)
}

/** The piece that a quest's reward describes. */
export function rollQuestEquip(
  p: PlayerRecord,
  spec: Partial<QuestEquipSpec> & { ti?: number; id?: string },
): EquipInstance | null {
  if (spec.fixed) {
    const [template] = candidates(p, spec.slot ?? '', Math.trunc(spec.ti ?? 0))
    return newInst(template?.id ?? spec.id ?? '', { p })
  }
  const draw = lcg(seedOf(p, `quest#${p.eqSeq || 0}#${spec.slot ?? ''}`))
  return genEquip(p, spec.slot ?? 'armor', bandTier(p.lv), spec.q ?? 0, draw)
}

export interface CraftPreview {
  tid: string
  name: string
  lv: number
  q: number
  tier: number
  silver: number
  /** The earth essence, if the given item is one. */
  essence: string | null
  /** Smelting essence. */
  jing: number
}

/** What forging a piece of this slot would make and take. Without an essence it still answers. */
export function craftEquipInfo(
  p: PlayerRecord,
  slot: EquipSlot,
  essenceId?: string | null,
  wanted?: number | null,
): CraftPreview | null {
  const given = DATA.ITEMS[essenceId ?? '']
  const essence = given?.essence ? given : null
  const band = bandTier(p.lv)
  const tier = Math.min(wanted ?? band, band)
  const [template] = candidates(p, slot, tier)
  if (!template) return null
  const q = Math.max(essence?.q ?? 0, template.q)
  return {
    tid: template.id,
    name: template.name,
    lv: template.lv,
    q,
    tier,
    silver: round(template.price * 1.2),
    essence: essence?.id ?? null,
    // Always more than smelting the new piece gives back.
    jing: Math.max(3, (DATA.SALVAGE.base[q] ?? 0) + 2),
  }
}

export function craftEquip(
  p: PlayerRecord,
  slot: EquipSlot,
  essenceId?: string | null,
  rng?: Draw | null,
  tier?: number | null,
): Outcome<{ inst: EquipInstance }> {
  const plan = craftEquipInfo(p, slot, essenceId, tier)
  if (!plan) return refuse('bad-target')
  if (!plan.essence || !bagCount(p, plan.essence)) return refuse('no-essence')
  if (bagCount(p, 'rongjing') < plan.jing) return refuse('no-jing')
  if (p.money < plan.silver) return refuse('no-money', { need: plan.silver })
  const draw = rng ?? lcg(seedOf(p, `craft#${slot}#${p.eqSeq || 0}`))
  const inst = newInst(plan.tid, { p, random: true, q: plan.q, rng: draw })
  if (!inst) return refuse('bad-target')
  bagRemove(p, plan.essence)
  bagRemove(p, 'rongjing', plan.jing)
  p.money -= plan.silver
  bagAddInst(p, inst)
  return { ok: true, inst }
}
