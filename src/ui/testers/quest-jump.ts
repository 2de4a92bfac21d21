import { Ach, Quests } from '../../activities'
import { TILE } from '../../core'
import { DATA } from '../../data'
import type { QuestDefinition, QuestType } from '../../data/quests/quest'
import type { MapId } from '../../data/words'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { World } from '../../world'
import { chapter, h } from '../parts/elements'
import { UI } from '../ui'
import { line } from './lines'

const TIP =
  '点击任意一环：之前的环标记完成、该环激活、之后的环清空；等级跳至该图带下限+1、+20000 银两并传送到任务图。不发奖励，点任务条「自动执行」即可开始测试。'

// biome-ignore format: a table
const TYPES: { [type in QuestType]: string } = {
  talk: '对话', kill: '猎杀', collect: '收集', boss: 'BOSS',
  capture: '收服', explore: '探查', dig: '挖宝', investigate: '走访',
}

/** Lists the links of the story, to play it from any of them. */
export function openQuestJump(): void {
  const maps = [...new Set(Quests.story().map(({ map }) => map))]
  const links = maps.flatMap((map) => {
    const here = Quests.story().filter((link) => link.map === map)
    return [chapter(placeOf(map)), ...here.map(wayTo)]
  })
  const page = h('div', { class: 'gm-page scroll' }, [h('p', { class: 'note', text: TIP }), ...links])
  UI.openPanel('GM · 任务跳转', (body) => body.append(page), 'steady gm-panel')
}

function placeOf(map: MapId): string {
  const levels = DATA.LADDER[map]?.player
  return `${Maps.nameOf(map)}${levels ? `（Lv${levels.join('~')}）` : ''}`
}

function wayTo({ id, name, type }: QuestDefinition): HTMLElement {
  return line(`${id} ${name}（${TYPES[type]}）`, () => UI.questJumpTo(id))
}

/** Puts the hero where a link of the story can be played at once. */
export function questJumpTo(id: string): void {
  const { player } = YT.Game
  if (!player) return
  const link = Quests.story().find((one) => one.id === id)
  if (!link) {
    UI.toast(`未找到主线任务 ${id}`)
    return
  }
  World.stayPut('任务跳转，停止自动执行')
  Quests.jumpTo(player, link)
  const band = DATA.LADDER[link.map]
  E.readyFor(player, band ? band.player[0] + 1 : player.lv)
  goTo(link.map)
  Ach.check(player)
  UI.closePanel()
  UI.updateHUD()
  const level = band ? `（${band.name} Lv.${player.lv}）` : ''
  UI.toast(`已跳至 ${id} ${link.name}${level}，点任务条「自动执行」即可测试`)
}

/** To the start of a map. Whoever is on it already doesn't enter it anew. */
function goTo(map: MapId): void {
  if (!World.map) return
  const { id, spawn } = World.map.def
  if (id === map) World.placeAt(TILE * spawn.x + TILE / 2, TILE * spawn.y + TILE / 2)
  else World.enter(map, null)
}
