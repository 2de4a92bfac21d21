import type { Role } from '../../data/people/person'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { World } from '../../world'
import { UI } from '../ui'
import type { Speaker } from './lines'

/** What people do for everyone: how it is called on a button, and how it begins. */
interface Service {
  label: string
  begin(npc: Speaker): void
}

// biome-ignore format: a table
export const ROLE_ACTS: { [role in Role]?: Service } = {
  shop:     { label: '商店',     begin: ({ shop = '', name }) => UI.openShop(shop, name) },
  inn:      { label: '住店',     begin: offerBed },
  warp:     { label: '乘船',     begin: offerPassage },
  heal:     { label: '疗伤',     begin: heal },
  sect:     { label: '门派',     begin: () => UI.openSectChange() },
  ghost:    { label: '除祟',     begin: () => UI.openGhost() },
  secttask: { label: '门派日课', begin: () => UI.openSectTasks() },
  bounty:   { label: '赏金',     begin: (npc) => UI.openBounty(npc) },
  fest:     { label: '节日活动', begin: () => UI.openFest() },
  festboss: { label: '挑 战',    begin: offerFight },
  tower:    { label: '镇魔井',   begin: () => UI.openTower() },
}

/** Does what the person is there for. */
export function doRole(npc: Speaker): void {
  const begin = ROLE_ACTS[npc.role]?.begin ?? askForQuest
  begin(npc)
}

/** Who has no service to offer may still give quests. Where he bears the mark of one, it was spoken of already. */
function askForQuest(npc: Speaker): void {
  if (!npc.quest) UI.handleQuest(npc)
}

function offerBed(): void {
  UI.confirm(
    '住店休息，回满气血并保存进度？（免费）',
    () => {
      rest()
      // Whoever can't save says so himself.
      if (YT.Game.saveGame()) UI.toast('已休息，进度已保存')
    },
    '休息',
  )
}

function heal({ name }: Speaker): void {
  rest()
  UI.toast(`${name}为你疗伤，气血全满`)
}

function rest(): void {
  const { player } = YT.Game
  if (player) E.healFull(player)
  UI.updateHUD()
}

function offerPassage(npc: Speaker): void {
  const { map, warp } = npc
  if (!warp) {
    askForQuest(npc)
    return
  }
  const sail = () => {
    // A journey under way would lead him back at once.
    World.stayPut('已手动操作，停止自动执行')
    YT.Game.enterMap(warp.map, map)
  }
  UI.confirm(`乘船前往${Maps.def(warp.map)?.name}？`, sail, '出发')
}

function offerFight({ name, festBoss }: Speaker): void {
  if (!festBoss) return
  UI.confirm(`妖气冲天——挑战「${name}」？`, () => World.startBoss({ id: festBoss }), '挑 战')
}
