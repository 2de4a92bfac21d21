import { UI } from '../../ui'
import { type Bundle, isStrange, missingSlots, unpack } from './bundles'
import { releaseEntry } from './entry'
import { begin } from './exchange'
import { agree, hasNews, recall } from './memory'
import { warn } from './notes'
import type { CloudEvent } from './plugin'
import { cloud, isLongAgo, MOMENT } from './state'
import { takeIn } from './taking-in'
import { AHEAD, afterBattle, askToRestore, isAsking, OLDER, tellOnce } from './talk'
import { upload } from './uploads'

/** Looks at what the cloud holds, and lets the newer side win. Until that has succeeded it is tried again every minute. */
export function compare(): void {
  // Whoever comes back to an old game may save it before the answer is there: what counts is how things stand now.
  const own = recall()
  cloud.standing = 'unseen'
  cloud.looked = Date.now()
  // What is still under way tells nothing about this cloud, and is only waited for.
  if (cloud.exchange) cloud.exchange.answer = compare
  if (cloud.exchange || !cloud.loggedIn || !own) return
  begin({ operation: 'download', isAsked: false, answer: (event) => afterBattle(() => compared(event, own)) })
}
cloud.compare = compare

type Own = NonNullable<ReturnType<typeof recall>>

function compared({ ok, msg, found, blob }: CloudEvent, own: Own): void {
  const bundle = found && unpack(blob)
  if (!ok) warn(`自动比对失败：${msg ?? ''}`)
  else if (!found) agree(0)
  else if (bundle) weigh(bundle, own)
  else tellOnce('云端存档解析失败')
  goOn()
}

/**
 * A cloud that this phone knows is replaced by its news. Any other one comes in if it is newer. The player decides if it
 * is older, or if more than a moment's play would be lost here.
 */
function weigh(bundle: Bundle, { newest, since, hasAgreed, sent, first = newest, missing = [] }: Own): void {
  const there = bundle.newest
  // A new game may have taken the place of one that is missing.
  const isAgreed = there === since && missing.every((slot) => missingSlots(bundle).includes(slot))
  // What was sent may have arrived without a word. Before both sides ever agreed, the newer one is right.
  const isOurs = there === sent || there === newest || (!hasAgreed && there < since)
  const isNews = there > newest && !isAgreed && !isOurs
  if (isNews && hasAgreed && newest - first > MOMENT) ask(AHEAD, bundle)
  else if (isNews) takeIn(bundle, { isAsked: false })
  else if (isStrange(bundle)) tellOnce('云端存档版本不符，未导入')
  else if (isAgreed && missing.length > 0) takeIn(bundle, { isAsked: false, slots: missing })
  else if (isAgreed || isOurs) agree(there, isAgreed)
  else ask(OLDER, bundle)
}

/** Until the player has decided, both sides stay as they are. */
function ask(text: string, bundle: Bundle): void {
  const take = () => {
    takeIn(bundle, { isAsked: true })
    goOn()
  }
  const leave = () => {
    cloud.standing = 'apart'
    UI.toast('云端存档未改动，可在「☁ 云存档」上传')
    goOn()
  }
  askToRestore(text, take, leave)
}

/** What this phone has is sent, as far as it may be, and whoever has waited for the comparison plays. */
function goOn(): void {
  if (cloud.standing === 'settled' && hasNews() && !isLongAgo(cloud.looked)) upload()
  if (!isAsking()) releaseEntry()
}
