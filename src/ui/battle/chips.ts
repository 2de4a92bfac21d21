import { FXOpts } from '../../core'
import { YT } from '../../namespace'
import { button, write } from '../parts/elements'
import { UI } from '../ui'

declare module '../ui' {
  interface Remembered {
    /** How many times faster than real time a battle runs. */
    battleSpeed: number
  }
}
UI.battleSpeed = 1

const SPEEDS = [1, 1.5, 2, 3]

const speed = button('battle-chip reach', '', () => {
  // A speed that there isn't is followed by the first.
  UI.battleSpeed = SPEEDS[(SPEEDS.indexOf(UI.battleSpeed) + 1) % SPEEDS.length] ?? 1
  if (YT.Game.battle) YT.Game.battle.speed = UI.battleSpeed
  refreshChips()
})
speed.id = 'battle-speed'

const effects = button('battle-chip reach', '', switchEffects, 'click', () => ['effects', FXOpts.on('skillFx')])
effects.id = 'battle-fx'

function switchEffects(): void {
  const isOn = FXOpts.toggle('skillFx')
  refreshChips()
  UI.toast(isOn ? '技能特效已开启' : '技能特效已关闭（战斗更流畅，设置-画面特效可再开启）')
}

/** How fast the battle runs, and whether skills are decorated. */
export const chips = [speed, effects]

/** The switch of the effects is also changed in the settings. */
export function refreshChips(): void {
  const hasEffects = FXOpts.on('skillFx')
  write(speed, `速率 ${UI.battleSpeed}x`)
  write(effects, hasEffects ? '特效 开' : '特效 关')
  effects.classList.toggle('off', !hasEffects)
}
