/*
 * Builds the rows for materials, with part of each description derived from other tables so that
 * text and rules agree. `mat` looks up whether a gem is made from the material and then calls
 * `row`; `essence` writes its forging sentence from quality and gem level, and passes the result
 * on to `mat`. The gem table has to be complete before the list below is evaluated, which the
 * import ensures. The ids tie the two together: `validateEquipConfig` throws when the base of a
 * gem has no item here, so rename an id in both places.
 */
import type { MapId, QualityTier } from '../words'
import { GEM_CRAFT, GEMS } from './gems'
import { type ItemDefinition, row } from './item'
import { qName } from './quality'

/** A merchant pays for a material what it is worth. What a gem can be made of says so. */
function mat(
  id: string,
  name: string,
  q: QualityTier,
  price: number,
  icon: string,
  color: string,
  lore: string,
  extra?: Partial<ItemDefinition>,
): ItemDefinition {
  // A gem's key is `g_` and the id of its base material. `guike` finds `g_guike`, the 玄龟石;
  // `longlin` finds nothing and keeps its text as written.
  const gem = GEMS[`g_${id}`]
  // The price is passed twice, as price and as sale value. `row` spreads `extra` last, so an entry
  // there overrides this: `rongjing` has price 0 but sells for 25 through `{ sell: 25 }`.
  return row(id, name, 'mat', q, price, price, icon, color, extra, gem ? `${lore}可炼制宝石「${gem.name}」。` : lore)
}

/**
 * The quality must be 2, 3 or 4. `essLv` has no entry for 0 or 1, and the description would then
 * show "undefined" as the gem level. The map id ends up in the `essence` field, which sets these
 * rows apart from other materials.
 */
function essence(
  id: string,
  name: string,
  map: MapId,
  q: QualityTier,
  price: number,
  color: string,
  lore: string,
): ItemDefinition {
  // Quality 4 is the highest tier, so "at least" would make no sense there and the text promises
  // it outright.
  const least = q === 4 ? '必' : '至少'
  // For `ess_lg` with quality 3 this reads 至少为珍品, and the gem level is 2. The level comes from
  // `GEM_CRAFT`, so a change to that table changes the text too.
  const use = `用它打造的装备${least}为${qName(q)}，炼制的宝石为 ${GEM_CRAFT.essLv[q]} 级。`
  // The lookup in `mat` finds no gem for the `ess_` ids, so the joined text passes through
  // unchanged. As with other materials, the sale value equals the price.
  return mat(id, name, q, price, 'essence', color, lore + use, { essence: map })
}

