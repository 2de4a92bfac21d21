/*
 * Checks what becomes of single slots when phone and cloud differ: deleted games, games replaced
 * while they are open, games of another version and games without room. Levels stand for progress,
 * so heroes() shows at a glance which copy has won on either side. Several tests edit the packed
 * text to imitate other versions; it has to keep the exact spelling that replace looks for, or the
 * edit does nothing.
 */
import { afterEach, expect, test } from 'vitest'
import { closeGames } from '../harness'
import { heroes, newCloud, newPhone, OLDER, open, openMember, pack } from './phones'

afterEach(closeGames)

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
  // The game is deleted without network and the page closed right after, so the deletion has to
  // outlast the page and reach the cloud at the next start. Otherwise the cloud would bring the
  // game back.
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
    // The game is written by an open save and also when the page goes away. Neither may put the
    // old game back into a slot that has been replaced meanwhile.
    page.window.dispatchEvent(new Event('pagehide'))
  }
  page.play('大师兄', 50)

  play()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 })
  // The player asks for this himself, so he lands on the title screen without any explanation,
  // unlike in the second half.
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

test('a cloud that this version cannot judge stays as it is, and the player hears of it once', async () => {
  const cloud = newCloud()
  // This pack is stamped 1e9 ms earlier, and one below as much later: a version that does not fit
  // is refused whichever side is newer. As replace with a plain string changes only the first
  // match, one of the two games keeps version 4.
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
    // One complaint is expected after the first message, however much is played, and the cloud has
    // to keep its text to the letter.
    expect([page.told.slice(1), cloud.texts.阿岚]).toEqual([[complaint], text])
  }
})

test('games of a newer version stay in the cloud, and those beside them come in if the player wants them', async () => {
  const cloud = newCloud()
  // The edit concerns slot 1 alone, so 小师妹 is from a newer version while 大师兄 can still be read.
  const text = pack(cloud, { 大师兄: 50, 小师妹: 20 }).replace('"slot":1,"v":4', '"slot":1,"v":5')
  cloud.texts.阿岚 = text
  const phone = newPhone(cloud)
  const page = await open(phone)
  page.act('login')
  expect(heroes(phone)).toEqual({})
  page.act('restoreNow')
  // The restored game is played on and kept on the phone, but not sent: an upload would wipe the
  // game that could not come in.
  for (const lv of [51, 52, 53]) page.play('大师兄', lv)
  expect([heroes(phone), cloud.texts.阿岚]).toEqual([{ 大师兄: 53 }, text])
})

test('a visit to a friend whose games come from an older version costs neither of them a game', async () => {
  const { cloud, phone, page } = await openMember()
  page.play('大师兄', 50)
  cloud.now += 60000
  // Without the field played, the friend's cloud tells only how new its games are and not how long
  // anybody has played.
  cloud.texts.朋友 = pack(cloud, { 朋友: 10 }).replace('played', 'unknown')
  phone.player = '朋友'
  page.act('login')
  // Each login swaps the games of one player for those of the other. Neither cloud may receive
  // what the other player left on the phone.
  expect([heroes(phone), heroes(cloud.texts.阿岚)]).toEqual([{ 朋友: 10 }, { 大师兄: 50 }])
  phone.player = '阿岚'
  page.act('login')
  expect([heroes(phone), heroes(cloud.texts.朋友)]).toEqual([{ 大师兄: 50 }, { 朋友: 10 }])
})

test('a full phone whose games the player sends by hand is kept equal, even if nobody tells how that ended', async () => {
  const cloud = newCloud()
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 50, 小师妹: 20 })
  const phone = newPhone(cloud)
  const page = await open(phone)
  cloud.now++
  page.save('大师兄', 1)
  // From here on 小师妹 finds no room, and only 大师兄 replaces what is in his slot.
  phone.isFull = true
  page.act('login')
  expect(heroes(phone)).toEqual({ 大师兄: 50 })
  const { tell } = page.shell
  page.shell.tell = () => {}
  // Sending by hand gives up the game that found no room. This has to be remembered though the end
  // is never told: the wait of 121 seconds outlasts the page's patience, and level 51 then goes up
  // by itself.
  page.act('uploadNow')
  page.shell.tell = tell
  page.wait(121000)
  page.play('大师兄', 51)
  expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 51 })
})

test('a game that stays for want of room for a newer one is given up only if the player says so', async () => {
  const { cloud, phone, page } = await openMember()
  page.play('大师兄', 50)
  phone.isFull = true
  // The long diary makes the newer game too big for the full phone, so level 50 stays in the slot.
  cloud.texts.阿岚 = pack(cloud, { 大师兄: 60 }).replace('"px"', `"diary":"${'…'.repeat(2000)}","px"`)
  page.putAway()
  page.takeUp()
  for (const lv of [51, 52, 53]) page.play('大师兄', lv)
  phone.isFull = false
  // There is room again, but three more levels have been played on the old game. Neither side may
  // now win by itself, so a question stands and both keep what they have.
  page.wait(60000)
  expect([page.question(), heroes(phone), heroes(cloud.texts.阿岚)]).toEqual([OLDER, { 大师兄: 53 }, { 大师兄: 60 }])
})

test('nobody has to leave a game because another one was played elsewhere', async () => {
  const { cloud, page } = await openMember()
  const { Game, World } = page.YT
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
  // The game in slot 1 was played on another phone while slot 0 is open here. Its level 11 comes
  // in beside the running game, which goes on undisturbed.
  page.takeUp()
  expect([Game.state, page.question(), page.YT.Save?.getMeta(1)?.level]).toEqual(['world', undefined, 11])
})

test('after an update, games that are newer than those of the cloud go up', async () => {
  const { cloud, phone, page } = await openMember()
  page.play('大师兄', 51)
  page.close()
  // The phone forgets what it had agreed on with the cloud, and the cloud's text carries no
  // playing time. Only the dates are left to go by: the cloud is 1e6 ms behind, so the phone's
  // games go up.
  phone.stored.delete('lxy_cloud_played')
  cloud.texts.阿岚 = pack({ ...cloud, now: cloud.now - 1e6 }, { 大师兄: 50 }).replace('played', 'unknown')
  await open(phone)
  expect(heroes(cloud.texts.阿岚)).toEqual({ 大师兄: 51 })
})
