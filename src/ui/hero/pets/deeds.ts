/*
 * Builds the buttons for what can be done with a pet: sending it to fight, teaching, fusing,
 * evolving and releasing. The rules carry out each change that is made here, and the page is then
 * opened anew. Evolving and releasing go through showChange, because they matter beyond the pet
 * page. What can't be undone is asked about first when something would be lost.
 */
import { Ach } from '../../../activities'
import { DATA } from '../../../data'
import { YT } from '../../../namespace'
import { E } from '../../../rules'
import type { PetRecord, PlayerRecord } from '../../../rules/records'
import { button, h, idle } from '../../parts/elements'
import { refuse, tell } from '../../parts/tell'
import { UI } from '../../ui'
import { scrollsOf } from './scrolls'
import { nameOf } from './skill-words'

/** Everything that can be done with a pet. */
export function deeds(player: PlayerRecord, pet: PetRecord): HTMLElement {
  // Fusing takes a second pet, so its button is missing when he has just one.
  return h('div', { class: 'pet-deeds' }, [
    fighting(player, pet),
    scrollsOf(player).length > 0 ? button('btn', '传授秘卷', () => UI.openScrollPicker(pet)) : idle('传授秘卷'),
    player.pets.length > 1 && button('btn', '融 灵', () => UI.openFuseModal(pet)),
    evolution(player, pet),
    button('btn danger', '放 生', () => askForRelease(player, pet)),
  ])
}

function fighting(player: PlayerRecord, { uid }: PetRecord): HTMLElement {
  const isFighting = player.team.includes(uid)
  const change = () => {
    // Leaving has no check, but joining can fail. Then the refusal is told, and neither the click
    // nor the reopening follows.
    if (isFighting) E.leaveTeam(player, uid)
    else if (!E.joinTeam(player, uid).ok) {
      refuse(`最多出战 ${E.TEAM_SIZE} 只`)
      return
    }
    YT.sfx('click')
    UI.openHeroCenter('pet')
  }
  return button(isFighting ? 'btn' : 'btn primary', isFighting ? '休 息' : '出 战', change, '')
}

function evolution(player: PlayerRecord, pet: PetRecord): HTMLElement | null {
  const { evolve } = DATA.monster(pet.mid)
  if (!evolve) return null
  const { name } = DATA.monster(evolve.to)
  // Below the needed level there is only a line about what is to come, and no button.
  if (pet.lv < evolve.lv) return h('div', { class: 'pet-future note', text: `Lv.${evolve.lv} 进化为${name}` })
  const change = () => {
    const done = tell(E.petEvolve(pet, player), (become) => `进化成功！进化为 ${become.name}`, 'petup', {
      'low-lv': '进化失败：等级不足',
      'no-evolve': '进化失败：无法进化',
      'bad-target': '进化失败：目标无效',
      other: '进化失败：未知',
    })
    if (done) showChange(player)
  }
  const ask = () => {
    // Looked up at the tap. With nothing to lose the pet evolves at once; otherwise the skills are
    // listed, and change runs only when he agrees.
    const lost = E.lostByEvolving(pet)
    if (lost.length === 0) {
      change()
      return
    }
    YT.sfx('click')
    const skills = lost.map((id) => `「${nameOf(id)}」`).join('')
    UI.confirm(`进化为「${name}」后，${pet.name} 的${skills}将永久消失。继续吗？`, change, '进 化')
  }
  return button('btn primary', `进化→${name}`, ask, '')
}

function askForRelease(player: PlayerRecord, pet: PetRecord): void {
  // Words both the promise in the question and the reward in the toast, so the two read alike.
  const told = ({ jing, money }: ReturnType<typeof E.releasePetReward>) => `熔炼精粹×${jing} + 银两 ${money}`
  const release = () => {
    const reward = E.releasePet(player, pet)
    if (!reward.ok) return
    // The chosen pet is gone, so the choice must be cleared before the page is built again.
    UI._petSel = null
    UI.toast(`已放生 ${pet.name}（${told(reward)}）`)
    showChange(player)
  }
  const question = `放生「${pet.name}」？它将回归山野。\n你会获得：${told(E.releasePetReward(pet))}。`
  UI.confirm(question, release, '放生', { danger: true })
}

/** Shows the pets after a change that counts beyond them. */
export function showChange(player: PlayerRecord): void {
  // Achievements come first, so that the HUD and the page are drawn with whatever the check has
  // changed.
  Ach.check(player)
  UI.updateHUD()
  UI.openHeroCenter('pet')
}
