import { afterEach, expect, test } from 'vitest'
import { seeded } from '../../src/core'
import { closeGames, silence } from '../harness'
import { AHEAD, heroes, newCloud, newPhone, OLDER, open, openMember } from './phones'

afterEach(closeGames)

test('whoever plays on one phone at a time loses no minute, and is never asked', async () => {
  const random = seeded(38)
  const pick = <T>(list: T[]) => list[Math.floor(random() * list.length)] as T
  const cloud = newCloud()
  const phones = [newPhone(cloud), newPhone(cloud, { lag: 300000 })] as const
  const pages = [await open(phones[0]), await open(phones[1])] as const
  // Nobody looks at the world.
  for (const { YT } of pages) {
    silence(YT.World)
    silence(YT.UI, { confirm: YT.UI?.confirm })
  }
  /** The phone in the player's hand, and the game that runs there. */
  let phone = phones[0]
  let page = pages[0]
  /** How far each hero is: a minute is a level. */
  const levels: Record<string, number> = {}

  const goOn = () => {
    const name = pick(Object.keys(levels))
    const { Game, Save } = page.YT
    if (Game.state !== 'world' || Game.player?.name !== name) {
      Game.continueFrom(Save?.listMeta().find((meta) => meta?.name === name)?.slot)
    }
  }
  const play = (minutes: number) => {
    goOn()
    const { Game } = page.YT
    for (let minute = 0; minute < minutes && Game.player; minute++) {
      page.wait(60000)
      levels[Game.player.name] = ++Game.player.lv
      Game.saveGame(true)
    }
  }
  const changeAccount = () => {
    const { cloudSave } = page.YT
    if (cloudSave?.active) phone.account ? cloudSave.logout() : cloudSave.login()
  }
  const connect = () => {
    phone.isOnline = true
    if (!phone.account) changeAccount()
  }

  const steps = {
    begin() {
      const name = `侠${Math.floor(random() * 1e6)}`
      if (Object.keys(levels).length > 4) return
      page.YT.Game.startNew({ name, sect: 'putuo', gender: 'f' })
      levels[name] = 1
    },
    play: () => play(pick([1, 2, 3])),
    look() {
      goOn()
      page.wait(30000)
      page.YT.Game.saveGame(true)
    },
    delete() {
      page.YT.Game.toTitle()
      delete levels[pick(Object.keys(levels))]
      // Another phone may have brought back who was deleted before.
      const { Save } = page.YT
      for (const meta of Save?.listMeta() ?? []) if (meta?.name && !(meta.name in levels)) Save?.clear(meta.slot)
    },
    sleep() {
      page.putAway()
      page.takeUp()
    },
    leaveOpen: () => page.wait(1800000),
    leaveOnAutopilot: () => play(10),
    changeNetwork() {
      phone.isOnline = !phone.isOnline
    },
    changeAccount,
    changePhone() {
      connect()
      // The upload is waited for.
      page.wait(130000)
      if (random() < 0.5) page.putAway()
      const other = phone === phones[0] ? 1 : 0
      phone = phones[other]
      page = pages[other]
      connect()
      page.takeUp()
      if (page.question()?.includes('已在别处更新')) page.press('读取新进度')
    },
  }
  const diary: string[] = []
  changeAccount()
  for (let i = 0; i < 3000; i++) {
    const step = Object.keys(levels).length > 0 ? pick(Object.keys(steps) as (keyof typeof steps)[]) : 'begin'
    diary.push(step)
    steps[step]()
    const story = `${i}: ${diary.slice(-12).join(', ')}`
    expect(`${pages.map((one) => one.question())}`, story).not.toContain('云端')
    expect(heroes(phone), story).toMatchObject(levels)
  }
}, 60000)

test('a week with two phones and one account costs no game', async () => {
  const cloud = newCloud()
  const [mine, other] = [newPhone(cloud), newPhone(cloud)]
  const kept = () => heroes(cloud.texts.阿岚)

  // Monday: the games of the old phone go up, and the new one has them before its first game can begin.
  const home = await open(mine)
  home.press('登录 TapTap')
  home.play('大师兄', 50)
  home.play('小师妹', 10)
  home.putAway()
  let away = await open(other)
  away.press('开始新的旅程')
  expect([heroes(other), away.YT.UI?.isPanelOpen()]).toEqual([{ 大师兄: 50, 小师妹: 10 }, true])
  away.play('大师兄', 51)
  away.putAway()

  // Tuesday: back to the first phone, which was never closed.
  home.takeUp()
  home.play('小师妹', 12)
  home.putAway()
  expect([heroes(mine), kept()]).toEqual(Array(2).fill({ 大师兄: 51, 小师妹: 12 }))

  // Wednesday: on the road without network, while somebody plays at home. Only the player knows which side he wants.
  other.isOnline = false
  away.takeUp()
  away.play('大师兄', 52)
  home.takeUp()
  home.play('小师妹', 20)
  home.putAway()
  away.play('大师兄', 53)
  other.isOnline = true
  away.wait(60000)
  expect([away.question(), heroes(other), kept()]).toEqual([
    OLDER,
    { 大师兄: 53, 小师妹: 10 },
    { 大师兄: 51, 小师妹: 20 },
  ])
  away.press('恢复')
  expect(heroes(other)).toEqual(kept())
  away.putAway()

  // Thursday: the other phone has no room for a third game. It is played on, and closed, and played on.
  home.takeUp()
  home.play('新人', 1)
  home.putAway()
  other.isFull = true
  away.takeUp()
  away.play('大师兄', 54)
  away.close()
  away = await open(other)
  away.play('大师兄', 55)
  expect([heroes(other), kept()]).toEqual([
    { 大师兄: 55, 小师妹: 20 },
    { 大师兄: 51, 小师妹: 20, 新人: 1 },
  ])
  other.isFull = false
  away.wait(60000)
  expect([heroes(other), kept()]).toEqual(Array(2).fill({ 大师兄: 55, 小师妹: 20, 新人: 1 }))

  // Friday: a friend logs in. The games go into his empty cloud, and the one of the player stays as it is.
  other.player = '朋友'
  away.press('退出登录')
  away.press('退出')
  expect(heroes(cloud.texts.朋友)).toEqual(kept())
  away.play('新人', 2)
  expect([heroes(cloud.texts.朋友).新人, kept().新人]).toEqual([2, 1])
  other.player = '阿岚'
  away.press('退出登录')
  away.press('退出')

  // The weekend: everybody has his own games.
  home.takeUp()
  expect([heroes(mine), heroes(other), kept()]).toEqual(Array(3).fill({ 大师兄: 55, 小师妹: 20, 新人: 1 }))
  expect(heroes(cloud.texts.朋友).新人).toBe(2)
})

test('what is played on a phone and on a copy of it is not taken for the same', async () => {
  const { cloud, phone, page } = await openMember()
  page.play('大师兄', 50)
  const copy = newPhone(cloud, { stored: new Map(phone.stored), account: '阿岚' })
  phone.isOnline = false
  for (const lv of [51, 52, 53]) page.play('大师兄', lv)
  const other = await open(copy)
  for (const lv of [61, 62, 63, 64]) other.play('大师兄', lv)
  phone.isOnline = true
  page.wait(60000)
  expect([page.question(), heroes(phone), heroes(cloud.texts.阿岚)]).toEqual([AHEAD, { 大师兄: 53 }, { 大师兄: 64 }])
})
