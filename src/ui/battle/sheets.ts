/*
 * Turns skills, usable items, capture tools and reserve pets into choices, each carrying the
 * finished command, and hands them to openSheet. Nothing is submitted here: the sheet does that
 * when a row is chosen. The checks lackFor and petsInReserve are shared with the quick skills and
 * the command dock, so the same rule decides everywhere.
 */
import { Art } from '../../art'
import type { Battle } from '../../battle/battle'
import { round } from '../../core'
import { DATA } from '../../data'
import type { CaptureTool } from '../../data/items/item'
import type { SkillDefinition } from '../../data/skills/skill'
import type { Goods } from '../../data/words'
import { E } from '../../rules'
import type { PetRecord, PlayerRecord } from '../../rules/records'
import { sharpIcon } from '../parts/icon'
import { elemBadge } from './badge'
import { type Choice, openSheet } from './sheet'

/** The side of the picture of a choice. */
const ICON = 44

export function showSkills(battle: Battle, player: PlayerRecord): void {
  // Skills that can't be cast stay in the list; their reason is worked out when the sheet opens,
  // and makes the row refuse.
  const skills = E.playerSkills(player).map((skill) => ({
    icon: Art.skillIcon(skill.id),
    badge: elemBadge(skill.element),
    name: skill.name,
    desc: skill.desc,
    cost: skill.cost > 0 ? `${skill.cost} MP` : '—',
    missing: lackFor(battle, skill),
    command: { type: 'skill' as const, skillId: skill.id },
  }))
  openSheet('选择法术', skills, '尚未学会技能')
}

/** What is missing for a skill; nothing when it can be cast. */
export function lackFor({ playerUnit, allies }: Battle, { cost, target }: SkillDefinition): string {
  // Mana is checked first, so a reviving skill that is too dear reports mana even when nobody has
  // fallen.
  if (cost > playerUnit.mp) return '魔法不足'
  return target === 'deadAlly' && allies.every(({ alive }) => alive) ? '无人倒下' : ''
}

export function showItems(_battle: Battle, { bag }: PlayerRecord): void {
  const usable = bag.filter(({ id }) => DATA.ITEMS[id]?.battle)
  const choices = usable.flatMap((goods) => itemChoice('item', goods))
  openSheet('选择道具', choices, '没有可用道具')
}

export function showTools(_battle: Battle, player: PlayerRecord): void {
  const choices = E.captureItems(player).flatMap((id) => itemChoice('capture', { id, n: E.bagCount(player, id) }))
  openSheet('选择捕捉道具', choices)
}

function itemChoice(type: 'item' | 'capture', { id, n }: Goods): Choice[] {
  const item = DATA.ITEMS[id]
  // An id without a definition gives an empty list, which flatMap drops from the sheet.
  if (!item) return []
  const { name, icon, color, desc, capture } = item
  return [
    {
      icon: sharpIcon(icon, id, color, ICON),
      name: `${name} ×${n}`,
      desc: type === 'capture' && capture ? toolEffect(capture) : desc,
      command: { type, itemId: id },
    },
  ]
}

function toolEffect({ mul, night, rareFix }: CaptureTool): string {
  // With mul 1.5, night 2 and no rareFix it reads 成功率 ×1.5 · 夜晚/深夜 ×2（消耗 1 件）.
  return `成功率 ×${mul}${night ? ` · 夜晚/深夜 ×${night}` : ''}${rareFix ? ' · 稀有妖更易收' : ''}（消耗 1 件）`
}

export function showPets(battle: Battle, player: PlayerRecord): void {
  openSheet('选择出战灵宠', petsInReserve(battle, player).map(petChoice), '没有可召唤的灵宠')
}

/** The pets that can still come into the fight. */
export function petsInReserve({ allies }: Battle, { pets }: PlayerRecord): PetRecord[] {
  // Pets are matched by uid, not by name. One that is among the allies is left out whether or not
  // it still stands.
  return pets.filter(({ uid, hp }) => hp > 0 && !allies.some(({ petUid }) => petUid === uid))
}

function petChoice(pet: PetRecord): Choice {
  const { maxHp, atk, spd } = E.derived(pet)
  return {
    icon: sharpIcon('pet', pet.name, E.petArt(pet).body?.color ?? '', ICON),
    name: `${pet.name} Lv${pet.lv}`,
    desc: `气血 ${round(pet.hp)}/${maxHp}　攻 ${atk}　速 ${spd}`,
    command: { type: 'summon', petUid: pet.uid },
  }
}
