/*
 * Teaches a pet a skill from a scroll in the bag. The window lists what `scrollsOf` finds, one
 * card each, and a card's button leads to `choose`. That either teaches at once, refuses, or first
 * asks whether a skill may be lost; both ways of teaching end in the same `learn`, which closes
 * the window.
 */
import { DATA } from '../../../data'
import { YT } from '../../../namespace'
import { E } from '../../../rules'
import type { PetRecord, PlayerRecord } from '../../../rules/records'
import { button, h, idle } from '../../parts/elements'
import { openAbove } from '../../parts/layers'
import { row } from '../../parts/row'
import { refuse, tell } from '../../parts/tell'
import { UI } from '../../ui'
import { type Scroll, scrollsOf } from './scrolls'
import { nameOf } from './skill-words'
import './skills.css'

/** Lets the player choose what a pet learns. */
export function openScrollPicker(pet: PetRecord): void {
  const { player } = YT.Game
  if (!player) return
  const scrolls = scrollsOf(player)
  // This affects just the wording of the note. `choose` compares the number of skills again when a
  // scroll is pressed.
  const isFull = pet.skills.length >= E.PET_SKILL_CAP
  const room = isFull ? '（已满：普通秘卷会随机顶替一格；高级秘卷不会被顶替）' : '（直接学会新技能）'
  openAbove(`传授秘卷 · ${pet.name}`, (close) =>
    scrolls.length === 0
      ? [h('p', { class: 'note', text: '背包里没有秘卷——杂货铺有售，黑市与挖宝偶得上卷。' })]
      : [
          h('p', { class: 'note', text: `技能格 ${pet.skills.length}/${E.PET_SKILL_CAP}${room}` }),
          ...scrolls.map((scroll) => card(pet, scroll, () => choose(player, pet, scroll, close))),
        ],
  )
}

function card(pet: PetRecord, { item, skill, n }: Scroll, act: () => void): HTMLElement {
  // An id without a definition yields an empty object, so the card still appears, with the id as
  // its skill name and no description.
  const { type, desc = '' } = DATA.SKILLS[skill] ?? {}
  const isKnown = E.knows(pet, skill)
  const lesson = isKnown ? '已掌握' : `传授${type === 'passive' ? '被动' : ''}「${nameOf(skill)}」`
  const made = row({
    icon: h('span', { class: 'scroll-sign', text: '卷' }),
    name: `${item.name} ×${n}`,
    text: `${lesson} · ${desc}`,
    actions: [isKnown ? idle('已掌握') : button('btn primary', '传 授', act, '')],
    style: isKnown ? 'scroll-card disabled' : 'scroll-card',
  })
  made.style.setProperty('--scroll', item.color)
  return made
}

/** A pet without a free socket forgets something for the new skill: the player is asked, if there is anything to forget. */
function choose(player: PlayerRecord, pet: PetRecord, { item, skill }: Scroll, close: () => void): void {
  // The rules act first, and the window closes whatever they answer. Reopening the hero centre
  // afterwards builds the pet's sockets from the changed record.
  const learn = () => {
    const done = E.teachPetSkill(player, pet, item.id)
    close()
    tell(
      done,
      ({ learned, replaced }) =>
        `「${nameOf(learned)}」传授成功！${replaced ? `（顶替了「${nameOf(replaced)}」）` : ''}`,
      'petup',
      { other: '传授失败' },
    )
    UI.openHeroCenter('pet')
  }
  // With a free socket nothing can be lost, so there is no question. With all sockets taken,
  // `E.looseSkills` decides: if it is empty no skill could make room, and the press is refused
  // before the player is asked to confirm.
  if (pet.skills.length < E.PET_SKILL_CAP) learn()
  else if (E.looseSkills(pet).length === 0) refuse('技能格已满，且都不会被顶替')
  else {
    YT.sfx('click')
    UI.confirm(
      `技能格已满——传授「${nameOf(skill)}」将随机顶替一格已有技能，被顶替的技能永久消失。继续吗？`,
      learn,
      '传 授',
    )
  }
}
