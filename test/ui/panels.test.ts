/*
 * Tests the parts that panels are made of: sheets and questions stacked over a panel, scrolling,
 * focus, the moving on of talks, tabs, and outcomes told by toast and sound. A panel is opened,
 * something is closed or replaced, and the document shows what is left. Sheets report their end
 * through a callback, and much depends on when and in what order these run.
 */
import { expect, test, vi } from 'vitest'
import { YT } from '../../src/namespace'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { openAbove } from '../../src/ui/parts/layers'
import { tabs as strip } from '../../src/ui/parts/tabs'
import { tell } from '../../src/ui/parts/tell'
import { buildScreens, click, play, sheet, tabs, texts } from './playing'

buildScreens()

/** A book over a panel, a page of it over the book, and a question over all. */
function pile(): string[] {
  // Returned while still empty; it fills as the sheets end, so the caller can read the order
  // later.
  const ended: string[] = []
  UI.openPanel('灵宠', () => {})
  for (const title of ['全书', '详情'])
    openAbove(
      title,
      () => [],
      undefined,
      () => ended.push(title),
    )
  UI.confirm('继续吗？', () => ended.push('yes'))
  return ended
}

test('sheets lie on one another, and each is told of its end once', () => {
  play()
  const ended = pile()
  // Only the question goes. Its yes callback doesn't run and no sheet has ended yet.
  click('取消')
  expect(sheet()).toEqual(['详情', '×'])
  click('×')
  expect([sheet(), ended]).toEqual([['全书', '×'], ['详情']])
  // A click on the overlay beside the sheet closes it just as its button does.
  document.querySelector<HTMLElement>('.sheet-overlay')?.click()
  expect([sheet(), ended, UI.isPanelOpen()]).toEqual([[], ['详情', '全书'], true])
})

// The last column is what remains. Closing or replacing the panel also removes question and pop
// layer; a change of state takes only the sheets and leaves those two and the panel.
test.each([
  ['the end of the panel', () => UI.closePanel(), { isOpen: false, question: 0, pop: false }],
  ['another panel', () => UI.openPanel('背包', () => {}), { isOpen: true, question: 0, pop: false }],
  ['a change of state', () => Game.setState('battle'), { isOpen: true, question: 1, pop: true }],
])('%s takes every sheet away', (_, change, left) => {
  play()
  const ended = pile()
  UI.popLayer = document.createElement('div')
  document.getElementById('modal')?.append(UI.popLayer)
  change()
  // The upper sheet is told first, in the reverse of the order of opening.
  expect([sheet(), ended]).toEqual([[], ['详情', '全书']])
  expect({
    isOpen: UI.isPanelOpen(),
    question: texts('.confirm-text').length,
    pop: Boolean(UI.popLayer?.isConnected),
  }).toEqual(left)
  UI.closePanel()
})

test('a sheet that is told of its end may open a panel, which stays', () => {
  play()
  UI.openPanel('灵宠', () => {})
  openAbove(
    '祭坛',
    () => [],
    undefined,
    () => UI.openPanel('战果', () => {}),
  )
  // The callback opens 战果 in the midst of this closing, which must not sweep away the new panel.
  UI.closePanel()
  expect([UI.isPanelOpen(), texts('.panel-title')]).toEqual([true, ['战果']])
})

test('every panel begins at its top, also where one was scrolled and closed before', () => {
  play()
  const open = (name: string) =>
    UI.openPanel(name, (body) => {
      body.innerHTML = '<p style="height: 3000px">'
    })
  // Once the panel is closed before the next opens, once it is simply replaced. closePanel is
  // called without its object, so it can't depend on this.
  for (const leave of [UI.closePanel, () => {}]) {
    open('背包').scrollTop = 900
    leave()
    // As a frame does: a closed panel loses its box.
    document.body.getBoundingClientRect()
    expect(open('技能').scrollTop).toBe(0)
  }
  UI.closePanel()
})

test('a panel takes the keys from the button that opened it, and leaves them to a field of its own', () => {
  play()
  const bag = document.createElement('button')
  document.body.append(bag)
  bag.focus()
  UI.openPanel('背包', () => {})
  // If the button kept the focus, enter would press it again and open the panel a second time.
  expect(document.activeElement, 'enter opens it only once').toBe(document.querySelector('#modal > .panel'))
  const code = document.createElement('input')
  UI.openPanel('兑换码', (body) => {
    body.append(code)
    // Takes the focus while the panel is being built, and the panel must not draw it back to
    // itself afterwards.
    code.focus()
  })
  expect(document.activeElement).toBe(code)
  bag.remove()
  UI.closePanel()
})

test('what moves a talk on may be set before the talk opens, and goes with the panel', () => {
  play()
  const goOn = vi.fn()
  // Set before any panel is open, and it has to survive both openings below; only closing clears
  // it.
  UI._dlgAdvance = goOn
  for (const look of ['map-panel', 'dlg-sheet']) {
    UI.openPanel('渔夫老周', () => {}, look)
    expect(UI.isTalking()).toBe(look === 'dlg-sheet')
  }
  // A click beside the panel moves the talk on once instead of closing it.
  document.getElementById('modal')?.click()
  expect([goOn.mock.calls.length, UI.isPanelOpen()]).toEqual([1, true])
  UI.closePanel()
  expect(UI._dlgAdvance).toBe(null)
})

test('tabs mark the page that was turned to; some leave a tap on it unanswered', () => {
  play()
  const pages = ['甲', '乙'].map((label) => ({ id: label, label }))
  const turned: string[] = []
  for (const again of [true, false]) {
    // With again set, a tap on the marked page is reported too. So the first round adds 甲 and 乙,
    // the second only 乙.
    UI.openPanel('', (body) => body.append(strip(pages, '甲', (to) => turned.push(to), { again })))
    expect(tabs()).toEqual(['[甲]', '乙'])
    click('甲')
    click('乙')
    expect(tabs()).toEqual(['甲', '[乙]'])
  }
  expect(turned).toEqual(['甲', '乙', '乙'])
})

test('what the rules did or refused is told in words, with a sound', () => {
  play()
  const sfx = vi.spyOn(YT, 'sfx').mockReturnValue()
  // A refusal is either a fixed text or a function of the outcome, as with the level needed. The
  // entry other serves reasons that have none of their own.
  const refusals = { 'no-money': '银两不足', level: ({ need = 0 }) => `需要 ${need} 级`, other: '不行' }
  const say = (outcome: Parameters<typeof tell<{ lv: number }>>[0]) => {
    const isDone = tell(outcome, ({ lv }) => `升至 ${lv} 级`, 'learn', refusals)
    return [isDone, texts('.toast').at(-1), sfx.mock.lastCall?.[0]]
  }
  expect(say({ ok: true, lv: 3 })).toEqual([true, '升至 3 级', 'learn'])
  expect(say({ ok: false, reason: 'no-money' })).toEqual([false, '银两不足', 'error'])
  expect(say({ ok: false, reason: 'level', need: 30 })).toEqual([false, '需要 30 级', 'error'])
  // The table inherits a property of this name, so only its own entries may count; otherwise the
  // fallback would be missed.
  expect(say({ ok: false, reason: 'constructor' })).toEqual([false, '不行', 'error'])
  sfx.mockRestore()
})
