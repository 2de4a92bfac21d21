import { afterEach, expect, test } from 'vitest'
import { closeGames } from '../harness'
import { heroes, newCloud, newPhone, open, pack } from './phones'

afterEach(closeGames)

const CONFLICT = '云端存档比本地旧，覆盖会丢失较新进度。确认仍要恢复？'

test('a minute on a new phone wipes no cloud', async () => {
  const cloud = newCloud()
  cloud.texts.阿岚 = pack(cloud.now, { 大师兄: 50 })
  const phone = newPhone(cloud, { isOnline: false })
  let page = await open(phone)
  page.press('开始新的旅程')
  expect(page.YT.UI?.isPanelOpen()).toBe(true)
  page.play('新人', 1)
  page.close()

  phone.isOnline = true
  page = await open(phone)
  page.wait(10000)
  expect([page.question(), heroes(cloud.texts.阿岚)]).toEqual([CONFLICT, { 大师兄: 50 }])
  // A slip of the thumb is no answer, and neither is silence.
  page.window.document.querySelector<HTMLElement>('.confirm-overlay')?.click()
  expect(page.question()).toBeUndefined()
  page.play('新人', 2)
  page.wait(120000)
  expect([page.question(), heroes(cloud.texts.阿岚)]).toEqual([CONFLICT, { 大师兄: 50 }])
  page.press('取消')
  expect(heroes(cloud.texts.阿岚)).toEqual({ 新人: 2 })
})

test('who wants to play logs in, and waits for the comparison, but no longer than 20 seconds', async () => {
  const cloud = newCloud()
  cloud.texts.阿岚 = pack(cloud.now, { 大师兄: 50 })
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
  cloud.texts.阿岚 = pack(cloud.now, { 大师兄: 60 })
  if (cloudSave?.active) cloudSave.restoreNow()
  saveAll()
  expect([Game.state, page.question(), heroes(phone)]).toEqual(['title', undefined, { 大师兄: 60 }])

  // Nobody asked for a late comparison: it has to explain itself.
  play()
  cloud.texts.阿岚 = pack(cloud.now, { 大师兄: 70 })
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
  expect([page.shell.calls, heroes(cloud.texts.阿岚)]).toEqual([['download', 'upload', 'upload'], { 大师兄: 51 }])

  // One that ends after a night says nothing about what was played elsewhere meanwhile.
  page.shell.held = []
  page.play('大师兄', 52)
  const [late] = page.shell.held
  page.shell.held = null
  page.putAway()
  page.takeUp()
  late?.()
  expect(page.shell.calls.splice(0).slice(3)).toEqual(['upload', 'download'])

  // The same is true of a comparison, even if its answer comes before the phone knows that it is awake.
  page.shell.held = []
  page.putAway()
  page.takeUp()
  const [stale] = page.shell.held
  page.shell.held = null
  page.putAway()
  stale?.()
  expect(page.shell.calls.splice(0)).toEqual(['download', 'download'])

  // One that was due when the phone fell asleep would wake up before the player does.
  page.save('大师兄', 53)
  page.putAway()
  cloud.texts.阿岚 = pack(cloud.now, { 大师兄: 60 })
  page.wait(10000)
  expect([page.shell.calls, heroes(phone)]).toEqual([['download'], { 大师兄: 60 }])
})

test('a phone in a pocket sends nothing over what it has just taken in', async () => {
  const cloud = newCloud()
  const page = await open(newPhone(cloud))
  page.press('登录 TapTap')
  page.save('大师兄', 50)
  page.putAway()
  cloud.texts.阿岚 = pack(cloud.now, { 大师兄: 60 })
  page.wait(10000)
  // Somebody plays on elsewhere.
  cloud.texts.阿岚 = pack(cloud.now, { 大师兄: 61 })
  page.wait(60000)
  expect([page.shell.calls, heroes(cloud.texts.阿岚)]).toEqual([['download', 'download'], { 大师兄: 61 }])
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

test('a cloud that this version cannot read stays as it is, and the player hears of it once', async () => {
  const cloud = newCloud()
  for (const [text, complaint] of [
    ['{broken', '云端存档解析失败'],
    [pack(cloud.now + 1e9, { 大师兄: 50 }).replace('"v":4', '"v":5'), '云端存档版本不符，未导入'],
  ] as const) {
    cloud.texts.阿岚 = text
    const page = await open(newPhone(cloud))
    page.press('登录 TapTap')
    page.play('新人', 1)
    page.wait(60000)
    expect([page.told.slice(1), cloud.texts.阿岚]).toEqual([[complaint], text])
  }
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
    CONFLICT,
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

  // The weekend: everything is everywhere.
  home.takeUp()
  expect([heroes(mine), heroes(other), kept()]).toEqual(Array(3).fill({ 大师兄: 55, 小师妹: 20, 新人: 2 }))
})
