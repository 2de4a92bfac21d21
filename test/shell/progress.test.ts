/*
 * Checks that progress is kept: which tab may write a slot, when a deleted game returns, what
 * makes a game newer, and how damaged saves are taken up. The pages of one test share the
 * browser's storage, so several calls of atTitle or inWorld act as tabs that see the same slots.
 * hide() sends pagehide, on which a page may save, and then reads the name in slot 0, which shows
 * whose copy is stored. The name 新 marks the newer copy.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { PetRecord, PlayerRecord } from '../../src/rules/records'
import { closeGames } from '../harness'
import { hero, pet, piece } from '../rules/characters'
import { atTitle, inWorld } from './playing'

afterEach(closeGames)

type Page = Awaited<ReturnType<typeof atTitle>>

const saved = (player: PlayerRecord, px = 800, py = 700) => ({ player, px, py, time: 0 })
const shown = ({ window }: Page, selector: string) => window.document.querySelector(selector)?.textContent

/** The browser puts the page away. The name in its slot then. */
function hide({ window, YT }: Page): string | undefined {
  window.dispatchEvent(new Event('pagehide'))
  return YT.Save?.read(0)?.player.name
}

/** Another tab goes on with the game, which is called 新 from then on. */
async function goOnElsewhere(): Promise<Page> {
  const other = await atTitle()
  const { Game } = other.YT
  Game.continueFrom(0)
  if (Game.player) Game.player.name = '新'
  Game.saveGame(true)
  return other
}

test('of two tabs, the one that has fallen behind saves no more', async () => {
  const left = await inWorld()
  left.YT.Game.toTitle()
  await goOnElsewhere()
  expect(hide(left)).toBe('新')
  // Nobody plays at the title, so there is no question to ask, but the older copy still may not be
  // written.
  expect([shown(left, '.confirm-text'), left.YT.Game.saveGame()]).toEqual([undefined, false])
})

test('whoever plays on in it learns why it ends, and can go on with the newer game', async () => {
  const older = await inWorld()
  const newer = await goOnElsewhere()
  older.YT.UI?.openSystem()
  // A page looks whether its slot has changed elsewhere when its visibility changes, so the test
  // needs no save to bring this about.
  older.window.document.dispatchEvent(new Event('visibilitychange'))
  expect([older.YT.Game.state, shown(older, '.confirm-text'), shown(older, '.panel-title')]).toEqual([
    'title',
    '第 1 个存档已在别处更新，\n这里较旧的进度不再保存。',
    '选择存档',
  ])
  // Each tab has played for a time of its own.
  older.frame()
  older.window.document.querySelector<HTMLElement>('.confirm-btns .btn')?.click()
  expect([older.YT.Game.state, older.YT.Game.player?.name, older.YT.UI?.isPanelOpen()]).toEqual(['world', '新', false])
  older.YT.Game.saveGame(true)

  // Now the other one is behind. A save in the midst of a step lets that step end first.
  newer.YT.Game.enterMap('changan')
  // The save within enterMap was refused, so the slot still holds the map from before.
  expect([newer.YT.Save?.read(0)?.player.map, newer.YT.Game.state]).toEqual(['jianye', 'world'])
  // One turn of the microtask queue is enough for the title to come.
  await null
  expect(newer.YT.Game.state).toBe('title')
})

test('whoever goes on with a game is safe from the tab that it was left in', async () => {
  const left = await inWorld()
  const { window, YT } = await atTitle()
  YT.Game.continueFrom(0)
  const { player } = YT.Game
  // Both copies still bear the same name, so this look proves little by itself. It gives the left
  // tab its chance to write; had it won the slot, the save below would be refused.
  expect(hide(left)).toBe('林夏')
  if (player) player.name = '新'
  // What the browser tells the other tabs of a storage.
  window.dispatchEvent(new Event('storage'))
  expect([YT.Game.state, YT.Game.saveGame(), hide(left)]).toEqual(['world', true, '新'])
})

test('a game that was deleted while its page was hidden stays deleted', async () => {
  const page = await inWorld()
  vi.spyOn(page.window.document, 'hidden', 'get').mockReturnValue(true)
  // The hero is still in play on this page, and pagehide would write him back if the deletion did
  // not count.
  page.YT.Save?.clear(0)
  expect(hide(page)).toBeUndefined()
})

