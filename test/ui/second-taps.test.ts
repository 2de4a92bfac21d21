/*
 * Checks how the game tells an unwanted second tap from a wanted one. The tables describe
 * situations: begin or open prepares the screen, a finger then taps one fixed place, and end or
 * done reads what came of it. Stories expect the second of two quick taps to do no harm, rhythms
 * expect slower taps to count, and works are buttons where even quick taps count. Nearly all tests
 * share one game, which is put back into a known state before each of them, and places are
 * measured before the first tap since the screen changes under the finger.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest'
import type { Fighter } from '../../src/battle/fighter'
import type { DynamicNpc } from '../../src/data/people/person'
import { closeGames, fingerOn, flick, holdGame } from '../harness'
import { pet } from '../rules/characters'
import { at } from './playing'
import { thumb } from './thumb'

type Begun = Awaited<ReturnType<typeof begin>>
type Place = { x: number; y: number }

/** A hero on a small phone, who has all that this file's stories take. */
async function begin(size = { width: 360, height: 640 }) {
  const { window, YT, wait, frame } = await holdGame(size)
  wait(5000)
  YT.Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
  wait(1000)
  const { UI, E, World, DATA } = YT
  const { player: p } = YT.Game
  if (!p || !UI || !E || !World || !DATA) throw new Error('nobody plays')
  return { window, YT, frame, UI, E, World, DATA, p, finger: fingerOn(window), ...thumb(window) }
}

/**
 * Not a constant, because the last test replaces it with a game on a phone held sideways.
 */
let game: Begun

beforeAll(async () => {
  game = await begin()
})
afterAll(closeGames)

beforeEach(() => {
  const { UI, World, p } = game
  UI.closePanel()
  World.stayPut()
  // Writes into the same record instead of replacing it, so the p that begin handed out stays
  // valid. Skills and pets aren't reset here.
  Object.assign(p, { lv: 50, points: 9, money: 1e6, bag: [], equip: {}, ach: {}, quests: at('q1', 0) })
})

/** The middle of what says so. */
function placeOf(text: string, within = '') {
  const { x, y, width, height } = game.find(text, within).getBoundingClientRect()
  return { x: x + width / 2, y: y + height / 2 }
}

/** The outer part of the cross that closes a card. */
function cross() {
  const { x, y, width, height } = game.find('✕', '.pop-card').getBoundingClientRect()
  // Off the centre, towards the upper right: on a cross of 40 by 40 this is 28 from the left and
  // 12 from the top.
  return { x: x + 0.7 * width, y: y + 0.3 * height }
}

async function tapTwice(place: Place): Promise<void> {
  await game.finger(place)
  // The second tap comes 260 ms after the first, at the same place whatever lies there by then.
  await game.finger(place, 260)
}

/** What lies under the finger, and what is left of it after two taps. */
interface Story {
  /**
   * Has to leave the screen ready for the first tap and return where it goes.
   */
  begin(game: Begun): Place
  end(game: Begun): unknown
  left: unknown
}

