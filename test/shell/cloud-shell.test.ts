/*
 * Plays through the cloud save of a phone whose shell answers late, wrongly or not at all. A cloud
 * is shared by phones, a page is the game running on one of them, and page.shell.calls lists what
 * was asked of the service. While page.shell.held is an array, the ends of calls gather in it
 * until a test releases them; with null, calls end by themselves. Time moves by page.wait, so
 * limits can be checked to the millisecond.
 */
import { afterEach, expect, test } from 'vitest'
import { closeGames } from '../harness'
import { heroes, newCloud, newPhone, OLDER, open, openMember, pack } from './phones'

afterEach(closeGames)

test('a game that is deleted while an upload runs goes from the cloud after it', async () => {
  const { cloud, page } = await openMember()
  page.save('小师妹', 10)
  page.save('大师兄', 50)
  page.shell.held = []
  page.wait(10000)
  // The upload under way was packed before this, so its end still puts the deleted game into the
  // cloud. The deletion needs an upload of its own, which comes within the next minute.
  page.YT.Save?.clear(0)
  const [end] = page.shell.held
  page.shell.held = null
  end?.()
  expect(heroes(cloud.texts.阿岚)).toEqual({ 小师妹: 10, 大师兄: 50 })
  page.wait(60000)
  expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 50 })
})

test('however often a game is saved, the service is spared', async () => {
  const { page } = await openMember()
  // Thirty saves, one a second, make three uploads. A save neither starts an upload at once nor
  // puts off the one that is due; if it did the latter, nothing would go up while somebody plays.
  for (let second = 0; second < 30; second++) {
    page.save('大师兄', 50 + second)
    page.wait(1000)
  }
  expect(page.shell.calls).toEqual(['download', 'upload', 'upload', 'upload'])
})

