/*
 * Holds the fixed data of four festivals, put together from shared pieces so that a price or
 * target changed here changes for each festival that uses it. The calendar opens an entry by its
 * start and end, claims pay the coins of its tasks and bonus, the exchange serves its shop, and
 * the guests on the maps come from npc, boss and deco. When several are open at once, the order of
 * the table decides which one is current.
 */
import { table } from '../../core'
import type { FestivalDefinition, FestivalShopRow } from './festival'

// Every festival asks for as much, and pays as much, as the others.

const KILL = { type: 'kill', need: 15, coin: 6 } as const
/**
 * Each festival adds the item after spreading this. `as const` keeps the type a literal; widened
 * to string, the tasks would no longer fit the FestivalTask union. The Chinese descriptions repeat
 * the needs of 15 and 5 by hand, so change them together.
 */
const COLLECT = { type: 'collect', need: 5, coin: 6 } as const
const CAPTURE = { type: 'capture', need: 1, coin: 8 } as const
/**
 * With this one, the four tasks of a festival pay 6 + 6 + 8 + 12 = 32 tokens.
 */
const BOSS = { type: 'boss', need: 1, coin: 12 } as const

/**
 * Brings a festival's full list to 32 + 20 = 52 tokens. Spreading copies only the outer object, so
 * all festivals share this one items array: treat it as read-only.
 */
const BONUS = { coin: 20, items: [{ id: 'p_tmap', n: 1 }] }

/**
 * Takes the essence that the festival's own shop sells for 10 tokens, so the two of a first defeat
 * match its 20 tokens in value. The plain coin of 3 is far below that.
 */
const rewards = (essence: string) => ({ firstCoin: 20, firstItems: [{ id: essence, n: 2 }], coin: 3 })

/**
 * The exchange counts these in `bought`, which it only raises. A moon net at 12 with limit 2 can
 * thus cost a hero 24 tokens, and a third is refused. A limit of 0 would mean no limit, as it is
 * tested for truth first. Without n, one exchange gives one piece.
 */
const inAll = (id: string, price: number, limit: number): FestivalShopRow => ({ id, price, limit })
/**
 * Counted in `todayBuy` as well as in `bought`, but with no limit set only the day's count can
 * refuse. Two xldan at 4 make 8 tokens a day.
 */
const aDay = (id: string, price: number, daily: number): FestivalShopRow => ({ id, price, daily })

/**
 * Builds new rows at each call, and they stand first in every shop. The exchange finds a row by
 * its index but counts by item id, so two rows of one item in the same shop would share their
 * counts. Buying out the first two rows takes 2 × 12 + 25 = 49 tokens, which the 52 from tasks and
 * bonus just cover; the daily rows take 19 more each day.
 */
const usual = () => [
  inAll('p_moonnet', 12, 2),
  inAll('p_fuse', 25, 1),
  aDay('xldan', 4, 2),
  aDay('dadao', 5, 1),
  aDay('jiuzhuan', 6, 1),
]

/** The goods of the later festivals: an essence, and a scroll for pets with its better half. */
const wares = (essence: string, scroll: string, better: string) => [
  ...usual(),
  aDay('tianshu', 8, 1),
  aDay(essence, 10, 1),
  inAll(scroll, 10, 1),
  inAll(better, 22, 1),
  inAll('longlin', 18, 1),
  inAll('p_tmap', 20, 1),
]

