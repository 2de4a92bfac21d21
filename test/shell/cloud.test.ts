/*
 * Follows whole evenings of play across phones and checks who wins, when the player is asked and
 * what each answer does. A test lets one side go on while the other is offline, asleep or busy,
 * then brings them together and compares the games on both. The line between giving way and asking
 * is the unsent play: a short look at the game is replaced silently, while more brings up a
 * question, with OLDER or AHEAD as its text. Until it is answered, neither side may lose anything.
 */
import { afterEach, expect, test } from 'vitest'
import { E } from '../../src/rules'
import { closeGames } from '../harness'
import { AHEAD, heroes, newCloud, newPhone, OLDER, open, openMember, pack } from './phones'

afterEach(closeGames)

/** A phone whose player is asked, since the cloud has other games than those he has played without network. */
async function openAsked() {
  const cloud = newCloud()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 50 })
  const phone = newPhone(cloud, { isOnline: false })
  const page = await open(phone)
  // Three rounds are enough to count as real play; fewer could give way to the cloud without a
  // question.
  for (const lv of [1, 2, 3]) page.play('新人', lv)
  phone.isOnline = true
  page.wait(60000)
  return { cloud, phone, page }
}

test('what is played on a new phone wipes no cloud', async () => {
  const cloud = newCloud()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 50 })
  const phone = newPhone(cloud, { isOnline: false })
  let page = await open(phone)
  page.press('开始新的旅程')
  // Without network there is nothing to compare with, so the new game is not held up.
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
  // The dismissed question comes back once more has been played, and the cloud is still untouched.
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
  // Sending by hand is an answer in itself: it replaces the cloud without a question and ends the
  // peace, so level 5 goes up by itself afterwards.
  page.act('uploadNow')
  page.play('新人', 5)
  expect([page.question(), heroes(cloud.texts.阿岚)]).toEqual([undefined, { 新人: 5 }])
})

test('an evening without network, or without login, is replaced only if the player says so', async () => {
  // The first round is online but logged out, the second logged in but offline. Both have to end
  // in the same question.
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
    // Restoring takes in 大师兄 at level 60 but leaves 新人 alone, as the cloud has no such game. The
    // upload that follows then holds both.
    expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 60, 新人: 1 })
  }
})

test('a question that goes away while the network is gone holds nobody up', async () => {
  const { phone, page } = await openAsked()
  expect([page.question(), page.YT.UI?.isAsking()]).toEqual([OLDER, true])
  phone.isOnline = false
  page.putAway()
  page.takeUp()
  // The two have to end together. If isAsking stayed true with no question to be seen, the game
  // would go on waiting for an answer that nobody can give.
  expect([page.question(), page.YT.UI?.isAsking()]).toEqual([undefined, false])
})

test('whoever sets the clock back still sees what is played elsewhere', async () => {
  const cloud = newCloud()
  const day = 86400000
  const phone = newPhone(cloud, { lag: -day })
  const page = await open(phone)
  page.act('login')
  page.play('大师兄', 50)
  // This turns the phone's clock back by a day, so its newer saves carry older dates than before.
  // Level 51 is only a short look and gives way to 60.
  phone.lag = 0
  cloud.texts.阿岚 = pack({ ...cloud, now: cloud.now + day + 1 }, { 大师兄: 60 })
  page.play('大师兄', 51)
  expect([heroes(phone), heroes(cloud.texts.阿岚)]).toEqual([{ 大师兄: 60 }, { 大师兄: 60 }])
})

test('nobody is thrown out of a battle, during which what was played before goes up', async () => {
  const { cloud, phone, page } = await openMember()
  const { Game } = page.YT
  page.play('大师兄', 49)
  page.wait(120000)
  page.save('大师兄', 50)
  Game.continueFrom(0)
  Game.startBattle([E.monsterRef('paopao')])
  // The save made just before the battle goes up during it: only taking in games has to wait for
  // the end, not sending them.
  page.wait(10000)
  expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 50 })
  page.putAway()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 })
  page.takeUp()
  page.wait(100000)
  // The cloud has level 60 by now, but even after 100 seconds the battle goes on with the old
  // game.
  expect([Game.state, heroes(phone)]).toEqual(['battle', { 大师兄: 50 }])
  // What was won in it is newer than the cloud, and yet no reason for a question.
  if (Game.player) Game.player.lv++
  Game.endBattle({ result: 'flee' } as never)
  // The replacement follows the battle only after a pending promise has run, so the state cannot
  // be checked right after endBattle.
  await null
  expect([Game.state, heroes(phone), page.question()]).toEqual([
    'title',
    { 大师兄: 60 },
    expect.stringContaining('已在别处更新'),
  ])
})

test('who says no and then restores by hand after all is kept equal again', async () => {
  const { cloud, page } = await openAsked()
  page.press('取消')
  // After the refusal nothing goes up by itself. Restoring by hand, with its own confirmation,
  // ends that, and level 51 is sent again without asking.
  page.act('restoreNow')
  page.press('恢复')
  page.play('大师兄', 51)
  expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 51 })
})

test('an hour in which nobody plays is no reason for a question', async () => {
  const { cloud, phone, page } = await openMember()
  const { Game } = page.YT
  page.play('大师兄', 50)
  phone.isOnline = false
  page.wait(3600000)
  Game.continueFrom(0)
  // Saving 120 times at 30 seconds makes an hour in which the game stands open and nothing
  // changes. If that counted as play, the single level gained afterwards would lead to a question
  // instead of giving way to level 60.
  for (let i = 0; i < 120; i++) {
    page.wait(30000)
    Game.saveGame(true)
  }
  if (Game.player) Game.player.lv++
  Game.saveGame(true)
  expect(heroes(phone)).toEqual({ 大师兄: 51 })
  // One millisecond more makes the cloud's copy newer than the last save here.
  cloud.now++
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 })
  phone.isOnline = true
  page.wait(60000)
  expect(heroes(phone)).toEqual({ 大师兄: 60 })
})
