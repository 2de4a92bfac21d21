/*
 * Lets the hero pick a sect from a grid, asks him to confirm, and then has `Daily.changeSect`
 * settle it. Choosing a cell changes nothing by itself; the record is touched only after the
 * confirmation.
 */
import { Daily } from '../../activities'
import { DATA } from '../../data'
import type { SectDefinition } from '../../data/sects'
import { YT } from '../../namespace'
import { h } from '../parts/elements'
import { sectCell } from '../parts/sects'
import { tell } from '../parts/tell'
import { UI } from '../ui'
import { words } from './task'

/** Lets the hero choose another sect. */
export function openSectChange(): void {
  const { player } = YT.Game
  if (!player) return
  const cells = DATA.SECTS.map((sect) => {
    const cell = sectCell(sect, () => choose(sect))
    // The second argument makes `toggle` set or remove the class outright, so only the present
    // sect is marked.
    cell.classList.toggle('on', sect.id === player.sect)
    return cell
  })
  UI.openPanel('改换门庭', (body) =>
    body.append(
      h('div', { class: 'task' }, [
        words(`改换门庭需要 ${Daily.SECT_CHANGE_COST} 银两，武器与门派技能将全部转换。`),
        words('初入新门派，技能从 1 级练起；原门派技能的等级会保留，日后重归时仍在。'),
        h('div', { class: 'sect-grid' }, cells),
        words('手中的武器会换成新门派的入门武器，原来的不再归还。', 'note'),
      ]),
    ),
  )
}

/**
 * His own sect is turned away before the question, so it never reaches the change.
 */
function choose(sect: SectDefinition): void {
  if (YT.Game.player?.sect === sect.id) UI.toast('已经在此门派')
  else UI.confirm(`确定改投「${sect.name}」吗？`, () => change(sect))
}

function change(sect: SectDefinition): void {
  const { player } = YT.Game
  if (!player) return
  const isDone = tell(Daily.changeSect(player, sect), () => `已改投 ${sect.name}`, 'sect', { other: '银两不足' })
  // The panel closes after a refusal too; only a real change goes on to the status panel.
  UI.closePanel()
  if (!isDone) return
  UI.updateHUD()
  UI.openStatus()
}
