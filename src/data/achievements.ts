/*
 * Turns a player's record into yes-or-no answers about goals reached. A measure reads one number
 * from the record, `row` binds it to a threshold, and the table of rows is built once, as the
 * module loads. The measures held in constants must therefore stand above the table, while the
 * function declarations could stand anywhere. Nothing here changes the player or remembers an
 * answer: `cond` measures anew at each call, so whoever hands out rewards has to keep track of
 * what was claimed.
 */
import { YT } from '../namespace'
import type { PlayerRecord } from '../rules/records'
import { QUESTS } from './quests'
import type { Goods } from './words'

/** Games saved long ago may lack any field. */
type Player = Partial<PlayerRecord>

/** What an achievement looks at, as a number that it wants to be large. */
type Measure = (player: Player) => number

export interface AchievementDefinition {
  /** Saved games remember what was claimed by this id. */
  id: string
  name: string
  /**
   * Says the threshold in words, apart from the number that `cond` compares. Whoever changes one
   * must change the other, as with the 100 of `kill100`.
   */
  desc: string
  icon: 'sword' | 'gem' | 'pet' | 'flag' | 'scroll' | 'map' | 'coin'
  color: string
  /** Whether the player has got there. */
  cond(player: Player): boolean
  /**
   * `row` leaves `money` out, so readers must cope without it.
   */
  rew: { items: Goods[]; money?: number }
}

/**
 * Adds up counts kept by id; without any record the total is 0.
 */
function sum(counts?: { [id: string]: number }): number {
  // A count that is missing or NaN adds 0. Otherwise one bad entry would make the whole total NaN,
  // and NaN reaches no threshold: { a: 3, b: NaN } gives 3.
  return Object.values(counts ?? {}).reduce((total, n) => total + (n || 0), 0)
}

export function totalKills(player?: Player): number {
  return sum(player?.kills)
}

/**
 * Adds up the `captures` counts, whereas `pets` takes the length of the present list. The two can
 * differ, and `capture1` goes by the list, `capture10` by this total.
 */
export function totalCaptures(player?: Player): number {
  return sum(player?.captures)
}

/**
 * A missing field measures 0 here and below. As the thresholds in the table start at 1, an old
 * save never meets one by lacking a field.
 */
const level: Measure = (player) => player.lv ?? 0
/**
 * The amount held now, not the sum ever earned, so the condition can turn false again once money
 * is spent.
 */
const silver: Measure = (player) => player.money ?? 0
const pets: Measure = (player) => player.pets?.length ?? 0
const evolutions: Measure = (player) => player.evolved ?? 0
const enhancements: Measure = (player) => player.enhCount ?? 0
const bounties: Measure = (player) => player.bountyDone ?? 0
const digs: Measure = (player) => player.digCount ?? 0
const nightPurchases: Measure = (player) => player.blackBuy ?? 0
const loginDays: Measure = (player) => player.login?.day ?? 0

/**
 * Builds a measure for one monster id. It reads the same `kills` record that `totalKills` adds up,
 * so one boss counts towards both.
 */
function defeats(monster: string): Measure {
  return (player) => player.kills?.[monster] ?? 0
}

/**
 * Walks the quest list rather than the player's record: a saved quest that is no longer listed
 * doesn't count, and `story` can't exceed 1. A quest without a `main` flag counts as a side quest.
 */
function questsDone(player: Player, main: boolean): number {
  return QUESTS.filter((quest) => !!quest.main === main && player.quests?.[quest.id]?.state === 'done').length
}

const errands: Measure = (player) => questsDone(player, false)

/** The share of the story that is told, up to 1. */
const story: Measure = (player) => questsDone(player, true) / QUESTS.filter((quest) => quest.main).length

/**
 * A function, because `YT.MAPDEFS` may be filled after this module has loaded. While there are no
 * maps, `world` divides 0 by 0, and NaN >= 1 is false, so nothing is reached too early.
 */
const maps = () => Object.keys(YT.MAPDEFS ?? {})

/** A map that exists no more doesn't count. */
const mapsVisited: Measure = (player) => maps().filter((map) => player.visited?.[map] === true).length

/** The share of all maps, up to 1. */
const world: Measure = (player) => mapsVisited(player) / maps().length

function row(
  id: string,
  name: string,
  desc: string,
  icon: AchievementDefinition['icon'],
  color: string,
  measure: Measure,
  atLeast: number,
): AchievementDefinition {
  // Reaching the threshold exactly is enough: level 10 meets `lv10`, level 9 doesn't. For the
  // shares the threshold is 1, so 9 of 10 maps give 0.9 and fall short.
  const cond = (player: Player) => measure(player) >= atLeast
  // The reward is the same for all rows, one `p_tmap`, but each gets its own object.
  return { id, name, desc, icon, color, cond, rew: { items: [{ id: 'p_tmap', n: 1 }] } }
}

