import { S, type SkillDefinition } from './skill'

/** The plain attack of every fighter, then what monsters are born with and pets can learn. */
// biome-ignore format: a table
export const commonSkills: [SkillDefinition, ...SkillDefinition[]] = [
  S('atk',         '普通攻击', 0, 'phys',   0, 'enemy',    1,    1, 'slash',   '#FFFFFF', '不带花巧的一击，拳爪兵刃皆可。按攻击结算，威力 1 倍，不耗魔法。魔法见底，或敌人只剩一口气时，用它最省。'),
  S('bite',        '撕咬',     0, 'phys',   0, 'enemy',    1.15, 1, 'claw',    '#FF9A6A', '咬住便不松口的狠招。按攻击结算，威力 1.15 倍。还没学会别的招式时，它总比普通攻击强。'),
  S('waterjet',    '水柱',     0, 'magic',  0, 'enemy',    1.3,  1, 'water',   '#4FA3C7', '鼓足一口气，喷出激流。水系法术，按灵力结算，威力 1.3 倍。遇上火系敌人，先用它。'),
  S('flame',       '烈焰',     0, 'magic',  0, 'enemy',    1.3,  1, 'fire',    '#FF6A2A', '从喉底滚出的一团烈焰。火系法术，按灵力结算，威力 1.3 倍。烧金系敌人最见效。'),
  S('thunderbolt', '落雷',     0, 'magic',  0, 'enemy',    1.3,  1, 'thunder', '#FFE070', '低鸣一声，引来天雷。金系法术，按灵力结算，威力 1.3 倍。木系敌人最怕这一下。'),
  S('venom',       '毒液',     0, 'poison', 0, 'enemy',    0.9,  1, 'poison',  '#8FC24A', '淬在牙尖的毒，沾上便难甩开。按攻击结算，威力 0.9 倍，命中后有 82% 概率中毒 3 回合，每回合损失 5% 最大气血。敌人气血越厚，越该早早用上。'),
  S('howl',        '咆哮',     0, 'buff',   0, 'self',     0,    1, 'buff',    '#E8C060', '仰天长啸，唤醒骨子里的凶性。自身攻击提高 30%，持续 3 回合。打算连着几回合猛攻时，先吼一声。'),
  S('gust',        '狂风',     0, 'magic',  0, 'allEnemy', 0.85, 1, 'wind',    '#DDF3FF', '平地掀起的狂风，站着的都躲不开。无属性法术，按灵力结算，威力 0.85 倍，波及敌方全体。敌人不止一个时，比逐个去打划算。'),
  S('soul',        '幽魂击',   0, 'magic',  0, 'enemy',    1.25, 1, 'dark',    '#8A2AB0', '放出一缕幽魂，穿身而过。幽冥法术，按灵力结算，威力 1.25 倍，不受五行克制。摸不清敌人属性时用它最稳，配上「驱鬼」更疼。'),
  S('defend',      '防御',     0, 'buff',   0, 'self',     0,    1, 'buff',    '#BFE4FF', '伏低身子守住门户，暗中蓄力。自身攻击提高 30%，持续 3 回合，并不减免伤害。没学「咆哮」的灵宠可拿它起手，两者不叠加。'),
  S('yanbao',      '炎爆',     0, 'magic',  0, 'enemy',    1.6,  1, 'fire',    '#FF4A1A', '把烈焰压到极处，再一口炸开。火系法术，按灵力结算，威力 1.6 倍。要尽快除掉一个强敌，就交给它。'),
  S('leiyu',       '雷狱',     0, 'magic',  0, 'allEnemy', 1.05, 1, 'thunder', '#F0E060', '雷柱落地成牢，谁也走不脱。金系法术，按灵力结算，威力 1.05 倍，轰击敌方全体。敌人成群时，用它收场。'),
]
