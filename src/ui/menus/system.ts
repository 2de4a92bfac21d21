/*
 * Builds the in-game system menu, whose entries are made anew after each tap. The debugging and
 * cloud entries appear only while YT offers them. The pages for effects and performance get a
 * callback that opens this menu again.
 */
import { YT } from '../../namespace'
import { UI } from '../ui'
import { APP_VER } from '../version'
import { leaveForTitle } from './leaving'
import { type Entry, entry, openList } from './list'
import { soundEntries } from './sound'

export function openSystem(): void {
  openList('系统', entries, [`《岚汐幽谭》 v${APP_VER}`])
}

function entries(): Entry[] {
  const { Game, DEV, cloudSave } = YT
  return [
    entry('⚠ 脱离卡死（回到最近城市）', getFree, 'danger'),
    ...(DEV ? [entry('🛠 GM调试', () => UI.openGM(), 'dev')] : []),
    ...(cloudSave?.active ? [entry('☁ 云存档', () => cloudSave.openPanel())] : []),
    entry('保存进度', () => Game.saveGame(), 'primary'),
    entry('存档管理', () => UI.openSlots({ mode: 'manage' })),
    ...soundEntries(),
    entry('画面特效', () => UI.openFxOpts(() => UI.openSystem())),
    entry('性能设置', () => UI.openPerfOpts(() => UI.openSystem())),
    entry('操作帮助', () => UI.openHelp()),
    entry('返回标题', askToLeave),
  ]
}

function getFree(): void {
  YT.Game.unstuck()
  // The panel is looked for only after the hero has been moved, as none may be open by then.
  if (UI.isPanelOpen()) UI.closePanel()
}

function askToLeave(): void {
  // Agreeing leads to leaveForTitle, which saves first and asks a second time only if that fails.
  UI.confirm('返回标题画面？未保存的进度将丢失。', leaveForTitle, '返回')
}
