/*
 * Keeps one list that gives each map its essence and its resident species, and turns it around
 * into two lookups, species to map and map to essence. A species named in two rows would end up on
 * the map of the later one. The row with a null essence puts no entry into MAP_ESSENCE, so its
 * residents get no essence drop.
 */
import { table } from '../../core'
import type { MapId } from '../words'

interface Home {
  map: MapId
  /** The essence that all who live there can leave behind. */
  essence: string | null
  species: string[]
}

/**
 * Splits at single spaces, so 'taling jingfan' gives two ids, while a doubled space would add an
 * empty one.
 */
const home = (map: MapId, essence: string | null, species: string): Home => ({
  map,
  essence,
  species: species.split(' '),
})

// biome-ignore format: a table
const homes = [
  home('donghai',  'ess_dh',  'paopao haiturtle juwa haimaochong huoling shuijing'),
  home('guojing',  'ess_gj',  'yezhu hualaohu huilang leique xuelang zhizhujing sheyao jiangshi bingcan'),
  home('huaguo',   'ess_hgs', 'houjing shiguai hudie huayao fengling shimao meihouwang'),
  home('longgong', 'ess_lg',  'jiaolong fenghuang furong jinchan bishui yecha xuanjia longwang'),
  home('difu',     'ess_df',  'guijiang niutou mamian xunyou moqilin yanluowang guiwang nanguayaodeng'),
  home('tiangong', 'ess_tg',  'tianbing tianjiang qingluan huoqilin erlang'),
  home('yuegong',  'ess_yg',  'yutu xianhe taotie caiyi lingming change wangyuechan xueqiaoyaolu'),
  home('dayanta',  'ess_dyt', 'taling jingfan luohan shouta'),
  home('kunlun',   'ess_kl',  'xuemei bingyanshou yunhe qinyuan qiongqi'),
  home('guixu',    'ess_gx',  'shenyao jiaoren yuanmo kunchu xiangliu'),
  home('changan',  null,      'xingshiyao'),
]

/** The map where each species lives. */
export const MONSTER_MAP = table<MapId>(
  Object.fromEntries(homes.flatMap(({ map, species }) => species.map((id) => [id, map]))),
)

/** The essence of each map that has one. */
export const MAP_ESSENCE = table<string>(
  Object.fromEntries(homes.flatMap(({ map, essence }) => (essence ? [[map, essence]] : []))),
)
