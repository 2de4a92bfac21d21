import { afterEach, expect, test } from 'vitest'
import { closeGames, holdGame } from '../harness'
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
  return { window, p, E: YT.E, UI: YT.UI, wait, ...thumb(window) }
}

test('on a small phone a thumb spends points, dresses the hero and heals him', async () => {
  const { window, p, E, UI, wait, tap } = await begin()
  Object.assign(p, { points: 2, hp: 1, bag: [] })
  for (let i = 0; i < 30; i++) E.bagAdd(p, 'h_0')
  E.bagAdd(p, 'jc1')
  wait(20000)

  tap(window.document.querySelector('.hud-avatar') as Element)
  const { str } = p.base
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
  const { window, p, E, wait, tap } = await begin()
  const names = ['阿泡', '阿雷', '阿石']
  p.pets = names.map((name, i) => pet({ uid: `p${i}`, name, skills: ['bite', 'howl', 'gust'].slice(0, i + 1) }))
  Object.assign(p, { lv: 5, money: 800 + E.FUSE_SILVER, team: ['p0', 'p1'] })
  E.bagAdd(p, 'mj_soul')
  E.bagAdd(p, 'rongjing', E.FUSE_JING)
  wait(20000)
  const told = () => {
    const texts = [...window.document.querySelectorAll('.toast')].map(({ textContent }) => textContent)
    wait(5000)
    return texts
  }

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
  expect([told(), p.pets.map(({ name }) => name), p.team, p.money]).toEqual([
    ['融灵完成！未传承到新技能', '★ 成就达成（可领取）：初获伙伴'],
    ['阿泡', '阿石'],
    ['p2'],
    0,
  ])
})
