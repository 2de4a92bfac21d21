/*
 * Guards the generated tables of goods: equipment, items, gems and skill scrolls, with the rules
 * that work out their values. Part of the tests compare chosen rows with fixed numbers; others go
 * through whole tables and check that the descriptions agree with the data. The last one damages
 * the live tables on purpose and repairs them again.
 */
import { expect, test } from 'vitest'
import { DATA } from '../../src/data'

const { EQUIPS, GEMS, ITEMS, SKILLS, affCap, affRoll, gemStats, qColor, qName, qSuffix, validateEquipConfig } = DATA

test('each tier brings a weapon of every type and one piece for every other slot, and the artifacts come last', () => {
  const ids = Object.keys(EQUIPS)
  // Eight tiers of 15 pieces, 11 weapons and 4 others, then 12 artifacts. Tier 1 therefore fills
  // places 15 to 29, and the artifacts begin at 120.
  expect(ids).toHaveLength(8 * 15 + 12)
  expect(ids.slice(15, 30).join(' ')).toBe(
    'w_blade_1 w_fan_1 w_sword_1 w_staff_1 w_ring_1 w_axe_1 w_hammer_1 w_claw_1 w_whip_1 w_spear_1 w_bow_1 a_1 h_1 b_1 n_1',
  )
  expect(ids.slice(120).join(' ')).toBe(
    'sp_blade sp_staff sp_sword sp_fan sp_claw sp_bow sp_hammer sp_axe sp_armor sp_helm sp_boot sp_neck',
  )
  // An artifact has no tier, and neither has an id whose number lies outside the tiers, such as
  // `w_bow_10`.
  expect(['w_bow_7', 'a_0', 'n_6', 'sp_neck', 'w_bow_10', 'x_1'].map(DATA.equipTier)).toEqual([
    7,
    0,
    6,
    null,
    null,
    null,
  ])
  expect(['w_blade_8', 'sp_ring', '', 'constructor'].map(DATA.equip)).toEqual([
    undefined,
    undefined,
    undefined,
    undefined,
  ])
})

// biome-ignore format: table
test.each([
  ['w_blade_0',  0, '青铜刀',         1,   400, 'atk 8 spr 2',    'blade',   undefined,                                   '青铜刀（1级）'],
  ['w_staff_4',  2, '如意金箍杖',    40,  4200, 'atk 52 spr 14',  'staff',   undefined,                                   '如意金箍杖（40级）'],
  ['a_1',        0, '皮甲',          10,  1150, 'def 15 hp 90',   '#A08858', { robeStyle: 'lieshu', hue: '#A08858' },     '皮甲（10级）'],
  ['a_2',        1, '锁子甲',        20,  1950, 'def 24 hp 150',  '#C8352B', { robeStyle: 'jinzhuang', hue: '#C8352B' },  '锁子甲（20级）'],
  ['h_7',        4, '玄天冠',        70,  4600, 'def 31 mp 169',  '#F4FAFF', { hatStyle: 'daoguan', hue: '#F4FAFF' },     '玄天冠（70级）'],
  ['b_5',        2, '追风靴',        50,  3360, 'spd 23 def 11',  '#BFE4FF', { boots: 'zhanyu', hue: '#BFE4FF' },         '追风靴（50级）'],
  ['n_6',        3, '混天绫',        60,  4500, 'spr 40 hp 195',  '#FFC0E0', undefined,                                   '混天绫（60级）'],
  ['sp_bow',     4, '后羿射日弓·煌', 55, 18000, 'atk 124 spr 18', 'bow',     undefined,                                   '九个太阳'],
  ['sp_boot',    4, '惊鸿履·极',     55, 16000, 'spd 42 def 22',  '#BFE4FF', { boots: 'zhanyu', hue: '#BFE4FF' },         '涟漪'],
])('%s', (id, q, name, lv, price, stats, color, look, desc) => {
  const template = DATA.equip(id)
  expect(template).toMatchObject({ id, q, name, lv, price, color, kind: 'equip' })
  // Joined into one string, so that the order of the stats is checked along with their values;
  // comparing objects would ignore it.
  expect(Object.entries(template?.stats ?? {}).flat().join(' ')).toBe(stats)
  expect(template?.look).toEqual(look)
  expect(template?.desc).toContain(desc)
})

