import { knowsTouch } from '../../core'
import { YT } from '../../namespace'
import { button, h } from '../parts/elements'
import { UI } from '../ui'
import { APP_VER } from '../version'
import { mayEnter } from './login'
import type { SlotsMode } from './slots'

const goOn = button('btn big primary', '继续游戏', () => openSlots('continue'))
const begin = button('btn big', '开始新的旅程', () => openSlots('new'))
const wrapper = h('div', { id: 'title-cont' }, goOn)
goOn.id = 'title-cont-btn'
begin.id = 'title-new'

/** The title's menu, under the painted lettering. */
export function buildMenu(): HTMLElement {
  return h('div', { id: 'scr-title', class: 'screen' }, [
    h('div', { class: 'title-menu' }, [
      wrapper,
      begin,
      h('div', { class: 'btn-row' }, [
        button('btn', '设 置', () => UI.openTitleSettings()),
        button('btn', '关 于', () => UI.openAbout()),
      ]),
      accountButton(),
    ]),
    h('div', { class: 'title-tip', text: knowsTouch() ? '触屏拖动移动 · 点按互动' : '支持触屏与键盘' }),
    h('div', { class: 'title-version', text: `版本 v${APP_VER}` }),
  ])
}

/** Only the app shell has accounts. The cloud save keeps the label true. */
function accountButton(): HTMLElement | null {
  const { cloudSave } = YT
  if (!cloudSave?.active) return null
  const account = button('btn', cloudSave.loggedInText(), () => cloudSave.titleAccountToggle(account))
  cloudSave._titleBtn = account
  return account
}

function openSlots(mode: SlotsMode): void {
  const open = () => UI.openSlots({ mode })
  if (mayEnter(open)) open()
}

/** Offers to go on when there is a game, and puts forward what a player most likely wants. */
export function refreshTitle(): void {
  const hasGames = Boolean(YT.Save?.count())
  wrapper.hidden = !hasGames
  begin.classList.toggle('primary', !hasGames)
}
