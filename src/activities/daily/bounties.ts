import { chance, pick, randi, round } from '../../core'
import { DATA } from '../../data'
import type { Goods } from '../../data/words'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { type Outcome, refuse } from '../../rules/outcome'
import type { PlayerRecord } from '../../rules/records'

/** A price on some monsters of one species. */
export interface BountyTask {
  mid: string
  need: number
  /** How many have fallen. */
  done: number
  reward: { money: number; item?: Goods }
}

/** How many levels above or below the hero his quarry may be. */
const REACH = 5

const EXTRA_RATE = 0.4
const EXTRAS = ['bengke', 'lingzhi', 'xianlu', 'yaogu'] as const

/** A new bounty on monsters that roam some map and are about as strong as the hero; without such, on any that roam. */
export function genBounty({ lv }: PlayerRecord): BountyTask {
  const roaming = new Set(Maps.ids().flatMap((map) => Maps.def(map)?.monsters.map(({ id }) => id) ?? []))
  const wild = DATA.MONSTERS.filter(({ id, boss }) => !boss && roaming.has(id))
  const equals = wild.filter((monster) => Math.abs(monster.lv - lv) <= REACH)
  const quarry = pick(equals) ?? pick(wild) ?? DATA.monster()
  const need = randi(5, 8)
  const money = round(800 + need * (20 + 8 * quarry.lv))
  const extra = chance(EXTRA_RATE) ? { item: { id: pick(EXTRAS), n: 1 } } : {}
  return { mid: quarry.id, need, done: 0, reward: { money, ...extra } }
}

export function bountyOnKill(monster: string): void {
  const bounty = YT.Game.player?.bounty
  if (bounty?.mid !== monster || bounty.done >= bounty.need) return
  bounty.done++
  if (bounty.done >= bounty.need) YT.UI?.toast('赏金目标已达成！回赏金管事处领取赏金。')
}

/** Gives a bounty up. Another one can be had at once. */
export function abandonBounty(p: PlayerRecord): boolean {
  if (!p.bounty) return false
  p.bounty = null
  return true
}

/** Pays a bounty once enough have fallen; `total` counts all that the hero was ever paid. */
export function claimBounty(p: PlayerRecord): Outcome<{ total: number }> {
  const { bounty } = p
  if (!bounty || bounty.done < bounty.need) return refuse('not-done')
  const { money, item } = bounty.reward
  p.bounty = null
  p.money += money
  if (item) E.bagAdd(p, item.id, item.n)
  p.bountyDone = (p.bountyDone || 0) + 1
  return { ok: true, total: p.bountyDone }
}
