/*
 * Gives testers two battle actions: one fells all enemies and ends the round, the other flips
 * GM.invincible.
 */
import { YT } from '../../../namespace'
import { type ActionGroup, action } from './action'
import { toggle } from './switches'

// biome-ignore format: a table
export const BATTLE: ActionGroup = {
  title: '🛡 战斗',
  acts: [
    action('killall', '秒杀全场（战斗中）', fellAll),
    toggle('invinc', '无敌模式', 'invincible'),
  ],
}

function fellAll(): string {
  const { battle } = YT.Game
  if (!battle || battle.ended) return '当前不在战斗中'
  // Both fields are set on each enemy before endRound runs.
  for (const enemy of battle.enemies) Object.assign(enemy, { hp: 0, alive: false })
  battle.endRound()
  return '已清场'
}
