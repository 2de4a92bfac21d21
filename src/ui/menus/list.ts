import { button, h } from '../parts/elements'
import { UI } from '../ui'

export interface Entry {
  text: string
  /** The looks of its button, when it isn't an ordinary one. */
  style?: 'primary' | 'danger' | 'dev' | 'off'
  act(): void
}

/** Opens a panel with one column of large buttons. They are asked for anew after each tap, since it may change them. */
export function openList(title: string, entries: () => Entry[], notes: string[] = []): void {
  const list = h('div', { class: 'btn-list' })
  const show = () =>
    list.replaceChildren(
      ...entries().map(({ text, style = '', act }, i) => {
        const choose = () => {
          act()
          show()
        }
        // Each of them keeps its place. Only a switch, which looks different by then, doesn't answer a quick second tap.
        return button(`btn big ${style}`, text, choose, 'click', [`entry ${i} ${style}`, list])
      }),
    )
  show()
  UI.openPanel(title, (body) => body.append(list, ...notes.map((text) => h('p', { class: 'note', text }))), 'menu')
}

export function entry(text: string, act: () => void, style?: Entry['style']): Entry {
  return { text, act, style }
}

/** Something that is on or off. */
export function toggle(name: string, isOn: boolean, set: (on: boolean) => void): Entry {
  return entry(`${name}：${isOn ? '开' : '关'}`, () => set(!isOn), isOn ? undefined : 'off')
}

/** Leads back to where the panel was opened. */
export function backEntry(back?: () => void): Entry {
  return entry('返回', () => {
    UI.closePanel()
    back?.()
  })
}
