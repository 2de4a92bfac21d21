/*
 * Works at the forge by touch: making, setting and removing gems, changing lines and selling. Each
 * test fills a bag, opens the forge and taps by visible text, while told gathers the sounds and
 * toasts that follow. Besides the effect on the bag, the tests watch the view: after a deed
 * redraws the screen, the chosen essence or piece and the place in the list must still make sense.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { E } from '../../src/rules'
import { UI } from '../../src/ui'
import { h } from '../../src/ui/parts/elements'
import type { GameWindow } from '../harness'
import { piece } from '../rules/characters'
import { buildScreens, play, texts, told } from './playing'
import { thumb } from './thumb'

document.body.append(h('div', { id: 'ui' }))
/** The browser's own, which no test holds. */
const frame = window.requestAnimationFrame
buildScreens()
const { tap, find } = thumb(window as unknown as GameWindow)

afterEach(() => UI.closePanel())

/** Presses the button of the work with that name. */
const work = (name: string) => told(() => tap(find(name, '.work').closest('.row')?.querySelector('.btn') as Element))

test('an essence that runs out gives way to the next one, and the list stays where it was', () => {
  // One of each essence, so a single forging uses up the chosen kind and the choice has to pass to
  // another.
  const p = play({ lv: 45, money: 1e5, bag: [] })
  for (const [id, n] of [
    ['ess_dyt', 1],
    ['ess_lg', 1],
    ['ess_dh', 1],
    ['rongjing', 99],
  ] as const)
    E.bagAdd(p, id, n)
  UI.openForge()
  const chosen = () => texts('.essence.on > :nth-child(2)')
  expect(chosen()).toEqual(['碧波珠'])
  tap('舍利金晶')
  expect(chosen()).toEqual(['舍利金晶'])
  // The last card: a necklace for beginners.
  expect(told(() => tap('打 造')).at(0)).toBe('craft')
  // The spent essence is gone and the choice falls back to the one that was offered first.
  expect([p.bag.at(-1), chosen()]).toMatchObject([{ id: 'n_0', q: 4 }, ['碧波珠']])
  // The button pressed was far down, so a list that jumped back to its start would stand near 0.
  expect(document.querySelector('.forge-stage > .scroll')?.scrollTop).toBeGreaterThan(1000)
  tap('宝石')
  expect(chosen()).toEqual(['碧波珠'])
})

test('who spends the last essence stays where he was in the list', () => {
  const p = play({ lv: 45, money: 1e5, bag: [] })
  E.bagAdd(p, 'ess_dh')
  E.bagAdd(p, 'rongjing', 99)
  UI.openForge()
  // This uses up the one essence there is. The notice that none is left must not throw the list
  // back to the top.
  tap('打 造')
  expect(texts('.nothing')).toEqual(['没有地脉精华——击败各地怪物有几率掉落'])
  expect(document.querySelector('.forge-stage > .scroll')?.scrollTop).toBeGreaterThan(1000)
})

test('the chosen piece stays in view while the others make room for its work, and when another work begins', async () => {
  const p = play({ lv: 20, bag: [] })
  // Enough pieces to make the list longer than its window, so the last one has to be scrolled to.
  for (let i = 0; i < 60; i++) piece(p, 'a_0')
  UI.openForge()
  tap('镶嵌')
  vi.advanceTimersByTime(2000)
  tap([...document.querySelectorAll('.choice')].at(-1) as Element)
  // The gap between the lower edges of the list and the chosen piece; 0 means that the last piece
  // sits exactly at the bottom. Without a chosen piece the result is NaN, which fails the check
  // instead of passing by chance.
  const below = () => {
    const [list, chosen] = ['.choices', '.choice.on'].map((one) => document.querySelector(one)?.getBoundingClientRect())
    return Math.round((list?.bottom ?? 0) - (chosen?.bottom ?? Number.NaN))
  }
  expect(below()).toBe(0)
  tap('改造')
  // The browser finds out what is out of view, and lays out no more of it.
  for (let i = 0; i < 3; i++) await new Promise(frame)
  expect(below()).toBe(0)
})

test('a gem comes out for a feather first, then for essence, and for nothing else', () => {
  const p = play({ lv: 20, bag: [] })
  const gem = { id: 'g_yaogu3' }
  // Three equal gems for three attempts: the first costs the one feather, the second all 3
  // essence, and the third finds neither and is refused.
  const { uid } = piece(p, 'a_2', { sock: 3, gems: [gem, gem, gem] })
  E.bagAdd(p, 'fengyu')
  E.bagAdd(p, 'rongjing', 3)
  UI.openForge({ uid })
  // Returns the first sound, the essence left and the gems back in the bag, so a wrong payment
  // shows as well as a lost gem.
  const remove = (price: string) => [
    told(() => tap(`拆卸 ${price}`))[0],
    E.bagCount(p, 'rongjing'),
    E.bagCount(p, gem.id),
  ]
  expect(remove('凤羽×1')).toEqual(['craft', 3, 1])
  expect(remove('精粹×3')).toEqual(['craft', 0, 2])
  expect(told(() => tap('拆卸 精粹×3'))).toEqual(['error', '熔炼精粹不足'])
})

test('a piece is called by its own quality, and says why none of its lines can change', () => {
  const p = play({ lv: 20, money: 1e5, bag: [] })
  // The piece has one line and it is locked, so neither the general change nor the one for attack
  // lines has anything to work on.
  const { uid } = piece(p, 'a_0', { q: 3, aff: [{ k: 'atk', v: 9 }], lock: [true] })
  UI.openForge({ uid })
  tap('改造')
  expect(texts('.on-bench, .work > .note').map((text) => text.includes('珍品'))).toEqual([true, true, false])
  expect([work('重掷词条'), work('攻击词条重掷')]).toEqual([
    ['error', '词条都已锁定，没有可重掷的'],
    ['error', '攻击词条都已锁定，没有可重掷的'],
  ])
  expect(told(() => tap('攻击 +9 🔒'))).toEqual(['该词条已锁定'])
  // Selling the only piece empties the bench too: back at the other work, the forge must not go on
  // showing what is gone.
  tap('回收')
  tap('出售')
  tap('确定')
  tap('改造')
  expect(texts('.nothing')).toEqual(['没有装备', '先选择一件装备'])
})

test('whoever sells low in the list goes on there', () => {
  const p = play({ lv: 20, bag: [] })
  for (let i = 0; i < 20; i++) piece(p, 'a_0')
  UI.openForge()
  tap('回收')
  const list = () => document.querySelector('.forge-stage > .scroll') as Element
  list().scrollTop = 300
  tap(list().children[8]?.querySelector('.btn') as Element)
  // Read after the tap, which may itself have moved the list, and before the sale redraws it.
  // Being above 200 shows that the list was really scrolled down.
  const place = list().scrollTop
  tap('确定')
  expect([place > 200, p.bag.length, list().scrollTop]).toEqual([true, 19, place])
})
