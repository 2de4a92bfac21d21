/*
 * Takes the game from the world into a battle and back. `startBattle` puts the battle into
 * `Game.battle`, which also bars a second one, and `endBattle` gets its result. A defeat leads to
 * town; any other result leads back to the map and is saved. Only a win is followed by a message
 * about gains and, where a quest's pet was not caught, by the reason.
 */
import type { Battle } from '../battle/battle'
import type { BattleResult } from '../battle/result'
import { fmt } from '../core'
import { DATA } from '../data'
import { YT } from '../namespace'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'
import type { MonsterRef } from '../rules/units'
import { UI } from '../ui'
import { World } from '../world'
import { Game } from './game'
import { wakeUpInTown } from './respawn'
import { leaveBattle, playMapMusic } from './steps'

/** Begins a battle behind the last picture of the world. Only one can run; a second request is dropped. */
export function startBattle(enemies: MonsterRef[], isBoss = false, isElite = false): void {
  const { player } = Game
  if (Game.battle || !player) return
  // The picture is taken while the world is still the current state, since the battle is given it
  // when it is built.
  const snap = World.takeSnap()
  Game.battle = new YT.Battle({ game: Game, enemies, isBoss, mapId: player.map, snap })
  Game.setState('battle')
  if (World.autoQuest || UI.autoFight) UI.setAutoFight(true)
  UI.updateHUD()
  World.warnOfNight()
  // A boss that is also elite gets the boss music.
  YT.music(YT.combatBgm(player.map, isBoss ? 'boss' : isElite ? 'elite' : 'normal'))
}

/** Leads from a finished battle back to the world. */
export function endBattle(result: BattleResult): void {
  // Read before `leaveBattle`, because the capture flags of this battle are needed after it.
  const { battle, player } = Game
  leaveBattle()
  if (!player) return
  if (battle && result.result === 'win') explainMissedCapture(battle, result, player)
  if (result.result === 'lose') {
    wakeUpInTown(player)
    // Nothing below runs after a defeat, neither the save nor the world's return.
    return
  }
  Game.setState('world')
  World.comeBack()
  playMapMusic(player.map)
  UI.updateHUD()
  Game.saveGame(true)
  // Without gains the empty string is filtered out, so no colon trails behind the title.
  if (result.result === 'win') UI.sysMsg('battle', ['战斗胜利', gains(result)].filter(Boolean).join('：'))
}

/** Says why auto-battle did not catch the pet that a quest asks for. */
function explainMissedCapture({ _capQid, _capFull }: Battle, { newPets }: BattleResult, player: PlayerRecord): void {
  const quest = _capQid ? DATA.quest(_capQid) : null
  const task = quest && player.quests[quest.id]
  // A missing `prog` counts as 0 and a missing `need` as 1. With 2 of 3 caught the player is still
  // told, but any new pet in this battle keeps it quiet.
  if (task?.state !== 'active' || (task.prog ?? 0) >= (quest?.need ?? 1) || newPets?.length) return
  const reason = _capFull
    ? '灵宠栏已满——请在灵宠面板放生后再试'
    : E.pickCaptureItem(player)
      ? '目标在收服之前就被打倒了'
      : '捕捉道具已用完'
  UI.toast(`本场未能收服：${reason}`)
}

/**
 * Amounts that are zero or missing drop out, so 50 experience and no money give a single part
 * without a comma.
 */
function gains({ exp, money, newPets, captureNames }: BattleResult): string {
  const parts = [
    exp && `经验 +${fmt(exp)}`,
    money && `银两 +${fmt(money)}`,
    newPets?.length && captureNames?.length && `收服 ${captureNames.join('、')}`,
  ]
  return parts.filter(Boolean).join('，')
}