const stories: { [what: string]: Story } = {
  'a card of the bag': {
    begin({ E, UI, p, tap }) {
      E.bagAdd(p, 'h_0')
      UI.openBag()
      tap('布帽')
      return placeOf('装备', '.char-pop')
    },
    // The first tap puts the cap on. The second must neither close the panel nor leave the bag's
    // page.
    end: ({ UI, p }) => [Boolean(p.equip.helm), UI.isPanelOpen(), UI._heroTab],
    left: [true, true, 'bag'],
  },
  'a hunt for a ghost king': {
    begin({ UI, p }) {
      Object.assign(p, { visited: { jianye: true, changan: true }, npcMet: { zhongkui: 1 } })
      UI.openGhost()
      return placeOf('领取除祟任务')
    },
    // The task is taken, but the hero stays in jianye with the panel open: the second tap must not
    // send him off.
    end: ({ UI, World, p }) => [Boolean(p.ghost), World.map?.id, UI.isPanelOpen()],
    left: [true, 'jianye', true],
  },
  'the last page of a talk with a merchant': {
    begin({ UI, DATA }) {
      UI.openShop('yao')
      // Measured while the shop is open, before the talk covers it. The first tap ends the talk
      // and uncovers the shop, and the second lands on this very button, yet nothing may be
      // bought.
      const place = placeOf('购买', '.ware:first-child')
      UI.dialogLines = () => ['客官慢看。']
      UI.openDialog({ ...DATA.npc('yao'), quest: undefined } as DynamicNpc)
      return place
    },
    end: ({ UI, p }) => [UI.isPanelOpen(), UI.isTalking(), p.bag],
    left: [true, false, []],
  },
  'the last page of a talk with an innkeeper': {
    begin({ UI, DATA }) {
      UI.dialogLines = () => ['客官里面请。']
      UI.openDialog(DATA.npc('kezhan') as DynamicNpc)
      return { x: 180, y: 100 }
    },
    // The first tap ends the talk and raises the question, which the second tap must leave
    // standing.
    end: ({ UI }) => UI.isAsking(),
    left: true,
  },
  'a card of a shop': {
    begin({ UI, tap }) {
      UI.openShop('yao')
      tap('金创药')
      return placeOf('购 买')
    },
    end: ({ UI, p }) => [UI.isPanelOpen(), p.bag],
    left: [true, [{ id: 'jc1', n: 1 }]],
  },
  'the last piece of a stack that is sold': {
    begin({ E, UI, p, tap }) {
      // Once the single jc1 is sold, a_0 moves up to the first place, right under the finger. It
      // must survive the second tap.
      for (const id of ['jc1', 'a_0']) E.bagAdd(p, id)
      UI.openShop('yao')
      tap('出售')
      return placeOf('出售', '.ware:first-child')
    },
    end: ({ p }) => p.bag.map(({ id }) => id),
    left: ['a_0'],
  },
  'a gem that is raised': {
    begin({ E, UI, p }) {
      E.bagAdd(p, 'n_0')
      const [piece] = p.bag
      // Changes the piece inside the bag, giving it one socket that already holds a gem of the
      // first grade.
      Object.assign(piece ?? {}, { sock: 1, gems: [{ id: 'g_ningbo1' }] })
      for (const id of ['longlin', 'rongjing']) E.bagAdd(p, id, 99)
      UI.openForge({ uid: piece?.uid })
      return placeOf('升级（龙鳞×1+精粹×12+800两）')
    },
    // One raise takes one longlin, 99 − 1 = 98. A second would show in the count as well as in the
    // gem.
    end: ({ E, p }) => [p.bag[0]?.gems, E.bagCount(p, 'longlin')],
    left: [[{ id: 'g_ningbo2' }], 98],
  },
  'a place beside the panel that covers the welcome': {
    begin({ UI }) {
      // Closing the help opens the welcome, so the second tap falls beside a different panel,
      // which must stay.
      UI.openHelp(() => UI.openWelcome())
      return { x: 180, y: 4 }
    },
    end: ({ UI }) => UI.isPanelOpen(),
    left: true,
  },
  'the panel that sends the autopilot off': {
    begin({ UI }) {
      UI.openQuest()
      return placeOf('自动执行（主线）')
    },
    end: ({ UI, World }) => [World.autoQuest?.q?.id, UI.isPanelOpen()],
    left: ['q1', false],
  },
  'the row that sends the autopilot off, and stops it': {
    begin({ UI }) {
      UI.updateQuestTracker()
      return placeOf('【主线】初入江湖', '#qt-row')
    },
    // The same row starts and stops the autopilot, so a second tap that counted would leave no
    // quest here.
    end: ({ World }) => World.autoQuest?.q?.id,
    left: 'q1',
  },
  'what opens the menu, and closes it': {
    begin: () => placeOf('更多'),
    end: ({ find }) => Boolean(find('成就')),
    left: true,
  },
  'a switch of the settings': {
    begin({ UI }) {
      UI.openFxOpts()
      return placeOf('云影与云层：开')
    },
    // One tap turns the switch off. Were both counted, it would be on again.
    end: ({ YT }) => YT.FXOpts.on('cloud'),
    left: false,
  },
}

test.each(Object.entries(stories))('whoever taps twice on %s loses nothing', async (_, { begin, end, left }) => {
  await tapTwice(begin(game))
  expect(end(game)).toEqual(left)
})

