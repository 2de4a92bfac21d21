import { fmt } from '../core'
import { DATA } from '../data'
import type { AchievementDefinition } from '../data/achievements'
import { YT } from '../namespace'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'
import { amountOf } from './amounts'

/** What the hero has achieved, and what he is paid for it when he asks. */
export const Ach = { check, count, claim, prizeOf }

YT.Ach = Ach

/** Marks what has been achieved since the last look, and tells of it. Returns how much that is in all. */
function check(p: PlayerRecord | null): number {
  if (!p) return 0
  p.ach ??= {}
  for (const { id, name, cond } of DATA.ACHIEVEMENTS) {
    // What is reached stays reached.
    if (p.ach[id] || !cond(p)) continue
    p.ach[id] = 'ready'
    YT.sfx('achieve')
    YT.UI?.toast(`★ 成就达成（可领取）：${name}`)
  }
  return count(p)
}

function count(p: PlayerRecord | null): number {
  return DATA.ACHIEVEMENTS.filter(({ id }) => p?.ach?.[id]).length
}

/** Pays for an achievement, once. */
function claim(p: PlayerRecord | null, id: string): { ok: boolean; msg: string } {
  if (p?.ach?.[id] !== 'ready') return { ok: false, msg: '尚未达成' }
  p.ach[id] = 'claimed'
  const achievement = DATA.ACHIEVEMENTS.find((one) => one.id === id)
  for (const goods of achievement?.rew.items ?? []) E.bagAdd(p, goods.id, goods.n)
  p.money += achievement?.rew.money ?? 0
  const msg = achievement ? prizeOf(achievement) : ''
  YT.sfx('achieve')
  YT.UI?.toast(`已领取「${achievement?.name ?? id}」奖励：${msg || '无'}`)
  return { ok: true, msg }
}

/** What an achievement pays, in words. */
function prizeOf({ rew: { items, money } }: AchievementDefinition): string {
  return [...items.map(amountOf), money ? `${fmt(money)} 银两` : ''].filter(Boolean).join('、')
}
