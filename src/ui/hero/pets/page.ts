/*
 * Shows either the player's own pets or the book of species, depending on `UI._petSub`. The own
 * page stacks the parts for the pet named by `UI._petSel` and ends with a strip of all owned pets.
 * A tap on a tab or a card only stores the choice in `UI` and reopens the hero centre, so these
 * two fields carry the state from one build to the next.
 */
import { DATA } from '../../../data'
import { YT } from '../../../namespace'
import { E } from '../../../rules'
import type { PetRecord, PlayerRecord } from '../../../rules/records'
import { h } from '../../parts/elements'
import { petCard, petGrade, petStrip } from '../../parts/pet-card'
import { livingPortrait } from '../../parts/portrait'
import { tabs } from '../../parts/tabs'
import { UI } from '../../ui'
import { bond } from './bond'
import { deeds } from './deeds'
import { figures, likeness } from './likeness'
import { sockets } from './sockets'
import './pets.css'

/** The hero's pets, or the book of all species. The tabs stand above what scrolls, where there is a place for them. */
export function buildPetView(stage: HTMLElement, subHead: HTMLElement | null = null): void {
  const { player } = YT.Game
  if (!player) return
  const pages = [
    { id: 'mypets', label: `我的灵宠（${player.pets.length}/${E.PET_ROOM}）` },
    { id: 'dex', label: '灵宠图鉴' },
  ] as const
  stage.classList.add('pet-stage')
  // Whatever is stored other than 'dex', including nothing at all, means the player's own pets.
  const current = UI._petSub === 'dex' ? 'dex' : 'mypets'
  const turn = (to: typeof current) => {
    UI._petSub = to
    UI.openHeroCenter('pet')
  }
  const strip = tabs(pages, current, turn, { again: false })
  ;(subHead ?? stage).append(strip)
  if (current === 'dex') UI.buildPetDex(stage, player)
  else buildMyPets(stage, player)
}

function buildMyPets(stage: HTMLElement, player: PlayerRecord): void {
  const pet = player.pets.find(({ uid }) => uid === UI._petSel) ?? player.pets[0]
  // The pet actually shown is written back. A uid that matches no owned pet is thus replaced by
  // that of the first pet, or by null if there are none.
  UI._petSel = pet?.uid ?? null
  if (!pet) {
    // The shadow of one that waits out there.
    const picture = livingPortrait(DATA.monster('paopao').art, 124, false)
    stage.append(
      h('div', { class: 'nothing no-pets' }, [picture, h('p', { text: '还没有灵宠，战斗中使用「捕捉」收服吧！' })]),
    )
    return
  }
  stage.append(
    likeness(player, pet),
    figures(pet),
    bond(player, pet),
    sockets(pet),
    deeds(player, pet),
    h('div', { class: 'note', text: '灵宠录 · 左右滑动查看' }),
  )
  addRoster(stage, player, pet)
}

function addRoster(stage: HTMLElement, player: PlayerRecord, current: PetRecord): void {
  const card = (pet: PetRecord) => {
    const isFighting = player.team.includes(pet.uid)
    const marks = [
      petGrade(pet),
      isFighting && h('span', { class: 'pet-mark', text: '战' }),
      pet === current && h('span', { class: 'pet-mark chosen', text: '✓' }),
    ]
    const style = `${isFighting ? 'fighting' : ''} ${pet === current ? 'on' : ''}`
    return petCard(pet, 52, marks, style, () => {
      UI._petSel = pet.uid
      UI.openHeroCenter('pet')
    })
  }
  // The cards keep the order of `player.pets`, which lets the chosen card be found below by its
  // pet's index.
  const cards = player.pets.map(card)
  const strip = petStrip(cards)
  stage.append(strip)
  // The page is built anew at each choice: the chosen card stays in view.
  const chosen = cards[player.pets.indexOf(current)]
  // Centres the card. One of width 60 at offset 300 in a strip 200 wide gives 300 - (200 - 60) / 2
  // = 230. Near the left end the result is negative, which the browser treats as 0. The strip must
  // be appended before this, since elements outside the document measure 0.
  if (chosen) strip.scrollLeft = chosen.offsetLeft - (strip.clientWidth - chosen.offsetWidth) / 2
}
