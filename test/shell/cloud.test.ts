import { afterEach, expect, test } from 'vitest'
import { E } from '../../src/rules'
import { closeGames } from '../harness'
import { heroes, newCloud, newPhone, open, pack } from './phones'

afterEach(closeGames)

const OLDER = '云端存档比本地旧，覆盖会丢失较新进度。确认仍要恢复？'
const AHEAD = '云端存档较新，但本机也有未同步的进度，恢复会将其覆盖。确认恢复？'

test('what is played on a new phone wipes no cloud', async () => {
  const cloud = newCloud()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 50 })
  const phone = newPhone(cloud, { isOnline: false })
  let page = await open(phone)
  page.press('开始新的旅程')
  expect(page.YT.UI?.isPanelOpen()).toBe(true)
  page.play('新人', 1)
  page.play('新人', 2)
  page.close()

  phone.isOnline = true
  page = await open(phone)
  page.wait(10000)
  expect([page.question(), heroes(cloud.texts.阿岚)]).toEqual([OLDER, { 大师兄: 50 }])
  // A slip of the thumb is no answer, and neither is silence.
  page.window.document.querySelector<HTMLElement>('.confirm-overlay')?.click()
  expect(page.question()).toBeUndefined()
  page.play('新人', 3)
  page.wait(120000)
  expect([page.question(), heroes(cloud.texts.阿岚)]).toEqual([OLDER, { 大师兄: 50 }])

  // Whoever wants neither side replaced is left in peace until he logs in anew, or uploads by hand.
  page.press('取消')
  expect(page.told.at(-1)).toBe('云端存档未改动，可在「☁ 云存档」上传')
  page.play('新人', 4)
  page.putAway()
  page.takeUp()
  page.wait(600000)
  expect([page.question(), heroes(cloud.texts.阿岚)]).toEqual([undefined, { 大师兄: 50 }])
  page.act('login')
  expect(page.question()).toBe(OLDER)
  page.press('取消')
  page.act('uploadNow')
  page.play('新人', 5)
  expect([page.question(), heroes(cloud.texts.阿岚)]).toEqual([undefined, { 新人: 5 }])
})

test('an evening without network, or without login, is replaced only if the player says so', async () => {
  for (const isOnline of [true, false]) {
    const cloud = newCloud()
    const phone = newPhone(cloud)
    let page = await open(phone)
    page.act('login')
    page.play('大师兄', 50)
    if (isOnline) page.act('logout')
    phone.isOnline = isOnline
    // A short look at the game would give way.
    for (const lv of [51, 52, 53]) page.play('大师兄', lv)
    page.close()
    cloud.now += 3600000
    cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 })

    phone.isOnline = true
    page = await open(phone)
    if (isOnline) page.act('login')
    expect([page.question(), heroes(phone), heroes(cloud.texts.阿岚)]).toEqual([AHEAD, { 大师兄: 53 }, { 大师兄: 60 }])
    page.press('恢复')
    expect(heroes(phone)).toEqual({ 大师兄: 60 })
  }
})

test('a deleted game stays deleted, here and in the cloud', async () => {
  const cloud = newCloud()
  const phone = newPhone(cloud)
  let page = await open(phone)
  page.act('login')
  page.play('小师妹', 10)
  page.play('大师兄', 50)
  const other = await open(newPhone(cloud))
  other.act('login')
  phone.isOnline = false
  page.YT.Save?.clear(1)
  page.close()
  phone.isOnline = true
  page = await open(phone)
  expect([heroes(phone), heroes(cloud.texts.阿岚)]).toEqual([{ 小师妹: 10 }, { 小师妹: 10 }])
  // It was the newest one. Without it, the cloud is no older.
  other.putAway()
  other.takeUp()
  expect(other.question()).toBeUndefined()
})

test('a game that is deleted while an upload runs goes from the cloud after it', async () => {
  const cloud = newCloud()
  const page = await open(newPhone(cloud))
  page.act('login')
  page.save('小师妹', 10)
  page.save('大师兄', 50)
  page.shell.held = []
  page.wait(10000)
  page.YT.Save?.clear(0)
  const [end] = page.shell.held
  page.shell.held = null
  end?.()
  expect(heroes(cloud.texts.阿岚)).toEqual({ 小师妹: 10, 大师兄: 50 })
  page.wait(60000)
  expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 50 })
})

test('an open question costs nothing of what is played elsewhere meanwhile', async () => {
  for (const isAsleep of [true, false]) {
    const cloud = newCloud()
    const page = await open(newPhone(cloud))
    page.act('login')
    page.play('大师兄', 50)
    cloud.texts.阿岚 = pack(cloud, { 大师兄: 51 })
    page.wait(120000)
    page.save('新人', 1)
    page.wait(10000)
    expect(page.question()).toBe(OLDER)
    if (isAsleep) page.putAway()
    else page.wait(3600000)
    cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 })
    // What is true by now is asked anew.
    if (isAsleep) page.takeUp()
    else page.press('恢复')
    page.press('恢复')
    expect(page.question()).toBeUndefined()
    page.wait(60000)
    expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 60, 新人: 1 })
  }
})