test('a deleted or replaced game comes back only while it is played', async () => {
  const page = await inWorld()
  const { Game, Save } = page.YT
  // This empties the storage without Save.clear, behind the game's back, so the game in play is
  // written again.
  localStorage.clear()
  expect(hide(page)).toBe('林夏')
  Game.toTitle()
  expect(hide(page)).toBe('林夏')
  // Slot 0 now holds another game, and the page, which is at the title, must not write its old
  // hero over it.
  Save?.importAll({ app: 'lanxiyu', slots: [{ slot: 0, v: 4, t: 1, d: saved(hero({ name: '云端' })) }] })
  expect(hide(page)).toBe('云端')
  Game.continueFrom(0)
  Game.toTitle()
  Save?.clear(0)
  expect(hide(page)).toBeUndefined()
})

test('a game gets newer when it is played, not when somebody looks at it', async () => {
  const page = await inWorld()
  const { Game, Save, World } = page.YT
  let now = Date.now()
  // Each reading of the clock gives a later time, so a save that took a new time would show.
  page.window.Date.now = () => ++now
  const age = (act: () => void) => {
    act()
    hide(page)
    return Save?.getMeta(0)?.time ?? 0
  }
  const left = age(() => Game.toTitle())
  expect(age(() => {})).toBe(left)
  const looked = age(() => {
    Game.continueFrom(0)
    if (World) World.px = 777
    // Place, steps, last city and login streak can change without any real play. They are stored,
    // as the 777 shows, but leave the time of the game alone.
    if (Game.player) Object.assign(Game.player, { steps: 99, lastCity: 'changan' }).login.streak++
  })
  expect([looked, Save?.read(0)?.px]).toEqual([left, 777])
  const played = age(() => {
    if (Game.player) Game.player.money++
  })
  expect(played).toBeGreaterThan(left)
  expect(age(() => Game.toTitle())).toBe(played)
})

test('the player hears once that nothing is saved, and again after a success', async () => {
  const { window, YT, told } = await inWorld()
  const { Game } = YT
  const store = vi.spyOn(window.Storage.prototype, 'setItem')
  const full = () => {
    throw new Error('full')
  }
  const hidden = vi.spyOn(window.document, 'hidden', 'get')
  const saveThrice = () => [1, 2, 3].map(() => Game.saveGame(true))
  store.mockImplementation(full)
  hidden.mockReturnValue(true)
  // A hidden page gives no message, and the one message is not used up either: it comes once the
  // page is shown.
  expect([saveThrice(), told]).toEqual([[false, false, false], []])
  hidden.mockReturnValue(false)
  saveThrice()
  expect(told).toEqual(['保存失败，进度未能写入'])
  // Called without true, the save tells of its failure even though the player has already heard.
  expect([Game.saveGame(), told.length]).toEqual([false, 2])
  store.mockRestore()
  // One success makes the next failure news again, so three more failures raise the count from 2
  // to 3.
  Game.saveGame(true)
  vi.spyOn(window.Storage.prototype, 'setItem').mockImplementation(full)
  saveThrice()
  expect(told).toHaveLength(3)
})

test('who left on the card of a defeat wakes up in a town, and pays nothing more', async () => {
  const { YT, told } = await atTitle()
  const { Game, Save, E } = YT
  // Stored with hp 0 outside the town, as after a defeat whose card was never closed. The 950 must
  // come back whole.
  const fallen = hero({ hp: 0, mp: 0, money: 950, map: 'huaguo', lastCity: 'changan', pets: [pet({ hp: 0 })] })
  fallen.ach.capture1 = 'claimed'
  Save?.write(0, saved(fallen))
  expect(Game.continueFrom(0)).toBe(true)
  const { player } = Game
  expect([Game.state, player?.map, player?.money, player?.hp]).toEqual(['world', 'changan', 950, 82])
  expect(player?.pets[0]?.hp).toBe(E?.derived(player?.pets[0] as PetRecord).maxHp)
  expect(told).toEqual(['战斗失败，已回到 长安城，可找客栈老板免费回满气血'])
  // The recovery is stored at once; otherwise the next start would find the defeat again.
  expect(Save?.read(0)?.player.hp).toBe(82)
})

