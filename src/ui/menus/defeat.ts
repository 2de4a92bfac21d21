/*
 * Shows the panel that follows a lost fight: where the hero was taken, tips, and buttons that lead
 * to what makes him stronger. The doctor's price is worked out once, while the panel is built, and
 * the same figure is shown on the button, charged and named in the closing message.
 */
import { fmt, round } from '../../core'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { button, h } from '../parts/elements'
import { refuse } from '../parts/tell'
import { UI } from '../ui'
import { dotted } from './lines'

/** Tells a beaten hero where he is, and what would make him stronger. */
export function openDeath(town?: string | null): void {
  const { player } = YT.Game
  if (!player) return
  const growth = round(100 * E.SKILL_GROW)
  const tips = [
    '强化装备：每升一级，装备属性再增一成。',
    `修炼技能：每升一级，技能威力提升 ${growth}%。`,
    '培养灵宠：两只灵宠可一同出战，记得喂食。',
    '分配属性点：升级所得的点数，别忘了用上。',
    '备足药品：战斗中可用「道具」恢复气血与魔法。',
  ]
  YT.sfx('faint')
  UI.openPanel(
    '你已倒下',
    (body) =>
      body.append(
        h('p', { text: `你在战斗中倒下，已被护送至「${town || '最近的城市'}」的医馆。` }),
        ...tips.map(dotted),
        h('div', { class: 'btn-list' }, [
          doctor(player),
          button('btn big', '前往强化装备', () => {
            UI.closePanel()
            UI.openEquip()
          }),
          button('btn big', '修炼技能', () => UI.openSkill()),
          button('btn big', '培养灵宠', () => UI.openPets()),
          button('btn big', '返回游戏', () => UI.closePanel(), ''),
        ]),
      ),
    'death-panel',
  )
}

function doctor(p: PlayerRecord): HTMLElement {
  const { maxHp, maxMp } = E.derived(p)
  // Half a silver for each missing point of health and mana, rounded up: 101 and 20 missing make
  // 60.5, so 61. Values above the maximum can't push the price below zero.
  const cost = Math.max(0, Math.ceil(0.5 * (maxHp - p.hp + (maxMp - p.mp))))
  const heal = () => {
    // Paying comes first: if it fails, nothing is healed and the panel stays open for another
    // choice.
    if (!E.pay(p, cost).ok) {
      refuse('银两不足，无法请医师恢复')
      return
    }
    E.healFull(p)
    YT.sfx('heal')
    UI.updateHUD()
    UI.closePanel()
    UI.toast(`已在医馆恢复全部体力（花费 ${fmt(cost)} 银两）`)
  }
  // This is only a class, so heal still has to check the payment itself.
  const style = p.money < cost ? 'disabled' : ''
  return button(`btn big primary ${style}`, `城中医师·恢复体力（${fmt(cost)} 银两）`, heal, '')
}