/** What is tapped in an even rhythm, as often as it takes. */
const rhythms: { [what: string]: Story & { taps: number } } = {
  'makes five pieces': {
    begin({ E, UI, p }) {
      for (const id of ['rongjing', 'ess_dh']) E.bagAdd(p, id, 99)
      UI.openForge()
      return placeOf('打造', '.plan:nth-child(2)')
    },
    taps: 5,
    // Each piece takes one ess_dh, so five taps leave 99 − 5 = 94.
    end: ({ E, p }) => E.bagCount(p, 'ess_dh'),
    left: 94,
  },
  'sells three pieces': {
    begin({ E, UI, p, tap }) {
      for (const id of ['h_0', 'a_0', 'n_0', 'h_0']) E.bagAdd(p, id)
      UI.openShop('yao')
      tap('出售')
      return placeOf('出售', '.ware:first-child')
    },
    taps: 3,
    // Four pieces less three sales leave one. The list moves up after each sale, so every tap
    // finds another piece at the same place.
    end: ({ p }) => p.bag.length,
    left: 1,
  },
  'closes a card and the shop below it': {
    begin({ UI, tap }) {
      UI.openShop('yao')
      tap('金创药')
      return { x: 180, y: 4 }
    },
    taps: 2,
    end: ({ UI }) => UI.isPanelOpen(),
    left: false,
  },
  'closes a card by its cross, and taps there again,': {
    begin({ UI, tap }) {
      UI.openShop('yao')
      tap('金创药')
      return cross()
    },
    taps: 3,
    // The first tap closes the card. The other two land on the shop behind it and must neither
    // close it nor buy anything.
    end: ({ UI, p }) => [UI.isPanelOpen(), p.bag],
    left: [true, []],
  },
  'closes the card of a slot by its cross, and taps there again,': {
    begin({ E, UI, p }) {
      for (let i = 0; i < 9; i++) E.bagAdd(p, 'a_0')
      // Wears the first of the nine, so the card shown is that of the slot and not of a piece in
      // the bag.
      E.equipAt(p, 0)
      UI.openCharacter('armor')
      return cross()
    },
    taps: 3,
    end: ({ p }) => Boolean(p.equip.armor),
    left: true,
  },
  'taps a gem for each free socket': {
    begin({ E, UI, p }) {
      E.bagAdd(p, 'n_0')
      const [piece] = p.bag
      Object.assign(piece ?? {}, { sock: 3, gems: [] })
      for (const id of ['g_ningbo1', 'longlin', 'rongjing']) E.bagAdd(p, id, 99)
      UI.openForge({ uid: piece?.uid })
      return placeOf('凝波珠·一 ×99')
    },
    taps: 3,
    // Setting gems is free. A tap that reached the button for raising one would cost silver and a
    // longlin, so both must be untouched.
    end: ({ E, p }) => [p.money, E.bagCount(p, 'longlin')],
    left: [1e6, 99],
  },
  'eats a bun and opens the bag again': {
    begin({ E, UI, p, tap }) {
      E.bagAdd(p, 'baozi', 2)
      p.hp = 1
      UI.openBag()
      tap('包子')
      return placeOf('使用')
    },
    taps: 2,
    // One bun of two is eaten. The second tap opens the bag and doesn't eat the other.
    end: ({ E, UI, p }) => [E.bagCount(p, 'baozi'), UI.isPanelOpen()],
    left: [1, true],
  },
}

test.each(Object.entries(rhythms))('whoever taps without haste %s', async (_, { begin, taps, end, left }) => {
  const place = begin(game)
  // The first tap needs no pause; each further one comes 390 ms after the last, where tapTwice
  // waits only 260.
  for (let i = 0; i < taps; i++) await game.finger(place, i ? 390 : undefined)
  expect(end(game)).toEqual(left)
})

test('a cross is hit at both of its edges, and still only closes a card', async () => {
  const { UI, p, find, tap, finger } = game
  UI.openShop('yao')
  tap('金创药')
  // Measured once. The second tap goes to where the cross was, though the card is already closed.
  const { left, right, y, height } = find('✕', '.pop-card').getBoundingClientRect()
  await finger({ x: right - 4, y: y + height / 2 })
  await finger({ x: left + 4, y: y + height / 2 }, 390)
  expect([UI.isPanelOpen(), p.bag]).toEqual([true, []])
})

/** What is pressed again and again, and how often that was done. */
interface Work {
  open(game: Begun): void
  text: string
  within?: string
  /**
   * Turns the state of the game into a number of presses, so that one expectation of 2 fits all
   * entries.
   */
  done(game: Begun): number | undefined
}

