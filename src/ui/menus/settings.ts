/*
 * Offers three lists of settings, each built by openList, which asks for the entries again after a
 * tap. The values are therefore read inside the callbacks, so that a label shows the new state at
 * once. Nothing is stored here: FXOpts, RenderOpts and the sound entries keep it.
 */
import { FXOpts, RenderOpts } from '../../core'
import { UI } from '../ui'
import { backEntry, entry, openList, toggle } from './list'
import { soundEntries } from './sound'

/** What can be set before a game. */
export function openTitleSettings(): void {
  openList('设置', () => [
    ...soundEntries(),
    entry('画面特效', () => UI.openFxOpts(() => UI.openTitleSettings())),
    entry('操作帮助', () => UI.openHelp()),
  ])
}

export function openPerfOpts(back?: () => void): void {
  openList('性能设置', () => {
    const cap = RenderOpts.fpsCap
    // Goes round from 60 to 120, to 0, which stands for no limit, and back to 60. Any other cap,
    // such as 30, is followed by 60.
    const next = cap === 60 ? 120 : cap === 120 ? 0 : 60
    const text = `帧率上限：${cap === 0 ? '不限' : `${cap} fps`}`
    return [entry(text, () => RenderOpts.setFpsCap(next)), backEntry(back)]
  })
}

// biome-ignore format: a table
const EFFECTS = {
  skillFx:      '技能特效',
  ambient:      '环境粒子',
  water:        '水面动效',
  cloud:        '云影与云层',
  mist:         '地面薄雾',
  shafts:       '天光柱',
  nightLamp:    '夜间灯光',
  portal:       '传送阵光效',
  bossFx:       'BOSS 光效',
  objShadow:    '物件阴影',
  groundShadow: '角色阴影',
  vignette:     '暗角与色调',
  skyfar:       '远景山景',
  uiAnim:       '界面动效',
}

const EFFECT_NOTES = [
  '提示：关闭后立即生效。低配机或战斗卡顿时可先关「技能特效」，再试环境粒子/水面/夜间灯光。',
  '关闭「技能特效」只省战斗光效：伤害数字、招式名与战斗结果照常显示。',
]

/**
 * The keys of EFFECTS are the ones FXOpts knows, and their order is the order of the switches.
 * FXOpts.toggle gets only the key, so the new state that the switch hands over goes unused.
 */
export function openFxOpts(back?: () => void): void {
  const entries = () => [
    ...Object.entries(EFFECTS).map(([key, name]) => toggle(name, FXOpts.on(key), () => FXOpts.toggle(key))),
    entry('全部关闭（最流畅）', () => FXOpts.setAll(false)),
    entry('全部开启（最佳画质）', () => FXOpts.setAll(true)),
    backEntry(back),
  ]
  openList('画面特效', entries, EFFECT_NOTES)
}
