/*
 * Checks how a game begins, how a stored one is taken up again, and how a damaged record is put
 * right. The tests of new and stored games work on a page from atTitle, whose told list gathers
 * messages and greetings while wait lets the time pass. The mending tests need no page: they hand
 * a broken record to mend, which repairs it in place, and then look at the same object. The last
 * test opens its page itself, because its replacement for the fonts must be there before the game
 * starts.
 */
import { afterEach, expect, test } from 'vitest'
import type { MapId } from '../../src/data/words'
import type { BagEntry, PlayerRecord } from '../../src/rules/records'
import { mend } from '../../src/shell/mending'
import { closeGames, openGame } from '../harness'
import { hero, pet } from '../rules/characters'
import { atTitle, lin } from './playing'

afterEach(closeGames)

const stored = (player: PlayerRecord, px = 900, py = 800) => ({ player, px, py, time: 0 })

test('a new hero gets provisions, a quest and a greeting', async () => {
  const { YT, wait, told } = await atTitle()
  YT.Game.startNew(lin, 7)
  const { player, state, slot } = YT.Game
  expect([state, slot, YT.World?.map?.id, YT.Save?.read(7)?.player.name]).toEqual(['world', 7, 'jianye', '林夏'])
  expect(player).toMatchObject({
    bag: [
      { id: 'baozi', n: 5 },
      { id: 'jc1', n: 3 },
    ],
    quests: { q1: { state: 'active', prog: 0 } },
    login: { day: 1, claimed: {} },
    sectRep: 0,
  })
  // The greeting is due exactly 500 ms after the start: at 499 only the message of the save has
  // come.
  wait(499)
  expect(told).toEqual(['进度已保存'])
  wait(1)
  expect(told.slice(1)).toEqual(['欢迎来到三界！先去找临江城的陈阿福聊聊吧', 'welcome'])
})

test('a greeting comes only to the hero who has just arrived, and over no other panel', async () => {
  const { YT, wait, told } = await atTitle()
  // Each of these happens within the half second before the greeting, which therefore has to look
  // again at what is on the screen when its time has come.
  for (const meanwhile of [
    () => YT.Game.toTitle(),
    () => YT.Game.loadGame(0),
    () => YT.UI?.openPanel('行囊', () => {}),
  ]) {
    YT.Game.startNew(lin)
    meanwhile()
    wait(500)
  }
  expect(told).toEqual(['进度已保存', '进度已保存', '进度已保存'])
  YT.UI?.closePanel()
  YT.Game.continueFrom(0)
  wait(600)
  expect(told.at(-1)).toBe('check-in')
})

test('a new game never takes the place of another', async () => {
  const { YT, told } = await atTitle()
  const { Game, Save } = YT
  // Fills slots 0 to 19 but for 5. Slot 3 is asked for below and taken, so the new hero goes to 5,
  // and the game after him finds no room.
  for (let slot = 0; slot < 20; slot++) if (slot !== 5) Save?.write(slot, stored(hero({ name: `旧${slot}` })))
  Game.startNew(lin, 3)
  expect([Game.slot, Save?.read(3)?.player.name]).toEqual([5, '旧3'])
  const { player } = Game
  told.length = 0
  Game.startNew({ ...lin, name: '多余' })
  expect([told, Game.player === player]).toEqual([['所有档位已满，请先删除一个存档再新建。'], true])
})

test('a game goes on where it was left, if that place still is', async () => {
  const { YT } = await atTitle()
  const { Game, World, Save } = YT
  const place = (map: string) => {
    Save?.write(0, stored(hero({ map: map as MapId })))
    // The last value tells whether the stored position was used. An unknown map leads to jianye,
    // where a position from the lost map would mean nothing.
    return [Game.continueGame(), World?.map?.id, World?.px === 900 && World.py === 800]
  }
  expect([place('changan'), place('atlantis')]).toEqual([
    [true, 'changan', true],
    [true, 'jianye', false],
  ])
  expect([Game.continueFrom(9), Game.continueFrom(null), Game.slot]).toEqual([false, false, 0])
})

