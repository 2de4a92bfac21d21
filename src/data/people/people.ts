/*
 * Places the permanent residents on the maps and joins everything known about them into one
 * definition each. A row holds only what belongs to the place: name, map, position, role and
 * links. Look, quest lines and small talk are fetched from their own tables by the person's id.
 * This happens once, when the module loads, and later lookups return those same objects.
 */
import type { MapId } from '../words'
import { COMMISSIONS } from './commissions'
import { lookOf, type PersonId } from './looks'
import type { NpcDefinition, Role } from './person'
import { NPC_IDLE } from './small-talk'

/**
 * What a person leads to: a quest, a shop or a journey. One person may have more than one, as wu
 * has both a shop and a quest, and those with the role 'inn' need none.
 */
type Links = Pick<NpcDefinition, 'quest' | 'shop' | 'warp'>

/**
 * Makes one resident from a row. The compiler refuses an id that has no look, but it notices
 * neither an id used twice nor a person of the looks table who has no row here. The target of a
 * warp is written out as plain numbers: chuan sends the player to 4, 18 in changan, right beside
 * chuan2 at 3, 17, so whoever moves one ferryman has to adjust the other's row by hand.
 */
function N(id: PersonId, name: string, map: MapId, x: number, y: number, role: Role, links?: Links): NpcDefinition {
  // Not everybody has small talk, so this may be undefined.
  const idle = NPC_IDLE[id]
  // Spreading undefined adds nothing, so a person without links or small talk lacks those keys
  // altogether instead of holding undefined in them. The dialog is the very array from
  // COMMISSIONS, not a copy, so changing it here would change it there.
  return { id, name, map, x, y, role, art: lookOf(id), dialog: COMMISSIONS[id], ...links, ...(idle && { idle }) }
}

/**
 * Everyone who always stands in the same place. The order counts: of two who are equally near, the earlier one answers,
 * and the autopilot shops and rests by it.
 */
