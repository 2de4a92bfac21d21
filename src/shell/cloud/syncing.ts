import { on } from '../../core'
import { UI } from '../../ui'
import { Game } from '../game'
import { type Bundle, isStrange, resolve, unpack } from './bundles'
import { decide } from './decision'
import { begin, isLongAgo, isUnderWay, outlast } from './exchange'
import { changeLogin, isLoggedIn, releaseEntry } from './login'
import { agree, disagree, hasNews, noteSync, recall, standing } from './memory'
import { askToRestore, forgetTalk, isAsking, tellOnce, warn } from './notes'
import { type CloudEvent, friendly } from './plugin'
import { takeIn, upload } from './transfers'

const OLDER = '云端存档比本地旧，覆盖会丢失较新进度。确认仍要恢复？'
const AHEAD = '云端存档较新，但本机也有未同步的进度，恢复会将其覆盖。确认恢复？'

/** When the last look at the cloud began. */
let looked = 0
/** What the player doesn't want here. Until he says more, both sides stay as they are. */
let refused: Bundle | undefined

/** Sends what the cloud doesn't have, unless another phone may have changed it meanwhile. */
export function keepUp(): void {
  if (!isFree()) return
  // During a battle nothing could come in.
  if (standing() === 'unseen' ? !Game.battle : hasNews() && isLongAgo(looked)) look()
  else if (standing() === 'agreed' && hasNews()) upload()
}

/** Whoever comes back to a phone goes on with what he has played elsewhere. */
export function comeBack(): void {
  if (!isLongAgo(looked)) return
  forgetTalk()
  if (isFree()) look()
}

function isFree(): boolean {
  return isLoggedIn() && !refused && !isAsking() && !isUnderWay()
}

/** Looks at what the cloud holds. Until that has succeeded it is tried again every minute. */
function look(): void {
  disagree('unseen')
  looked = Date.now()
  if (isLoggedIn() && !outlast(look)) begin({ operation: 'download', isAsked: false, answer: seen })
}

on('cloud:silent', look)
on('cloud:login', () => {
  refused = undefined
  forgetTalk()
  look()
})
// What the battle's end brings comes first.
on('battle:left', () => queueMicrotask(() => standing() === 'unseen' && keepUp()))

function seen({ ok, msg, found, blob }: CloudEvent): void {
  const bundle = unpack(blob)
  if (!ok) warn(`自动比对失败：${msg ?? ''}`)
  else if (!found) agree(null)
  else if (bundle && !isStrange(bundle)) follow(bundle)
  else {
    disagree('apart')
    tellOnce(bundle ? '云端存档版本不符，未导入' : '云端存档解析失败')
  }
  goOn()
  // The login has run out. Whoever waited is in his game by now, or he would be sent to the login at once.
  if (!ok && String(msg).includes('300001')) {
    changeLogin(false)
    UI.toast(friendly(msg))
  }
}

export function uploadNow(): void {
  if (isBusy()) return
  upload(true, refused)
  refused = undefined
}

export function restoreNow(): void {
  if (!isBusy()) begin({ operation: 'download', isAsked: true, answer: restored })
}

/** Whether the player has to wait, which he is told. */
function isBusy(): boolean {
  const mustWait = isUnderWay()
  if (mustWait) UI.toast('同步进行中，稍候')
  return mustWait
}

function restored({ ok, msg, found, blob }: CloudEvent): void {
  const bundle = unpack(blob)
  if (!ok) UI.toast(`恢复失败：${friendly(msg)}`)
  else if (!found) UI.toast('云端暂无存档')
  else if (!bundle) UI.toast('云端存档解析失败')
  else follow(bundle, true)
}

/** Brings both sides together. Whoever asks for the games of the cloud sends nothing by that. */
function follow(bundle: Bundle, isAsked = false): void {
  refused = undefined
  const phone = recall(bundle)
  const way = decide(phone, bundle)
  if (way === 'up') {
    // An older version doesn't say what it has sent. It can't be games that are newer.
    const isBehind = !bundle.played && bundle.newest < phone.newest
    agree(isBehind ? { ...bundle, played: {} } : bundle)
    if (!hasNews()) noteSync()
  } else disagree('unseen')
  // Nobody is thrown out of a battle, or asked in it: its end looks anew.
  if (Game.battle) return
  if (way === 'in') takeIn(bundle, isAsked)
  else if (way === 'rest') takeIn(bundle, isAsked, phone.missing)
  else if (way === 'ask' || (isAsked && hasNews())) ask(bundle)
  else if (isAsked) UI.toast('本地与云端进度一致，无需恢复')
}

/** Asks which side shall be the right one. Without an answer, the player is asked anew. */
function ask(bundle: Bundle): void {
  const isOlder = resolve(recall(bundle).newest, bundle.newest) === 'upload'
  const take = () => {
    if (!Game.battle) takeIn(bundle, true)
    goOn()
  }
  const leave = () => {
    // Who only wanted to see older games goes on as before.
    if (standing() !== 'agreed') {
      refused = bundle
      UI.toast('云端存档未改动，可在「☁ 云存档」上传')
    }
    goOn()
  }
  askToRestore(isOlder ? OLDER : AHEAD, take, leave)
}

/** What this phone has is sent, and whoever has waited for the cloud plays. */
function goOn(): void {
  if (isAsking()) return
  if (standing() === 'agreed') keepUp()
  releaseEntry()
}