test('items stand in the order of the lists, and equipment is none of them', () => {
  const ids = Object.keys(ITEMS)
  expect(ids).toHaveLength(84 + 48 + 37)
  // The places are the seams between the lists: 0 to 83 hold the ordinary items, 84 to 131 the
  // gems, 132 to 168 the scrolls.
  expect([0, 83, 84, 131, 132, 168].map((i) => ids[i]).join(' ')).toBe(
    'baozi dongsongzhi g_yaogu1 g_ningbo3 mj_gqiangli mj_shiling',
  )
  expect(ids.filter((id) => ITEMS[id]?.noSell).join(' ')).toBe('xin yuebing yanhua taotangdai lipinhe')
  expect(ITEMS.rongjing).toMatchObject({ price: 0, sell: 25 })
  expect(ITEMS.p_moonnet?.capture).toEqual({ mul: 1.2, night: 1.8 })
  expect(ITEMS.g_shedan3).toEqual({
    ...{ id: 'g_shedan3', name: '蛇胆晶·三', kind: 'gem', q: 4, price: 0, sell: 90, icon: 'gem', color: '#4E8A5E' },
    ...{ desc: '蛇胆炼成的会心宝石。（3级）', gem: 'g_shedan', lv: 3 },
  })
  // Equipment has its own lookup, and a name inherited from `Object` must not pass for an item.
  expect(['w_blade_0', 'toString'].map(DATA.item)).toEqual([undefined, undefined])
})

test('a passive without a scroll of its own gets one that quotes the skill', () => {
  const kept = '（高级秘卷：技能格满时亦不会被顶替。）'
  const { gqiangli, xiansheng } = SKILLS
  expect(ITEMS.mj_gqiangli).toMatchObject({ name: '高级强力秘卷', q: 3, price: 3600, sell: 1150 })
  expect(ITEMS.mj_gqiangli?.use).toEqual({ petSkill: 'gqiangli', mjKeep: true })
  expect(gqiangli?.desc).toMatch(/^【高级】/)
  // `slice(4)` drops the four characters 【高级】 that open the skill's description, since the
  // scroll's own text already says this. The closing remark belongs to scrolls with `mjKeep`; the
  // one for `xiansheng` quotes its skill in full and goes without.
  expect(ITEMS.mj_gqiangli?.desc).toBe(
    `符纸鎏金，灵光内蕴的高阶残卷。传授被动「高级强力」：${gqiangli?.desc.slice(4)}${kept}`,
  )
  expect(ITEMS.mj_xiansheng?.use).toEqual({ petSkill: 'xiansheng', mjKeep: false })
  expect(ITEMS.mj_xiansheng?.desc).toBe(`兽皮为纸、妖血为墨的传承古卷。传授被动「先声夺人」：${xiansheng?.desc}`)
  expect(ITEMS.mj_qiangli).toMatchObject({ q: 2, price: 1600, use: { petSkill: 'qiangli' } })
})

test('a description says what the item does', () => {
  for (const item of Object.values(ITEMS)) {
    const { use, capture, noSell, essence, desc = '' } = item ?? {}
    // Collects the words that the data obliges the description to contain. Filtering on
    // `undefined` keeps a value of 0, which would have to be mentioned as well.
    const said = [use?.hp, use?.mp, use?.petExp, use?.petFood, capture?.night]
      .filter((n) => n !== undefined)
      .map(String)
    if (use?.petSkill) said.push(`「${SKILLS[use.petSkill]?.name}」：`)
    if (use?.mjKeep) said.push('不会被顶替')
    if (noSell) said.push('不可出售）')
    if (essence) said.push(`为${qName(item?.q)}，炼制的宝石为 `)
    for (const words of said) expect(desc).toContain(words)
  }
  for (const gem of Object.values(GEMS)) expect(ITEMS[gem?.base ?? '']?.desc).toContain(`「${gem?.name}」`)
})

