/*
 * Holds the playable sects as fixed data, with looks, weapon, starting attributes and skills, and
 * finds one by its id. Looks stand in a table of their own, whose keys also define the valid ids;
 * each row of the sect list is joined with its look through the shared id while the module loads.
 * The look table therefore has to be initialised before the list, whereas the row builders at the
 * end are hoisted function declarations and can be called from above.
 */
import type { BootStyle, Face, HatStyle, HumanLook, RobeStyle } from '../art/figures/human/look'
import type { Attributes, WeaponType } from './words'

/**
 * The parts of a look that every sect must state, even where the look itself leaves them optional.
 * The hat is missing here because `color` adds it separately as a value that may be null.
 */
type Dress = 'robe' | 'robe2' | 'trim' | 'pants' | 'hair' | 'hairStyle' | 'hatStyle' | 'robeStyle' | 'boots' | 'belt'

/**
 * One finished sect, joined from its row and its look. The sound code searches `skills` to find
 * whose voice a skill gets: the first sect that lists the id wins, and a skill that no sect lists
 * takes the voice of the first sect.
 */
export interface SectDefinition {
  id: SectId
  name: string
  /** Two characters. */
  short: string
  /** What it does in a fight. */
  role: string
  desc: string
  /**
   * Doesn't identify a sect, since fangcun and wuzhuangguan both carry the sword.
   */
  weapon: WeaponType
  /** The weapon in one character. */
  wname: string
  /** What its people wear. Without a colour for the hat the head is bare. */
  color: Required<Pick<HumanLook, Dress>> & { hat: string | null }
  face: Face
  /** The attributes of a new hero. */
  base: Attributes
  /** Its skills in the order of display. */
  skills: [string, string, string, string]
}

/**
 * Taken from the keys of the look table, so a new row there widens this type. The table of sect
 * tones then stops compiling until it has a row for the new id as well.
 */
export type SectId = keyof typeof figures

// biome-ignore format: a table
const figures = {
  datang:       figure('#C8352B', '#8E2018', '#E9B84B', '#3B4A5A', '#2E2620', 1, '#5A2A24', 'wujin',   'jinzhuang', 'zhanyu',  '#5A3A22', 0, 2, 1, 1),
  longgong:     figure('#2E6FA8', '#1E4A75', '#BFE4FF', '#22384A', '#1E2A38', 2, '#1E4A75', 'rujin',   'guangxiu',  'buxie',   '#1E3A50', 1, 1, 0, 2),
  fangcun:      figure('#6B5B95', '#463A66', '#E7DFF5', '#332B45', '#241E30', 4, '#3E3550', 'daoguan', 'daopao',    'buxie',   '#2E2638', 1, 0, 1, 2),
  huasheng:     figure('#D8A64A', '#A87A2C', '#FFF0C8', '#4A3A22', '#000000', 0, null,      'none',    'sengpao',   'buxie',   '#6A4A1E', 2, 1, 0, 1),
  putuo:        figure('#5FB49C', '#3A7A68', '#E8FFF6', '#28453E', '#2A322E', 3, null,      'none',    'qunju',     'buxie',   '#1E4A3E', 2, 1, 0, 0),
  shituoling:   figure('#8A5A2E', '#5E3A1A', '#E0B060', '#3A2A18', '#3A2A18', 5, null,      'none',    'lieshu',    'bangtui', '#332215', 1, 2, 1, 0),
  mowangzhai:   figure('#7A2E3A', '#4E1C26', '#FFB060', '#2E1A1E', '#5A1A1A', 5, null,      'none',    'jinzhuang', 'zhanyu',  '#3A161C', 0, 2, 2, 1),
  yincao:       figure('#3E3A4A', '#26232F', '#9AE0C0', '#1E1C26', '#1A1A22', 2, null,      'none',    'daopao',    'buxie',   '#191720', 1, 2, 1, 2),
  pansidong:    figure('#B04A8A', '#7A2E5E', '#FFC8E8', '#3A1E30', '#2A1E28', 3, null,      'none',    'qunju',     'buxie',   '#4A1E38', 2, 1, 0, 0),
  tiangong:     figure('#E0D8C0', '#A8A08C', '#D8A02A', '#4A4636', '#2E2A22', 1, '#8A8068', 'wujin',   'guangxiu',  'zhanyu',  '#6A5A32', 0, 0, 1, 0),
  wuzhuangguan: figure('#4E7A46', '#33522E', '#D8E8B0', '#26331F', '#2A3226', 4, '#3E4A32', 'daoguan', 'guangxiu',  'buxie',   '#22331E', 0, 1, 0, 2),
  nver:         figure('#E0688C', '#A84264', '#FFE0EC', '#4A2230', '#2A1E24', 3, null,      'none',    'lieshu',    'bangtui', '#4A2230', 2, 1, 2, 0),
}