const works: Work[] = [
  { text: '＋', open: ({ UI }) => UI.openStatus(), done: ({ p }) => 9 - p.points },
  {
    text: '−',
    open({ E, UI, p }) {
      // Spends all nine points first, so that p.points afterwards counts the ones taken back.
      for (let i = 0; i < 9; i++) E.addPoint(p, 'agi')
      UI.openStatus()
    },
    done: ({ p }) => p.points,
  },
  {
    text: '购买',
    within: '.ware:first-child',
    open: ({ UI }) => UI.openShop('yao'),
    done: ({ p }) => p.bag[0]?.n,
  },
  {
    text: '出售',
    within: '.ware',
    open({ E, UI, p, tap }) {
      E.bagAdd(p, 'jc1', 9)
      UI.openShop('yao')
      tap('出售')
    },
    done: ({ E, p }) => 9 - E.bagCount(p, 'jc1'),
  },
  {
    text: '强化 +1',
    open({ E, UI, p }) {
      // One cap to wear and plenty of essence, so that the second press doesn't fail for lack of
      // material.
      for (const id of ['h_0', 'rongjing']) E.bagAdd(p, id, id === 'h_0' ? 1 : 99)
      E.equipAt(p, 0)
      UI.openCharacter('helm')
    },
    done: ({ E, p }) => E.enhInfo(p, 'helm')?.lv,
  },
  {
    text: '升 级',
    within: '.skill-card:nth-child(3)',
    open: ({ UI }) => UI.openSkill(),
    // Every skill starts at level 1, so the highest level less one is the number of raises.
    done: ({ p }) => Math.max(...Object.values(p.skills)) - 1,
  },
  {
    text: '喂食（灵粮×9）',
    open({ E, UI, p }) {
      p.pets = [pet({ loyalty: 10 })]
      E.bagAdd(p, 'lingliang', 9)
      UI.openPets()
    },
    done: ({ E, p }) => 9 - E.bagCount(p, 'lingliang'),
  },
  {
    text: '帧率上限：60 fps',
    open({ YT, UI }) {
      YT.RenderOpts.setFpsCap(60)
      UI.openPerfOpts()
    },
    // The position in the cycle is the number of presses: from 60 to 120 is one, on to 0 is two.
    done: ({ YT }) => [60, 120, 0].indexOf(YT.RenderOpts.fpsCap),
  },
  {
    text: '无敌模式：已关闭',
    open({ YT, UI }) {
      YT.GM.invincible = false
      UI._gmTab = 'battle'
      UI.openGM()
    },
    // Two presses bring the mode back to off, read as 2. If the second were swallowed it would
    // still be on, read as 1.
    done: ({ YT }) => (YT.GM.invincible ? 1 : 2),
  },
]

test.each(works)('$text counts as often as it is pressed', async ({ text, within, open, done }) => {
  open(game)
  await tapTwice(placeOf(text, within))
  expect(done(game)).toBe(2)
})

test('a talk is read as fast as a finger taps', async () => {
  const { UI, DATA } = game
  // From the first line two taps lead to the third. The fourth keeps the talk from ending.
  const lines = ['一', '二', '三', '四']
  UI.dialogLines = () => lines
  UI.openDialog(DATA.npc('yao') as DynamicNpc)
  await tapTwice({ x: 180, y: 200 })
  expect(game.find('三').checkVisibility()).toBe(true)
})

test('a quick second tap on what lies above the battlefield reaches no fighter', async () => {
  const { YT, UI, E, p, tap, finger, window } = game
  for (const id of ['baozi', 'jc1', 'jc2', 'jc3', 'guiwan']) E.bagAdd(p, id)
  YT.Game.startBattle([E.monsterRef('haiturtle')])
  const { battle } = YT.Game
  const [foe] = battle?.enemies ?? []
  if (!battle || !foe) throw new Error('nobody fights')
  // Puts the battle straight into the phase in which the hero takes orders, instead of waiting for
  // its opening.
  Object.assign(battle, { phase: 'command', _shatter: null })
  UI.updateBattleUI()
  // The small phone shows two thirds of each pixel.
  const bodyOf = ({ bx, by }: Fighter): Place => ({ x: (bx * 2) / 3, y: ((by - 40) * 2) / 3 })

  const { x, y } = bodyOf(foe)
  // Each of the three covers the foe. The first tap removes it, and the second, now on the bare
  // battlefield, must not count as choosing him.
  for (const open of [() => tap('道具'), () => UI.showUnitCard(foe), () => tap('逃跑')]) {
    open()
    await tapTwice({ x, y })
    expect([window.document.elementFromPoint(x, y)?.id, battle.phase]).toEqual(['game', 'command'])
  }
  tap('道具')
  // Brings what is still sliding in to its final place, so that the tap hits the medicine lying
  // over the hero.
  for (const animation of window.document.getAnimations()) animation.finish()
  await tapTwice(bodyOf(battle.playerUnit))
  // The first tap picked the medicine, and the second didn't choose the hero below it. Only the
  // separate tap that follows does, and the round resolves.
  expect(battle.targeting?.side, 'a medicine waits for whoever needs it').toBe('ally')
  await finger(bodyOf(battle.playerUnit))
  expect(battle.phase).toBe('resolve')
})