test('a scroll promises no other numbers than the skill that it teaches', () => {
  const numbers = (text = ''): string[] => text.match(/[\d.]+/g) ?? []
  for (const { id, desc, use } of Object.values(ITEMS).filter((item) => item !== undefined)) {
    const skill = SKILLS[use?.petSkill ?? '']
    // The comparison goes one way: each number on the scroll must occur in the skill's text, while
    // the skill may name more.
    if (skill) expect(numbers(skill.desc), id).toEqual(expect.arrayContaining(numbers(desc)))
  }
})

test('a quality that does not exist counts as the plainest', () => {
  expect([qName(), qName(3), qName(9), qColor(4), qColor(-1)]).toEqual(['凡品', '珍品', '凡品', '#E8A23A', '#B8C4C8'])
  // Goods without a quality, or with a low one, get no suffix.
  expect([qSuffix(), qSuffix({}), qSuffix({ q: 1 }), qSuffix(EQUIPS.w_bow_5)]).toEqual(['', '', '', '·上品'])
})

test.each([
  ['hp', 10, 0, 8],
  ['mp', 20, 2, 13],
  ['atk', 70, 4, 63],
  ['atk', 40, 9, 25],
  ['spd', 1, 0, 1],
  ['crit', 70, 0, 1],
  ['crit', 1, 4, 3],
  ['hit', 40, 9, 1],
  ['atk', Number.NaN, 2, 0],
  ['constructor', 10, 1, 0],
])('a line of %s at level %d and quality %d holds at most %d', (stat, lv, q, cap) => {
  // A valid line is worth at least 1, even where the level is low, as with `spd` at level 1. A
  // level that is not a number, or an unknown stat, gives 0.
  expect(affCap(stat, lv, q)).toBe(cap)
})

test.each([
  ['atk', 70, 4, 0, 44, 1],
  ['atk', 70, 4, 0.5, 60, 1],
  ['atk', 70, 4, 0.6, 63, 1],
  ['atk', 70, 4, 0.999, 63, 1],
  ['hit', 40, 4, 0.3, 4, 1],
  ['crit', 70, 0, 0, 1, 1],
  ['atk', 0, 2, 0.5, 0, 0],
])('a random line of %s at level %d and quality %d: %d gives %d', (stat, lv, q, random, value, draws) => {
  // Counts the draws, because a line that can hold nothing must not use one up; with a seeded
  // generator, an extra draw would shift whatever comes after it. Otherwise one draw decides: for
  // a cap of 63, 0 gives 44, 0.5 gives 60, and 0.6 already reaches the cap.
  let drawn = 0
  const rng = () => {
    drawn++
    return random
  }
  expect([affRoll(stat, lv, q, rng), drawn]).toEqual([value, draws])
})

test('a gem adds whole numbers and percentage points', () => {
  expect(gemStats('g_hugu', 1)).toEqual({ ints: { atk: 3 }, pp: { crit: 1 } })
  expect(Object.keys(gemStats('g_guike', 3)?.ints ?? {})).toEqual(['def', 'hp'])
  // Gems have levels 1 to 3; 0, 4 and unknown gems give null rather than empty stats.
  expect([gemStats('g_yaogu', 0), gemStats('g_yaogu', 4), gemStats('constructor', 1)]).toEqual([null, null, null])
})

test('tables that contradict each other stop the start, with all the reasons', () => {
  Object.assign(DATA.SOCK_CAP, { 2: 1 })
  // The copy breaks several rules at once: it shares its raw material with `g_yaogu`, has values
  // for two levels out of three, and no items were generated for it.
  Object.assign(GEMS, { g_copy: { ...GEMS.g_yaogu, stats: { atk: [4, 8] } } })
  try {
    const gem = '宝石道具 g_copy1 未生成；宝石道具 g_copy2 未生成；宝石 g_copy 等级 3 数值缺失；宝石道具 g_copy3 未生成'
    const faults = `SOCK_CAP[2] 小于区间上限；${gem}；素材 yaogu 被多个宝石引用`
    // The message must list every fault in this order, so the check may not stop at the first one.
    expect(validateEquipConfig).toThrow(new Error(`[items] 装备配置校验失败：${faults}`))
  } finally {
    // The tables are shared, so they are repaired even if the expectation fails; the last check
    // confirms that they agree again.
    Object.assign(DATA.SOCK_CAP, { 2: 2 })
    delete GEMS.g_copy
  }
  expect(validateEquipConfig).not.toThrow()
})
