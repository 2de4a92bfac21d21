/*
 * Builds the upper part of a pet's page: `likeness` shows who it is and whether it is in the team,
 * `figures` its fighting values. Both read the record and return a fresh element without placing
 * it, so a changed pet shows only once the caller builds them again.
 */
import { round } from '../../../core'
import { E } from '../../../rules'
import type { PetRecord, PlayerRecord } from '../../../rules/records'
import { h } from '../../parts/elements'
import { gauge, tiles } from '../../parts/figures'
import { petGrade } from '../../parts/pet-card'
import { livingPortrait } from '../../parts/portrait'

/** Who the pet is, and how it comes along. */
export function likeness(player: PlayerRecord, pet: PetRecord): HTMLElement {
  // A pet without a growth factor counts as 1 and is shown as 1.00.
  const { name, lv, exp, uid, growthMul = 1 } = pet
  const isFighting = player.team.includes(uid)
  const art = E.petArt(pet)
  return h('div', { class: 'pet-head', style: `--aura: ${art.body?.color ?? '#7a8'}` }, [
    livingPortrait(art, 124),
    h('div', { class: 'pet-who' }, [
      h('div', { class: 'heading one-line', text: name }),
      h('div', { class: 'pet-line' }, [
        h('b', { text: `Lv.${lv}` }),
        h('span', { class: isFighting ? 'pet-state on' : 'pet-state', text: isFighting ? '出战中' : '休息' }),
      ]),
      h('div', { class: 'pet-line' }, [petGrade(pet), `成长系数 ${growthMul.toFixed(2)}`]),
      gauge('exp', (100 * exp) / E.petExpNeed(lv)),
    ]),
  ])
}

export function figures(pet: PetRecord): HTMLElement {
  const { maxHp, atk, def, spd, spr } = E.derived(pet)
  // Current health comes from the record, its maximum from the derived values. The lower bound
  // keeps a health of -3 from being shown: it reads 0.
  const shown = [
    ['气血', `${Math.max(0, round(pet.hp))}/${maxHp}`],
    ['攻击', atk],
    ['防御', def],
    ['速度', spd],
    ['灵力', spr],
  ] as const
  return tiles(shown, 'pet-figures')
}
