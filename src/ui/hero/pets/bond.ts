/*
 * Shows a pet's loyalty as a face, a gauge and a hint, with buttons for feeding and stroking it.
 * The band that the rules report picks the hint and the colours together. Both deeds open the pet
 * page anew, which builds this card again from the changed player and pet.
 */
import { E } from '../../../rules'
import type { PetRecord, PlayerRecord } from '../../../rules/records'
import { World } from '../../../world'
import { button, h, idle } from '../../parts/elements'
import { gauge } from '../../parts/figures'
import { tell } from '../../parts/tell'
import { UI } from '../../ui'

/**
 * Counting and feeding must use the same id, or the number on the button would not match what is
 * eaten.
 */
const FOOD = 'lingliang'

/** Asks for the face in colour, as the others are by themselves. */
const IN_COLOUR = '\u{FE0F}'

/**
 * The keys are the cls values of E.loyaltyState; a band without an entry here would have no hint.
 */
const HINTS: { [band: string]: string } = {
  hi: '亲昵无间，全力为你而战',
  mid: '有点生疏了，偶尔会闹脾气',
  low: '它很不满意，经常罢工——喂点灵粮吧',
}

/** How fond the pet is of the hero, and what he can do for that. */
export function bond(player: PlayerRecord, pet: PetRecord): HTMLElement {
  const { face, label, cls } = E.loyaltyState(pet)
  const loyalty = E.loyaltyOf(pet)
  return h('div', { class: `pet-bond card ${cls}` }, [
    h('span', { class: 'pet-mood', text: face + IN_COLOUR }),
    h('div', { class: 'pet-fond' }, [
      h('div', { class: 'pet-line' }, [h('b', { text: `忠诚 · ${label}` }), h('span', { text: `${loyalty}/100` })]),
      gauge(cls, loyalty),
      h('div', { class: 'note', text: HINTS[cls] }),
    ]),
    h('div', { class: 'btn-row' }, [feeding(player, pet), stroking(player, pet)]),
  ])
}

function feeding(player: PlayerRecord, pet: PetRecord): HTMLElement {
  const food = E.bagCount(player, FOOD)
  const feed = () => {
    // The page is opened again even after a refusal, so the count on the button is read afresh.
    const done = E.feedPet(player, pet, FOOD)
    tell(done, ({ loyalty }) => `${pet.name} 吃得很香（忠诚 ${loyalty}）`, 'heal', {
      'no-item': '背包里没有灵粮——杂货铺有售',
      full: '它已经很满足啦',
      other: '无法喂食',
    })
    UI.openHeroCenter('pet')
  }
  return button(food > 0 ? 'btn primary' : 'btn disabled', `喂食（灵粮×${food}）`, feed, '', ['feed', pet])
}

function stroking(player: PlayerRecord, pet: PetRecord): HTMLElement {
  // The button gives way to an idle one for the rest of World.day. The tap below reads the day
  // again, and the rules can still refuse.
  if (E.wasStroked(player, pet, World.day)) return idle('今日已逗弄')
  const stroke = () => {
    const done = E.petTouch(player, pet, World.day)
    const success = ({ loyalty }: { loyalty: number }) => `${pet.name} 开心地蹭了蹭你（忠诚 ${loyalty}）`
    tell(done, success, 'petup', { other: '今天已经逗弄过它了' })
    UI.openHeroCenter('pet')
  }
  return button('btn', '逗 弄', stroke, '')
}
