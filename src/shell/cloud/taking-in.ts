import { UI } from '../../ui'
import { Game } from '../game'
import { giveWay, isOvertaken } from '../rivals'
import { gamesOf, Save } from '../saves'
import { type Bundle, missingSlots } from './bundles'
import { cloud } from './state'
import { forget, rememberRest } from './unseen'

interface Taking {
  isAsked: boolean
  /** Only these, in place of all. */
  slots?: number[]
}

/** Writes the games of a bundle over those of this phone. */
export function takeIn(bundle: Bundle, { isAsked, slots }: Taking): void {
  const tell = isAsked ? UI.toast : tellOnce
  const games = gamesOf(bundle)
  if (games.length === 0) {
    tell('云端存档版本不符，未导入')
    return
  }
  const isWanted = (slot: number) => slots?.includes(slot) ?? true
  const taken = Save.importAll({ ...bundle, slots: games.filter(({ slot }) => isWanted(slot)) })
  if (taken > 0) {
    UI.toast(`已从云端恢复 ${taken} 个存档`)
    leaveReplacedGame(isAsked)
    UI.updateHUD()
    UI.refreshTitle()
  }
  const rest = missingSlots(bundle).filter(isWanted)
  if (rest.length === 0) {
    agree()
    markEqual()
    // What was saved here before has been replaced. Sent up later, it could replace what another phone plays just now.
    if (taken === Save.count()) cloud.sent = cloud.saves
  } else {
    cloud.isCompared = false
    rememberRest(bundle.newest, rest)
    tell(`本机空间不足，还有 ${rest.length} 个云端存档未能写入`)
  }
}

/** Nobody plays on in a game whose slot now holds another one. */
function leaveReplacedGame(isAsked: boolean): void {
  if (!isOvertaken()) return
  if (isAsked) {
    Game.toTitle()
    UI.openSlots()
  } else giveWay()
}

/** From now on this phone may replace what the cloud holds: it has that, or the player wants it so. */
export function agree(): void {
  cloud.isCompared = true
  forget()
}

export function markEqual(): void {
  cloud.lastSync = Save.timeText(Date.now())
}

/** What the player has heard about tries that he didn't ask for: they come again every minute. */
const heard = new Set<string>()

export function tellOnce(text: string): void {
  if (!heard.has(text)) UI.toast(text)
  heard.add(text)
}

let question: HTMLElement | null = null

/** An older bundle replaces newer games only if the player says so. */
export function askToTakeIn(bundle: Bundle, onDone?: () => void, onNo?: () => void): void {
  const take = () => {
    takeIn(bundle, { isAsked: true })
    onDone?.()
  }
  question = UI.confirm('云端存档比本地旧，覆盖会丢失较新进度。确认仍要恢复？', take, '恢复', { onNo })
}

export function isAsking(): boolean {
  return question?.isConnected ?? false
}

/** Takes back what was asked about an earlier state of the cloud. What was told may be told again. */
export function dropTalk(): void {
  question?.remove()
  heard.clear()
}
