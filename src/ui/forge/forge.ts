/*
 * Opens the forge panel and runs its pages. One bench is made for each opening and handed to the
 * page on show, which reads the choices from it, changes them and calls its `render`. That fills
 * the purse line and the stage anew from the player's record, so a page needs no updating of its
 * own after a piece of work. Turning to another page keeps the choices but drops the elements made
 * for the old one.
 */
import { fmt } from '../../core'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { h } from '../parts/elements'
import { showAgain } from '../parts/long-list'
import { tabs } from '../parts/tabs'
import { UI } from '../ui'
import type { Bench } from './bench'
import { craftTab } from './crafting'
import { gemTab } from './gems'
import { opsTab } from './reworking'
import { salvageTab } from './salvaging'
import { socketTab } from './sockets'
import './forge.css'

type ForgeTab = 'craft' | 'gem' | 'socket' | 'ops' | 'salvage'

interface ForgePage {
  id: ForgeTab
  label: string
  /** What it shows. Each list in it scrolls by itself. */
  build(bench: Bench): HTMLElement[]
}

// biome-ignore format: a table
const FORGE_TABS: readonly [ForgePage, ...ForgePage[]] = [
  { id: 'craft',   label: '打造', build: craftTab },
  { id: 'gem',     label: '宝石', build: gemTab },
  { id: 'socket',  label: '镶嵌', build: socketTab },
  { id: 'ops',     label: '改造', build: opsTab },
  { id: 'salvage', label: '回收', build: salvageTab },
]

/** Opens the workbench for everything that is done to equipment, with a piece on it if one is named. */
export function openForge(preset?: { uid?: string } | null): void {
  const { player } = YT.Game
  // Without a player nothing opens.
  if (player) UI.openPanel('炼器', (body) => build(body, player, preset?.uid), 'steady forge-sheet')
}

function build(body: HTMLElement, p: PlayerRecord, uid?: string): void {
  // A named piece opens the socket page, where it is already chosen; otherwise crafting comes
  // first.
  let page = pageOf(uid ? 'socket' : 'craft')
  const held = h('div', { class: 'forge-held' })
  const stage = h('div', { class: 'forge-stage' })
  const render = () => {
    // A piece from an old game may just have been taken off.
    E.completePieces(p)
    UI.updateHUD()
    held.replaceChildren(
      h('span', { class: 'purse' }, ['⚒ 熔炼精粹 ×', h('b', { text: E.bagCount(p, 'rongjing') })]),
      h('span', { class: 'purse' }, ['◈ ', h('b', { text: fmt(p.money) }), ' 两']),
    )
    // Counted before the stage is replaced, as the old list is gone afterwards. Only the first
    // scrolling list counts, which on pages with a piece picker is the picker. An empty stage
    // gives 0.
    bench.known = stage.querySelector('.scroll')?.childElementCount ?? 0
    showAgain(stage, () => stage.replaceChildren(...page.build(bench)))
  }
  // `render` uses `bench` although it is declared above it. That works because the first call
  // comes only after this line; an earlier one would throw.
  const bench: Bench = { p, selUid: uid ?? null, craftEss: null, gemEss: null, shown: new WeakMap(), known: 0, render }
  const turn = (to: ForgeTab) => {
    // Elements are kept by piece, and another page shows the same piece differently, so none may
    // be carried over. Emptying the stage also brings `known` back to 0. Pressing the open tab
    // again skips this and merely renders.
    if (page.id !== to) {
      stage.replaceChildren()
      bench.shown = new WeakMap()
    }
    // Must come before `render`, which builds whatever `page` holds.
    page = pageOf(to)
    render()
  }
  render()
  body.append(held, tabs(FORGE_TABS, page.id, turn), stage)
}

function pageOf(id: ForgeTab): ForgePage {
  return FORGE_TABS.find((page) => page.id === id) ?? FORGE_TABS[0]
}
