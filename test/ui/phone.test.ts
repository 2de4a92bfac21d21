/*
 * Plays through whole chains of taps on phone-sized windows and checks both the hero's record and
 * the notices on the screen. Most tests get their own running game from begin, prepare the hero by
 * writing to his record directly, and from then on act mostly through touches found by their text.
 * Time passes in steps through wait, so a test lets notices go by before it reads new ones. Each
 * game is closed after its test, and nothing carries over to the next.
 */
import { afterEach, expect, test } from 'vitest'
import { DATA } from '../../src/data'
import type { DynamicNpc } from '../../src/data/people/person'
import { closeGames, fingerOn, holdGame, touch } from '../harness'
import { pet } from '../rules/characters'
import { thumb } from './thumb'

afterEach(closeGames)

/** A new hero on a small phone. */
async function begin() {
  const { window, YT, wait } = await holdGame({ width: 360, height: 640 })
  wait(5000)
  YT.Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
  wait(1000)
  YT.UI?.closePanel()
  const { player: p } = YT.Game
  if (!p || !YT.E) throw new Error('nobody plays')
  // Reads the notices that stand there now and only then lets 5000 ms pass, so that the next call
  // finds just what was said since. Calling it twice in a row would lose the first answer.
  const told = () => {
    const texts = [...window.document.querySelectorAll('.toast')].map(({ textContent }) => textContent)
    wait(5000)
    return texts
  }
  return { window, p, E: YT.E, UI: YT.UI, wait, told, ...thumb(window) }
}

test('on a small phone a thumb spends points, dresses the hero and heals him', async () => {
  const { window, p, E, UI, wait, tap } = await begin()
  // With 1 hp any healing shows as p.hp > 1, and the empty bag makes the count of jc1 fall from
  // exactly 1 to 0.
  Object.assign(p, { points: 2, hp: 1, bag: [] })
  for (let i = 0; i < 30; i++) E.bagAdd(p, 'h_0')
  E.bagAdd(p, 'jc1')
  wait(20000)

  tap(window.document.querySelector('.hud-avatar') as Element)
  const { str } = p.base
  // Looked up anew for each tap, so that a panel redrawn after the first point can't leave a stale
  // button behind. Index 2 is the third row, which the expectation below ties to str.
  const plus = () => window.document.querySelectorAll('.step.plus')[2] as Element
  tap(plus())
  tap(plus())
  expect([p.base.str, p.points]).toEqual([str + 2, 0])

  tap('背包', '.hero-dock')
  tap('头盔')
  tap('装备', '.char-pop')
  expect(p.equip.helm).toMatchObject({ id: 'h_0' })
  tap(window.document.querySelector('.char-pop .panel-close') as Element)

  tap('金创药')
  tap('使用')
  expect([p.hp > 1, E.bagCount(p, 'jc1'), UI?.isPanelOpen()]).toEqual([true, 0, false])
})

test('on a small phone a thumb raises a skill, calls a pet, teaches it and fuses it with another', async () => {
  const { window, p, E, wait, told, tap } = await begin()
  const names = ['阿泡', '阿雷', '阿石']
  // The slice gives each pet one skill more than the one before: p0 has bite, p1 has bite and
  // howl, p2 has all three.
  p.pets = names.map((name, i) => pet({ uid: `p${i}`, name, skills: ['bite', 'howl', 'gust'].slice(0, i + 1) }))
  // The 800 pay for the skill, which leaves exactly FUSE_SILVER for the fusion and 0 at the end.
  // The team starts full with two pets, so the third is refused until one rests.
  Object.assign(p, { lv: 5, money: 800 + E.FUSE_SILVER, team: ['p0', 'p1'] })
  E.bagAdd(p, 'mj_soul')
  E.bagAdd(p, 'rongjing', E.FUSE_JING)
  wait(20000)

  tap(window.document.querySelector('.hud-avatar') as Element)
  tap('技能', '.hero-dock')
  tap('升 级')
  expect([told(), p.money]).toEqual([['蓄锐重斩 升至 Lv.2'], E.FUSE_SILVER])

  tap('灵宠', '.hero-dock')
  tap('阿石')
  tap('出 战')
  expect([told(), p.team]).toEqual([['最多出战 2 只'], ['p0', 'p1']])
  tap('阿泡')
  tap('休 息')
  tap('阿石')
  tap('出 战')
  expect(p.team).toEqual(['p1', 'p2'])

  tap('传授秘卷')
  tap('传 授')
  expect([told(), p.pets[2]?.skills]).toEqual([['「幽魂击」传授成功！'], ['bite', 'howl', 'gust', 'soul']])

  tap('融 灵')
  tap('阿雷')
  tap('开始融灵')
  tap('融 灵', '.confirm-overlay')
  // The pet chosen as partner, p1, is used up: it leaves the list of pets and the team as well,
  // while p2 keeps its place in both.
  expect([told(), p.pets.map(({ name }) => name), p.team, p.money]).toEqual([
    ['融灵完成！未传承到新技能', '★ 成就达成（可领取）：初获伙伴'],
    ['阿泡', '阿石'],
    ['p2'],
    0,
  ])
})

