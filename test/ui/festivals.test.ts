/*
 * Checks the festival panel: which festival it opens, how tasks move on to their rewards, and how
 * goods are exchanged. The day is set through Fest._today and progress comes from emitted events
 * and the bag, after which the panel is opened again and its rows are read. Fest and FEST_DATA are
 * shared between tests, so changes to them have to be undone.
 */
import { afterEach, expect, test } from 'vitest'
import { FEST_DATA, Fest } from '../../src/activities'
import type { FestivalDefinition } from '../../src/activities/festivals/festival'
import { emit } from '../../src/core'
import { E } from '../../src/rules'
import { UI } from '../../src/ui'
import { buildScreens, click, play, rows, texts } from './playing'

buildScreens()
afterEach(() => {
  UI.closePanel()
  Object.assign(Fest, { force: false, _today: null, _dayKey: null })
})

/**
 * Null stands for a closed panel, whatever title may still be in the document.
 */
const title = () => (UI.isPanelOpen() ? document.querySelector('.panel-title')?.textContent : null)

/** The row of a task or of goods: its name, what stands at its end, and on its button. */
function line(name: string): (string | undefined)[] {
  // Row and button are matched by position, which holds as long as each row has one button. A name
  // that is not shown gives index -1 and so three times undefined.
  const shown = rows().findIndex((one) => one.name.startsWith(name))
  return [rows()[shown]?.text, rows()[shown]?.end, texts('.row .btn')[shown]]
}

/**
 * Returns the pressed button, so that a test can see by isConnected whether the page was drawn
 * anew.
 */
function press(name: string): HTMLButtonElement | undefined {
  const all = [...document.querySelectorAll('.row')]
  const found = all.find((one) => one.querySelector('.si-name')?.textContent.startsWith(name))
  const button = found?.querySelector('button') ?? undefined
  button?.click()
  return button
}

test('the panel shows the festival of the day, or lets testers choose', () => {
  play()
  Fest._today = '06-01'
  UI.openFest()
  expect([title(), texts('.toast')]).toEqual([null, ['眼下没有进行中的节日活动']])
  Fest._today = '10-03'
  UI.openFest('midautumn')
  expect(title(), 'what is over can not be opened').toBe('山河庆典')
  expect(texts('.fest-banner > b')).toEqual(['山河庆典（10-01 ~ 10-07）'])
  Fest.force = true
  UI.openFest()
  expect(texts('#modal .btn')).toEqual(['月满幽谭', '山河庆典', '群妖讨糖夜', '雪夜赠礼'])
  click('群妖讨糖夜')
  expect(title()).toBe('群妖讨糖夜')
})

test('tasks turn from under way to ready to claimed, and the bonus follows the last', () => {
  const player = play()
  Fest._today = '09-20'
  // Adds to the kills so far: 14 leave the task at 14/15, and one more makes it ready.
  const kill = (times: number) => {
    for (let i = 0; i < times; i++) emit('kill', 'wangyuechan')
    UI.openFest()
    return line('月下除祟').slice(1)
  }
  expect([kill(14), kill(1)]).toEqual([
    ['14/15', '进行中'],
    ['可领取', '领 取'],
  ])
  press('月下除祟')
  expect(line('月下除祟').slice(1)).toEqual(['已领取', '已领'])
  E.bagAdd(player, 'guihua', 7)
  emit('capture', E.newPet('paopao', 1))
  UI.openFest()
  expect(line('拾桂')[1]).toBe('可领取')
  // With three tasks claimed the bonus has no row yet. The fourth claim brings it up, and claiming
  // the bonus removes it again.
  for (const name of ['拾桂', '玉兔寻亲']) press(name)
  expect(line('月谭全录')).toEqual([undefined, undefined, undefined])
  press('望月蟾讨伐')
  expect(line('月谭全录')[2]).toBe('领 取')
  press('月谭全录')
  expect(line('月谭全录')[2]).toBeUndefined()
  expect(texts('.panel-body > .card.spoken')).toEqual(['已降服「望月蟾」。此后每日首胜可再得月饼。'])
})

test('a page that was left open past the last midnight closes at the next deed, and says why', () => {
  E.bagAdd(play(), 'yuebing', 8)
  Fest._today = '09-25'
  UI.openFest()
  Fest._today = '09-26'
  press('修炼丹')
  expect([title(), texts('.toast').at(-1)]).toEqual([null, '眼下没有进行中的节日活动'])
})

test('a refused exchange leaves the page as it is, and goods that there are not leave no gap', () => {
  const player = play()
  const [net] = (FEST_DATA.midautumn as FestivalDefinition).shop
  Fest._today = '09-20'
  E.bagAdd(player, 'yuebing', 8)
  UI.openFest()
  expect(line('修炼丹')).toEqual(['每日 0/2', '4 月饼', '兑 换'])
  // Two exchanges at 4 each use up both the 8 cakes and the daily limit of 2.
  press('修炼丹')
  press('修炼丹')
  expect(line('修炼丹')).toEqual(['每日 2/2', '4 月饼', '已兑完'])
  expect([press('缚妖符')?.isConnected, texts('.toast').at(-1)]).toEqual([true, '月饼不足'])

  E.bagAdd(player, 'yuebing', 25)
  const known = { ...net }
  // The first goods now name an item that does not exist, so their row is missing. The button
  // below must still buy its own goods: one p_fuse for all 25 cakes, not whatever moved into its
  // place. The definition is restored before the check, so a failure can't leave it broken.
  Object.assign(net ?? {}, { id: 'nothing' })
  UI.openFest()
  press('缚妖符')
  Object.assign(net ?? {}, known)
  expect([E.bagCount(player, 'p_fuse'), E.bagCount(player, 'yuebing')]).toEqual([1, 0])
})
