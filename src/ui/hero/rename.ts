import { fmt } from '../../core'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { button, h } from '../parts/elements'
import { field } from '../parts/field'
import { refuse } from '../parts/tell'
import { UI } from '../ui'

const LONGEST = 7

/** Asks for a new name. However the panel is closed, it leads back to the hero. */
export function openRename(): void {
  const { player } = YT.Game
  if (!player) return
  const cost = fmt(E.RENAME_COST)
  const tip = `给自己取个响亮的名号（1-${LONGEST} 个字），需花费 ${cost} 银两（当前持有 ${fmt(player.money)}）`
  const settle = () => {
    if (rename(player, name.value.trim())) UI.closePanel()
  }
  const name = field({ maxlength: LONGEST, value: player.name }, settle)
  const buttons = h('div', { class: 'btn-row' }, [
    button('btn primary', `确 定（${cost} 银两）`, settle),
    button('btn', '取 消', () => UI.closePanel(), ''),
  ])
  UI.openPanel(
    '角色改名',
    (body) => body.append(h('p', { class: 'spoken', text: tip }), name, buttons),
    'rename-panel',
    () => UI.openStatus(),
  )
  name.focus()
}

/** Whether the hero has that name now. His own costs nothing. */
function rename(p: PlayerRecord, name: string): boolean {
  const isNew = name !== p.name
  const refusal =
    (!name && '名号不能为空') ||
    (name.length > LONGEST && `名号最多 ${LONGEST} 个字`) ||
    (isNew && p.money < E.RENAME_COST && `银两不足（改名需 ${fmt(E.RENAME_COST)}）`)
  if (refusal) refuse(refusal)
  if (refusal || !isNew) return !refusal
  p.money -= E.RENAME_COST
  p.name = name
  YT.sfx('levelup')
  UI.toast(`已改名「${name}」`)
  UI.updateHUD()
  return true
}