/** In the order in which a player chooses. */
// biome-ignore format: a table
export const SECTS: [SectDefinition, ...SectDefinition[]] = [
  school('datang',       '虎贲营', '虎贲', '物理点杀',  'blade',  '刀', base(12, 5, 16, 10, 8),   ['hsqj', 'hfrz', 'pxkbg', 'shzf'],     '边军刀客的营盘，老帅裴定山教的头一课便是擒贼先擒王。「破阵连斩」专取一将，「刀荡八方」留给剩下的人。'),
  school('longgong',     '沧澜殿', '沧澜', '法术群攻',  'fan',    '扇', base(10, 16, 6, 10, 9),   ['ljyj', 'longteng', 'jf', 'njbz'],    '沧澜君踞海称尊，门人执扇唤潮。「沧海覆雨」淋遍敌阵，练成「沧渊怒涛」，一浪便能吞没全场。'),
  school('fangcun',      '灵符观', '灵符', '封印控制',  'sword',  '剑', base(10, 12, 8, 10, 13),  ['dsf', 'cmf', 'wlz', 'sjbl'],         '玄微真人画了一辈子符，常说能让对手动不了，何必与他动手。「拘灵符」封人行动，「雷狱天阵」连劈带镇。'),
  school('huasheng',     '金光寺', '金光', '治疗辅助',  'staff',  '杖', base(13, 15, 5, 12, 6),   ['jjyy', 'tuina', 'jght', 'wlfz'],     '慧灯禅师收徒不考经文，只问肯不肯背伤者下山。「罗汉金身」护住同伴，「佛光普济」医治全队。'),
  school('putuo',        '莲华台', '莲华', '治疗/法术', 'ring',   '环', base(12, 14, 6, 11, 8),   ['pdzs', 'jgzhou', 'ylgl', 'jxps'],    '素莲仙子守着一池不谢的莲花，最不忍见人倒下。「甘露普洒」润泽全队，「净世莲露」能唤回阵亡的同伴。'),
  school('shituoling',   '兽王谷', '兽王', '物理连击',  'axe',    '斧', base(14, 5, 16, 11, 6),   ['yingji', 'shibo', 'xx', 'shizihou'], '谷主石鬃年少时同雄狮争过山头，门人皆以百兽为师。「鹰隼连环」一口气抓出四爪，「兽王怒吼」一声伤尽群敌。'),
  school('mowangzhai',   '炎魔寨', '炎魔', '法术爆发',  'hammer', '锤', base(12, 16, 8, 9, 6),    ['swzh', 'fszs', 'mwhs', 'hyshao'],    '寨主赤角在火山口捡回一条命，从此只信火。「焚天真火」烧遍敌阵，「炎魔震怒」把火气全撒在一人身上。'),
  school('yincao',       '黄泉殿', '黄泉', '毒术/固伤', 'claw',   '爪', base(12, 11, 13, 10, 6),  ['yll', 'sfd', 'ymgy', 'gouhun'],      '殿主冥灯夫人掌着生死簿的副册，门下出手如收账，一分不少。「幽冥判令」无视防御，「噬魂爪」夺人气血补自身。'),
  school('pansidong',    '千丝洞', '千丝', '封印/吸血', 'whip',   '鞭', base(11, 12, 11, 10, 10), ['hqmm', 'ghsp', 'pswu', 'qingwang'],  '洞主织影娘子在门口挂满细丝，进来容易出去难。「缠魂丝」绊住一人，「千丝结网」困住一群，再用「汲魂术」慢慢汲取气血。'),
  school('tiangong',     '玉京',   '玉京', '物理/法术', 'spear',  '枪', base(12, 11, 14, 11, 8),  ['tlz', 'wlhd', 'zhenyao', 'tgbz'],    '戍守天门的仙营，主帅戴玄戈教人把雷声练进枪里。「雷枪贯日」近身取敌，「九霄落雷」隔空诛邪，「浩然天罡」壮全队声势。'),
  school('wuzhuangguan', '长生观', '长生', '封印/辅助', 'sword',  '剑', base(12, 13, 9, 11, 10),  ['ryqk', 'smzq', 'yyjf', 'rsdg'],      '松龄道人自称活了三百岁，门规只有一条：先保命，再求胜。「逆转乾坤」封敌行动，「长生仙果」补全队气血。'),
  school('nver',         '红妆寨', '红妆', '封印/群攻', 'bow',    '弓', base(11, 12, 11, 10, 12), ['mthy', 'yxqc', 'cckl', 'anqi'],      '寨主红绡收留无处可去的人，教他们不再受人欺负。「回眸摄心」令人失神，「飞花逐雨」与「千机针雨」落满敌阵。'),
]

