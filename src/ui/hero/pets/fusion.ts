/*
 * Puts two of the player's pets into a main and a second place and fuses them for silver and
 * essence. The choice lives in one `pair` object made when the window opens: slots, pet cards and
 * the swap button change it in place, then call `render`, which builds the content anew from it.
 * The start button leads to `ask`, which checks the choice and the price and has the player
 * confirm. Then `fuse` hands the work to the rules, tells the outcome and, on success only, closes
 * the window and selects the pet that stayed.
 */
import { fmt, round } from '../../../core'
import { YT } from '../../../namespace'
import { E } from '../../../rules'
import type { PetRecord, PlayerRecord } from '../../../rules/records'
import { button, h } from '../../parts/elements'
import { openAbove } from '../../parts/layers'
import { petCard, petStrip } from '../../parts/pet-card'
import { portrait } from '../../parts/portrait'
import { refuse, tell } from '../../parts/tell'
import { UI } from '../../ui'
import { showChange } from './deeds'
import { nameOf } from './skill-words'
import './fusion.css'

/** The pet that stays, and the one that goes up in it. */
type Role = 'main' | 'second'
type Pair = { [role in Role]: PetRecord | undefined }

const ODDS = `${round(100 * E.FUSE_ODDS)}%`

const LABELS: { [role in Role]: string } = { main: '主宠（保留）', second: '副宠（消失）' }

/** Lets the player choose two pets and fuse them. */
export function openFuseModal(start?: PetRecord | null): void {
  const { player } = YT.Game
  if (!player) return
  // The pet is looked up by uid among the player's own records, since the cards later compare
  // records with `===`. Without a `start`, or with one the player doesn't own, the main place
  // begins empty.
  const pair: Pair = { main: player.pets.find(({ uid }) => uid === start?.uid), second: undefined }
  const altar = h('div', { class: 'fusion' })
  openAbove('融灵祭坛', (close) => {
    const render = () => {
      // `replaceChildren` throws the old strip away along with its scroll position, so that is
      // read before and given to the new strip afterwards. On the first call there is no strip yet
      // and the position is 0.
      const at = altar.querySelector('.pet-strip')?.scrollLeft ?? 0
      altar.replaceChildren(...content(player, pair, render, close))
      altar.querySelector('.pet-strip')?.scrollTo(at, 0)
    }
    render()
    return [altar]
  })
}

function content(player: PlayerRecord, pair: Pair, render: () => void, close: () => void): HTMLElement[] {
  // These two are a snapshot for one rendering, and the handlers below close over them. Any change
  // to `pair` must therefore be followed by `render`, or the buttons go on working with the former
  // choice.
  const { main, second } = pair
  const swap = () => {
    if (!main || !second) {
      refuse('先选定主宠与副宠再交换')
      return
    }
    YT.sfx('click')
    // Both values come from the snapshot, so neither overwrites the other. `pair` has to be
    // changed rather than replaced, because `render` and the slots hold the same object.
    Object.assign(pair, { main: second, second: main })
    render()
  }
  const card = (pet: PetRecord) => {
    const role = pet === main ? 'main' : pet === second ? 'second' : ''
    const mark = role && h('span', { class: `pet-mark ${role}`, text: role === 'main' ? '主' : '副' })
    return petCard(pet, 46, [mark || undefined], role, () => {
      pick(pair, pet)
      render()
    })
  }
  // The two buttons that need a full pair get their handlers even while it is incomplete: `swap`
  // and `ask` check the pair themselves and answer with a reason.
  return [
    h('div', { class: 'altar' }, [
      slot(pair, 'main', render),
      h('span', { class: 'altar-knot', text: '融' }),
      slot(pair, 'second', render),
    ]),
    button(main && second ? 'btn' : 'btn disabled', '⇄ 交换主副', swap, ''),
    h('p', {
      class: 'note',
      text: `副宠将消失，其独有技能每格有 ${ODDS} 概率传承给主宠（主宠满 ${E.PET_SKILL_CAP} 格时传承会随机顶替）。`,
    }),
    ...costs(player),
    h('div', { class: 'note', text: '点选灵宠 · 先点为主、再点为副；再点已选卡取消' }),
    petStrip(player.pets.map(card)),
    h('div', { class: 'btn-row' }, [
      button(main && second ? 'btn primary' : 'btn primary disabled', '开始融灵', () => ask(player, pair, close), ''),
      button('btn', '取 消', close, 'back'),
    ]),
  ]
}