test('on a small phone a thumb leads one piece through its life, from its materials to the furnace', async () => {
  const { window, p, E, UI, wait, told, tap, find } = await begin()
  // Exactly what it takes, so that nothing may be left in the end.
  const silver = { piece: 360, gem: 500, better: 800, socket: 2000, lines: 2000, lock: 3000 }
  // Together 30 pieces of essence. The silver above adds up to 8660, so a step that costs more
  // fails for want of money, and one that costs less leaves a rest that the last expectation
  // finds.
  const essence = { piece: 10, gem: 5, better: 12, removal: 3 }
  const sum = (costs: object) => Object.values(costs).reduce((all, cost) => all + cost, 0)
  Object.assign(p, { lv: 15, money: sum(silver), bag: [] })
  const materials = { ess_dh: 2, ningbo: 1, longlin: 1, fengyu: 1, tianshu: 1, yaodan: 1, pantao: 1 }
  for (const [id, n] of Object.entries({ ...materials, rongjing: sum(essence) })) E.bagAdd(p, id, n)
  wait(20000)

  UI?.openShop('wu', '铁匠')
  tap('⚒ 打开炼器台')
  tap('打 造')
  // The new piece is the last entry of the bag. The steps below look at its gems, sockets and
  // lines through this same object, so the forge has to change it in place.
  const made = p.bag.at(-1)
  expect([told().at(-1), made]).toMatchObject([
    expect.stringMatching('打造成功：铜项链（上品'),
    { id: 'n_0', q: 2, sock: 1 },
  ])

  tap('宝石')
  tap('炼 制')
  tap('镶嵌')
  tap('铜项链')
  tap('凝波珠·一 ×1')
  tap('升级（龙鳞×1+精粹×12+800两）')
  // The first removal is paid with the one fengyu, the second with three pieces of essence. The
  // gem goes back into the socket after each, so both ways are tried with the same gem.
  tap('拆卸 凤羽×1')
  tap('凝波珠·二 ×1')
  tap('拆卸 精粹×3')
  tap('凝波珠·二 ×1')
  expect([told().at(-1), made?.gems]).toEqual(['镶嵌成功（1/1）', [{ id: 'g_ningbo2' }]])

  tap('改造')
  // Goes from the name of a job up to its row and taps the first button there.
  const work = (name: string) => tap(find(name, '.work').closest('.row')?.querySelector('.btn') as Element)
  work('扩孔')
  // Holds the array itself, not a copy. The comparison after the reroll therefore only works
  // because the reroll gives the piece a new array.
  const before = made?.aff
  work('重掷词条')
  expect([made?.sock, made?.aff?.length]).toEqual([2, before?.length])
  expect(made?.aff).not.toEqual(before)
  tap(window.document.querySelector('.work .line') as Element)
  expect(made?.lock?.[0]).toBe(true)

  tap('回收')
  tap('熔炼')
  tap('确定')
  expect(told().at(-1)).toBe('熔炼成功：熔炼精粹 ×8（1 颗宝石已销毁）')
  // All 30 pieces of essence were spent by now, so the 8 that remain come from melting alone.
  expect([p.money, p.bag]).toEqual([0, [{ id: 'rongjing', n: 8 }]])
})

test('what the hero gained is offered when nothing else asks for a tap', async () => {
  const { p, E, UI, wait, tap } = await begin()
  UI?.openGhost()
  E.gainExp(p, E.expNeed(1))
  wait(20000)
  // Tapping throws when nothing with that text can be tapped, which is how the test sees that the
  // offer holds back while a panel is open.
  expect(() => tap('去加点 ▸')).toThrow()
  UI?.closePanel()
  wait(1000)
  UI?.openDialog(DATA.npc('chen') as DynamicNpc)
  wait(20000)
  expect(() => tap('去加点 ▸')).toThrow()
  UI?.closePanel()
  wait(1000)
  tap('去加点 ▸')
  expect(UI?.isPanelOpen()).toBe(true)
})

test('on a long phone a tap above the stage is one beside whatever lies on top', async () => {
  const { window, YT, wait } = await holdGame({ width: 390, height: 844 })
  wait(5000)
  YT.Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
  wait(1000)
  const { UI } = YT
  UI?.closePanel()
  const place = { x: 195, y: 5 }
  const afterTap = () => {
    // Asked anew at each tap, since the tap before may have removed what lay on top.
    const target = window.document.elementFromPoint(place.x, place.y) as Element
    touch(target, 'touchstart', place)
    touch(target, 'touchend', place)
    return [UI?.isPanelOpen(), UI?.isAsking(), window.document.querySelector('.dlg-speech')?.textContent]
  }

  UI?.openSystem()
  UI?.confirm('继续吗？', () => {})
  // The calls run from left to right: the first tap closes the question, the second the panel
  // below it, and the third finds nothing left to close.
  expect([afterTap(), afterTap(), afterTap()]).toEqual([
    [true, false, undefined],
    [false, false, undefined],
    [false, false, undefined],
  ])
  UI?.openDialog(DATA.npc('chen') as DynamicNpc)
  expect(afterTap()).toEqual([true, false, expect.stringContaining('这雾')])
  UI?.closePanel()
  UI?.openStatus()
  expect(afterTap()).toEqual([true, false, undefined])

  // Who taps through a talk keeps the question at its end.
  if (UI) UI.dialogLines = () => ['客官里面请。']
  UI?.openDialog(DATA.npc('kezhan') as DynamicNpc)
  const finger = fingerOn(window)
  // The first tap ends the talk of a single line and brings up the question. The second, 200 ms
  // later at the same place, must not dismiss it.
  await finger(place)
  await finger(place, 200)
  expect(UI?.isAsking()).toBe(true)
})
