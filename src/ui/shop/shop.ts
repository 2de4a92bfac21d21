import { fmt } from '../../core'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { Offer } from '../../rules/buying'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'
import { button, h } from '../parts/elements'
import { popUp } from '../parts/layers'
import { fill } from '../parts/long-list'
import { tabs } from '../parts/tabs'
import { UI } from '../ui'
import { shelf } from './buying'
import { saleList } from './selling'
import type { Visit } from './visit'
import './shop.css'

/** The merchant who comes at night. His goods change every day, and he has each piece once. */
const NIGHT_MARKET = 'heishi'

const PAGES = [
  { id: 'buy', label: '购买', list: shelf },
  { id: 'sell', label: '出售', list: saleList },
] as const

interface Shop {
  name: string
  forge?: true
  offers: readonly Offer[]
}

/** Opens a shop, to buy and to sell. Who stands in it doesn't matter. */
export function openShop(id: string, _seller?: string): void {
  const { player } = YT.Game
  if (!player) return
  const shop = id === NIGHT_MARKET ? nightMarket() : shopOf(id)
  if (!shop) {
    UI.toast('这家店还没开门')
    return
  }
  // A piece from an old game may just have been taken off.
  E.completePieces(player)
  UI.openPanel(shop.name, (body) => build(body, player, id, shop), id === NIGHT_MARKET ? 'steady shop-panel' : 'steady')
}

function shopOf(id: string): Shop | undefined {
  const found = DATA.SHOPS[id]
  return found && { ...found, offers: found.items.map((item) => ({ id: item })) }
}

/** Who is still there at dawn goes on buying from these goods: the world gets a new list. */
function nightMarket(): Shop | undefined {
  const offers = World.blackStock
  if (offers?.length) return { name: '黑市', offers }
  UI.toast('黑市商人今天没带货')
  return undefined
}

function build(body: HTMLElement, p: PlayerRecord, id: string, { forge, offers }: Shop): void {
  let page: (typeof PAGES)[number] = PAGES[0]
  const purse = h('div', { class: 'purse' })
  const list = h('div', { class: 'scroll' })
  const render = () => {
    purse.replaceChildren('持有银两：', h('b', { text: fmt(p.money) }))
    fill(list, page.list(visit))
  }
  const visit: Visit = { p, id, offers, isNight: id === NIGHT_MARKET, pop: popUp(), shown: new WeakMap(), render }
  const turn = (to: (typeof PAGES)[number]['id']) => {
    page = PAGES.find((one) => one.id === to) ?? PAGES[0]
    list.scrollTop = 0
    render()
  }
  render()
  body.append(purse, ...(forge ? [forgeDoor()] : []), tabs(PAGES, page.id, turn), list)
}

function forgeDoor(): HTMLElement {
  return h('div', { class: 'forge-door' }, [
    button('btn primary', '⚒ 打开炼器台', () => UI.openForge()),
    h('span', { class: 'note', text: '打造 / 宝石 / 镶嵌 / 改造 / 回收' }),
  ])
}
