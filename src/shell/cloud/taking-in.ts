import { UI } from '../../ui'
import { Game } from '../game'
import { giveWay, isOvertaken } from '../rivals'
import { gamesOf, Save } from '../saves'
import { type Bundle, isStrange, missingSlots } from './bundles'
import { agree } from './memory'
import { cloud } from './state'
import { tellOnce } from './talk'

/** Writes the games of a bundle over those of this phone, or only some of them. */
export function takeIn(bundle: Bundle, { isAsked, slots }: { isAsked: boolean; slots?: number[] }): void {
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
  const missing = missingSlots(bundle).filter(isWanted)
  // News that have been replaced must not go up: they could replace what another phone plays just now.
  agree(bundle.newest, taken < Save.count(), missing)
  if (missing.length > 0 || isStrange(bundle)) cloud.standing = 'unseen'
  if (missing.length > 0) tell(`本机空间不足，还有 ${missing.length} 个云端存档未能写入`)
}

/** Nobody plays on in a game whose slot now holds another one. */
function leaveReplacedGame(isAsked: boolean): void {
  if (!isAsked) giveWay()
  else if (isOvertaken()) {
    Game.toTitle()
    UI.openSlots()
  }
}
