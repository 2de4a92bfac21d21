/*
 * Drives the shop panel with simulated taps and compares the messages, the purse, the bag and the
 * rows left in the list. The tests share one page and one set of screens, so each makes its own
 * hero with `play`, and the hook closes the panel before the next begins. `press` first waits for
 * `drawn`, because a row can only be found once the list has been laid out, and then returns what
 * was told during the tap.
 */
import { afterEach, expect, test } from 'vitest'
import { DATA } from '../../src/data'
import { E } from '../../src/rules'
import { UI } from '../../src/ui'
import { h } from '../../src/ui/parts/elements'
import { World } from '../../src/world'
import type { GameWindow } from '../harness'
import { piece } from '../rules/characters'
import { buildScreens, play, rows, texts, told } from './playing'
import { thumb } from './thumb'

document.body.append(h('div', { id: 'ui' }))
buildScreens()
const { tap } = thumb(window as unknown as GameWindow)

afterEach(() => UI.closePanel())

/** Long lists lay out what is in view, frame by frame. Timers of the test don't run by themselves, but the page is drawn. */
function drawn(): Promise<void> {
  // An observer reports once after it starts to observe, whether or not anything crosses, and only
  // after a layout. That first report is the sign that a frame has passed, so the observer
  // disconnects at once.
  return new Promise((done) => {
    const view = new IntersectionObserver(() => {
      view.disconnect()
      done()
    })
    view.observe(document.body)
  })
}

/** Presses what says so in that row of the list, else the row itself. */
async function press(at: number, text = ''): Promise<string[]> {
  await drawn()
  const row = document.querySelectorAll('.ware')[at] as Element
  const wanted = [...row.querySelectorAll('.btn')].find(({ textContent }) => textContent === text)
  return told(() => tap(wanted ?? (row.querySelector('.si-main') as Element)))
}
const card = () => texts('.char-pop.on .price-tag, .char-pop.on .pop-actions')

test('the night market sells each piece once, from the goods that it had when the hero came', async () => {
  const p = play({ money: 2000, bag: [] })
  const goods = () => [1, 2].map(() => ({ id: 'foguang', price: 1000, sold: false }))
  const stock = goods()
  // The shop keeps the goods it was opened with. Replacing `World.blackStock` while the panel is
  // open must not matter: the sale marks the second piece in `stock`, not in the new goods.
  World.blackStock = stock
  UI.openShop('heishi', '黑市商人')
  World.blackStock = goods()
  expect(await press(1, '购买')).toEqual(['buy', '购买了 佛光舍利子'])
  expect([stock.map(({ sold }) => sold), texts('.ware .btn'), p.blackBuy]).toEqual([[false, true], ['购买', '售罄'], 1])

  expect(await press(1, '售罄')).toEqual([])
  expect(card(), 'what is sold can still be looked at').toEqual(['原价 400\u3000售价 1000（黑市价）', '已售罄'])
  expect(told(() => tap('已售罄'))).toEqual([])
  tap('✕', '.char-pop')
  await press(0)
  expect(told(() => tap('购 买'))).toEqual(['buy', '购买了 佛光舍利子'])
  expect([card(), p.money, E.bagCount(p, 'foguang'), texts('.purse')]).toEqual([[], 0, 2, ['持有银两：0']])

  UI.closePanel()
  World.blackStock = null
  expect([told(() => UI.openShop('heishi')), UI.isPanelOpen()]).toEqual([
    ['黑市商人今天没带货', '这家店还没开门'],
    false,
  ])
})

test('who is a coin short keeps the card, and his place in the list', async () => {
  // The piece in row 10 costs 2300. With 2299 the purchase fails and the card stays open, so one
  // more coin and a second tap on the same card complete it and leave 0.
  const p = play({ money: 2299, bag: [] })
  UI.openShop('wu2')
  await press(10)
  expect([told(() => tap('购 买')), card().length, p.bag]).toEqual([['error', '银两不足'], 2, []])
  p.money++
  tap('购 买')
  const list = document.querySelector('.steady .panel-body > .scroll') as Element
  expect([p.money, list.scrollTop > 0, p.bag.length]).toEqual([0, true, 1])
})

test('goods are set out alike on both sides of the counter', () => {
  play({ bag: [{ id: 'jc1', n: 2 }] })
  const widths = () => [...document.querySelectorAll<HTMLElement>('.ware > .si-main')].map((one) => one.offsetWidth)
  UI.openShop('yao')
  const [width] = widths()
  tap('出售')
  expect(widths()).toEqual([width])
})

test('who sells something reads all of what it is', () => {
  const scroll = Object.values(DATA.ITEMS).find((item) => item && item.desc.length > 100)
  play({ bag: [{ id: scroll?.id ?? '', n: 1 }] })
  UI.openShop('yao')
  tap('出售')
  const about = document.querySelector('.ware .si-desc')
  // Equal scroll and client heights mean that no line of the long description is cut off.
  expect([about?.textContent, about?.scrollHeight]).toEqual([scroll?.desc, about?.clientHeight])
})

// The bag begins with `xin`, which the list leaves out. Removing it moves the other things one
// place forward while the list still shows the old order, so a sale by remembered index would take
// the wrong piece. Row 2 must still sell the +5 cap and leave the plain one.
test('a sale finds its thing wherever it lies by now, and leaves what a quest needs', async () => {
  const p = play({ money: 0, bag: [] })
  E.bagAdd(p, 'xin')
  E.bagAdd(p, 'jc1', 2)
  const weak = piece(p, 'h_0')
  const strong = piece(p, 'h_0', { enh: 5, aff: [{ k: 'hp', v: 3 }] })
  // As an old game keeps a piece that was taken off.
  p.bag.push({ id: 'a_0', n: 1 })
  UI.openShop('yao')
  tap('出售')
  const names = () => rows().map(({ name }) => name)
  expect(names()).toEqual(['金创药 ×2', '布帽', '布帽 +5（词条1）', '布衣'])
  p.bag.shift()
  const price = E.sellPriceOf(strong)
  expect([await press(2, '出售'), p.money, p.bag.includes(weak)]).toEqual([['sell', '出售了 布帽'], price, true])
  await press(2, '出售')
  await press(0, '出售')
  expect([names(), p.bag.length]).toEqual([['金创药 ×1', '布帽'], 2])
  // The row is still on screen, but its thing is gone. Pressing it pays nothing and redraws the
  // list as empty.
  p.bag = []
  const { money } = p
  expect([await press(0, '出售'), p.money, texts('.nothing')]).toEqual([[], money, ['没有可出售的物品']])
})
