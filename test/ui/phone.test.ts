import { afterEach, expect, test } from 'vitest'
import { closeGames, holdGame } from '../harness'
import { thumb } from './thumb'

afterEach(closeGames)

test('on a small phone a thumb spends points, dresses the hero and heals him', async () => {
  const { window, YT, wait } = await holdGame({ width: 360, height: 640 })
  wait(5000)
  YT.Game.startNew({ name: '林夏', sect: 'datang', gender: 'f' })
  wait(1000)
  YT.UI?.closePanel()
  const { player: p } = YT.Game
  if (!p || !YT.E) throw new Error('nobody plays')
  const { tap } = thumb(window)
  Object.assign(p, { points: 2, hp: 1, bag: [] })
  for (let i = 0; i < 30; i++) YT.E.bagAdd(p, 'h_0')
  YT.E.bagAdd(p, 'jc1')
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
  expect([p.hp > 1, YT.E.bagCount(p, 'jc1'), YT.UI?.isPanelOpen()]).toEqual([true, 0, false])
})