test('a damaged record gets what it lacks, and keeps the rest', () => {
  const sound = hero({ lv: 30, money: 77, visited: { huaguo: true } })
  sound.quests.forgotten = { state: 'active', prog: 2 }
  for (const name of Object.keys(sound) as (keyof PlayerRecord)[]) {
    // A 7 is a fair value for some fields, so the broken field is only asked for the right type,
    // while all the others must come through untouched.
    for (const broken of [undefined, null, 7]) {
      const player = { ...structuredClone(sound), [name]: broken } as PlayerRecord
      mend(player)
      expect(player, `${name}: ${broken}`).toEqual({ ...sound, [name]: expect.anything() })
      expect(typeof player[name], name).toBe(typeof sound[name])
    }
  }
  const spot = { map: 'difu', x: 9, y: 9 }
  const bag = [{ id: 'p_tmap', n: '2', spot: { ...spot, x: null } }, { id: 'p_tmap', n: 1, spot }, 7]
  const deeds = { tower: { best: 7, cur: 'x', ms: 3 }, ach: { lv10: true, lv20: 'x' }, kills: { wolf: 2, bear: '2' } }
  const lost = {
    ...sound,
    ...deeds,
    ghost: { map: 'atlantis' },
    treasureHunt: spot,
    pets: [null, pet()],
    bag,
    petSeq: 'p',
  }
  mend(lost as unknown as PlayerRecord)
  // The unreadable petSeq ends at 1, level with the uid p1 of the only pet left.
  expect(lost).toMatchObject({ ghost: null, treasureHunt: spot, pets: [{ uid: 'p1', mid: 'paopao' }], petSeq: 1 })
  expect(lost).toMatchObject({
    tower: { best: 7, cur: 1, weekBest: 0, ms: {} },
    ach: { lv10: true },
    kills: { wolf: 2 },
  })
  // The 7 at the end of the bag is gone. The null x has become a number, and that entry counts
  // one, whatever its n said.
  expect(lost.bag).toMatchObject([{ n: 1, spot: { x: expect.any(Number) } }, { spot }])
})

test('nobody comes back with half a thing, or with more than can be', () => {
  const counts = ['2', 2.5, 0.4, -3, null, undefined, 'many', 1e308]
  const player = hero({ bag: counts.map((n) => ({ id: 'jc1', n }) as BagEntry) })
  player.bag.push({ id: 'a_0', n: 3 })
  mend(player)
  // Readable counts are cut down, '2' to 2 and 2.5 to 2. The rest become 1, among them 0.4, -3 and
  // the huge 1e308. The 3 of a_0 becomes 1 too, since an entry for a piece stands for just one.
  expect(player.bag.map(({ n }) => n)).toEqual([2, 2, 1, 1, 1, 1, 1, 1, 1])
})

test('a quest that nobody could go on with is offered again, and what it counts begins anew', () => {
  const talked = { shuiling: true } as const
  // q1 to q5 have no state that can be read and are dropped. q7 and q8 are active with an
  // impossible count, so prog returns to 0 and talked goes with it; q9 keeps both.
  const quests = {
    ...{ q1: {}, q2: { state: 'lost', prog: 1 }, q3: null, q4: 'done', q5: [] },
    ...{ q6: { state: 'done' }, q7: { state: 'active', prog: 'x', talked }, q8: { state: 'active', prog: -5, talked } },
    ...{ q9: { state: 'active', prog: 1, talked } },
  }
  const player = hero()
  Object.assign(player, { quests })
  mend(player)
  expect(player.quests).toEqual({
    ...{ q6: { state: 'done', prog: 0 }, q7: { state: 'active', prog: 0 }, q8: { state: 'active', prog: 0 } },
    ...{ q9: { state: 'active', prog: 1, talked } },
  })
})