test('nobody goes on inside a wall', async () => {
  const { YT } = await atTitle()
  const { Game, Save, World } = YT
  const places = [
    [-5, 700],
    [1e308, 700],
    [16, 16],
  ] as const
  for (const [px, py] of places) {
    Save?.write(0, saved(hero(), px, py))
    Game.continueFrom(0)
    const start = [World?.px, World?.py]
    // The same bad place now comes through the player's own record, and enterMap has to settle on
    // the spot that loading chose.
    Object.assign(Game.player ?? {}, { px, py })
    Game.enterMap('jianye')
    expect([World?.canStand(World.px, World.py), World?.px, World?.py]).toEqual([true, ...start])
  }
})

test('damaged pieces and pets are mended, and fight', async () => {
  const { window, YT, frame, told } = await atTitle()
  const { Game, Save, E, UI } = YT
  const errors = vi.spyOn(window.console, 'error')
  // Plain objects inherit something under the name constructor, so a lookup that does not ask for
  // own keys would take it for an entry.
  for (const wrong of [undefined, null, 1e308, 'constructor', {}, [null]]) {
    const player = hero({ ach: { capture1: 'claimed' } })
    const sword = piece(player, 'w_blade_0', { aff: wrong, gems: wrong, lock: wrong, enh: wrong } as object)
    player.equip.weapon = { ...sword } as never
    const friend = pet({ name: wrong, lv: wrong, skills: wrong, base: wrong, growth: wrong, uid: wrong } as object)
    Object.assign(player, { pets: [friend, pet({ name: '小鱼' })], team: ['p1'] })
    Save?.write(0, saved(player))
    expect(Game.continueFrom(0), `${wrong}`).toBe(true)
    expect(Game.player?.pets.map(({ uid }) => uid)).toEqual(['p1', 'p2'])
    // Both pets join the team, the damaged one too, and auto-battle then fights without a player.
    if (Game.player) Game.player.team = ['p1', 'p2']
    Game.startBattle([E?.monsterRef('paopao', 1) as never])
    UI?.setAutoFight(true)
    for (let i = 0; i < 20; i++) frame()
  }
  // The loop catches and logs what a frame throws, so a broken battle would pass unnoticed without
  // this check.
  expect([errors.mock.calls, told]).toEqual([[], []])
})

test('a piece without a number of its own gets one, and keeps its lines', async () => {
  const { YT } = await atTitle()
  const { Game, Save, E } = YT
  const player = hero({ lv: 70 })
  const lines = [{ k: 'hp', v: 9 }]
  // The first e7 keeps its number. As eqSeq is lost below, counting goes on from the highest uid:
  // e8 for the double, e9 and e10 for those without one, and e11 for the piece added after
  // loading.
  for (const uid of ['e7', 'e7', undefined]) piece(player, 'a_0', { uid, aff: lines } as object)
  // Taken off in an old game, which kept no more of it than this.
  player.bag.push({ id: 'a_1', n: 1, enh: 4 })
  Object.assign(player, { eqSeq: undefined })
  Save?.write(0, saved(player))
  Game.continueFrom(0)
  const { bag } = Game.player as PlayerRecord
  E?.bagAdd(Game.player as PlayerRecord, 'a_0')
  expect(bag.map(({ uid, aff }) => [uid, aff])).toEqual([
    ['e7', lines],
    ['e8', lines],
    ['e9', lines],
    ['e10', []],
    ['e11', []],
  ])
  expect(bag[3]).toMatchObject({ enh: 4, q: 0, sock: 0 })
})

test('a game that cannot be loaded leaves the running one alone', async () => {
  const page = await inWorld()
  const { YT, player, told } = page
  // An array in place of the player is beyond mending, so loading has to fail before the running
  // game is replaced.
  YT.Save?.write(1, saved([] as never))
  YT.UI?.readSlot(1)
  expect([told, YT.Game.player === player, YT.Game.slot]).toEqual([['读取失败'], true, 0])
})
