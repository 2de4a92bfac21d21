/*
 * A hero who already meets several conditions goes through the check and then through a series of
 * claims. The toasts land in `told`, so the test sees both what is stored and what the player
 * reads. Claims come last because they depend on the state that the check leaves behind.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { Ach } from '../../src/activities'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import type { UI } from '../../src/ui/ui'
import { standIn } from '../harness'
import { hero } from '../rules/characters'

let told: string[] = []
beforeEach(() => {
  told = []
  YT.UI = standIn<UI>({ toast: (text) => told.push(text) })
})
afterEach(() => {
  YT.UI = undefined
})

test('an achievement is told once, stays reached, and is paid once', () => {
  const player = hero({ lv: 10, money: 100000, kills: { haiturtle: 1 }, ach: { kill1000: true } })
  expect([Ach.check(player), player.ach]).toEqual([
    4,
    { kill1000: true, firstblood: 'ready', lv10: 'ready', rich: 'ready' },
  ])
  expect(told.splice(0)).toEqual(['初出茅庐', '初窥门径', '富甲一方'].map((name) => `★ 成就达成（可领取）：${name}`))
  player.money = 0
  // With the money gone, "rich" stays ready. The 4 are three ready ones and kill1000, which was
  // paid before.
  expect([Ach.check(player), told]).toEqual([4, []])

  const claims = ['firstblood', 'firstblood', 'kill1000', 'lv20', 'nothing'].map((id) => Ach.claim(player, id))
  const refused = { ok: false, msg: '尚未达成' }
  expect(claims).toEqual([{ ok: true, msg: '藏宝图×1' }, refused, refused, refused, refused])
  expect([E.bagCount(player, 'p_tmap'), told]).toEqual([1, ['已领取「初出茅庐」奖励：藏宝图×1']])
})