test('what can only be a whole number goes to the nearest that can be, and all others keep their fractions', () => {
  const pet1 = pet({ lv: -5, growthMul: 1.07 })
  pet1.base.con = 7.25
  const bag = [-5, 1.2, 1e9].map((sock, i) => ({ id: 'a_0', n: 1, uid: `e${i}`, sock }))
  const mended = (value: number) => {
    const fest = { midautumn: { bought: { p_fuse: value }, todayBuy: { xldan: value } } }
    const player = hero({ lv: value, points: value, blackBuy: value, exp: 0.5, money: 7.5 })
    Object.assign(player, { fest, tower: { cur: value, best: 3, _jump: 90 }, pets: [pet1], bag })
    player.login.day = value
    mend(player)
    const { midautumn } = player.fest
    expect([player.exp, player.money, player.pets[0]?.growthMul, player.pets[0]?.base.con]).toEqual([
      0.5, 7.5, 1.07, 7.25,
    ])
    expect([player.pets[0]?.lv, player.bag.map(({ sock }) => sock), player.tower]).toEqual([
      1,
      [0, 1, 3],
      expect.not.objectContaining({ _jump: 90 }),
    ])
    const open = [player.points, player.blackBuy, midautumn?.bought.p_fuse, midautumn?.todayBuy.xldan]
    // These four must agree, so that the set leaves one number; if one differed, the row would
    // grow longer and fail.
    return [player.lv, player.login.day, player.tower?.cur, ...new Set(open)]
  }
  // 6.7 is rounded to 7 everywhere. At 71 the level stops at 70 and the login day at 7, while the
  // others keep 71. At the lower end the level and tower.cur stop at 1, the rest at 0.
  expect([-5, 0, 6.7, 71].map(mended)).toEqual([
    [1, 0, 1, 0],
    [1, 0, 1, 0],
    [7, 7, 7, 7],
    [70, 7, 71, 71],
  ])
})

test('what says nothing of a piece or a pet goes, and each lock stays with its line', () => {
  const line = (v: number) => ({ k: 'hp', v })
  // The lines at 0, 3 and 5 are whole, and their locks are false, true and false. Cutting the
  // locks to the first three instead would give false, true, true and lock the wrong line.
  const aff = [line(1), { k: 'hp' }, null, line(2), { v: 3 }, line(4)]
  const gems = [{ id: null }, { id: 'g_yaogu1' }, null]
  const worn = { uid: 'e1', id: 'w_blade_0', aff, lock: [false, true, true, true, false, false], gems }
  const armor = { uid: 'e2', id: 'a_0', aff: null, lock: [true] }
  const player = hero()
  Object.assign(player, {
    equip: { weapon: worn, armor },
    pets: [pet({ skills: ['bite', null, 7, {}, 'soul'] as string[] })],
  })
  mend(player)
  expect(worn).toMatchObject({
    aff: [line(1), line(2), line(4)],
    lock: [false, true, false],
    gems: [{ id: 'g_yaogu1' }],
  })
  expect(armor.lock).toEqual([])
  expect(player.pets[0]?.skills).toEqual(['bite', 'soul'])
})

test('a damaged festival is mended: what was paid or bought stays so', () => {
  // f_ma_kill starts counting at 0 again but stays claimed, so that what was paid once is not paid
  // twice.
  const quests = { f_ma_kill: { prog: '9', claimed: true }, f_ma_boss: 7, f_ma_capture: { prog: 1 } }
  const state = { quests, bought: { p_fuse: 1, xldan: null }, todayBuy: [], day: 5, bossKilled: true, bonus: 'yes' }
  const player = hero()
  Object.assign(player, { fest: { midautumn: state, national: 3 } })
  mend(player)
  expect(player.fest).toEqual({
    midautumn: {
      ...{ quests: { f_ma_kill: { prog: 0, claimed: true }, f_ma_capture: { prog: 1, claimed: false } } },
      ...{ bought: { p_fuse: 1 }, todayBuy: {}, day: '', bossKilled: true, bossDay: '' },
    },
  })
})

test('a face that comes late is used for the maps, too', async () => {
  const arrivals: ((faces: FontFace[]) => void)[] = []
  const window = await openGame({
    before: ({ document: { fonts } }) =>
      Object.assign(fonts, { check: () => false, load: () => new Promise((arrive) => arrivals.push(arrive)) }),
  })
  const { Game, World } = window.YT
  Game.startNew(lin)
  const before = World?.map
  const sign = before?.objs[0]?.sprite
  for (const arrive of arrivals) arrive([])
  // Promises settle only after the current step, so the game needs a turn before its new map is
  // there.
  await new Promise((done) => setTimeout(done))
  expect(World?.map).not.toBe(before)
  expect(World?.map?.objs[0]?.sprite).not.toBe(sign)
  // The new map has the same content; only its objects and pictures were made again.
  expect(World?.map).toEqual(before)
})
