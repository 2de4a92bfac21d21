/*
 * Plays the title screen, the slot list and the creation of a hero in a whole game page, and
 * checks what the player reads along with the state behind it. Each test awaits a page of its own
 * from atTitle or inWorld, acts through buttons or YT, and reads the outcome through all and
 * texts, which skip whatever is hidden. Slots count from 0 in the code and from 1 in what the
 * player is told.
 */
import { afterEach, expect, test } from 'vitest'
import type { ActiveCloudSave } from '../../src/shell/cloud'
import { closeGames, standIn, touch } from '../harness'
import { hero } from '../rules/characters'
import { atTitle, inWorld } from '../shell/playing'

afterEach(closeGames)

type Page = Pick<Awaited<ReturnType<typeof atTitle>>, 'window'>

/** Whatever the player sees of it. */
const all = ({ window }: Page, selector: string) =>
  [...window.document.querySelectorAll<HTMLElement>(selector)].filter((one) => one.checkVisibility())
const texts = (page: Page, selector: string) => all(page, selector).map(({ textContent }) => textContent)

/** Clicks the last button with that text, which is the topmost. */
function click(page: Page, text: string): void {
  // The text must match in full, and the click goes straight to the button, even if something
  // covers it.
  const target = all(page, 'button').findLast((one) => one.textContent === text)
  if (!target) throw new Error(`no button "${text}"`)
  target.click()
}

test('the first hero: from the title to a chosen slot', async () => {
  const page = await atTitle()
  const { YT } = page
  expect(texts(page, '.title-menu .btn')).toEqual(['开始新的旅程', '设 置', '关 于'])
  YT.UI?.openSlots()
  click(page, '开始新的旅程')
  const places = all(page, '.slot-card button')
  expect(places.length).toBe(20)
  places[6]?.click()
  expect([YT.Game.state, YT.UI?.isPanelOpen()]).toEqual(['create', false])

  const name = page.window.document.querySelector<HTMLInputElement>('#name-input')
  const portrait = page.window.document.querySelector<HTMLCanvasElement>('#create-avatar')
  if (!name || !portrait) throw new Error('nothing to choose')
  // The portrait is a canvas without text, so its pixels are compared as a data URL before and
  // after the choice.
  const man = portrait.toDataURL()
  all(page, '.sect-cell')[4]?.click()
  click(page, '女')
  expect([texts(page, '.cp-name, .cp-role'), portrait.toDataURL() === man]).toEqual([
    ['莲华台', '治疗/法术 · 武器：环'],
    false,
  ])
  // Blanks alone count as no name: the hero still enters the world, and the save in slot 6 must
  // hold a name of at least two characters.
  name.value = '   '
  click(page, '踏入三界')
  expect([YT.Game.state, YT.Game.slot, YT.Game.player]).toMatchObject(['world', 6, { sect: 'putuo', gender: 'f' }])
  expect(YT.Save?.read(6)?.player.name.trim()).toMatch(/../)

  YT.Game.toTitle()
  expect(texts(page, '.title-menu .btn')).toEqual(['继续游戏', '开始新的旅程', '设 置', '关 于'])
  YT.UI?.showCreate(1)
  expect(texts(page, '#scr-create .on b, #scr-create .tab.on')).toEqual(['虎贲', '女'])
})

test('a touch beside the name closes the keyboard, on the stage and off it', async () => {
  const page = await atTitle()
  const { document } = page.window
  page.YT.UI?.showCreate()
  const name = all(page, '#name-input')[0]
  const isOpenAfter = (selector: string) => {
    // Focus is set anew for each selector, since the touch before may have taken it away.
    name?.focus()
    touch(document.querySelector(selector) as Element, 'touchstart', { x: 0, y: 0 })
    return document.activeElement === name
  }
  expect(['#name-input', '.cp-desc', '.surroundings'].map(isOpenAfter)).toEqual([true, false, false])
})

test('whatever sect is looked at, what stands below keeps its place', async () => {
  const page = await atTitle()
  page.YT.UI?.showCreate()
  const places = all(page, '.sect-cell').map((cell) => {
    cell.click()
    // Measured after each click, so a description one line longer would push the field down and
    // add a second value to the set.
    return all(page, '#name-input')[0]?.getBoundingClientRect().top
  })
  expect([places.length, new Set(places).size]).toEqual([12, 1])
})

test('twenty games leave no room until one is deleted', async () => {
  const page = await atTitle()
  const { YT, told } = page
  // The tag in the name must come out as plain text; read as markup, it would be missing from the
  // question below.
  for (let slot = 0; slot < 20; slot++)
    YT.Save?.write(slot, { player: hero({ name: `<b>${slot}`, lv: 12 }), px: 0, py: 0, time: 0 })
  YT.UI?.openSlots({ mode: 'new' })
  expect(texts(page, '.slots-full, .slot-card.empty')).toEqual(['所有档位已满，请先删除一个存档再新建。'])
  all(page, '.slot-delete')[2]?.click()
  expect(texts(page, '.confirm-text')).toEqual([
    '确定删除第 3 个存档 「<b>2（12级）」吗？\n删除后无法恢复，该角色将永远消失！',
  ])
  click(page, '删除')
  expect([told, texts(page, '.slot-card.empty')]).toEqual([['已删除第 3 个存档'], ['空档 #3＋ 新建']])
})

test('the list opens at the game that was played last', async () => {
  const page = await atTitle()
  const { YT } = page
  // Slot 17 lies far down among twenty, so it is in view only if the list scrolled to it.
  YT.Save?.write(17, { player: hero(), px: 0, py: 0, time: 0 })
  YT.UI?.openSlots()
  const [list, last] = ['.slot-grid', '.slot-card.last'].map((one) => all(page, one)[0]?.getBoundingClientRect())
  expect(last?.top).toBeGreaterThan(list?.top ?? 0)
  expect(last?.bottom).toBeLessThan(list?.bottom ?? 0)
})

test('a game is changed for another after a question, and the one that runs stays', async () => {
  const page = await inWorld()
  const { YT, told } = page
  YT.Save?.write(1, { player: hero({ name: '老友' }), px: 0, py: 0, time: 0 })
  YT.UI?.openSlots({ mode: 'manage' })
  all(page, '.slot-delete')[0]?.click()
  // Here splice empties told, so the last check sees only the message of the loading.
  expect([told.splice(0), texts(page, '.confirm-text'), YT.Save?.count()]).toEqual([['正在使用的存档不能删除'], [], 2])
  all(page, '.slot-card.occupied .btn:first-child')[1]?.click()
  click(page, '读取')
  expect([YT.Game.player?.name, YT.UI?.isPanelOpen(), told]).toEqual(['老友', false, ['读取成功']])
})

test('in the app shell a game is entered after the login', async () => {
  const page = await atTitle()
  const { YT } = page
  let [goOn, isLoggedIn] = [() => {}, false]
  const ensureLogin = (then: () => void) => {
    goOn = then
    return isLoggedIn
  }
  YT.cloudSave = standIn<ActiveCloudSave>({ active: true, ensureLogin })
  click(page, '开始新的旅程')
  expect(YT.UI?.isPanelOpen()).toBe(false)
  // Set before goOn, so that a continuation which asks ensureLogin again is let through.
  isLoggedIn = true
  goOn()
  expect(texts(page, '.panel-title')).toEqual(['选择存档位（新建）'])
})