/** An id that no sect has gets the first one. */
export function sect(id?: string | null): SectDefinition {
  // A missing or null id matches no row and ends here too, as datang. Callers who must tell an
  // unknown id apart can compare the returned `id` with the one they passed. The list's type
  // guarantees a first element, so the result is never undefined.
  return SECTS.find((one) => one.id === id) ?? SECTS[0]
}

/**
 * Takes the description last, unlike the order of the fields, so that the long texts stand at the
 * end of the table's rows.
 */
function school(
  id: SectId,
  name: string,
  short: string,
  role: string,
  weapon: WeaponType,
  wname: string,
  base: Attributes,
  skills: SectDefinition['skills'],
  desc: string,
): SectDefinition {
  // The spread brings in `color` and `face`. It copies only the outer level, so both objects stay
  // shared with the look table.
  return { id, name, short, role, desc, weapon, wname, ...figures[id], base, skills }
}

/**
 * All five are plain numbers, so the compiler can't notice two that are swapped. For datang, 12,
 * 5, 16, 10, 8 means `mag` 5 and `str` 16.
 */
function base(con: number, mag: number, str: number, end: number, agi: number): Attributes {
  return { con, mag, str, end, agi }
}

/**
 * The first eleven arguments dress the figure and the last four shape the face: datang's closing
 * 0, 2, 1, 1 are eyes 0, brow 2, mouth 1 and shape 1. Rows with a null hat also pass 'none' as the
 * hat style; nothing here enforces that pairing.
 */
function figure(
  robe: string,
  robe2: string,
  trim: string,
  pants: string,
  hair: string,
  hairStyle: number,
  hat: string | null,
  hatStyle: HatStyle,
  robeStyle: RobeStyle,
  boots: BootStyle,
  belt: string,
  eyes: number,
  brow: number,
  mouth: number,
  shape: number,
): Pick<SectDefinition, 'color' | 'face'> {
  return {
    color: { robe, robe2, trim, pants, hair, hairStyle, hat, hatStyle, robeStyle, boots, belt },
    face: { eyes, brow, mouth, shape },
  }
}
