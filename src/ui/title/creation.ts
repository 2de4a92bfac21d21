import { Art } from '../../art'
import { context } from '../../core'
import { DATA } from '../../data'
import type { SectDefinition } from '../../data/sects'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { button, h } from '../parts/elements'
import { sectCell, sectLight } from '../parts/sects'
import { UI } from '../ui'

/** The portrait's edge in pixels of its canvas, which shows it at half of that: phones have the pixels. */
const PORTRAIT = 300

/** What is chosen for the next hero, and his slot; without one he gets the first that is free. */
const choice: { sect: SectDefinition; gender: 'm' | 'f'; slot: number | null } = {
  sect: DATA.sect(),
  gender: 'm',
  slot: null,
}

const sects = new Map(DATA.SECTS.map((sect) => [sect, sectCell(sect, () => choose({ sect }))]))
const genders = new Map([
  ['m', genderButton('m', '男')],
  ['f', genderButton('f', '女')],
])
const portrait = h('canvas', { id: 'create-avatar', width: PORTRAIT, height: PORTRAIT })
const sectName = h('div', { class: 'cp-name heading' })
const sectRole = h('div', { class: 'cp-role' })
const sectDesc = h('div', { class: 'cp-desc' })
const preview = h('div', { class: 'create-preview sect-light' }, [
  portrait,
  h('div', {}, [sectName, sectRole, sectDesc]),
])
const nameField = h('input', {
  id: 'name-input',
  class: 'field',
  value: DATA.randName(),
  maxlength: E.NAME_LENGTH,
  placeholder: '输入名字',
  autocomplete: 'off',
  enterkeyhint: 'done',
})

/** Where a player makes a hero. */
export function buildCreation(): HTMLElement {
  const screen = h('div', { id: 'scr-create', class: 'screen' }, [
    h('h2', { class: 'create-heading ruled', text: '选择门派' }),
    h('div', { id: 'sect-grid', class: 'sect-grid' }, [...sects.values()]),
    preview,
    h('div', { class: 'btn-row' }, [
      nameField,
      button('btn', '随机', () => {
        nameField.value = DATA.randName()
      }),
    ]),
    h('div', { class: 'btn-row' }, [...genders.values()]),
    h('div', { class: 'btn-row create-end' }, [
      button('btn big', '返回', () => UI.setState('title'), 'back'),
      button('btn big primary', '踏入三界', enter, 'levelup'),
    ]),
  ])
  // A touch that anything answers, on the stage or beside it, leaves the keyboard open.
  document.addEventListener('touchstart', ({ target }) => target !== nameField && nameField.blur(), { passive: true })
  return screen
}

function genderButton(gender: 'm' | 'f', name: string): HTMLElement {
  return button('tab', name, () => choose({ gender }))
}

function choose(change: Partial<typeof choice>): void {
  Object.assign(choice, change)
  render()
}

/** Shows the chosen hero with the first weapon of the sect. */
function render(): void {
  const { sect, gender } = choice
  for (const [one, cell] of sects) cell.classList.toggle('on', one === sect)
  for (const [one, tab] of genders) tab.classList.toggle('on', one === gender)
  const look = E.look({ sect: sect.id, gender, equip: { weapon: `w_${sect.weapon}_0` } })
  const ctx = context(portrait)
  ctx.clearRect(0, 0, PORTRAIT, PORTRAIT)
  ctx.drawImage(Art.avatar(look, PORTRAIT), 0, 0)
  preview.style.setProperty('--sect', sectLight(sect))
  sectName.textContent = sect.name
  sectRole.textContent = `${sect.role} · 武器：${sect.wname}`
  sectDesc.textContent = sect.desc
}

/** Lets the player make a hero for a slot. */
export function showCreate(slot: number | null = null): void {
  nameField.value = DATA.randName()
  choose({ slot, sect: DATA.sect() })
  UI.setState('create')
}

function enter(): void {
  const { sect, gender, slot } = choice
  YT.Game.startNew({ name: nameField.value.trim() || DATA.randName(), sect: sect.id, gender }, slot)
}
