/*
 * Plays the autopilot's collecting quests. autoCollect has a source looked up once for a quest and
 * keeps it in the run. At each step it then either heads for the seller, where the missing pieces
 * are bought, or for a map where the item drops, to hunt there.
 */
import { fmt } from '../../core'
import { DATA } from '../../data'
import type { DynamicNpc } from '../../data/people/person'
import type { QuestDefinition } from '../../data/quests/quest'
import { Maps } from '../../map'
import type { EncounterEntry } from '../../map/definitions/definition'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { hero } from '../hero'
import { World } from '../world'
import { droppers } from './drops'
import type { CollectRoute } from './state'
import { meets, reaches } from './steps'

/** Buys what a quest asks for, or hunts for it where nobody sells it. */
export function autoCollect(quest: QuestDefinition, dt: number): void {
  const run = World.autoQuest
  if (!run) return
  // The quest's id is remembered even when no route was found, so the search through sellers and
  // maps isn't repeated at every step. A new quest in the same run has another id and gets its own
  // route.
  if (run.routeQ !== quest.id) {
    run.route = World.collectRoute(quest, quest.target.item ?? '')
    run.routeQ = quest.id
  }
  const { route } = run
  if (route?.type === 'shop') {
    YT.UI?.setAutoFight(false)
    if (meets(route.npc)) World.autoBuy(quest, route.npc)
  } else if (reaches(route?.map ?? quest.map)) {
    // Without a route the quest's own map is hunted.
    World.autoHunt(quest, dt)
  }
}

/** Where an item comes from: rather from a shop than from monsters, and rather from the quest's own map. */
export function collectRoute(quest: QuestDefinition, item: string): CollectRoute | null {
  const sellers = DATA.NPCS.filter(({ role, shop = '' }) => role === 'shop' && DATA.SHOPS[shop]?.items.includes(item))
  // If nobody on the quest's map sells it, the first seller in the table will do, however far
  // away.
  const npc = sellers.find(({ map }) => map === quest.map) ?? sellers[0]
  if (npc) return { type: 'shop', npc }

  const isAway = ({ map }: { map: string }) => Number(map !== quest.map)
  const isRare = ({ id }: EncounterEntry) => Number(DATA.monster(id).rare ?? false)
  // The first difference decides: own map before others, common before rare, higher w, then lower
  // min. So a rare monster on the quest's map still beats a common one elsewhere.
  const [best] = Maps.ids()
    .flatMap((map) => droppers(map, item).map((entry) => ({ ...entry, map })))
    .sort((a, b) => isAway(a) - isAway(b) || isRare(a) - isRare(b) || b.w - a.w || a.min - b.min)
  return best ? { type: 'drop', map: best.map, min: best.min, mid: best.id } : null
}

/** Buys what is still missing, all of it or nothing. */
export function autoBuy(quest: QuestDefinition, npc: DynamicNpc): void {
  const player = hero()
  const id = quest.target.item ?? ''
  const goods = DATA.ITEMS[id] ?? DATA.EQUIPS[id]
  if (!player || !goods) return
  // Pieces already in the bag count: a need of 5 with 2 in the bag buys 3.
  const amount = quest.need - E.bagCount(player, id)
  if (amount <= 0) return

  const what = `${goods.name}×${amount}`
  const bought = E.buy(player, npc.shop ?? '', { id }, amount)
  if (!bought.ok) {
    const short = fmt((bought.need ?? 0) - player.money)
    // Ending the run keeps the same failed purchase from being tried again at the next step.
    World.stopAutoQuest(`银两不足：买 ${what} 还差 ${short} 两，可先刷怪赚银两再点自动执行`)
    return
  }
  const state = player.quests[quest.id]
  // Progress is counted anew from the bag and never exceeds the need: 6 in the bag for a need of 5
  // gives 5.
  if (state) state.prog = Math.min(quest.need, E.bagCount(player, id))
  YT.sfx('buy')
  YT.UI?.toast(`在${npc.name}购买了 ${what}（-${fmt(bought.price)} 两）`)
  YT.UI?.updateHUD()
}