test('whoever sets the clock back still sees what is played elsewhere', async () => {
  const cloud = newCloud()
  const day = 86400000
  const phone = newPhone(cloud, { lag: -day })
  const page = await open(phone)
  page.act('login')
  page.play('大师兄', 50)
  phone.lag = 0
  cloud.texts.阿岚 = pack({ ...cloud, now: cloud.now + day + 1 }, { 大师兄: 60 })
  page.play('大师兄', 51)
  expect([heroes(phone), heroes(cloud.texts.阿岚)]).toEqual([{ 大师兄: 60 }, { 大师兄: 60 }])
})

test('however often a game is saved, the service is spared', async () => {
  const page = await open(newPhone(newCloud()))
  page.act('login')
  for (let second = 0; second < 30; second++) {
    page.save('大师兄', 50 + second)
    page.wait(1000)
  }
  expect(page.shell.calls).toEqual(['download', 'upload', 'upload', 'upload'])
})

test('nobody is thrown out of a battle, during which what was played before goes up', async () => {
  const cloud = newCloud()
  const phone = newPhone(cloud)
  const page = await open(phone)
  const { Game } = page.YT
  page.act('login')
  page.play('大师兄', 49)
  page.wait(120000)
  page.save('大师兄', 50)
  Game.continueFrom(0)
  Game.startBattle([E.monsterRef('paopao')])
  page.wait(10000)
  expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 50 })
  page.putAway()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 })
  page.takeUp()
  page.wait(100000)
  expect([Game.state, heroes(phone)]).toEqual(['battle', { 大师兄: 50 }])
  // What was won in it is newer than the cloud, and yet no reason for a question.
  if (Game.player) Game.player.lv++
  Game.endBattle({ result: 'flee' } as never)
  await null
  expect([Game.state, heroes(phone), page.question()]).toEqual([
    'title',
    { 大师兄: 60 },
    expect.stringContaining('已在别处更新'),
  ])
})

test('an upload whose end is never told is looked after, and stops nothing', async () => {
  const cloud = newCloud()
  const page = await open(newPhone(cloud))
  page.act('login')
  for (const hasArrived of [true, false]) {
    page.shell.calls.length = 0
    page.shell.held = []
    page.play('大师兄', hasArrived ? 50 : 51)
    const [end] = page.shell.held
    page.shell.held = null
    const { tell } = page.shell
    page.shell.tell = () => {}
    if (hasArrived) end?.()
    page.shell.tell = tell
    page.wait(110000)
    expect(page.shell.calls).toEqual(['upload'])
    page.wait(11000)
    expect([page.shell.calls, heroes(cloud.texts.阿岚)]).toEqual([
      hasArrived ? ['upload', 'download'] : ['upload', 'download', 'upload'],
      { 大师兄: hasArrived ? 50 : 51 },
    ])
  }
})

test('who wants to play logs in, and waits for the comparison, but no longer than 20 seconds', async () => {
  const cloud = newCloud()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 50 })
  const phone = newPhone(cloud, { player: null })
  const page = await open(phone)
  const { Game, Save, UI } = page.YT
  const begin = () => Game.startNew({ name: '新人', sect: 'putuo', gender: 'f' }, 0)
  begin()
  expect(page.told).toEqual(['请先登录 TapTap', '登录未完成：已取消'])
  phone.player = '阿岚'
  page.shell.held = []
  begin()
  page.wait(19999)
  expect(Game.player).toBeNull()
  page.shell.held[0]?.()
  // His slot has been taken meanwhile.
  expect([Game.player?.name, Game.slot, Save?.getMeta(0)?.name]).toEqual(['新人', 1, '大师兄'])

  Game.toTitle()
  UI?.closePanel()
  phone.player = null
  page.press('退出登录')
  page.press('退出')
  phone.player = '阿岚'
  page.press('继续游戏')
  page.wait(19999)
  expect(UI?.isPanelOpen()).toBe(false)
  page.wait(1)
  expect(UI?.isPanelOpen()).toBe(true)
})

