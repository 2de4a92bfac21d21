import type { PersonId } from './looks'

/**
 * What people say before they ask for something. Whoever gives several quests says the same lines before each of them,
 * and whoever has no small talk says them always, so they must hold before, between and after the quests. The notes say
 * who is speaking, for whoever writes the next line.
 */
export const COMMISSIONS: { [id in PersonId]: string[] } = {
  // An old boatman whom nobody believed about the fog. Feeds everyone, thinks in boats.
  chen: [
    '这雾潮来它来，潮去它去。我看了六十年海，头一回觉得海在喘气。',
    '那雾从哪儿冒的头，我亲眼见过。说给隔壁府衙听，人家当我喝多了。',
    '我这双腿走不动滩涂了。你替我跑几趟，路上的干粮算我的。',
  ],
  // Weighs words like herbs, and is a little hurt that buns sell better.
  yao: ['红的金创药补气血，黄的桂花丸补魔法。打急了可别抓错。', '你问什么卖得最好？唉，包子。'],
  // Half deaf from the anvil. Shouts, in short sentences, and gives more than he sells.
  wu: ['陈阿福说你要出城？空着手去，那是给海龟送点心！', '你那一派使什么家伙，我心里有数。炉边那件，拿走，不收钱！'],
  // Reads people by their seams.
  fu: [
    '你这袖口磨得发亮，是下过功夫的。可惜料子再好，也经不住几口咬。',
    '帽子鞋子项链，铺里配得齐。在我这儿省下的银子，回头全得送进药铺。',
  ],
  // Used to catch beasts, now sells the rope. Everything ends at the abacus.
  zahuo: ['套妖物，先打后抛。它还活蹦乱跳的时候，多好的绳子都是白扔。', '绳子断了别心疼：你长一回记性，我添一笔进账。'],
  // Stout and loud. Takes no money from travellers, because somebody once took none from his family.
  kezhan: [
    '房钱不收。我爷爷当年逃难进城，也在人家屋檐下白住了一冬。',
    '你只管睡。灵宠的伤也归我管，走到哪儿了我替你记在簿上，丢不了。',
  ],
  // Says little, and never the word that sinks boats.
  chuan: ['往长安，水路最稳。规矩就一条：船上不许说「翻」字。'],
  // A clerk who has seen many change their minds.
  shizhe: ['改换门庭，五万两。新门派另发兵器，手里这件要是舍不得，先摘下来收好。'],
  // His father's boat is one of those that didn't come back. Brags so as not to cry.
  xiaohai: [
    '踮起脚就能看见码头。空着的那根桩子，是拴我爹的船的。',
    '我没哭，是风大！……你见过一条船吗？船头画着鱼眼睛，左边那只画歪了。',
  ],
  // Rules a kitchen, and thinks with the ladle.
  xiaoguan: [
    '伙计去碧波湾摸蛤蜊，叫巨蛙撵了回来，这会儿还躲在米缸里不肯露头。',
    '灶上离不得我。你去敲敲它们的肚皮，回来直接进厨房，蒸笼里给你留着。',
  ],

  // A general's widow who knows what he guarded. Gentle, exact, never complains.
  wang: [
    '将军走了十年，他的刀我每月擦一回。近来不擦的时候，它自己会响。',
    '出门的人，行囊里短了哪一样，都要在半路上想家。这些我懂。',
  ],
  // Everything is a secret between him and the customer.
  changyao: [
    '不瞒你说，月华网是好东西。偏没人信它夜里更灵，全压在箱底。',
    '你趁夜去花果山捉只猴精，牵到我门口站一站，抵得过我吆喝三天。',
  ],
  // In love with his own blades.
  changwu: [
    '墙上每一件我都起了名字。子时谁在鞘里响，我就知道谁想出门了。',
    '先想想自己练的是哪一路。上月有个使扇子的，硬从我这儿扛走一把斧头。',
  ],
  // Knows what the palace wears, and thinks little of it.
  changfu: [
    '宫里订的白绢，有一夜子时自己染黑了，吓哭了我两个裁缝。',
    '打架穿的另说。里头衬一层细铁丝，先挡得住爪子，再讲究好看。',
  ],
  // The greatest stargazer of the empire, helpless in daily life.
  zhanbu: [
    '连着几夜，斗柄都指着城东南那座塔。我在观星台上没敢合眼。',
    '天上的事我看得见，街面上的事得有人去问。坐下，听我说完再走。',
  ],
  // Every inn of that name is a cousin.
  changan_kezhan: ['天下叫「悦来」的客栈都是亲戚。你在哪一家住过，都算我家熟客。'],
  // The other boatman's younger brother, and his opposite.
  chuan2: ['临江那头撑船的是我哥，忌讳一大堆。坐我的船，想说什么说什么。'],
  // The catcher of ghosts: thunder outside, hurt pride within.
  zhongkui: [
    '怕我这张脸？鬼也怕。当年考官也怕，我这才改了行。',
    '除祟令一天只写十道，写多了手抖。修为浅的先别接，鬼王不讲情面。',
  ],
  // A drill master who hides that he cares.
  shizhang: [
    '日课三环，一环扣着一环。抄近路的法子我年轻时也找过，没有。',
    '做完来领两瓶大金创药。师门嘴上硬，药是备足的。',
  ],
  // Counts, pays, and counts again.
  shangbiao: [
    '榜一次揭一张，交了差再揭下一张。一天揭几张，我不管。',
    '我只认数目。多打的算你积德，少一只，银子就在柜里多睡一晚。',
  ],

  // Speaks as one who must not scare the game away.
  lieren: [
    '这条道我守了半辈子，向来只防强人，没防过野猪和老虎拦路。',
    '我这张弓看住一头，就漏掉一头。有些事，得托给腿脚快的人。',
  ],
  // Sings while he works. An immortal taught him through the clouds.
  qiaofu: [
    '山里那位仙人，隔着云教过我唱曲。嗓门大，本事更大。',
    '上山的路我熟。路上那些妖物我不熟，也不想熟。这一趟得靠你。',
  ],
  // The god of a stretch of sand.
  xianren: ['这片沙滩归我管。香火一年三炷，伤药倒从没断过。'],
  // Paid for every lesson with a ship.
  chuanzhang: [
    '我的船叫「回头」，沉在东边的沙里，偏偏没能回头。',
    '你还要往深处去？那就听我唠叨几句，都是拿船换来的道理。',
  ],

  // A courtier as slow as he is loyal, and he notices things.
  guichengxiang: [
    '说来……话长。殿上那位，相貌是王上的，声音也是。',
    '只是王上喝茶，从来要吹三口。那位不吹。……小声些，他耳朵倒还灵。',
  ],
  // A sentry who became a nurse because nobody else did.
  longgong_heal: ['报！小的本来是站岗的。伤兵太多，站着站着就学会包扎了！'],
  // 本官: precise, cold, and for once at a loss.
  panguan: [
    '门外哭了几夜，个个喊冤。本官当差至今，没断过这样的案子。',
    '殿上不许查。你是活人，不归那把椅子管，这桩冤情只好说给你听。',
  ],
  // Two bowls, one warning.
  difu_heal: ['左边这碗治伤，右边那碗才是汤。端错了，你连自己疼过都记不得。'],

  // Grumbles about turtles, nets and his wife, in this order.
  yufu: [
    '新网才下水，就叫海龟咬成了门帘。老婆问鱼呢，我说都在海里。',
    '出南门就是碧波湾。你替我教训几只，叫它们晓得网不是拿来磨牙的。',
  ],
  // Tells disasters as if they had happened to the boar.
  laonong: [
    '麦苗一冒头，野猪就来拱，拱完还要打个滚，一棵不落。',
    '有一回我举着锄头去赶，麦地里又站起来一只老虎。锄头归它了，命归我。',
  ],
  // Mends nets with failing eyes, and lays the table for one who won't come.
  yujia: [
    '网越补越密，我的眼睛越补越花。有一回，倒把半张网补在了袖子上。',
    '好在耳朵还灵，海里有一点响动，都瞒不过婆婆。',
  ],
  // Has tasted everything that grows.
  caiyao: [
    '这山上的草我差不多尝遍了。独有一株舍不得下嘴，偏偏它快枯了。',
    '根下埋几颗妖丹才救得活。猴精身上有，我同它们商量过，挨了一石头。',
  ],
  // A soldier who can't raise his fork against his mates.
  xunhai: ['同我分过一壶酒的弟兄，拿叉尖对着我，像不认得人。', '一边是军令，一边是弟兄，我这叉举不起来。'],
  // Two brothers who always speak in turn. One weeps, one laughs.
  baihei: [
    '「领来的魂，走到这儿总要少几个。」「少的那些呢？」「我还想问你！」',
    '「如今谁都敢半路伸手。」「请这位去吧，活人火气旺，镇得住。」',
  ],
  // Failed for answering the question.
  shusheng: [
    '今科的题目是「天道何在」。我写了七页，考官批了两个字：离题。',
    '你是走江湖的。你说说，天上真有人在看卷子吗？',
  ],
  // Talks of flowers as of shy children.
  huajiang: ['我养了一盆兰。猴精揪过它的叶子，石怪挡过它的日头，它一声不响。', '在山里动手，记得绕着花走。'],

  // 老夫: a diplomat who has run out of words.
  taibai: [
    '天宫从前最大的动静，是老夫下棋悔了一步。如今天天有人拆房子。',
    '老夫挨个劝过来，嗓子劝哑了，没有一位肯放下家伙。',
    '劝架是老夫的本行，打架不是。这一桩，只好请你出手。',
  ],
  // An apprentice who was told exactly how many pills there are.
  tiantong: ['丹药师父都数过的。你只许吃一粒，吃完张嘴给我看。'],
  // Regulations, and the story behind each.
  tianwu: [
    '武库的兵器从前只借不卖。借条攒了一屋子，这才改的规矩。',
    '打造、开孔、镶宝石，都在这儿做。雷公的锤子松了柄，也是我给修的。',
  ],
  // Weaves clouds and quarrels with the weather.
  tianfu: [
    '织袍子要用卯时的云。过了时辰云就发硬，只好拿去纳鞋底。',
    '别看它轻。上回火麒麟迎面喷了一口，只焦了半寸滚边。',
  ],
  // Talks faster than customers think.
  tianzahuo: [
    '天上什么都不缺，就缺零钱。你带碎银子来，我先谢过。',
    '架上的秘卷都是神仙翻过的旧书，字还清楚，批注白送。',
  ],
  // Says 本宫, wastes no word, and is fonder of people than she shows.
  wangmu: [
    '本宫来月宫赏桂，花没赏成，嫦娥先把门锁了。',
    '这孩子从前说话都怕惊着兔子，有苦只往肚里咽。',
    '本宫若动手，三界要说以大欺小。你替本宫走一趟，轻重自己拿捏。',
  ],
  // Alone with the moon, and glad of every wound she may talk over.
  yunv: ['月宫太冷清了。我给人上药，总忍不住多说几句，你别嫌吵。'],
  // Lives by the beat of his pestle.
  yaoweng: ['咚，咚……你听，少了一声。我的玉杵不见了！', '玉兔个个满嘴药香，个个摇头。你去问，不肯说的，打到它肯说！'],
  // 贫僧: plain words about terrible things.
  zunzhe: [
    '塔下有口镇魔井。贫僧念一句经，井里也念一句，是倒着念的。',
    '塔守了千年，经念了千年，如今都快撑不住了。',
    '你既带着五印来，贫僧就不问怕不怕了，只问你歇够了没有。',
  ],
  // Knows two lines of the sutra.
  shouta_seng: ['师父说疗伤要念经。我只会头两句，来回念，倒也管用。'],
  // Keeper of twelve treasures and of their former owners' stories.
  tawu: ['后墙那十二件是神器。别问来历，一问我就要讲上一天。', '嫌贵的我见多了。空着手从塔里出来的，一个也没见着。'],
  // Walked eight hundred miles to keep a promise.
  xianghuo: [
    '我走了八百里来还愿，鞋底都走没了，到塔脚下反倒过不去。',
    '那些经幡一见香火就扑。你替我挡一挡，这炷香得我亲手点。',
  ],

  // Wants to be a hero. Singed, undefeated.
  shaonian: [
    '火灵兽打了个喷嚏，我家晒鱼架就成炭了。',
    '我跟它打了个平手，就是眉毛没了。你先上，我在礁石后头给你数数！',
  ],
  // Whispers. Birds are listening.
  liehu2: [
    '我小声惯了。雷雀耳朵尖，谁戴头盔就劈谁。我这顶，你听，还在响。',
    '信鸽也叫它们烤熟了。关口到大营的军报，全凭我这两条腿。',
  ],
  // Counts his men, and whoever fights like one.
  baiful: [
    '点名！应到一百，实到六十三。剩下的？看井去了！',
    '你不是我的兵，可你这一路打过来，功劳簿上都有。站进来，六十四！',
  ],
  // A child alone on a mountain of voices.
  huatong: [
    '有一回我跟着路标走，走到天黑又回到这儿。路标上开着花，还冲我笑！',
    '我不敢一个人走了。你走前头，我踩着你的脚印。',
  ],
  // So long beside the well that he echoes.
  xunjing: ['碧水灵兽爱拿这口海井当澡盆，一翻身，我靴子就满了……满了。', '别见怪，在井边站久了，说话就带回音……回音。'],
  // Death with a friendly face. Since there are so many souls, he stands in two places.
  wuchang2: ['别怕，我天生这张笑脸，不是来接你的。', '这身白袍，叫墨麒麟踩满了蹄印。再踩下去，我得改名了。'],
  // A weaver with bad luck and good humour.
  xiannv: [
    '有一回，青鸾对着我的织机叫了一整天。我跟着它的调子下梭，全织歪了。',
    '那匹凤凰，人人都说像野鸡。你看呢？……算了，你别说出来。',
  ],

  // A mountain god whose nine tails hold down nine ranges. Warm, loud, stuck.
  luwu: ['别踩尾巴！九条都压着山呢，抬一条，人间就少一座城。', '我在这儿趴了几千年，山上的妖物从没这样闹过。'],
  // As few words as bandages.
  kunlun_yi: ['手给我。雪能止血，叫唤不能。'],
  // Prepares a feast that is always a few centuries off.
  xizhang: ['货队叫雪魅和钦原堵在岭上了。随行的神仙说，他们只管赴宴，不管赶路。'],
  // The wind of the northern sea, at home where all water ends.
  yujiang: [
    '天下的水都从这儿落下去。从前落到底有回声，近来倒像有东西在嚼。',
    '我一口气能把船吹到天边，偏偏这一程得慢慢划。你来掌舵。',
  ],
  // The soul of a boat that still keeps its promise.
  zhouling: [
    '我是一条船的魂。桨烂了，帆也散了，答应老鲲的事还没办。',
    '它的孩子该长成了，我想送它去看看北冥。你轻轻地把它领来，好吗？',
  ],
  // A drowned sentry who hasn't been relieved.
  shouwang: ['同船还有三个人，名字到嘴边就散了。听说枕着渊晶，忘了的人会到梦里来。'],
}
