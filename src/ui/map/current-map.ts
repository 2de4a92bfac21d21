/*
 * Draws the hero's current map as a square picture with marks for portals, people and the hero.
 * Tiles, world pixels and picture pixels meet here: marks are converted from tiles to the picture,
 * and taps from the picture to the world. A tap on the plan or on a mark ends in `walkTo`.
 */
import { canvas, context, TILE } from '../../core'
import { Maps } from '../../map'
import { World } from '../../world'
import { paintOnArrival } from '../parts/arrivals'
import { button, h } from '../parts/elements'
import { showFinder } from './finder'
import { type Mark, putMarks } from './marks'
import { pressAt } from './press-at'
import { peopleOn, toPerson, toPortal, walkTo } from './walk'

/** The edge of the picture in pixels. Every map is stretched to it. */
const SIZE = 400

/** The map around the hero. A tap sends him to that place. */
export function showCur(view: HTMLElement): void {
  const { map } = World
  if (!map) return
  // The two sizes differ unless the map is square: 50 by 25 tiles give cells of 8 by 16 pixels.
  const [cellWidth, cellHeight] = [SIZE / map.w, SIZE / map.h]
  // The half tile puts a mark in the middle of its cell: column 3 with cells 8 wide lies at 3.5 *
  // 8 = 28.
  const mark = (kind: Mark['kind'], name: string, x: number, y: number, act: () => void): Mark => {
    return { kind, name, x: (x + 0.5) * cellWidth, y: (y + 0.5) * cellHeight, act }
  }

  const plan = canvas(SIZE, SIZE)
  paintOnArrival(plan, () => Maps.miniDraw(context(plan), map, SIZE, SIZE))
  // The press is taken as a share of the picture: 0.5 across a map 50 tiles wide is 25 tiles,
  // times `TILE` in world pixels.
  pressAt(plan, (x, y) => walkTo({ x: x * map.w * TILE, y: y * map.h * TILE }))
  const picture = h('div', { class: 'map-plan' }, plan)
  view.append(
    picture,
    h('p', { class: 'map-caption', text: `当前·${map.name}（点击任意位置自动寻路）` }),
    button('btn big', '查找 · 本图全部目标', () => showFinder(map)),
  )

  // The hero's position is in world pixels, so it is divided by `TILE` first. It needs no half
  // tile, as it is already exact within its cell.
  const hero = { x: (World.px / TILE) * cellWidth, y: (World.py / TILE) * cellHeight }
  const targets = [
    ...(map.def.portals ?? []).map((portal) =>
      mark('portal', portal.label || '传送阵', portal.x, portal.y, () => walkTo(toPortal(portal))),
    ),
    ...peopleOn(map).map((npc) => mark('npc', npc.name, npc.x, npc.y, () => walkTo(toPerson(npc)))),
  ]
  putMarks(picture, SIZE, targets, hero)
  picture.append(h('div', { class: 'map-hero', style: `left: ${hero.x}px; top: ${hero.y}px` }))
}
