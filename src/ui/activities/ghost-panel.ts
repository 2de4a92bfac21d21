/*
 * Shows one of four states of a ghost hunt: finished and waiting for its pay, under way, still
 * locked, or free to be taken. The deeds themselves are done through `UI`, and the panel is then
 * opened again to show the outcome, except after a paid claim, which closes it.
 */
import { Daily } from '../../activities'
import { DATA } from '../../data'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import type { PlayerRecord } from '../../rules/records'
import { button, h, heading } from '../parts/elements'
import { giveUp } from '../parts/give-up'
import { livingPortrait } from '../parts/portrait'
import { UI } from '../ui'
import { abandonGhostText } from './questions'
import { goThere, lamps, openTask, PICTURE, words } from './task'

/** Sends the hero after ghost kings, and pays him. */
export function openGhost(): void {
  const { player } = YT.Game
  if (!player) return
  openTask(
    '除祟',
    livingPortrait(DATA.monster(Daily.GHOST_KING).art, PICTURE),
    [heading('除祟令 · 钟馗'), words('三界恶鬼作乱，降服鬼王者可获银两、经验与宝物。')],
    stateOf(player),
  )
}

/**
 * The order of the tests matters. A finished hunt is also a present one, so `done` is asked first;
 * the lock and the daily quota concern only a hero without a hunt.
 */
function stateOf(player: PlayerRecord): (Node | null)[] {
  const { ghost } = player
  if (ghost?.done) return [words('鬼王已伏诛！领取你的赏金吧。'), button('btn primary big', '领取赏金', claim)]
  if (ghost) {
    const abandon = () => {
      UI.abandonGhost()
      UI.openGhost()
    }
    return [
      words(`目标：前往「${Maps.nameOf(ghost.map)}」降服鬼王。`),
      h('div', { class: 'btn-row' }, [
        goThere(ghost.map),
        giveUp('放弃除祟', () => abandonGhostText(player, '在钟馗处'), abandon),
      ]),
    ]
  }
  if (!UI.ghostUnlocked(player)) {
    const place = Maps.nameOf(Daily.ghostGiverMap())
    const need = `需先前往「${place}」见过钟馗，且等级达到 ${UI.ghostNeedLv()} 级（当前 ${player.lv} 级）。`
    return [words(`尚未解锁：${need}`), button('btn big', '知道了', () => UI.closePanel(), '')]
  }
  const left = UI.ghostQuotaLeft(player)
  // The used-up button looks disabled but keeps `accept` as its handler, so a press still gets an
  // answer from `acceptGhost`.
  return [
    words(`今日剩余接取次数：${left}/${Daily.GHOST_DAILY}`),
    lamps(left, Daily.GHOST_DAILY),
    left > 0
      ? button('btn primary big', '领取除祟任务', accept)
      : button('btn primary big disabled', '今日次数已用完', accept),
  ]
}

/** The autopilot may have accepted a hunt since the panel was opened. That one goes on. */
function accept(): void {
  // `||` stops at a hunt that is already there, so no second one is asked for. If accepting fails,
  // the panel isn't drawn again.
  if (YT.Game.player?.ghost || UI.acceptGhost()) UI.openGhost()
}

function claim(): void {
  // When nothing was paid, the panel is drawn anew from the present record.
  if (UI.claimGhost()) UI.closePanel()
  else UI.openGhost()
}