function slot(pair: Pair, role: Role, render: () => void): HTMLElement {
  const pet = pair[role]
  const label = h('span', { class: 'note', text: LABELS[role] })
  // An empty place is a plain element without an action, as it gets filled from the strip; a
  // filled one is a button that clears itself.
  if (!pet) return h('div', { class: `altar-slot empty ${role}` }, [h('b', { text: '+' }), label])
  const content = [
    portrait(E.petArt(pet), 64),
    h('div', { class: 'pet-name one-line', text: pet.name }),
    h('div', { class: 'note', text: `Lv.${pet.lv}` }),
    label,
    h('span', { class: 'altar-remove', text: '×' }),
  ]
  const empty = () => {
    pair[role] = undefined
    render()
  }
  return button(`altar-slot ${role}`, content, empty, 'back')
}

/** A chosen pet steps down; another one takes the place that is free, or that of the second. */
function pick(pair: Pair, pet: PetRecord): void {
  // The places already taken are tested first; otherwise a second tap on the main pet could put it
  // into both. With A as main and B as second, tapping C gives A and C. Tapping A then leaves the
  // main place empty, and a tap on D makes D the main pet while C stays second.
  if (pet === pair.main) pair.main = undefined
  else if (pet === pair.second) pair.second = undefined
  else if (!pair.main) pair.main = pet
  else {
    if (pair.second) UI.toast(`已替换副宠为「${pet.name}」`)
    pair.second = pet
  }
}

/** What the hero lacks for a fusion. */
function lacks(player: PlayerRecord): { silver: boolean; essence: boolean } {
  // The comparison is strict: owning exactly the price is enough.
  return { silver: player.money < E.FUSE_SILVER, essence: E.bagCount(player, 'rongjing') < E.FUSE_JING }
}

function costs(player: PlayerRecord): HTMLElement[] {
  const { silver, essence } = lacks(player)
  const chip = (isLacking: boolean, text: string) => h('span', { class: isLacking ? 'chip lack' : 'chip have', text })
  // Something that isn't lacking leaves `false` here, which `flatMap` turns into nothing. With
  // enough of both, `tips` is empty and its box is left out.
  const tips = [
    silver && '银两不足——降妖除魔、卖材料攒些银两吧。',
    essence && '熔炼精粹不足——熔炼无用装备可得。',
  ].flatMap((text) => (text ? h('div', { text }) : []))
  return [
    h('div', { class: 'chips altar-cost' }, [
      chip(silver, `银两 ${fmt(E.FUSE_SILVER)}（持有 ${fmt(player.money)}）`),
      chip(essence, `熔炼精粹 ×${E.FUSE_JING}（持有 ${E.bagCount(player, 'rongjing')}）`),
    ]),
    ...(tips.length > 0 ? [h('div', { class: 'altar-tip' }, tips)] : []),
  ]
}

function ask(player: PlayerRecord, { main, second }: Pair, close: () => void): void {
  // The stock is counted again at the press instead of being taken from the rendered chips. Just
  // the first obstacle is told, in the order pets, silver, essence.
  const { silver, essence } = lacks(player)
  if (!main || !second) refuse('请先点选主宠与副宠')
  else if (silver) refuse('银两不足，无法融灵')
  else if (essence) refuse('熔炼精粹不足，无法融灵')
  else {
    YT.sfx('click')
    const price = `银两 ${fmt(E.FUSE_SILVER)} + 熔炼精粹×${E.FUSE_JING}`
    const heritage =
      E.lessonsOf(main, second).length > 0 ? `其独有技能每格 ${ODDS} 概率传给主宠` : '而主宠没有可从它学到的技能'
    UI.confirm(
      `以「${main.name}」为主、融合「${second.name}」？\n消耗 ${price}；「${second.name}」将消失，${heritage}。`,
      () => fuse(player, main, second, close),
      '融 灵',
    )
  }
}

function fuse(player: PlayerRecord, main: PetRecord, second: PetRecord, close: () => void): void {
  const names = (skills: string[]) => skills.map(nameOf).join('、')
  // The rules get uids, not records, and decide for themselves whether the fusion takes place; the
  // checks in `ask` merely give an earlier answer.
  const outcome = E.fusePets(player, main.uid, second.uid)
  const success = ({ gained, lost }: { gained: string[]; lost: string[] }) =>
    `融灵完成！${gained.length > 0 ? `传承技能：${names(gained)}` : '未传承到新技能'}${lost.length > 0 ? `（顶替了 ${names(lost)}）` : ''}`
  const isDone = tell(outcome, success, 'petup', {
    'no-money': '银两不足，无法融灵',
    'no-jing': '熔炼精粹不足，无法融灵',
    same: '主宠与副宠不能是同一只',
    other: '无法融灵',
  })
  // After a refusal the window stays open with its pair, so the player can choose differently.
  if (!isDone) return
  close()
  // The pet page finds its pet by this uid. If it still named the pet that was used up, the page
  // would fall back to the first one in the list.
  UI._petSel = main.uid
  showChange(player)
}
