import type { BattleCommand } from '../../battle/commands'
import { YT } from '../../namespace'
import { h, press } from '../parts/elements'
import { cross } from '../parts/layers'
import { row } from '../parts/row'
import { refuse } from '../parts/tell'
import './sheet.css'

/** One of the things that a command can be given with. */
export interface Choice {
  icon: HTMLCanvasElement
  name: string
  /** Stands before the name. */
  badge?: HTMLElement | null
  desc: string
  cost?: string
  /** What is missing for it. */
  missing?: string
  command: BattleCommand
}

/** Dims the battlefield, and keeps taps from it. */
export const sheetBackdrop = h('div', { id: 'sub-backdrop' })
press(sheetBackdrop, closeSheet, '')

/** Comes up from the lower edge. */
export const sheet = h('div', { id: 'sub-panel' })

/** Offers the choices, or says that there are none. */
export function openSheet(title: string, choices: Choice[], none = ''): void {
  sheet.replaceChildren(
    h('div', { class: 'panel-head' }, [h('div', { class: 'panel-title ruled', text: title }), cross(closeSheet)]),
    ...(choices.length > 0 ? choices.map(choiceRow) : [h('div', { class: 'sub-empty nothing', text: none })]),
  )
  sheet.scrollTop = 0
  show(true)
}

export function closeSheet(): void {
  show(false)
}

function show(on: boolean): void {
  sheet.classList.toggle('on', on)
  sheetBackdrop.classList.toggle('on', on)
}

function choiceRow({ icon, name, badge, desc, cost, missing, command }: Choice, i: number): HTMLElement {
  const choose = () => {
    if (missing) {
      refuse(missing)
      return
    }
    YT.sfx('click')
    closeSheet()
    YT.Game.battle?.submit(command)
  }
  const made = row({
    icon,
    name: [badge, badge ? ` ${name}` : name],
    text: desc,
    end: cost,
    style: missing ? 'sub-item disabled' : 'sub-item',
    act: choose,
  })
  made.style.animationDelay = `${0.04 + 0.045 * i}s`
  return made
}