test('an upload whose end is never told is looked after, and stops nothing', async () => {
  const { cloud, page } = await openMember()
  for (const hasArrived of [true, false]) {
    page.shell.calls.length = 0
    page.shell.held = []
    page.play('大师兄', hasArrived ? 50 : 51)
    const [end] = page.shell.held
    page.shell.held = null
    const { tell } = page.shell
    // With tell silenced, end() still fills the cloud but the page does not hear of it. In the
    // second round end() is not called either, so nothing arrives.
    page.shell.tell = () => {}
    if (hasArrived) end?.()
    page.shell.tell = tell
    // After 110 seconds the page still waits for word, and by 121 seconds it has given up and
    // looks into the cloud. It sends again only if the upload is not there. Level 51 in the second
    // round tells the new upload from what the first round left.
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
  // With nobody to log in, starting a new game ends in a cancelled login and no game.
  begin()
  expect(page.told).toEqual(['请先登录 TapTap', '登录未完成：已取消'])
  phone.player = '阿岚'
  page.shell.held = []
  begin()
  // One millisecond before the limit the new game still waits. The answer then lets it begin at
  // once, but in slot 1, since the comparison has filled slot 0.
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
  // Here the answer is never released, so the panel opens by the limit alone: not at 19999 ms, but
  // at 20000.
  page.wait(19999)
  expect(UI?.isPanelOpen()).toBe(false)
  page.wait(1)
  expect(UI?.isPanelOpen()).toBe(true)
})

test('who goes another way after his login is not led back by what he wanted first', async () => {
  const { phone, page } = await openMember()
  const { Game, UI } = page.YT
  page.play('大师兄', 50)
  page.act('logout')
  page.shell.held = []
  page.press('继续游戏')
  expect([phone.account, UI?.isPanelOpen()]).toEqual(['阿岚', false])
  // The player starts a game directly while the panel he asked for still waits for the comparison.
  // When that answer comes, the older wish has to be dropped, or the panel would open over the
  // running game.
  Game.continueFrom(0)
  page.wait(1000)
  UI?.closePanel()
  page.shell.held[0]?.()
  expect([Game.state, UI?.isPanelOpen()]).toEqual(['world', false])
})

test('what is saved while an upload runs goes up after it', async () => {
  const cloud = newCloud()
  const phone = newPhone(cloud)
  const page = await open(phone)
  page.press('登录 TapTap')
  page.shell.held = []
  page.play('大师兄', 50)
  // Level 51 is saved while the upload with level 50 is held. It goes up only after that one has
  // ended, and the cloud is looked at once more before it does.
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
  // The first four calls were checked above, so slice(4) leaves the new ones, and splice(0)
  // empties the list for the next part. The late end does not count as agreement: a download comes
  // before the next upload.
  expect(page.shell.calls.splice(0).slice(4)).toEqual(['upload', 'download', 'upload'])

  // The same is true of a comparison, even if its answer comes before the phone knows that it is awake.
  page.shell.held = []
  page.putAway()
  page.takeUp()
  const [stale] = page.shell.held
  page.shell.held = null
  page.putAway()
  // The phone has been put away again since this comparison began, so its answer is out of date
  // and a second download has to follow.
  stale?.()
  page.wait(1000)
  expect(page.shell.calls.splice(0)).toEqual(['download', 'download'])

  // One that was due when the phone fell asleep would wake up before the player does.
  page.takeUp()
  // Only the calls from here on count. The save would be due for upload ten seconds later, but the
  // single call is a download, which brings level 60 in over the short play at level 53.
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
  // Level 62 is higher than the 61 in the cloud, yet it was played without knowing of that one, so
  // the player is asked and the cloud stays as it is.
  expect([page.question(), heroes(cloud.texts.阿岚)]).toEqual([OLDER, { 大师兄: 61 }])
})

test('whatever the shell does wrong, the next try is free', async () => {
  const page = await open(newPhone(newCloud()))
  const { cloudSave } = page.YT
  if (!cloudSave?.active) throw new Error('no cloud')
  page.press('登录 TapTap')
  page.play('大师兄', 50)
  // Three ways to fail: the plugin lacks the function, its promise is rejected, or it throws at
  // once. The error number is recognised with or without a word before it.
  const faults = [
    undefined,
    () => Promise.reject(new Error('code 400004')),
    () => {
      throw new Error('300002')
    },
  ]
  for (const fault of faults) {
    Object.assign(page.shell.plugin, { upload: fault, download: fault })
    // The two functions are called without their object, so they must not depend on this.
    for (const act of [cloudSave.uploadNow, cloudSave.restoreNow]) {
      act()
      // A real timer lets the rejected promise be dealt with before the next try. An attempt that
      // still counted as running would spoil the messages expected below.
      await new Promise((done) => setTimeout(done))
    }
  }
  expect(page.told.slice(-6)).toEqual(
    ['未知错误', '云端空间不足', '云服务暂不可用'].flatMap((reason) => [`上传失败：${reason}`, `恢复失败：${reason}`]),
  )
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
  // The friend logs in, but the page never hears of it and is closed. The next start has to notice
  // the change of player by itself: the phone seems to lack nothing of the friend's cloud, and
  // would otherwise send its own games over it.
  page.shell.tell = () => {}
  page.act('login')
  page.close()
  await open(phone)
  expect([heroes(phone), heroes(cloud.texts.朋友)]).toEqual([friends, friends])
})

test('whoever plays on while his login runs out is told so once, and can log in again', async () => {
  const { cloud, phone, page } = await openMember()
  page.play('大师兄', 50)
  phone.account = null
  page.told.length = 0
  // Nine games are played without a login, but the request to log in is told once. The login
  // afterwards sends the last of them, level 59.
  for (let lv = 51; lv < 60; lv++) page.play('大师兄', lv)
  expect([page.told, phone.account]).toEqual([['请先登录 TapTap'], null])
  page.press('登录 TapTap')
  expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 59 })
})

test('a service that takes back the login it has just given keeps nobody from playing', async () => {
  const { phone, page } = await openMember()
  const { Game } = page.YT
  page.play('大师兄', 50)
  page.act('logout')
  page.shell.held = []
  Game.continueFrom(0)
  // The login is gone by the time its comparison ends. The game has to start all the same, and the
  // third call is the last: nothing is tried again in a loop.
  phone.account = null
  page.shell.held[0]?.()
  expect([Game.state, page.shell.calls.length]).toEqual(['world', 3])
})