// biome-ignore format: a table
export const NPCS: NpcDefinition[] = [
  N('chen',           '陈阿福',         'jianye',   26, 31, 'quest',    { quest: 'q1' }),
  N('yao',            '药铺老板',       'jianye',   27, 10, 'shop',     { shop: 'yao' }),
  N('wu',             '铁匠',           'jianye',   28, 26, 'shop',     { shop: 'wu', quest: 'q52' }),
  N('fu',             '布庄老板',       'jianye',    8, 26, 'shop',     { shop: 'fu' }),
  N('zahuo',          '杂货铺老板',     'jianye',   18, 26, 'shop',     { shop: 'zahuo', quest: 'q53' }),
  N('kezhan',         '客栈老板',       'jianye',    7, 10, 'inn'),
  N('chuan',          '船夫',           'jianye',   36, 17, 'warp',     { warp: { map: 'changan', x: 4, y: 18 } }),
  N('shizhe',         '门派接引人',     'jianye',   22, 26, 'sect'),
  N('xiaohai',        '调皮小孩',       'jianye',   15,  9, 'talk',     { quest: 'q17' }),
  N('xiaoguan',       '小饭馆掌柜',     'jianye',   21, 12, 'quest',    { quest: 's15' }),
  N('wang',           '王夫人',         'changan',  36, 18, 'quest',    { quest: 'q5' }),
  N('changyao',       '长安药商',       'changan',  13, 17, 'shop',     { shop: 'yao2', quest: 's18' }),
  N('changwu',        '神兵铺主',       'changan',  31, 12, 'shop',     { shop: 'wu2' }),
  N('changfu',        '锦绣阁主',       'changan',  11, 29, 'shop',     { shop: 'fu2' }),
  N('zhanbu',         '袁天罡',         'changan',   6, 18, 'talk',     { quest: 'q29' }),
  N('changan_kezhan', '悦来客栈',       'changan',  31, 29, 'inn'),
  N('chuan2',         '船夫',           'changan',   3, 17, 'warp',     { warp: { map: 'jianye', x: 36, y: 17 } }),
  N('zhongkui',       '钟馗',           'changan',   9, 18, 'ghost'),
  N('shizhang',       '门派教头',       'changan',  11, 18, 'secttask'),
  N('shangbiao',      '赏金管事',       'changan',  19, 18, 'bounty'),
  N('lieren',         '猎人',           'guojing',   2, 19, 'quest',    { quest: 'q3' }),
  N('qiaofu',         '樵夫',           'huaguo',   14, 29, 'quest',    { quest: 'q4' }),
  N('xianren',        '土地公',         'donghai',   9, 11, 'heal'),
  N('chuanzhang',     '老船长',         'donghai',   8, 24, 'quest',    { quest: 'q23' }),
  N('guichengxiang',  '龟丞相',         'longgong',  9, 16, 'quest',    { quest: 'q7' }),
  N('longgong_heal',  '虾兵',           'longgong', 11, 16, 'heal'),
  N('panguan',        '判官',           'difu',     19, 17, 'quest',    { quest: 'q10' }),
  N('difu_heal',      '孟婆',           'difu',      8, 29, 'heal'),
  N('yufu',           '渔夫老周',       'jianye',   32, 24, 'quest',    { quest: 's1' }),
  N('laonong',        '老农',           'guojing',  22, 38, 'quest',    { quest: 's2' }),
  N('yujia',          '渔家阿婆',       'donghai',  13, 26, 'quest',    { quest: 's3' }),
  N('caiyao',         '采药人',         'huaguo',    2, 22, 'quest',    { quest: 's4' }),
  N('xunhai',         '巡海夜叉',       'longgong', 18, 16, 'quest',    { quest: 's5' }),
  N('baihei',         '黑白无常',       'difu',     21, 17, 'quest',    { quest: 's6' }),
  N('shusheng',       '落第书生',       'changan',  14, 29, 'quest',    { quest: 's7' }),
  N('huajiang',       '花匠',           'huaguo',   16, 36, 'quest',    { quest: 's8' }),
  N('taibai',         '太白金星',       'tiangong', 19, 12, 'quest',    { quest: 'q13' }),
  N('tiantong',       '仙童',           'tiangong',  9, 19, 'heal'),
  N('tianwu',         '天宫武库',       'tiangong', 31, 19, 'shop',     { shop: 'wu3' }),
  N('tianfu',         '云锦阁主',       'tiangong', 14, 19, 'shop',     { shop: 'fu3' }),
  N('tianzahuo',      '天宫杂货',       'tiangong', 24, 19, 'shop',     { shop: 'zahuo2' }),
  N('wangmu',         '王母娘娘',       'yuegong',  15, 13, 'quest',    { quest: 'q14' }),
  N('yunv',           '玉女',           'yuegong',  10, 17, 'heal'),
  N('yaoweng',        '捣药翁',         'yuegong',  24, 19, 'quest',    { quest: 's16' }),
  N('zunzhe',         '塔院尊者',       'dayanta',  18, 13, 'quest',    { quest: 'q15' }),
  N('shouta_seng',    '守塔僧',         'dayanta',   9, 16, 'heal'),
  N('tawu',           '镇塔武库',       'dayanta',  31, 19, 'shop',     { shop: 'wu4' }),
  N('xianghuo',       '进香客',         'dayanta',  13, 26, 'quest',    { quest: 's17' }),
  N('shaonian',       '渔村少年',       'donghai',  36, 20, 'quest',    { quest: 's9' }),
  N('liehu2',         '边军斥候',       'guojing',  43, 20, 'quest',    { quest: 's10' }),
  N('baiful',         '边关百夫长',     'guojing',  41, 22, 'quest',    { quest: 'q27' }),
  N('huatong',        '采药花童',       'huaguo',   11, 20, 'quest',    { quest: 's11' }),
  N('xunjing',        '巡井夜叉',       'longgong', 21, 18, 'quest',    { quest: 's12' }),
  N('wuchang2',       '白无常',         'difu',      4, 21, 'quest',    { quest: 's13' }),
  N('xiannv',         '仙娥',           'tiangong', 41, 19, 'quest',    { quest: 's14' }),
  N('luwu',           '陆吾',           'kunlun',    8, 18, 'quest',    { quest: 'q54' }),
  N('kunlun_yi',      '雪衣医仙',       'kunlun',   14, 24, 'heal'),
  N('xizhang',        '蟠桃会市集掌柜', 'kunlun',   19, 23, 'shop',     { shop: 'xishi', quest: 's21' }),
  N('yujiang',        '禺疆',           'guixu',     6, 23, 'quest',    { quest: 'q59' }),
  N('zhouling',       '舟灵',           'guixu',    12, 27, 'quest',    { quest: 's23' }),
  N('shouwang',       '守望残魂',       'guixu',    16, 21, 'heal',     { quest: 's22' }),
]

export function npc(id: string): NpcDefinition | undefined {
  // Goes through the list from the top, so if an id were ever used twice, only the earlier row
  // could be found this way.
  return NPCS.find((person) => person.id === id)
}
