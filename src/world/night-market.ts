import type { HumanLook } from '../art/figures/human/look'
import { pick, randi, round } from '../core'
import { DATA } from '../data'
import type { BlackMarketSpot } from '../data/black-market'
import type { DynamicNpc } from '../data/people/person'
import { YT } from '../namespace'
import { tileAt } from './points'
import { World } from './world'

/** One piece that the merchant has today. */
export interface BlackStockEntry {
  id: string
  price: number
  sold: boolean
}

/** What the merchant asks for, compared with the price in a shop. */
const MARKUP = 2.5

/** The price of goods that have none. */
const USUAL_PRICE = 500

// biome-ignore format: a table
const LOOK: HumanLook = {
  robe: '#3A2A4A', robe2: '#241A32', trim: '#C8A04A', pants: '#2A2230',
  skin: '#B08A6A', hairStyle: 3, hair: '#2A2218', hatColor: '#3A2A4A',
}

/** Moves the merchant to the hideout of the day, with new goods. */
export function rerollBlack(): void {
  World.blackSpot = DATA.BLACK_SPOTS[World.day % DATA.BLACK_SPOTS.length] ?? null
  World.blackStock = Array.from({ length: randi(4, 8) }, () => {
    const id = pick(DATA.BLACK_STOCK)
    return { id, price: round(MARKUP * (DATA.item(id)?.price ?? USUAL_PRICE)), sold: false }
  })
}

/** Opens the night market on the hero's map with new goods: in its hideout, else where he stands. None by day. */
export function summonBlack(): BlackMarketSpot | null {
  const { map } = World
  if (!map || !World.isNight()) return null
  const { id } = map.def
  // The new goods come with the hideout of the day.
  World.rerollBlack()
  const here = { map: id, ...tileAt(World.px, World.py), label: map.name }
  const spot = DATA.BLACK_SPOTS.find((one) => one.map === id) ?? here
  World.blackSpot = spot
  World.blackActive = true
  World.blackNightTip = true
  World._blackHintMap = id
  return spot
}

/** Opens and closes the night market. */
export function updateMarket(): void {
  const isNight = World.isNight()
  if (isNight && !World.blackActive) open()
  if (!isNight && World.blackActive) close()
  if (World.blackActive) callOut()
}

function open(): void {
  if (!World.blackStock) World.rerollBlack()
  World.blackActive = true
  if (World.blackNightTip) return
  World.blackNightTip = true
  YT.UI?.sysMsg('sys', `夜里似乎多了个可疑的商贩……（出没：${World.blackSpot?.label}）`)
  // Whoever is there already isn't told a second time.
  const hideout = hideoutHere()
  if (hideout) World._blackHintMap = hideout.map
}

function close(): void {
  World.blackActive = false
  World.blackNightTip = false
}

/** The merchant is heard on the map of the hideout, once a night. */
function callOut(): void {
  const hideout = hideoutHere()
  if (!hideout || World._blackHintMap === hideout.map) return
  World._blackHintMap = hideout.map
  YT.UI?.toast(`夜风里传来低哑的叫卖声……黑市商人就在${hideout.label}`)
}

function hideoutHere(): BlackMarketSpot | null {
  const { blackSpot, map } = World
  return blackSpot && blackSpot.map === map?.id ? blackSpot : null
}

/** The merchant, while the market is open on the hero's map. */
export function blackNpc(): DynamicNpc | null {
  const hideout = World.blackActive ? hideoutHere() : null
  if (!hideout) return null
  const { map, x, y } = hideout
  return { id: 'heishi', name: '黑市商人', map, x, y, role: 'shop', shop: 'heishi', black: true, art: LOOK }
}
