import type { Attributes, Goods } from '../../data/words'
import { YT } from '../../namespace'

/** A trait that all monsters of a floor share, and what it multiplies. */
export interface TowerAffix {
  id: string
  name: string
  times: Partial<Attributes>
}

/** The chest of a week in which the hero has passed floor `f`. */
export interface WeeklyBand {
  f: number
  money: number
  items: Goods[]
  label: string
}

const affix = (id: string, name: string, times: Partial<Attributes>): TowerAffix => ({ id, name, times })
const goods = (id: string, n: number): Goods => ({ id, n })
const chest = (f: number, money: number, items: Goods[], label: string): WeeklyBand => ({ f, money, items, label })
const milestones = (rows: { [floor: number]: Goods[] }) => rows

/** Who waits in the well, and what it pays. */
// biome-ignore format: a table
export const TOWER_DATA = {
  affixes: [
    affix('kuangbao', '狂暴', { str: 1.55 }),
    affix('jianjia',  '坚甲', { end: 1.9, con: 1.25 }),
    affix('jifeng',   '疾风', { agi: 1.5 }),
    affix('xuenu',    '血怒', { con: 1.6, str: 1.15 }),
  ],

  /** The monsters of ordinary floors, and those that hold every tenth. */
  roster: [
    'guijiang', 'niutou', 'mamian', 'xunyou', 'moqilin', 'tianbing', 'tianjiang', 'qingluan', 'huoqilin', 'yutu', 'xianhe',
    'taotie', 'caiyi', 'lingming', 'taling', 'jingfan', 'luohan', 'yecha', 'bishui', 'xuanjia', 'fenghuang', 'jiaolong',
  ],
  bosses: ['meihouwang', 'longwang', 'yanluowang', 'guiwang', 'erlang', 'shouta', 'change'],

  /** The silver of every floor, and what each adds for its depth. */
  floorMoney: 250,
  floorMoneyPer: 45,

  /** Down to which floor an essence is found. */
  essenceBands: [
    { upto: 20,       id: 'ess_df' },
    { upto: 45,       id: 'ess_tg' },
    { upto: 70,       id: 'ess_yg' },
    { upto: Infinity, id: 'ess_dyt' },
  ],

  /** What the first victory on a floor pays; below the last of these, what it pays on every fifth. */
  milestones: milestones({
    5:   [goods('longlin', 1)],
    10:  [goods('tianshu', 1)],
    15:  [goods('p_tmap', 1)],
    20:  [goods('longlin', 2)],
    25:  [goods('ess_dyt', 3)],
    30:  [goods('tianshu', 2)],
    35:  [goods('p_tmap', 2)],
    40:  [goods('longlin', 3)],
    45:  [goods('mj_gqiangli', 1)],
    50:  [goods('tianshu', 3)],
    55:  [goods('longlin', 2), goods('p_tmap', 2)],
    60:  [goods('mj_gjingang', 1)],
    65:  [goods('tianshu', 4)],
    70:  [goods('p_tmap', 3)],
    75:  [goods('mj_gmanli', 1)],
    80:  [goods('tianshu', 5)],
    85:  [goods('mj_gyezhan', 1)],
    90:  [goods('p_tmap', 4)],
    95:  [goods('longlin', 4)],
    100: [goods('mj_gjixue', 1), goods('tianshu', 5)],
  }),
  milestoneTail: [goods('longlin', 2), goods('tianshu', 2)],

  weeklyBands: [
    chest(10, 6000,  [goods('longlin', 1)],                        '龙鳞×1 + 银两 6000'),
    chest(20, 10000, [goods('longlin', 1), goods('tianshu', 1)],    '龙鳞×1 天枢石×1 + 银两 10000'),
    chest(30, 16000, [goods('p_tmap', 2), goods('ess_dyt', 2)],     '藏宝图×2 舍利金晶×2 + 银两 16000'),
    chest(50, 30000, [goods('mj_gyezhan', 1), goods('longlin', 2)], '高级夜战秘卷×1 龙鳞×2 + 银两 30000'),
  ],
}

YT.TOWER_DATA = TOWER_DATA
