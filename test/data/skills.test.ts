/*
 * Checks that the skill tables agree with each other: each skill has one place, its text names
 * numbers stored with it, and element and sound follow from its other fields. The lists of skills
 * by sect and among all fighters are made once here and used by several tests. Many expected texts
 * are built from the stored numbers, so changing such a number without its description fails.
 */
import { expect, test } from 'vitest'
import { SECTS, sect } from '../../src/data/sects'
import { SKILL_FX } from '../../src/data/skill-effects'
import { HERO_PASSIVES, PASSIVE_DEFS, S, SKILLS, type SkillDefinition } from '../../src/data/skills'
import { commonSkills } from '../../src/data/skills/common-skills'

const skills = Object.values(SKILLS).filter((skill) => skill !== undefined)
const taughtBySects = SECTS.flatMap((one) => one.skills)
const common = commonSkills.map(({ id }) => id)

test('every skill has one place: with a sect, among all fighters, or as a passive of hero or pet', () => {
  const places = [...Object.keys(PASSIVE_DEFS), ...taughtBySects, ...common, ...HERO_PASSIVES]
  // The order counts too: SKILLS has to hold the pet passives, then the sects, the common skills
  // and the hero's passives. An id with two places would make this list longer than the table.
  expect(skills.map(({ id }) => id)).toEqual(places)
})

test('a saved game whose sect nobody knows joins the first one', () => {
  for (const id of ['', 'constructor', null, undefined]) expect(sect(id).name).toBe('虎贲营')
  expect(sect('nver').name).toBe('红妆寨')
})

test('descriptions tell the numbers that the battle reckons with', () => {
  // Keeps one decimal and drops the remainders of floating-point numbers: 0.125 becomes 12.5%.
  const percent = (n: number) => `${Math.round(n * 1000) / 10}%`
  // Keys that aren't told as a plain share. `acc` is a factor, so 1.15 reads 15%; a single hit
  // yields an empty text, which any description contains.
  const told: { [extra: string]: (n: number) => string } = {
    turns: (n) => `${n} 回合`,
    fixed: (n) => `${n} 点`,
    acc: (n) => percent(n - 1),
    hits: (n) => (n > 1 ? ` ${n} ` : ''),
  }
  for (const id of taughtBySects) {
    for (const [key, n] of Object.entries(SKILLS[id] ?? {})) {
      // Each other number, also one added later, is looked for as a percentage unless `told` has
      // an entry for it.
      if (typeof n !== 'number' || ['lv', 'cost', 'power'].includes(key)) continue
      expect(SKILLS[id]?.desc, `${id}: ${key}`).toContain((told[key] ?? percent)(n))
    }
  }
  for (const { id, desc, power, type } of commonSkills) {
    if (power > 0) expect(desc, id).toContain(`威力 ${power} 倍`)
    // A buff that says nothing of its own.
    if (type === 'buff') expect(desc, id).toContain('攻击提高 30%，持续 3 回合')
  }
})

test.each<[string, Partial<SkillDefinition>, string]>([
  ['qiangli', { name: '强力', passive: { physMul: 0.12 }, pvMech: 'physMul', pvTier: 1 }, '提高 12%'],
  ['gqiangli', { name: '高级强力', passive: { physMul: 0.22 }, pvMech: 'physMul', pvTier: 2 }, '提高 22%'],
  ['mingcha', { passive: { hitAdd: 12 } }, '提高 12 点'],
  ['gqingyu', { passive: { dodgeAdd: 14 } }, '提高 14 点'],
  ['xingyun', { passive: { critResist: 1.25 } }, '降至 25%'],
  ['gxingyun', { passive: { critResist: 1.1 } }, '降至 10%'],
  ['shenyou', { passive: { revive: 0.5 }, pvTier: 1 }, '50%'],
])('the pet passive %s', (id, fields, told) => {
  const skill = SKILLS[id]
  expect(skill).toMatchObject({ ...fields, type: 'passive', target: 'self', lv: 0, cost: 0 })
  expect(skill?.desc).toContain(told)
  const advanced = /^【高级】.*（较基础档更上一层，两档同时携带时取更强一档生效。）$/
  // Works both ways: a passive of tier 2 must carry the whole frame, and one of any other tier
  // must not.
  expect(advanced.test(skill?.desc ?? '')).toBe(PASSIVE_DEFS[id]?.tier === 2)
})

test('a skill takes its element from its effects', () => {
  const made = (['fire', 'water', 'thunder', 'poison', 'wind'] as const).map((fx) =>
    S('x', '', 1, 'magic', 0, 'enemy', 1, undefined, fx, '#FFFFFF', ''),
  )
  expect(made.map(({ element }) => element)).toEqual(['fire', 'water', 'metal', 'wood', 'none'])
  expect(made[0]?.hits).toBe(1)
})

test('the sound of a skill follows from its sect, its effects and what it does', () => {
  // toEqual allows no tolerance, so the digits keep their floating-point remainders; reckoning a
  // pitch in another order of steps can change them.
  expect(SKILL_FX.hsqj?.sfx).toEqual({
    wave: 'sawtooth',
    notes: [
      { f: 436.79999999999995, to: 218.39999999999998, d: 0.16, g: 0.3 },
      { f: 390, to: 218.39999999999998, d: 0.12, delay: 0.14, g: 0.24 },
      { f: 343, to: 218.39999999999998, d: 0.12, delay: 0.28, g: 0.24 },
    ],
    noise: { freq: 2200, to: 300, q: 0.7, d: 0.16, g: 0.26 },
  })
  expect(SKILL_FX.ljyj?.sfx).toEqual({
    wave: 'sine',
    notes: [
      { f: 294.40000000000003, to: 552, d: 0.3, g: 0.26 },
      { f: 441.59999999999997, to: 331.2, d: 0.34, delay: 0.12, g: 0.2 },
    ],
    noise: { freq: 800, to: 200, q: 0.6, d: 0.4, g: 0.2, filter: 'lowpass' },
  })
  expect(SKILL_FX.atk?.sfx.notes[0]?.f).toBeCloseTo(297 * 1.4)
  expect(SKILL_FX.jianti?.sfx).toEqual({ wave: 'sawtooth', notes: [{ f: expect.any(Number), d: 0.22, g: 0.24 }] })
})

test('each sect has one skill with an effect of its own', () => {
  const signatures = skills.filter(({ id, fx }) => SKILL_FX[id]?.efx !== fx)
  // A skill outside the sects would give undefined here, and a second one of a sect would lengthen
  // the list, so both fail.
  expect(signatures.map(({ id }) => SECTS.find((one) => one.skills.includes(id))?.id)).toEqual(
    SECTS.map(({ id }) => id),
  )
})
