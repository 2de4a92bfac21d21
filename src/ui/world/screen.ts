/*
 * Builds the layer of controls that lies over the world and hangs it on the page root. The
 * joystick and the tracker are single elements made when their modules load, so a second call
 * would move them into a new layer and not copy them. The quick bar is made here: three of its
 * buttons close the more menu before they open a panel, and the fourth toggles that menu.
 */
import { Tutorial } from '../../activities'
import { button, type Deed, h } from '../parts/elements'
import { sharpIcon } from '../parts/icon'
import { root } from '../shell/modal'
import { UI } from '../ui'
import { dayClock } from './clock'
import { actDock } from './dock'
import { festFloat } from './festivals'
import { minimap } from './minimap'
import { buildMoreMenu, closeMoreMenu, moreMenu, toggleMoreMenu } from './more-menu'
import { pathChip } from './path-chip'
import { stickEl } from './stick'
import { questTracker } from './tracker'
import './world.css'

/** Puts together what stands above the world. Later parts cover earlier ones. */
export function buildWorldUI(): void {
  root().append(
    h('div', { id: 'world-ui' }, [
      stickEl,
      actDock,
      questTracker,
      festFloat,
      h('div', { id: 'mm-stack' }, [minimap, dayClock]),
      pathChip,
      buildMoreMenu(),
      quickBar(),
    ]),
  )
}

function quickBar(): HTMLElement {
  const panel = (label: string, kind: string, icon: string, open: () => void) =>
    quickButton(label, kind, icon, () => {
      closeMoreMenu()
      open()
    })
  // The tutorial moves on only when it stands at this very step; at other times the tap just
  // toggles the menu.
  const openMore = () => {
    toggleMoreMenu()
    if (Tutorial.current() === 'optional_systems') Tutorial.advance('optional')
  }
  // The last argument is a function, so the menu's state is read when it is called and not once
  // while the bar is built.
  const more = quickButton('更多', 'menu', 'more', openMore, () => ['more', moreMenu.classList.contains('on')])
  more.classList.add('qbtn-more')
  return h('div', { class: 'quickbar plate' }, [
    panel('背包', 'menu', 'bag', () => UI.openBag()),
    panel('技能', 'menu', 'book', () => UI.openSkill()),
    panel('灵宠', 'pet', 'pet', () => UI.openPets()),
    more,
  ])
}

function quickButton(label: string, kind: string, id: string, action: () => void, deed?: () => Deed): HTMLElement {
  const content = [sharpIcon(kind, id, '#E9B84B', 36), h('span', { text: label })]
  return button('qbtn reach', content, action, 'click', deed)
}