test('自动 is on after two quick taps, and off after two on 取消选择, which lies there first', async () => {
  const { YT, UI, E, tap, finger } = game
  YT.Game.startBattle([E.monsterRef('haiturtle'), E.monsterRef('haiturtle')])
  const { battle } = YT.Game
  Object.assign(battle ?? {}, { phase: 'command', _shatter: null })
  UI.updateBattleUI()
  tap('攻击')
  UI.updateBattleUI()
  const place = placeOf('取消选择')
  await finger(place)
  UI.updateBattleUI()
  // After the choice is cancelled, 自动 lies at this place. Even 390 ms later the tap must not turn
  // it on.
  await finger(place, 390)
  expect([battle?.targeting, UI.autoFight]).toEqual([null, false])
  await tapTwice(placeOf('自动'))
  expect(UI.autoFight).toBe(true)
  // The setting belongs to the shared game and would otherwise act in later battles.
  UI.setAutoFight(false)
})

test('a finger that stops a rolling list only stops it', async () => {
  const { E, UI, p, tap, finger, find, window } = game
  for (let i = 0; i < 90; i++) E.bagAdd(p, 'a_0')
  UI.openShop('yao')
  tap('出售')
  const list = find('出售', '.ware').closest('.scroll')
  const place = placeOf('出售', '.ware:nth-child(5)')
  await flick(place, 100)
  // Waits for the browser's own scrolling, so the finger comes down while the list is really
  // moving.
  await vi.waitUntil(() => (list?.scrollTop ?? 0) > 300)
  await finger(place, 50)
  // The stopping touch sold nothing and opened no card either.
  expect([p.bag.length, window.document.querySelector('.char-pop.on')]).toEqual([90, null])

  // Where the roll ends, the browser itself would take the touch for a tap.
  const next = (event: string) => new Promise((done) => list?.addEventListener(event, done, { once: true }))
  await flick(place, 100)
  await next('scrollend')
  await finger(place, 50)
  expect(p.bag.length).toBe(90)

  // One that the game has moved takes taps at once.
  await finger(placeOf('临江药铺'))
  // Moved by code instead of a finger. The scroll event comes later than this call, so there is
  // still time to listen for it.
  list?.scrollTo(0, 0)
  await next('scroll')
  await finger(place, 50)
  await vi.waitUntil(() => p.bag.length === 89)
})

test('whoever works far down in the bag, or on the card of a slot, stays there', async () => {
  const { E, UI, p, window, frame, finger } = game
  for (let i = 0; i < 100; i++) E.bagAdd(p, 'a_0')
  E.bagAdd(p, 'rongjing', 99)
  // The constructor of Element throws in a browser, so a missing list ends the test at once.
  const scrolled = (list: string) => window.document.querySelector(list) ?? new Element()
  UI.openBag()
  // The list grows after its first picture.
  for (let i = 0; i < 4; i++) frame()
  scrolled('.bag-grid').scrollTop = 700
  // The bag starts with 101 entries, 100 of a_0 and one stack of essence. Each round opens the
  // card of a piece and sells it, while the scroll position has to stay at 700.
  for (const left of [100, 99]) {
    await finger({ x: 180, y: 500 })
    await finger(placeOf('出售 122'))
    expect([p.bag.length, scrolled('.bag-grid').scrollTop]).toEqual([left, 700])
  }
  E.equipAt(p, 0)
  UI.openCharacter('armor')
  scrolled('.pop-body').scrollTop = 120
  await finger(placeOf('强化 +1'))
  expect([E.enhInfo(p, 'armor')?.lv, scrolled('.pop-body').scrollTop]).toEqual([1, 120])
})

test('on a phone held sideways, where everything is smaller, a neighbour is no second tap', async () => {
  // Replaces the shared game for good, so this test has to stay the last one of the file.
  game = await begin({ width: 844, height: 390 })
  const { UI, p, finger } = game
  // Counted from the end: the lowest row first, then its neighbour above.
  const [low, high] = [1, 2].map((row) => {
    UI.openStatus()
    return placeOf('＋', `.attribute:nth-last-child(${row})`)
  }) as [Place, Place]
  // The taps are moved 6 pixels towards each other, the lower up and the upper down, which brings
  // the two buttons as near as a thumb might. Four points and four taps must leave 0, or one tap
  // was taken for a repeat.
  for (const after of [200, 400]) {
    p.points = 4
    UI.openStatus()
    // A thumb doesn't hit the middle.
    for (const { x, y } of [low, low, high, high]) await finger({ x, y: y + (y === low.y ? -6 : 6) }, after)
    expect(p.points, `${after} ms apart`).toBe(0)
  }
})