// biome-ignore format: a table
const midautumn: FestivalDefinition = {
  id: 'midautumn',
  name: '月满幽谭',
  start: '09-15',
  end: '09-25',
  intro: '月到中秋，桂影落满人间。月使提灯立在长安城十字街口，攒下的月饼可向他兑换灵药、符网与月华桂魄。',
  coin: 'yuebing',
  taskLabel: '月谭录 · 限时任务',
  npc: {
    id: 'yueshi', name: '月使', map: 'changan', x: 24, y: 18, role: 'fest',
    dialog: [
      '这盏月亮是我一路提下来的。脚步轻些，别踩碎了影子。',
      '月谭录上的事，办妥一件，我添一份月饼。那只蟾入夜才露面，就蹲在月宫大路的东头。',
    ],
    art: {
      robe: '#C8D8F0', robe2: '#90A8D0', trim: '#F0E8F8', pants: '#A8B8D0',
      skin: '#F6E8D8', hair: '#3A3A48', hairStyle: 2,
    },
  },
  quests: [
    { id: 'f_ma_kill', name: '月下除祟', ...KILL, desc: '击败任意妖物 15 只，护人间月夜安宁。' },
    { id: 'f_ma_guihua', name: '拾桂', ...COLLECT, item: 'guihua', desc: '月宫桂子落于妖身。击败月宫妖物拾取桂花 ×5。' },
    { id: 'f_ma_capture', name: '玉兔寻亲', ...CAPTURE, desc: '月宫玉兔走失人间，收服任意灵宠给它作伴。' },
    { id: 'f_ma_boss', name: '望月蟾讨伐', ...BOSS, bossId: 'wangyuechan', desc: '蚀月妖神眷属「望月蟾」夜踞月宫，前往降服。' },
  ],
  bonus: { ...BONUS, title: '月谭全录 · 全清豪礼', desc: '月谭全录：额外奉上月饼与藏宝图一纸。' },
  shop: [...usual(), inAll('g_huaban3', 15, 1), aDay('ess_yg', 10, 1)],
  boss: {
    monId: 'wangyuechan', map: 'yuegong', x: 26, y: 22,
    ...rewards('ess_yg'),
    dialog: '（巨蟾仰着头，舌尖离月亮只差一寸，听见脚步声才慢慢缩了回来）',
  },
  deco: { theme: 'midautumn', maps: { jianye: 1, changan: 1, yuegong: 1 } },
}

// biome-ignore format: a table
const national: FestivalDefinition = {
  id: 'national',
  name: '山河庆典',
  start: '10-01',
  end: '10-07',
  intro: '山河同庆，满城结彩。庆典使者在长安城十字街口分发烟花，舍不得点的，尽可找他换灵药、灵宠秘卷与龙鳞。',
  coin: 'yanhua',
  taskLabel: '山河志 · 限时任务',
  npc: {
    id: 'qingdianshi', name: '庆典使者', map: 'changan', x: 24, y: 18, role: 'fest',
    dialog: [
      '（挑出一支最粗的烟花，又放了回去）先不点。等人都来齐了，才好看。',
      '山河志你填上一页，我添一份彩头。天一黑，醒狮妖就蹲到东边几步外，直瞧我这面鼓。',
    ],
    art: {
      robe: '#C83A30', robe2: '#9A2820', trim: '#F0D060', pants: '#8A2820',
      skin: '#F6E8D8', hair: '#2A1E24', hairStyle: 1,
    },
  },
  quests: [
    { id: 'f_gq_kill', name: '山河无恙', ...KILL, desc: '击败任意妖物 15 只，以幽谭贺山河安泰。' },
    { id: 'f_gq_hongchou', name: '结彩悬红', ...COLLECT, item: 'hongchou', desc: '庆典要扯红绸结彩楼。击败花果山、龙宫妖物拾取红绸 ×5。' },
    { id: 'f_gq_capture', name: '瑞兽贺庆', ...CAPTURE, desc: '庆典要有瑞兽助兴，收服任意灵宠到场同贺。' },
    { id: 'f_gq_boss', name: '醒狮妖讨伐', ...BOSS, bossId: 'xingshiyao', desc: '庆典巨狮成了精，夜踞长安要吞锣鼓，前往降服。' },
  ],
  bonus: { ...BONUS, title: '山河志 · 全清豪礼', desc: '山河志齐：额外奉上庆典烟花与藏宝图一纸。' },
  shop: wares('ess_hgs', 'mj_qiangli', 'mj_gqiangli'),
  boss: {
    monId: 'xingshiyao', map: 'changan', x: 28, y: 18,
    ...rewards('ess_hgs'),
    dialog: '（狮眼忽地睁开，嘴角还露着半面没咽下去的铜锣）',
  },
  deco: { theme: 'national', maps: { jianye: 1, changan: 1 } },
}