test('a game whose slot is replaced is played no further', async () => {
  const cloud = newCloud()
  const phone = newPhone(cloud)
  const page = await open(phone)
  const { Game, cloudSave } = page.YT
  page.press('登录 TapTap')
  const play = () => {
    Game.continueFrom(0)
    cloud.now += 3600000
  }
  const saveAll = () => {
    Game.saveGame(true)
    page.window.dispatchEvent(new Event('pagehide'))
  }
  page.play('大师兄', 50)

  play()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 })
  if (cloudSave?.active) cloudSave.restoreNow()
  saveAll()
  expect([Game.state, page.question(), heroes(phone)]).toEqual(['title', undefined, { 大师兄: 60 }])

  // Nobody asked for a late comparison: it has to explain itself.
  play()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 70 })
  page.shell.tell({ type: 'login', ok: true })
  saveAll()
  expect([Game.state, page.question(), heroes(phone)]).toEqual([
    'title',
    expect.stringContaining('已在别处更新'),
    { 大师兄: 70 },
  ])
})

test('what is saved while an upload runs goes up after it', async () => {
  const cloud = newCloud()
  const phone = newPhone(cloud)
  const page = await open(phone)
  page.press('登录 TapTap')
  page.shell.held = []
  page.play('大师兄', 50)
  page.play('大师兄', 51)
  const [first] = page.shell.held
  page.shell.held = null
  cloud.texts.阿岚 = ''
  first?.()
  page.wait(60000)
  expect([page.shell.calls, heroes(cloud.texts.阿岚)]).toEqual([
    ['download', 'upload', 'download', 'upload'],
    { 大师兄: 51 },
  ])

  // One that ends after a night says nothing about what was played elsewhere meanwhile.
  page.shell.held = []
  page.play('大师兄', 52)
  const [late] = page.shell.held
  page.shell.held = null
  page.putAway()
  page.takeUp()
  late?.()
  expect(page.shell.calls.splice(0).slice(4)).toEqual(['upload', 'download', 'upload'])

  // The same is true of a comparison, even if its answer comes before the phone knows that it is awake.
  page.shell.held = []
  page.putAway()
  page.takeUp()
  const [stale] = page.shell.held
  page.shell.held = null
  page.putAway()
  stale?.()
  page.wait(1000)
  expect(page.shell.calls.splice(0)).toEqual(['download', 'download'])

  // One that was due when the phone fell asleep would wake up before the player does.
  page.takeUp()
  page.shell.calls.length = 0
  page.save('大师兄', 53)
  page.putAway()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 })
  page.wait(10000)
  expect([page.shell.calls, heroes(phone)]).toEqual([['download'], { 大师兄: 60 }])
})

test('a phone in a pocket sends nothing over what it has just taken in', async () => {
  const cloud = newCloud()
  const page = await open(newPhone(cloud))
  page.press('登录 TapTap')
  page.save('大师兄', 50)
  page.putAway()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 })
  page.wait(10000)
  // Somebody plays on elsewhere.
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 61 })
  page.wait(60000)
  expect([page.shell.calls, heroes(cloud.texts.阿岚)]).toEqual([['download', 'download'], { 大师兄: 61 }])
  // Nor does a phone that stands open, on autopilot.
  page.play('大师兄', 62)
  expect([page.question(), heroes(cloud.texts.阿岚)]).toEqual([OLDER, { 大师兄: 61 }])
})

test('whatever the shell does wrong, the next try is free', async () => {
  const page = await open(newPhone(newCloud()))
  const { cloudSave } = page.YT
  if (!cloudSave?.active) throw new Error('no cloud')
  page.press('登录 TapTap')
  page.play('大师兄', 50)
  const faults = [
    undefined,
    () => Promise.reject(new Error('code 400004')),
    () => {
      throw new Error('300002')
    },
  ]
  for (const fault of faults) {
    Object.assign(page.shell.plugin, { upload: fault, download: fault })
    for (const act of [cloudSave.uploadNow, cloudSave.restoreNow]) {
      act()
      await new Promise((done) => setTimeout(done))
    }
  }
  expect(page.told.slice(-6)).toEqual(
    ['未知错误', '云端空间不足', '云服务暂不可用'].flatMap((reason) => [`上传失败：${reason}`, `恢复失败：${reason}`]),
  )
})

test('a cloud that this version cannot judge stays as it is, and the player hears of it once', async () => {
  const cloud = newCloud()
  const games = pack({ ...cloud, now: cloud.now - 1e9 }, { 大师兄: 50, 小师妹: 20 })
  const mismatch = '云端存档版本不符，未导入'
  for (const [text, complaint] of [
    ['{broken', '云端存档解析失败'],
    [pack({ ...cloud, now: cloud.now + 1e9 }, { 大师兄: 50 }).replace('"v":4', '"v":5'), mismatch],
    // One of its games is from a newer version, or nobody knows how old they are.
    [games.replace('"v":4', '"v":5'), mismatch],
    [games.replace('newest', 'oldest'), mismatch],
  ] as const) {
    cloud.texts.阿岚 = text
    const page = await open(newPhone(cloud))
    page.save('新人', 1)
    page.act('login')
    page.play('新人', 2)
    page.wait(60000)
    expect([page.told.slice(1), cloud.texts.阿岚]).toEqual([[complaint], text])
  }
})

