import { allGames, type Bundle, missingSlots, resolve, unpack } from './bundles'
import { releaseEntry } from './entry'
import { begin } from './exchange'
import { warn } from './notes'
import type { CloudEvent } from './plugin'
import { cloud } from './state'
import { agree, askToTakeIn, dropTalk, isAsking, markEqual, takeIn, tellOnce } from './taking-in'
import { remember } from './unseen'
import { upload } from './uploads'

/** The cloud may hold anything now. What is still under way tells nothing about it, and is only waited for. */
export function compareAnew(): void {
  cloud.isCompared = false
  if (cloud.exchange) cloud.exchange.answer = compare
  dropTalk()
  compare()
}

/** Looks at what the cloud holds, and lets the newer side win. Until that has succeeded it is tried again every minute. */
export function compare(): void {
  const games = allGames()
  if (!games) return
  // The time is taken now, even if an upload has to end first.
  remember(games.newest)
  if (!cloud.exchange && !isAsking()) begin({ operation: 'download', isAsked: false, answer: compared })
}

function compared({ ok, msg, found, blob }: CloudEvent): void {
  if (!ok) warn(`自动比对失败：${msg ?? ''}`)
  else if (found) weigh(unpack(blob))
  else replaceCloud()
  if (!isAsking()) releaseEntry()
}

function weigh(bundle: Bundle | null): void {
  const games = allGames()
  if (!games) return
  if (!bundle) {
    tellOnce('云端存档解析失败')
    return
  }
  const { since, rest } = remember(games.newest)
  const newer = resolve(games.newest, bundle.newest)
  if (rest?.newest === bundle.newest && areMissing(bundle, rest.slots)) takeInRest(bundle, rest.slots)
  else if (newer === 'download') takeIn(bundle, { isAsked: false })
  else if (newer === 'upload' && since < bundle.newest) askToTakeIn(bundle, releaseEntry, keepOwn)
  else if (newer === 'upload') replaceCloud()
  else {
    agree()
    markEqual()
  }
}

/** Whether all these places are still free. If a new game stands in one, the player has to decide. */
function areMissing(bundle: Bundle, slots: number[]): boolean {
  const missing = missingSlots(bundle)
  return slots.every((slot) => missing.includes(slot))
}

/** Goes on with a bundle that a full device took in only in part. What has been played since stays. */
function takeInRest(bundle: Bundle, slots: number[]): void {
  takeIn(bundle, { isAsked: false, slots })
  if (cloud.isCompared && resolve(allGames()?.newest, bundle.newest) === 'upload') replaceCloud()
}

/** The player has played before the cloud could be looked at, and wants to go on with that. */
function keepOwn(): void {
  replaceCloud()
  releaseEntry()
}

/** The games of this phone are the newer ones. If the upload fails, they still have to go. */
function replaceCloud(): void {
  agree()
  cloud.sent = -1
  upload()
}
