import { YT } from '../../namespace'
import { chapter, h } from '../parts/elements'
import { row } from '../parts/row'
import './log.css'

/** Something to do, or done, as the log tells it. */
export interface LogEntry {
  name: string
  /** What kind of thing it is, and the colour of that badge. */
  kind: string
  color: string
  /** Entries in the same state stand together. */
  state: '进行中' | '可接取' | '可领取' | '已完成'
  text: string
  notes?: string[]
  buttons?: (HTMLElement | null)[]
  /** Answers a tap on the whole entry. */
  act?(): void
}

/** The entries under the headings of their states, in the order in which they come. */
export function sections(entries: LogEntry[]): (() => HTMLElement)[] {
  return [...new Set(entries.map(({ state }) => state))].flatMap((state) => {
    const same = entries.filter((entry) => entry.state === state)
    return [() => chapter(`${state}（${same.length}）`), ...same.map((entry) => () => entryRow(entry))]
  })
}

function entryRow({ name, kind, color, state, text, notes = [], buttons, act }: LogEntry): HTMLElement {
  return row({
    name: [
      h('span', { text: name }),
      h('span', { class: 'badge', style: `--badge: ${color}`, text: kind }),
      h('span', { class: 'badge', text: state }),
    ],
    text: [text, ...notes.map((note) => h('div', { class: 'quest-note', text: note }))],
    actions: buttons && [h('div', { class: 'btn-row' }, buttons)],
    style: state === '已完成' ? 'told listed' : act ? 'open' : '',
    act:
      act &&
      (() => {
        YT.sfx('click')
        act()
      }),
  })
}