test('games of a newer version stay in the cloud, and those beside them come in if the player wants them', async () => {
  const cloud = newCloud()
  const text = pack(cloud, { 大师兄: 50, 小师妹: 20 }).replace('"slot":1,"v":4', '"slot":1,"v":5')
  cloud.texts.阿岚 = text
  const phone = newPhone(cloud)
  const page = await open(phone)
  page.act('login')
  expect(heroes(phone)).toEqual({})
  page.act('restoreNow')
  for (const lv of [51, 52, 53]) page.play('大师兄', lv)
  expect([heroes(phone), cloud.texts.阿岚]).toEqual([{ 大师兄: 53 }, text])
})

test('a visit to a friend whose games come from an older version costs neither of them a game', async () => {
  const cloud = newCloud()
  const phone = newPhone(cloud)
  const page = await open(phone)
  page.act('login')
  page.play('大师兄', 50)
  cloud.now += 60000
  cloud.texts.朋友 = pack(cloud, { 朋友: 10 }).replace('played', 'unknown')
  phone.player = '朋友'
  page.act('login')
  expect([heroes(phone), heroes(cloud.texts.阿岚)]).toEqual([{ 朋友: 10 }, { 大师兄: 50 }])
  phone.player = '阿岚'
  page.act('login')
  expect([heroes(phone), heroes(cloud.texts.朋友)]).toEqual([{ 大师兄: 50 }, { 朋友: 10 }])
})

test('a login is noticed even if the game is ended before it hears of that', async () => {
  const cloud = newCloud()
  const friends = { 朋友: 10, 友人: 5 }
  cloud.texts.朋友 = pack(cloud, friends)
  const phone = newPhone(cloud)
  const page = await open(phone)
  page.act('login')
  page.play('大师兄', 50)
  // From here on the phone has all that the friend has played, since one of his games stays.
  for (const player of ['朋友', '阿岚']) {
    phone.player = player
    page.act('login')
  }
  expect(heroes(phone)).toEqual({ 大师兄: 50, 友人: 5 })
  phone.player = '朋友'
  page.shell.tell = () => {}
  page.act('login')
  page.close()
  await open(phone)
  expect([heroes(phone), heroes(cloud.texts.朋友)]).toEqual([friends, friends])
})

test('who says no and then restores by hand after all is kept equal again', async () => {
  const cloud = newCloud()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 50 })
  const phone = newPhone(cloud, { isOnline: false })
  const page = await open(phone)
  for (const lv of [1, 2, 3]) page.play('新人', lv)
  phone.isOnline = true
  page.wait(60000)
  page.press('取消')
  page.act('restoreNow')
  page.press('恢复')
  page.play('大师兄', 51)
  expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 51 })
})

test('a full phone whose games the player sends by hand is kept equal, even if nobody tells how that ended', async () => {
  const cloud = newCloud()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 50, 小师妹: 20 })
  const phone = newPhone(cloud)
  const page = await open(phone)
  cloud.now++
  page.save('大师兄', 1)
  phone.isFull = true
  page.act('login')
  expect(heroes(phone)).toEqual({ 大师兄: 50 })
  const { tell } = page.shell
  page.shell.tell = () => {}
  page.act('uploadNow')
  page.shell.tell = tell
  page.wait(121000)
  page.play('大师兄', 51)
  expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 51 })
})

test('nobody has to leave a game because another one was played elsewhere', async () => {
  const cloud = newCloud()
  const page = await open(newPhone(cloud))
  const { Game, World } = page.YT
  page.act('login')
  page.play('大师兄', 50)
  page.play('小师妹', 10)
  Game.continueFrom(0)
  // A walk changes what the slot holds, and yet is no news.
  if (World) World.px++
  Game.saveGame(true)
  const other = await open(newPhone(cloud))
  other.act('login')
  other.play('小师妹', 11)
  page.wait(60000)
  page.takeUp()
  expect([Game.state, page.question(), page.YT.Save?.getMeta(1)?.level]).toEqual(['world', undefined, 11])
})

test('an hour in which nobody plays is no reason for a question', async () => {
  const cloud = newCloud()
  const phone = newPhone(cloud)
  const page = await open(phone)
  const { Game } = page.YT
  page.act('login')
  page.play('大师兄', 50)
  phone.isOnline = false
  page.wait(3600000)
  Game.continueFrom(0)
  for (let i = 0; i < 120; i++) {
    page.wait(30000)
    Game.saveGame(true)
  }
  if (Game.player) Game.player.lv++
  Game.saveGame(true)
  expect(heroes(phone)).toEqual({ 大师兄: 51 })
  cloud.now++
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 })
  phone.isOnline = true
  page.wait(60000)
  expect(heroes(phone)).toEqual({ 大师兄: 60 })
})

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
