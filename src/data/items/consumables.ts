import { type ItemDefinition, row } from './item'

// biome-ignore format: table
/** Medicine, capture tools, the treasure map and the food for pets. */
export const CONSUMABLES: readonly ItemDefinition[] = [
  row('baozi',     '包子',       'use',     0,  120,  40, 'potion',  '#E8C898', { use: { hp: 120 }, battle: true },                     '临江城早点摊的肉包子，皮薄馅足，凉了也好吃。恢复 120 点气血。'),
  row('jc1',       '金创药',     'use',     0,  320, 110, 'potion',  '#E86A6A', { use: { hp: 300 }, battle: true },                     '三七与血竭研成的药粉，走江湖的人腰间都挂一包。恢复 300 点气血。'),
  row('jc2',       '金创药(中)', 'use',     1,  900, 320, 'potion',  '#E8404A', { use: { hp: 800 }, battle: true },                     '寻常药方里添了一味龙骨，撒上去血便凝住。恢复 800 点气血。'),
  row('jc3',       '金创药(大)', 'use',     2, 2200, 780, 'potion',  '#C81A2A', { use: { hp: 2000 }, battle: true },                    '太医署配给边军的救命药，熬足七七四十九日才得一瓶。恢复 2000 点气血。'),
  row('guiwan',    '桂花丸',     'use',     0,  380, 130, 'potion',  '#E8C84A', { use: { mp: 200 }, battle: true },                     '金桂拌蜜搓成的小丸，含在舌底，满口生香，心神也静了。恢复 200 点魔法。'),
  row('dadao',     '大还丹',     'use',     2, 1500, 520, 'potion',  '#8FE3B0', { use: { hp: 600, mp: 200, all: true }, battle: true }, '九日才开一炉的大丹，化进水里人人能分一口。全队各恢复 600 点气血和 200 点魔法，战斗中倒下的同伴除外。'),
  row('jiuzhuan',  '九转回魂丹', 'use',     3, 2600, 900, 'potion',  '#C8FFE0', { use: { revive: 0.6 }, battle: true },                 '炼足九转的金丹，追得回刚离身的魂魄。限战斗中使用：救起一名倒下的同伴，气血恢复到上限的 60%。'),
  row('foguang',   '佛光舍利子', 'use',     1,  400, 140, 'potion',  '#FFF0B8', { use: { cleanse: true }, battle: true },               '高僧坐化后留下的一粒圆光，握在掌心微微发烫。限战斗中使用：解除一名同伴的封印、中毒与沉睡。'),
  row('xldan',     '修炼丹',     'use',     1,  800, 280, 'pill',    '#8FB7F0', { use: { petExp: 300 } },                               '给灵宠炼的甜丹，吃完会自己寻个角落打坐。限战斗外使用：出战的灵宠各获得 300 点经验。'),
  row('p_rope',    '捕兽索',     'capture', 0,  150,  50, 'rope',    '#C8A85A', { capture: { mul: 1 } },                                '桐油浸过的三股麻绳，末端打着活结，是猎户学徒的第一件家伙。战斗中用来收服妖物，成败都要用掉一根。'),
  row('p_net',     '缚妖网',     'capture', 1,  600, 200, 'net',     '#8FB7F0', { capture: { mul: 1.3 } },                              '网眼里缝着朱砂符线，妖物越挣越紧。收服的成功率是捕兽索的 1.3 倍，成败都要用掉一张。'),
  row('p_moonnet', '月华网',     'capture', 2, 1200, 400, 'moonnet', '#BFE8FF', { capture: { mul: 1.2, night: 1.8 } },                  '拿月光纺成的细网，白日里几乎看不见。收服的成功率是捕兽索的 1.2 倍，夜晚与深夜再乘 1.8，成败都要用掉一张。'),
  row('p_fuse',    '缚妖符',     'capture', 3, 2500, 800, 'fuse',    '#E8A04A', { capture: { mul: 1.6, rareFix: 0.9 } },                '金粉写就的敕令，贴上眉心便重如山石。收服的成功率是捕兽索的 1.6 倍，遇上稀有妖物只打九折，别的捕具要打六五折。成败都要用掉一张。'),
  row('p_tmap',    '藏宝图',     'tmap',    3, 2000, 900, 'map',     '#E0C84A', { use: { tmap: true }, noSell: false },                 '羊皮上的墨迹快褪尽了，唯独那个朱砂叉还红着。在野外展开便自动寻路，到地方挖上 5 秒，挖出的多半是财宝，偶尔是守宝的妖怪。'),
  row('lingliang', '灵粮',       'use',     0,  150,  50, 'herb',    '#C8A050', { use: { petFood: 15 } },                               '炒香的灵谷裹了一层蜜，隔着布袋也能把灵宠招来。喂给一只灵宠，忠诚提高 15 点。'),
]
