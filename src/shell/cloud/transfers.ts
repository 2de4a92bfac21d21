import { UI } from '../../ui'
import { Game } from '../game'
import { giveWay, isOvertaken } from '../rivals'
import { Save, VER } from '../saves'
import { absent, allGames, type Bundle, gamesIn } from './bundles'
import type { Label } from './decision'
import { begin } from './exchange'
import { adopt, agree, disagree, label, noteSync } from './memory'
import { showNote, tellOnce, warn } from './notes'
import { type CloudEvent, friendly } from './plugin'

/** Sends all games to the cloud, over whatever it holds, and over what the player has refused. */
export function upload(isAsked = false, refused?: Label): void {
  const games = allGames()
  if (!games) return
  const { count, newest } = games
  if (count === 0) {
    if (isAsked) UI.toast('本地还没有存档')
    return
  }
  const sent = label(newest, refused)
  const answer = ({ ok, msg }: CloudEvent) => {
    showNote(ok ? '☁ 存档已同步至云端' : '☁ 云端同步失败')
    if (isAsked) UI.toast(ok ? '已上传到云端' : `上传失败：${friendly(msg)}`)
    else if (!ok) warn(`自动上传失败：${msg ?? ''}`)
    if (!ok) return
    agree(sent)
    noteSync()
  }
  showNote('☁ 存档上传中…')
  const extra = JSON.stringify({ newest, count })
  begin({ operation: 'upload', isAsked, answer }, { blob: JSON.stringify({ ...games, ...sent }), extra })
}

/** Writes the games of a bundle over those of this phone, or only those of some slots. */
export function takeIn(bundle: Bundle, isAsked: boolean, slots?: number[]): void {
  const tell = isAsked ? UI.toast : tellOnce
  const games = gamesIn(bundle).filter(({ slot }) => slots?.includes(slot) ?? true)
  const readable = games.filter(({ v }) => v === VER)
  if (readable.length === 0) {
    disagree('apart')
    tell('云端存档版本不符，未导入')
    return
  }
  // A game that is the same there goes on as it is.
  Save.importAll({ ...bundle, slots: absent(readable) })
  adopt(bundle, games)
  const left = absent(readable).length
  const taken = readable.length - left
  if (taken > 0) {
    UI.toast(`已从云端恢复 ${taken} 个存档`)
    noteSync()
    leaveReplacedGame(isAsked)
    UI.updateHUD()
    UI.refreshTitle()
  }
  if (left > 0) tell(`本机空间不足，还有 ${left} 个云端存档未能写入`)
}

/** Nobody plays on in a game whose slot now holds another one. */
function leaveReplacedGame(isAsked: boolean): void {
  if (!isAsked) giveWay()
  else if (isOvertaken()) {
    Game.toTitle()
    UI.openSlots()
  }
}
