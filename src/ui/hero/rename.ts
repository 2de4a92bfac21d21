import { fmt } from '../../core'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'
import { button, h } from '../parts/elements'
import { field } from '../parts/field'
import { tell } from '../parts/tell'
import { UI } from '../ui'

/** Asks for a new name. However the panel is closed, it leads back to the hero, unless wild monsters have closed it. */
export function openRename(): void {
  const { player } = YT.Game
  if (!player) return
  const cost = fmt(E.RENAME_COST)
  const tip = `给自己取个响亮的名号（1-${E.NAME_LENGTH} 个字），需花费 ${cost} 银两（当前持有 ${fmt(player.money)}）`
  const settle = () => {
    if (rename(player, name.value.trim())) UI.closePanel()
  }
  const name = field({ maxlength: E.NAME_LENGTH, value: player.name }, settle)
  const buttons = h('div', { class: 'btn-row' }, [
    button('btn primary', `确 定（${cost} 银两）`, settle),
    button('btn', '取 消', () => UI.closePanel(), ''),
  ])
  UI.openPanel(
    '角色改名',
    (body) => body.append(h('p', { class: 'spoken', text: tip }), name, buttons),
    'rename-panel',
    () => {
      if (World.pending?.type !== 'battle') UI.openStatus()
    },
  )
  name.focus()
}

/** Whether the hero has that name now. His own costs nothing. */
function rename(p: PlayerRecord, name: string): boolean {
  if (name && name === p.name) return true
  const isDone = tell(E.rename(p, name), () => `已改名「${name}」`, 'levelup', {
    empty: '名号不能为空',
    'too-long': `名号最多 ${E.NAME_LENGTH} 个字`,
    other: `银两不足（改名需 ${fmt(E.RENAME_COST)}）`,
  })
  if (isDone) UI.updateHUD()
  return isDone
}