// biome-ignore format: a table
const halloween: FestivalDefinition = {
  id: 'halloween',
  name: '群妖讨糖夜',
  start: '10-31',
  end: '11-02',
  intro: '一年一度，群妖提灯讨糖。万圣使者守在地府大路上，认袋不认鬼，拿讨糖袋就换灵药、灵宠秘卷与幽冥魂晶。',
  coin: 'taotangdai',
  taskLabel: '讨糖册 · 限时任务',
  npc: {
    id: 'wanshengshi', name: '万圣使者', map: 'difu', x: 8, y: 14, role: 'fest',
    dialog: [
      '不给糖，就……（翻了翻袖口）等等，下半句我抄在哪儿了？',
      '替我把讨糖册填满，袋里的东西由你先挑。夜里顺这条路往南走，有盏瓜灯也在讨糖，它不讲理。',
    ],
    art: {
      robe: '#5E4A8A', robe2: '#3E3060', trim: '#A8E8B0', pants: '#382C54',
      skin: '#EDE8DC', hair: '#1E1826', hairStyle: 2,
    },
  },
  quests: [
    { id: 'f_ws_kill', name: '夜行巡游', ...KILL, desc: '讨糖夜随百鬼夜行，击败任意妖物 15 只。' },
    { id: 'f_ws_nanguapian', name: '南瓜讨糖', ...COLLECT, item: 'nanguapian', desc: '南瓜妖灯散落的瓜片是讨糖的硬通货。击败地府妖物讨来南瓜片 ×5。' },
    { id: 'f_ws_capture', name: '糖换灵宠', ...CAPTURE, desc: '收服任意灵宠，让它提着灯笼陪你讨糖。' },
    { id: 'f_ws_boss', name: '南瓜妖灯讨伐', ...BOSS, bossId: 'nanguayaodeng', desc: '误入黄泉的南瓜妖灯夜踞地府，把讨糖讨到了奈何桥边。' },
  ],
  bonus: { ...BONUS, title: '讨糖册 · 全清豪礼', desc: '糖果讨齐：额外奉上讨糖袋与藏宝图一纸。' },
  shop: wares('ess_df', 'mj_bishe', 'mj_gbishe'),
  boss: {
    monId: 'nanguayaodeng', map: 'difu', x: 6, y: 26,
    ...rewards('ess_df'),
    dialog: '（瓜灯咧着嘴凑过来，烛火一跳，照见你的影子少了半截）',
  },
  deco: { theme: 'halloween', maps: { jianye: 1, difu: 1 } },
}

// biome-ignore format: a table
const christmas: FestivalDefinition = {
  id: 'christmas',
  name: '雪夜赠礼',
  start: '12-24',
  end: '12-26',
  intro: '岁末大雪，月宫的灯彻夜不熄。圣诞使者在那里分派礼物，礼品盒攒多了，还能换灵药、灵宠秘卷与龙鳞。',
  coin: 'lipinhe',
  taskLabel: '赠礼簿 · 限时任务',
  npc: {
    id: 'shengdanshi', name: '圣诞使者', map: 'yuegong', x: 14, y: 20, role: 'fest',
    dialog: [
      '月宫的雪不化，正好走雪橇。可惜拉橇的鹿跑丢了一头，天一黑，就在这条路的东头打转。',
      '赠礼簿上还有几家没送到。你帮我跑一趟，礼盒里也有你的一份。',
    ],
    art: {
      robe: '#4A7AB0', robe2: '#2E5480', trim: '#F0F6FC', pants: '#28466A',
      skin: '#F6E8D8', hair: '#E8E4DA', hairStyle: 1,
    },
  },
  quests: [
    { id: 'f_sd_kill', name: '雪夜巡礼', ...KILL, desc: '雪夜出行惊动妖物，击败任意妖物 15 只开路。' },
    { id: 'f_sd_song', name: '冬松拾翠', ...COLLECT, item: 'dongsongzhi', desc: '赠礼要拿冬松枝装点。击败月宫妖物拾取冬松枝 ×5。' },
    { id: 'f_sd_capture', name: '雪夜赠宠', ...CAPTURE, desc: '赠礼讲究有来有往，收服任意灵宠替你回礼。' },
    { id: 'f_sd_boss', name: '雪橇妖鹿讨伐', ...BOSS, bossId: 'xueqiaoyaolu', desc: '误了赠礼时辰的雪橇妖鹿性情大变，夜踞月宫，前往降服。' },
  ],
  bonus: { ...BONUS, title: '赠礼簿 · 全清豪礼', desc: '赠礼簿齐：额外奉上礼品盒与藏宝图一纸。' },
  shop: wares('ess_yg', 'mj_zaisheng', 'mj_gzaisheng'),
  boss: {
    monId: 'xueqiaoyaolu', map: 'yuegong', x: 26, y: 22,
    ...rewards('ess_yg'),
    dialog: '（鹿角上的铃铛响了一声，雪地里却没有它的蹄印）',
  },
  deco: { theme: 'christmas', maps: { jianye: 1, yuegong: 1 } },
}

/** The festivals by their id. Where only one can be served, it is the first open one. */
export const FEST_DATA = table({ midautumn, national, halloween, christmas })
