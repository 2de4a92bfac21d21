/*
 * Turns keys of the game's data into words for the player: stats, equipment slots and the maps
 * where a species lives. An unknown stat or slot is shown by its key instead of failing.
 */
import { type Table, table } from '../../core'
import { DATA } from '../../data'
import { Maps } from '../../map'
import { h } from './elements'

const STATS: Table<string> = table({
  hp: '气血',
  mp: '魔法',
  atk: '攻击',
  def: '防御',
  spd: '速度',
  spr: '灵力',
  hit: '命中',
  dodge: '躲避',
})

export function statLabel(key: string): string {
  return STATS[key] ?? key
}

export function slotName(slot: string): string {
  return DATA.SLOTS.find(({ id }) => id === slot)?.name ?? slot
}

/** What a piece of equipment adds, in two columns. */
export function statGrid(stats: { [stat: string]: number }): HTMLElement {
  const cells = Object.entries(stats).map(([key, value]) =>
    h('div', { class: 'pop-stat' }, [h('span', { text: statLabel(key) }), h('b', { text: `+${value}` })]),
  )
  // Each value gets a plus sign as it stands, so 12 reads +12.
  return h('div', { class: 'pop-stats' }, cells)
}

/** Where a species is met. */
export function haunts(species: string): string {
  const homes = Maps.ids().flatMap((id) => {
    const map = Maps.def(id)
    return map?.monsters?.some((monster) => monster.id === species) ? map.name : []
  })
  // Maps that share a name are listed once: A, A and B become A、B. A species that no map holds
  // gets 未知.
  return `出没：${[...new Set(homes)].join('、') || '未知'}`
}
