import type { HumanLook, Outfit } from '../art/figures/human/look'
import { shade } from '../core'
import { DATA } from '../data'
import type { EquipLook } from '../data/equipment/template'
import type { EquipSlot } from '../data/words'
import { normInst } from './equipment/instances'
import type { PlayerRecord } from './records'

/** How women wear the hair of their sect. */
const WOMENS_HAIR: { [style: number]: number | undefined } = { 0: 2, 1: 3, 4: 3 }

/** The hero's figure: the sect's, under what is worn. */
export function look({ sect, gender, equip }: Pick<PlayerRecord, 'sect' | 'gender' | 'equip'>): HumanLook {
  const { color: c, face } = DATA.sect(sect)
  const woman = gender === 'f'
  const worn = (slot: EquipSlot) => DATA.EQUIPS[normInst(equip?.[slot])?.id ?? '']
  const outfit: Outfit = {
    style: c.robeStyle || 'guangxiu',
    robe: c.robe,
    robe2: c.robe2,
    trim: c.trim,
    pants: c.pants,
    belt: c.belt,
    cape: null,
    hat: c.hat ? { style: c.hatStyle || 'daoguan', col: c.hat } : null,
    boots: c.boots || 'buxie',
  }
  dress(outfit, worn('armor')?.look, worn('helm')?.look, worn('boot')?.look)
  const helmet = worn('helm')?.look
  return {
    robe: outfit.robe,
    robe2: outfit.robe2,
    trim: c.trim,
    pants: c.pants,
    skin: woman ? '#FBE3C8' : '#F6D9B8',
    hair: c.hair,
    hairStyle: (woman && WOMENS_HAIR[c.hairStyle]) || c.hairStyle,
    hatColor: outfit.hat?.col ?? null,
    hatStyle: helmet ? outfit.hat?.style : c.hatStyle,
    weapon: worn('weapon')?.wtype ?? 'none',
    outfit,
    robeStyle: outfit.style,
    boots: outfit.boots,
    face: { ...face },
  }
}

/** Armour, helm and boots change their part of the outfit; a helm sits on every head. */
function dress(outfit: Outfit, armor?: EquipLook, helm?: EquipLook, boots?: EquipLook): void {
  if (armor) {
    outfit.style = armor.robeStyle ?? outfit.style
    if (armor.hue) {
      outfit.robe = armor.hue
      outfit.robe2 = shade(armor.hue, -0.3)
    }
  }
  if (helm) outfit.hat = { style: helm.hatStyle ?? 'daoguan', col: helm.hue ?? '#2E3B4E' }
  if (boots) outfit.boots = boots.boots ?? outfit.boots
}
