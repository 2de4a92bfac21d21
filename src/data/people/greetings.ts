import { table } from '../../core'
import type { Role } from './person'

interface NpcGreeting {
  /** Opens the very first talk. */
  first: string
  /** Open the later ones, in turn. */
  again: string[]
}

/** Greetings of people whom everyone visits often. */
export const NPC_HI = table<NpcGreeting>({
  chen: {
    first: '（眯起眼看了你半晌）是叫晨钟催来的吧？坐，那条凳子不晃。',
    again: ['来得巧，包子刚出笼，边吃边说。', '瞧你一脚泥，这趟走了不少路吧？'],
  },
  wu: {
    first: '（在围裙上蹭掉两手煤灰）大点声！打了三十年铁，耳朵早震背了！',
    again: ['炉子正旺，有话赶紧说！', '刃口卷了没有？拿来我瞧！'],
  },
  xiaohai: {
    first: '（踮着脚，头也不回）别挡着我！……哦，你不是来喊我回家的？',
    again: ['你打过最大的妖怪有多大？有钟鼓楼那么大吗？', '我没偷吃！嘴上这个是……是泥。'],
  },
  xiaoguan: {
    first: '先坐先坐！有忌口没有？没有最好，有我也当没听见。',
    again: ['（舀起一勺汤递到你嘴边）快尝尝，是不是又咸了？'],
  },
  kezhan: {
    first: '哟，这包袱沉的！装的是石头还是银子？来，我替你拎着。',
    again: ['（冲后厨喊了一嗓子）热水！老客人来了，先打一盆！'],
  },
  yao: {
    first: '（头也不抬地称着药）三钱，四钱……好了。你哪儿不舒服？',
    again: ['手伸来，我搭搭脉。嗯，还有力气花钱，没大碍。'],
  },
  changyao: {
    first: '（掩上半扇门）你也听见了？子时，井里有人拖铁链。里边请。',
    again: ['自打那夜子时听见井里拖铁链，我再没敢半夜打水。'],
  },
  zahuo: {
    first: '绳子网子，包子灵粮，要什么有什么！没有的，就是你用不着的。',
    again: ['老主顾来啦！算盘先放一边，价钱可不能放。'],
  },
  tianzahuo: {
    first: '别踩！脚底下那卷是「狂风」，踩响了咱俩得满天追货。',
    again: ['（拿拂尘掸了掸货架）天上没有灰，掸个样子给你看。'],
  },
  chuan: {
    first: '（把烟杆在船帮上磕了两下）去长安？看着脚下，跳板滑。',
    again: ['风正好，缆绳我都解了一半了。'],
  },
  zhongkui: {
    first: '（虬髯一抖，按住剑柄）什么东西！……哦，是活人。得罪，得罪。',
    again: ['酒？没喝。捉鬼的时辰，我怎么会喝……就一口。'],
  },
  shizhang: {
    first: '腰挺直！下巴收着！好，现在说话。',
    again: ['（绕着你走了一圈）马步又浅了。说吧，什么事？'],
  },
  shangbiao: {
    first: '姓名？门派？……罢了，这两栏空着也行，能打就成。',
    again: ['（蘸着唾沫翻过一页账）坐，今天的榜还没贴完。'],
  },
  zhanbu: {
    first: '（掐指掐到一半，停住了）比卦上早到半刻。坐，茶是给你留的。',
    again: ['你一来，我这盘卦又得重排。'],
  },
  taibai: {
    first: '下界来的贵客！云路滑，没跌着吧？',
    again: ['（从袖中摸出半块糕）藏了三日，险些让仙童翻了去。'],
  },
  wangmu: {
    first: '（没有回头）是凡人的脚步。走近些，地上凉，不必跪。',
    again: ['又是你。客套省了，说事。'],
  },
  panguan: {
    first: '（笔尖停在半空）阳寿未尽，你怎么自己走下来了？',
    again: ['别往簿上瞧。放心，翻开的这页没有你。'],
  },
  guichengxiang: {
    first: '（脖子一寸一寸伸出来）来者……何人？且容老臣戴好冠。',
    again: ['……所以说，水凉。咦？你是走了又来，还是没走？'],
  },
})

/** Lines by role. Whose role has none speaks like a giver of quests: envoys of festivals, their beasts, the tower's keeper. */
type ByRole<Lines> = { quest: Lines } & { [role in Role]?: Lines }

interface Talk {
  first: ByRole<string>
  hi: ByRole<string[]>
  /** While a quest is under way. */
  urge: string[]
  /** When the player is back and the work is done. */
  ready: string[]
  /** Looking back on the quest whose name takes the place of {q}. That may have been a moment ago. */
  after: string[]
}

/** What everyone else says. These lines come from fishermen, from gods and from beasts, so they fit all of them. */
export const TALK: Talk = {
  first: {
    quest: '来得正好。',
    talk: '你也闲着？那就站着说会儿话。',
    shop: '头一回来吧？随便看，看了不买我也不恼。',
    inn: '住店？楼上靠窗那间，刚换的被褥。',
    heal: '先别说话，让我看看伤在哪儿。',
    warp: '坐船？包袱放中间，人坐稳，别站起来。',
    sect: '十二家门派的名册都在这儿。你是来问路，还是来改投？',
    ghost: '先转过身去，我看看你背后有没有跟着东西。',
    secttask: '哪一派的？报上名来，再说说今天练了什么。',
    bounty: '来揭榜的？先看清赏格，再掂掂自己的斤两。',
  },
  hi: {
    quest: ['过来，近些说。', '正等着你呢。', '可算来了。'],
    talk: ['又得空了？', '上回说到哪儿了？算了，从头说。', '站近些，风大，听不清。'],
    shop: ['还是老规矩，还是那个价。', '来了？身上这一套，可还合用？', '慢慢挑。买错了，收回来可就是另一个价了。'],
    inn: ['回来了？老房间给你留着。', '看你这眼圈，快上楼去。'],
    heal: ['又是你。这回伤着哪儿了？', '站稳，别乱动，一会儿就好。'],
    warp: ['又要过江？上船吧。', '这段水路稳，坐着能打个盹。'],
    sect: ['又来翻名册？想定了再落笔。', '你师父知道你来找我吗？'],
    ghost: ['阳气还旺，没叫东西缠上。', '昨夜又闹了一宿，你可听见了？'],
    secttask: ['喘匀了再说话。', '今天的功课，别等天黑了才想起来。'],
    bounty: ['榜刚糊上，浆子还没干。', '活着回来的，都算熟客。'],
  },
  urge: [
    '再急也稳着来，人好好的比什么都强。',
    '药带够了没有？缺了先去补，别硬闯。',
    '要是难办，先退回来歇口气，不丢人。',
    '我哪儿也不去，你办完了来这儿寻我。',
  ],
  ready: ['（抬起头来）有好消息？', '（把你从头到脚看了一遍）没伤着吧？', '（眼睛一亮）看你这神气！'],
  after: [
    '「{q}」那件事，我心里记着。',
    '往后谁问起「{q}」，我就报你的名字，准叫他半天合不上嘴。',
    '打从「{q}」那回起，我就没拿你当外人。',
  ],
}