// biome-ignore format: table
export const MATERIALS: readonly ItemDefinition[] = [
  mat('guike',   '龟壳',   0,   60, 'mat',    '#5B8C3A', '大海龟褪下的旧甲，敲着咚咚响，渔家的孩子拿它当鼓。'),
  mat('wapi',    '蛙皮',   0,   50, 'mat',    '#5E9C46', '巨蛙的皮，滑不留手，蒙在伞上滴水不漏。'),
  mat('chongsi', '虫丝',   0,   40, 'mat',    '#D8A04A', '虫妖结茧时吐的丝，细得看不见，却割得破手。'),
  mat('shoupi',  '兽皮',   0,   90, 'mat',    '#8A6A52', '山里野兽的厚皮，硝过之后又软又暖，西岭的老农靠它过冬。'),
  mat('hugu',    '虎骨',   1,  200, 'mat',    '#E0A04A', '老虎的前腿骨，分量压手，凑近了还有一股腥风。'),
  mat('zhusi',   '蛛丝',   1,  120, 'mat',    '#C8A0D0', '蜘蛛精布网用的粗丝，一根就吊得起整头野猪。'),
  mat('shedan',  '蛇胆',   1,  160, 'mat',    '#4E8A5E', '蛇妖腹中取出的青胆，尝一口苦得皱眉，眼睛却亮了。'),
  mat('shigu',   '尸骨',   0,   70, 'mat',    '#B8C8B8', '僵尸散架后剩下的指骨，入夜会自己朝坟地挪。'),
  mat('shiyou',  '石油',   0,  180, 'mat',    '#4A4A44', '从石怪裂缝里渗出的黑脂，沾火就着，能烧一整夜。'),
  mat('chifen',  '翅粉',   1,  220, 'mat',    '#E88FC0', '彩蝶仙子振翅时抖落的粉末，迎着光能换七种颜色。'),
  mat('huaban',  '花瓣',   1,  150, 'mat',    '#F4A8C8', '花妖鬓边落下的花瓣，摘了数月还带着露水。'),
  mat('longlin', '龙鳞',   2,  400, 'mat',    '#3E7FB5', '蛟龙颈侧的鳞片，水泼不湿，火烤不热。升级镶好的宝石，每次要用一片。'),
  mat('fengyu',  '凤羽',   2,  450, 'mat',    '#E8503A', '凤凰与青鸾换下的尾羽，余温十年不散。用它轻轻一拨，便能拆下一颗镶好的宝石。'),
  mat('niujiao', '牛角',   1,  240, 'mat',    '#E4D9BE', '牛头折断的弯角，对着吹一口气，整条街的狗都跟着叫。重掷装备的攻击词条，每次要用一只。'),
  mat('tianshu', '天枢石', 2,  600, 'mat',    '#7FD0FF', '北斗第一星坠下的碎石，搁在桌上会慢慢转向北方。给装备扩孔，每孔要用一块。'),
  mat('yaodan',  '妖丹',   2,  500, 'mat',    '#8A2AB0', '妖物修行百年才凝成的内丹，捂在手里像另一颗心。重掷装备的词条，每次要用一枚。'),
  mat('pantao',  '蟠桃',   3, 2000, 'peach',  '#F0A8C0', '瑶池三千年一熟的仙桃，隔着箱子也能把瞌睡的人馋醒。锁定装备的词条，每条要用一颗。'),
  mat('xin',     '书信',   0,    0, 'letter', '#EFE3C4', '西岭猎人托你捎去长安的信，封口按着一枚松脂指印，收信的是王夫人。（任务信物，不可出售）', { noSell: true, quest: true }),
  mat('bengke',  '蚌壳',   1,  120, 'mat',    '#9FD8E8', '老蚌吐珠后留下的空壳，贴着耳朵能听见潮声。'),
  mat('lingzhi', '灵芝',   2,  260, 'mat',    '#C8654A', '长在背阴崖壁上的赤芝，伞面一圈纹便是十年。'),
  mat('xianlu',  '仙露',   2,  320, 'dew',    '#BFE8FF', '瑶池荷叶上接来的晨露，装在玉瓶里从不见少。'),
  mat('yaogu',   '妖骨',   1,  180, 'mat',    '#B8A890', '妖物死后不化的一截骨头，敲起来叮当作响。'),
  mat('ningbo',  '凝波珠', 0,   45, 'mat',    '#9FE8F4', '浮泡灵散去后留下的水珠，捏不碎，也晒不干。'),

  essence('ess_dh',  '碧波珠',   'donghai',  2,   500, '#5FD8D8', '碧波湾的潮水千万遍淘洗同一粒沙，才淘出这么一颗。'),
  essence('ess_gj',  '玄铁精',   'guojing',  2,   900, '#8A9AB0', '西岭古道下埋着无数断戟，锈到最后，剩的就是这点铁魂。'),
  essence('ess_hgs', '仙石髓',   'huaguo',   2,  1400, '#C8E8A0', '花果山那块仙石迸出石猴之后，石心里仍在渗出的玉浆。'),
  essence('ess_lg',  '龙晶砂',   'longgong', 3,  2200, '#7FB8F0', '龙宫地砖缝里的细砂，是历代龙族打盹时蹭下的鳞屑。'),
  essence('ess_df',  '幽冥魂晶', 'difu',     3,  3200, '#A86AE0', '亡魂过奈何桥时放下的执念，沉到水底，结成了晶。'),
  essence('ess_tg',  '星辉砂',   'tiangong', 3,  4600, '#FFE070', '仙童每日清早扫下的星屑，收进匣子里仍一闪一闪。'),
  essence('ess_yg',  '月华桂魄', 'yuegong',  3,  6500, '#D8E8FF', '吴刚砍一斧，桂树便合拢一回，合拢的地方凝着这样的月色。'),
  essence('ess_dyt', '舍利金晶', 'dayanta',  4,  9500, '#E8B84A', '大雁塔下诵了千年的经文，一字一字沉进地砖，结成了金晶。'),
  essence('ess_kl',  '昆仑雪髓', 'kunlun',   4, 12000, '#CFEFFF', '昆仑的雪压了万年，压到最底下，雪也有了骨髓。'),
  essence('ess_gx',  '归墟沧珠', 'guixu',    4, 15000, '#4AB8B0', '天下的水都流进归墟，归墟从不见满，因为全盛在这样的珠子里。'),

  mat('bingpo',   '冰魄',     2, 520, 'mat',      '#A8D8F0', '雪魅散去后凝下的一点寒光，丢进沸水，水立刻静了。瑶池的酒仙收它来镇酒。'),
  mat('xuanyan',  '玄冰岩',   2, 560, 'mat',      '#7A98B0', '冰岩兽肩头崩落的石块，敲开来，里头封着上古的一口气。砌冰窖的匠人出价很高。'),
  mat('yunyu',    '云羽',     2, 600, 'mat',      '#C8D8E8', '云鹤换下的绒羽，松开手不往下落，反倒往上飘。云锦阁每季都托人来收。'),
  mat('fengzhen', '蜂针',     2, 640, 'mat',      '#D8B040', '钦原的尾针，扎中鸟兽，鸟兽倒地，扎中草木，草木枯黄。药师买去以毒攻毒，从不还价。'),
  mat('shenqi',   '蜃气',     2, 620, 'mat',      '#D8C8E8', '蜃妖吐出的雾气，封进瓶里还在变幻楼台。戏班子拿它当布景，一瓶能用一年。'),
  mat('jiaoxiao', '鲛绡',     2, 660, 'mat',      '#4AA8B8', '鲛人在水底织的薄纱，浸在海里也不湿。长安的贵人抢着用它裁夏衫。'),
  mat('yuanjing', '渊晶',     2, 700, 'mat',      '#3A4056', '渊魔胸口的黑晶，举到日头底下也照不透。据说枕着它，无处可去的魂灵也能睡着。'),
  mat('kunlin',   '鲲鳞',     2, 760, 'mat',      '#3A5E9E', '鲲雏蜕下的鳞，最小的一片也能当船帆。海客买了它，逆风也敢出港。'),
  mat('rongjing', '熔炼精粹', 2,   0, 'crucible', '#8FD0C8', '装备投进熔炉，化到最后剩下的精华。打造与强化装备、炼制与升级宝石、融合灵宠都要用它。', { sell: 25 }),

  mat('yuebing',     '月饼',     3,  0, 'mooncake',   '#E8B84A', '饼面印着玉兔捣药，掰开是流油的双黄。「月满幽谭」期间，可找月使兑换节礼。（不可出售）', { noSell: true }),
  mat('guihua',      '桂花',     1, 60, 'herb',       '#E8B44A', '月宫老桂树上落下的金桂，沾过的衣裳要香上三天。中秋时节，月使正托人四处拾取。'),
  mat('yanhua',      '庆典烟花', 3,  0, 'firework',   '#E85A4A', '筒身画着山河图，点着了能照亮半座长安。「山河庆典」期间，可找庆典使者兑换节礼。（不可出售）', { noSell: true }),
  mat('hongchou',    '红绸',     1, 60, 'mat',        '#D03A3A', '扎彩楼用的大红绸，被妖物抢去裹了头巾。「山河庆典」一到，庆典使者便四处找它。'),
  mat('taotangdai',  '讨糖袋',   3,  0, 'candypouch', '#E8983A', '缝着鬼脸的布袋，一晃，里头的糖哗啦作响。「群妖讨糖夜」期间，可找万圣使者兑换节礼。（不可出售）', { noSell: true }),
  mat('nanguapian',  '南瓜片',   1, 70, 'mat',        '#E88830', '妖灯身上削下的南瓜片，烤一烤又甜又糯。讨糖的夜里，万圣使者只认这个。'),
  mat('lipinhe',     '礼品盒',   3,  0, 'giftbox',    '#C8503E', '系着红缎带的小盒子，贴着耳朵摇，也猜不出里面是什么。「雪夜赠礼」期间，可找圣诞使者兑换节礼。（不可出售）', { noSell: true }),
  mat('dongsongzhi', '冬松枝',   1, 80, 'mat',        '#6AA88A', '带着松果和雪粒的青枝，屋里插一根，便有了冬天的味道。雪夜里，圣诞使者要用它装点礼盒。'),
]
