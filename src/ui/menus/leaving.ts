import { YT } from '../../namespace'
import { UI } from '../ui'

/** Saves, and leaves for the title. Whoever would lose his progress is asked first. */
export function leaveForTitle(): void {
  if (YT.Game.saveGame()) leave()
  else UI.confirm('进度没能保存。\n仍要返回标题，放弃这段进度吗？', leave, '仍要返回', { danger: true })
}

function leave(): void {
  UI.closePanel()
  YT.Game.toTitle()
}
