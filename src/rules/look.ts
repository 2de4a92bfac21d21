/*
 * Works out how the hero is drawn from sect, gender and worn pieces. The sect gives the defaults,
 * and armour, helm and boots replace them field by field where their templates say so. The outfit
 * is settled first, then parts of it are repeated in the flat fields of the result.
 */
import type { HumanLook } from '../art/figures/human/look'
import { shade } from '../core'
import { DATA } from '../data'
import type { EquipSlot } from '../data/words'
import { normInst } from './equipment/instances'
import type { PlayerRecord } from './records'

/** How women wear the hair of their sect. */
const WOMENS_HAIR: { [style: number]: number | undefined } = { 0: 2, 1: 3, 4: 3 }

/** The hero's figure: the sect's clothes, each under the piece that is worn over it. A helm sits on every head. */
export function look({ sect, gender, equip }: Pick<PlayerRecord, 'sect' | 'gender' | 'equip'>): HumanLook {
  const { color: c, face } = DATA.sect(sect)
  const woman = gender === 'f'
  const worn = (slot: EquipSlot) => DATA.EQUIPS[normInst(equip?.[slot])?.id ?? '']
  const armor = worn('armor')?.look
  const helm = worn('helm')?.look
  const sectHat = c.hat ? { style: c.hatStyle, col: c.hat } : null
  // A helm whose look lacks a style or colour gets the defaults given here, not those of the
  // sect's hat.
  const hat = helm ? { style: helm.hatStyle ?? 'daoguan', col: helm.hue ?? '#2E3B4E' } : sectHat
  const outfit = {
    style: armor?.robeStyle ?? c.robeStyle,
    robe: armor?.hue ?? c.robe,
    robe2: armor?.hue ? shade(armor.hue, -0.3) : c.robe2,
    trim: c.trim,
    pants: c.pants,
    belt: c.belt,
    cape: null,
    hat,
    boots: worn('boot')?.look?.boots ?? c.boots,
  }
  // A woman's hair style goes through the table first: 1 becomes 3, while 2 has no entry and stays
  // 2.
  return {
    robe: outfit.robe,
    robe2: outfit.robe2,
    trim: c.trim,
    pants: c.pants,
    skin: woman ? '#FBE3C8' : '#F6D9B8',
    hair: c.hair,
    hairStyle: (woman && WOMENS_HAIR[c.hairStyle]) || c.hairStyle,
    hatColor: hat?.col ?? null,
    hatStyle: hat?.style ?? c.hatStyle,
    weapon: worn('weapon')?.wtype ?? 'none',
    outfit,
    robeStyle: outfit.style,
    boots: outfit.boots,
    face: { ...face },
  }
}
