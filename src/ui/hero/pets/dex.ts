/*
 * Builds the pet book: the share collected, the milestones and a grid of the species that can be
 * caught. Opening it also changes the player, since owned species are recorded and due milestones
 * paid before anything is counted or drawn. The cells are handed to the grid as functions, and a
 * tap on one opens the details.
 */
import { round } from '../../../core'
import { DATA } from '../../../data'
import type { MonsterDefinition } from '../../../data/monsters/monster'
import { YT } from '../../../namespace'
import { E } from '../../../rules'
import type { PlayerRecord } from '../../../rules/records'
import { button, h } from '../../parts/elements'
import { gauge } from '../../parts/figures'
import { fill } from '../../parts/long-list'
import { portrait } from '../../parts/portrait'
import { UI } from '../../ui'
import './dex.css'

/** Species that a phone shows at once. */
const IN_VIEW = 20

/** The book of all creatures that can be caught. It pays for what has been collected whenever it is opened. */
export function buildPetDex(stage: HTMLElement, player: PlayerRecord): void {
  // Old games don't know all that they own.
  for (const { mid } of player.pets) E.recordSpecies(player, mid)
  // Must follow the recording above, so that a species just added can already complete a
  // milestone.
  payMilestones(player)
  // The numbers in the book are places in this filtered list, so a new species in the middle
  // shifts those after it.
  const species = DATA.MONSTERS.filter(({ capture }) => capture)
  const got = E.petDexCount(player)
  // With 30 of 120 it gives 25. The lower bound of 1 keeps an empty list from dividing 0 by 0.
  const rate = round((100 * got) / Math.max(1, species.length))
  const grid = h('div', { class: 'dex-grid' })
  fill(
    grid,
    species.map((one, i) => () => cell(one, i + 1, Boolean(player.petDex?.[one.id]))),
    0,
    IN_VIEW,
  )
  stage.append(
    h('div', {}, [
      h('div', { class: 'dex-count name', text: `已收录 ${got} / ${species.length}　(${rate}%)` }),
      gauge('mid', rate),
    ]),
    h('div', { class: 'dex-goals card' }, [
      h('div', { class: 'name', text: '收录里程碑' }),
      ...DATA.PET_DEX_REWARDS.map(goal(got)),
    ]),
    grid,
  )
}

function payMilestones(player: PlayerRecord): void {
  const paid = E.petDexRewardCheck(player)
  for (const { n, label } of paid) UI.toast(`图鉴里程碑 · 收录 ${n} 种：${label}`)
  // Without a payment the book opens quietly, and the HUD has nothing new to show.
  if (paid.length === 0) return
  YT.sfx('petup')
  UI.updateHUD()
}

/**
 * Takes the count first, so that the result can be handed straight to map. With 12 collected, a
 * goal of 10 shows ✓ and one of 20 shows 12/20.
 */
function goal(got: number): (milestone: (typeof DATA.PET_DEX_REWARDS)[number]) => HTMLElement {
  return ({ n, label }) =>
    h('div', { class: got >= n ? 'dex-goal done' : 'dex-goal' }, [
      h('span', { text: got >= n ? '✓' : `${got}/${n}` }),
      h('span', { text: `收录 ${n} 种` }),
      h('span', { class: 'spoken', text: label }),
    ])
}

/**
 * An uncollected species keeps its number but hides its name; it can be tapped all the same, and
 * the details are told that it is missing.
 */
function cell(species: MonsterDefinition, number: number, isCollected: boolean): HTMLElement {
  const content = [
    h('span', { class: 'note', text: `No.${number}` }),
    portrait(species.art, 62, isCollected),
    h('span', { class: 'pet-name one-line', text: isCollected ? species.name : '未收录' }),
  ]
  const show = () => UI.openDexDetail(species, number, isCollected)
  return button(`dex-cell card ${isCollected ? 'on' : 'unknown'}`, content, show)
}
