/*
 * Shows what is known of a region in an overlay above the map: its name, whether the hero has been
 * there, a text, the neighbours and the boss. Only a visited region offers the button that sends
 * the hero there; for others an idle label takes its place. Rows that don't apply are null in the
 * list of contents.
 */
import { DATA } from '../../data'
import type { MapId } from '../../data/words'
import { Maps } from '../../map'
import type { MapDefinition } from '../../map/definitions/definition'
import { YT } from '../../namespace'
import { World } from '../../world'
import { button, h, idle } from '../parts/elements'
import { openAbove } from '../parts/layers'

/** What is told of a region; nothing where it is on no map of the world. */
// biome-ignore format: a table
const MAP_INTRO: { readonly [map in MapId]: string | null } = {
  jianye:   '烟雨里的江边小城，潮声彻夜不停，满巷都是桂花香。钟鼓楼一响，客栈、药铺、铁匠铺便卸下门板，出南门是碧波湾，乘船可到长安。',
  changan:  '天下最热闹的京城，红灯笼沿着朱雀大街一路挂到宫墙脚下。神兵铺、锦绣阁最会掏人银子，钟馗在城西发除祟令，绕过擂台便是大雁塔。',
  dayanta:  '黄沙埋了半截塔基，香火照旧没断过，塔铃常常无风自响。塔前有口镇魔井，香客都绕着走，出了东门，便是上昆仑虚的雪路。',
  guojing:  '边关脚下的一条老路，麦田、风车和狼嚎挨得一样近。一路寻不着郎中，药要带足，往东去是花果山，北口小道通向地府，活人少走。',
  donghai:  '潮水天天往这片海湾里送贝壳、珊瑚和怪事。土地公守在灯塔下替人疗伤，渔家阿婆有补不完的网，再往南走，路就伸进了龙宫。',
  longgong: '水晶宫沉在碧水深处，珊瑚当树，明珠当灯，鱼群当街坊。龟丞相上一回朝，要提前三天动身，龙王殿的大门半掩着，不知在等谁。',
  huaguo:   '这座仙山的桃花开得比哪儿都早，连石头都有几分淘气。水帘后藏着洞府，猴子不会治伤，药须自备，西坡有条云路，直上天宫。',
  difu:     '这里没有日头，亡魂赶路，全凭彼岸花和引魂灯照着。判官日夜翻着生死簿，孟婆在桥头盛汤，见了活人，倒肯先替你疗伤。',
  tiangong: '白玉宫阙浮在云海上，台阶软得站不稳，神仙们早走惯了。武库和云锦阁专做神仙的生意，过了天兵石像再往东，便闻得到月宫的桂香。',
  yuegong:  '雪落了千年，桂花也香了千年，这座宫殿还是冷清。玉兔的药臼搁在桂树底下，捣药声三轻一重，嫦娥嫌它太吵，却又听不得它停。',
  kunlun:   null,
  guixu:    null,
}

/** Tells of a region, and takes the hero there if he knows the way. */
export function showMapIntro(id: MapId): void {
  // Without a definition nothing opens, so a tap on such a region has no effect here.
  const region = Maps.def(id)
  if (region) openAbove('地区介绍', (close) => introduction(id, region, close), 'intro-overlay')
}

function introduction(id: MapId, { name, portals = [], boss }: MapDefinition, close: () => void): (Node | null)[] {
  // With no player yet, every region counts as unvisited and can't be travelled to.
  const isVisited = Boolean(YT.Game.player?.visited[id])
  // One name for each portal, in their order, so two portals to the same map would name it twice.
  // Without portals the list is empty and its row is left out.
  const neighbours = portals.map(({ to }) => Maps.nameOf(to))
  const travel = () => {
    // The overlay goes before the journey is asked for, so it is no longer open when World takes
    // over.
    close()
    World.goToMap(id)
  }
  return [
    h('div', { class: 'region-name heading large', text: name }),
    h('div', { class: isVisited ? 'region-seen' : 'region-unseen', text: isVisited ? '✦ 已踏足' : '◇ 尚未踏足' }),
    h('p', { class: 'region-text', text: MAP_INTRO[id] ?? '' }),
    neighbours.length > 0 ? h('p', { text: `可前往：${neighbours.join('、')}` }) : null,
    boss ? h('p', { text: `镇守 BOSS：${DATA.monster(boss.id).name}` }) : null,
    h('div', { class: 'btn-row' }, [
      isVisited ? button('btn primary', '寻路前往', travel) : idle('未踏足·不可前往'),
      button('btn', '返回地图', close, 'back'),
    ]),
  ]
}