/** In the order in which they are shown and checked. */
// biome-ignore format: a table
export const ACHIEVEMENTS: AchievementDefinition[] = [
  row('firstblood',  '初出茅庐', '击败第一只妖怪',           'sword',  '#E8C84A', totalKills,                 1),
  row('kill100',     '降妖伏魔', '累计击败 100 只妖怪',      'sword',  '#E8A04A', totalKills,               100),
  row('kill1000',    '三界杀神', '累计击败 1000 只妖怪',     'sword',  '#E8503A', totalKills,              1000),
  row('lv10',        '初窥门径', '等级达到 10 级',           'gem',    '#5FB49C', level,                     10),
  row('lv30',        '小有所成', '等级达到 30 级',           'gem',    '#4E8AB0', level,                     30),
  row('lv50',        '登峰造极', '等级达到 50 级',           'gem',    '#8A6AC8', level,                     50),
  row('lv60',        '威震三界', '等级达到 60 级',           'gem',    '#C8A040', level,                     60),
  row('capture1',    '初获伙伴', '收服第一只灵宠',           'pet',    '#E88FC0', pets,                       1),
  row('pets6',       '满堂召唤', '同时携带 6 只灵宠',        'pet',    '#C86AD0', pets,                       6),
  row('boss_meihou', '齐天大圣', '击败美猴王',               'flag',   '#C89040', defeats('meihouwang'),      1),
  row('boss_long',   '四海平定', '击败龙王分身',             'flag',   '#2E6FA8', defeats('longwang'),        1),
  row('boss_yan',    '幽冥清正', '击败阎罗王',               'flag',   '#5A4A6E', defeats('yanluowang'),      1),
  row('boss_erlang', '二郎神将', '击败二郎神',               'flag',   '#3E6FB0', defeats('erlang'),          1),
  row('boss_change', '月宫仙子', '击败嫦娥',                 'flag',   '#BCD0F0', defeats('change'),          1),
  row('boss_shouta', '镇塔之威', '击败守塔神将',             'flag',   '#8A7A4A', defeats('shouta'),          1),
  row('quest_all',   '三界传奇', '完成全部主线任务',         'scroll', '#E0D8C0', story,                      1),
  row('explore',     '游历三界', '踏遍三界所有地图',         'map',    '#7FA0C8', world,                      1),
  row('rich',        '富甲一方', '拥有 10 万银两',           'coin',   '#E0C84A', silver,                100000),
  row('firstevolve', '化茧成蝶', '让一只灵宠完成进化',       'pet',    '#6AD0C8', evolutions,                 1),
  row('enhanceN',    '神兵淬炼', '累计强化装备 5 次',        'sword',  '#E8A04A', enhancements,               5),
  row('bountyN',     '赏金猎人', '完成赏金任务 10 次',       'scroll', '#C8A040', bounties,                  10),
  row('lv20',        '略有小成', '等级达到 20 级',           'gem',    '#5FB49C', level,                     20),
  row('kill500',     '杀伐果决', '累计击败 500 只妖怪',      'sword',  '#D06A4A', totalKills,               500),
  row('capture10',   '伙伴成群', '累计收服 10 只灵宠',       'pet',    '#E8A0C8', totalCaptures,             10),
  row('capture25',   '捕灵圣手', '累计收服 25 只灵宠',       'pet',    '#C87AE0', totalCaptures,             25),
  row('evolve3',     '破而后立', '让 3 只灵宠完成进化',      'pet',    '#4AC8B8', evolutions,                 3),
  row('enhance1',    '初炼神兵', '首次强化装备',             'sword',  '#C8C0A0', enhancements,               1),
  row('enhance20',   '百炼成钢', '累计强化装备 20 次',       'sword',  '#E8C84A', enhancements,              20),
  row('bounty1',     '初试身手', '首次完成赏金任务',         'scroll', '#D0B060', bounties,                   1),
  row('side10',      '侠行千里', '完成 10 条支线任务',       'scroll', '#8FB7F0', errands,                   10),
  row('login7',      '风雨无阻', '累计登录 7 天',            'coin',   '#E0A84A', loginDays,                  7),
  row('visited10',   '行走天涯', '踏足 10 片地区',           'map',    '#7FA0C8', mapsVisited,               10),
  row('dig5',        '掘地三尺', '按藏宝图挖宝 5 次',        'map',    '#C8A04A', digs,                       5),
  row('dig20',       '寻龙点穴', '按藏宝图挖宝 20 次',       'map',    '#E0C060', digs,                      20),
  row('black1',      '夜市奇遇', '在黑市商人处购买一件商品', 'coin',   '#9A7AC8', nightPurchases,             1),
]
