import { round } from '../../core'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { BagEntry, PlayerRecord } from '../../rules/records'
import { slotName } from '../parts/labels'
import { UI } from '../ui'

declare module '../ui' {
  interface Remembered {
    /** Uids of the equipment that was told of. */
    _gainNotified: Set<string>
    /** What waits until the hero walks about: a better piece, and points to spend. */
    _pendingGain: (() => void) | null
    _pendingPoints: boolean
  }
}
UI._gainNotified = new Set()
UI._pendingGain = null
UI._pendingPoints = false

/** Scores that differ by less are equal. */
const SCORE_NOISE = 1e-9

/** Tells of a new piece that is better than the worn one, once. */
export function tellOfEquipment(piece: BagEntry): void {
  const hero = YT.Game.player
  const template = DATA.EQUIPS[piece.id]
  if (!hero || !template || !piece.uid || UI._gainNotified.has(piece.uid) || !E.canEquip(hero, piece)) return
  const score = E.equipScoreInst(piece)
  const isBetter = () => {
    const worn = hero.equip[template.slot]
    return score > (worn ? E.equipScore(worn, hero) : -1) + SCORE_NOISE
  }
  if (!isBetter()) return

  UI._gainNotified.add(piece.uid)
  const title = `获得更强的${slotName(template.slot)}`
  UI.sysMsg('gain', `${title}：${template.name}`)
  const desc = `${template.name}（评分 ${round(score)}）`
  const offer = () => UI.showGainBubble({ title, desc, onBtn: wearTheBest, onHold: hold })
  const hold = () => {
    // Meanwhile it may be put on or sold, or a better one worn.
    UI._pendingGain = () => hero.bag.includes(piece) && isBetter() && offer()
  }
  if (isFree()) offer()
  else hold()
}

/** Whether nothing else asks for a tap. */
function isFree(): boolean {
  return YT.Game.state === 'world' && !UI.isPanelOpen()
}

function wearTheBest(): void {
  const { player } = YT.Game
  if (!player) return
  const { changed, names } = E.equipBestAll(player)
  UI.toast(changed > 0 ? `一键装备：${names.join('、')}` : '背包暂无可换的更强装备')
  UI.updateHUD()
}

/** Tells of a new level, and offers to spend the points that came with it. */
export function tellOfLevel({ name, lv }: PlayerRecord): void {
  const hero = YT.Game.player
  if (!hero) return
  UI.sysMsg('level', `${name} 升到 ${lv} 级！`)
  if (!(hero.points > 0)) return
  holdPoints()
  flushNotices()
}

let isCapTold = false

/** Tells that there are no more levels, once. */
export function tellOfLevelCap(): void {
  if (isCapTold) return
  isCapTold = true
  UI.toast(`已达等级上限 Lv.${E.LV_CAP}（MAX）`)
}

function holdPoints(): void {
  UI._pendingPoints = true
}

/** Shows what had to wait: points first, then equipment the next time. */
export function flushNotices(): void {
  const hero = YT.Game.player
  if (!hero || !isFree()) return
  const hasPoints = UI._pendingPoints && hero.points > 0
  UI._pendingPoints = false
  if (hasPoints) {
    UI.showGainBubble({
      title: `升到 Lv.${hero.lv}！获得 ${hero.points} 属性点`,
      btnText: '去加点',
      onBtn: () => UI.openHeroCenter('attr'),
      // Equipment that waited meanwhile has its turn. The points stay marked on the hero's portrait.
      onHold: () => UI._pendingGain || holdPoints(),
    })
    return
  }
  const offer = UI._pendingGain
  UI._pendingGain = null
  offer?.()
}
