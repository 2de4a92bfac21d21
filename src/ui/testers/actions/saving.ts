import { YT } from '../../../namespace'
import { leaveForTitle } from '../../menus/leaving'
import { type ActionGroup, deed } from './action'
import { toggle } from './switches'

// biome-ignore format: a table
export const SAVING: ActionGroup = {
  title: '💾 存档 / 显示',
  acts: [
    deed('save',  '保存进度', save),
    deed('title', '回到标题', leave),
    toggle('debug', '坐标显示', 'showDebug'),
  ],
}

/** The game itself tells how it went. */
function save(): undefined {
  YT.Game.saveGame()
}

function leave(): undefined {
  leaveForTitle()
}
