/*
 * Asks for icons by kind, id and colour, and compares them either as whole pictures or at single
 * pixels chosen to hit a gem, a star or a badge. Most comparisons pair an odd id with a plain one
 * that must look the same, which pins down how ids are read and what unknown names fall back to.
 * The catalogue rows are checked too, so new data cannot ask for a kind of icon that does not
 * exist.
 */
import { expect, test } from 'vitest'
import { Art } from '../../src/art'
import { context } from '../../src/core'
import { DATA } from '../../src/data'

/**
 * Colours are in lower case here because the pixel reader returns them so; palette colours are
 * lowered before they are compared.
 */
const JADE = '#5fb49c'
const RED = '#c03050'

const picture = (...asked: Parameters<typeof Art.icon>) => Art.icon(...asked).toDataURL()

/** The colour at a point of an icon. */
function at(x: number, y: number, ...asked: Parameters<typeof Art.icon>): string {
  const [r = 0, g = 0, b = 0, a] = context(Art.icon(...asked)).getImageData(x, y, 1, 1).data
  // The channels are packed into one number, and the padding keeps leading zeros: 0, 180, 156
  // becomes #00b49c, not #b49c. A pixel with an alpha of 0 has no colour to speak of.
  return a ? `#${((r << 16) | (g << 8) | b).toString(16).padStart(6, '0')}` : 'nothing'
}

test('an icon is painted once and shared, and is golden unless a colour is asked for', () => {
  const asked = ['potion', 'baozi', RED] as const
  expect(Art.icon(...asked)).toBe(Art.icon(...asked))
  expect([Art.icon(...asked).width, Art.icon(...asked).height]).toEqual([56, 56])
  // Leaving the colour out and asking for gold give two canvases with equal pixels, so sharing
  // goes by what was asked and not by the look.
  expect(Art.icon('herb', 'x')).not.toBe(Art.icon('herb', 'x', Art.PAL.gold))
  expect(picture('herb', 'x')).toBe(picture('herb', 'x', Art.PAL.gold))
  expect(picture('herb', 'x', '')).toBe(picture('herb', 'x', Art.PAL.gold))
})

test('everything in the catalogues asks for a kind of icon that exists', () => {
  const asked = [...Object.values(DATA.ITEMS), ...Object.values(DATA.EQUIPS), ...DATA.ACHIEVEMENTS]
  // The offending rows themselves are kept, so that a failure prints them.
  expect(asked.filter((row) => row && !Art.hasIconKind(row.icon))).toEqual([])
  expect(['item', 'constructor', ''].filter(Art.hasIconKind)).toEqual([])
})

// biome-ignore format: a table
test.each([
  ['a_0',       'a_1',      true],
  ['a_1',       'a_2',      false],
  ['a_2',       'a_4',      true],
  ['a_4',       'a_5',      false],
  ['a_5',       'a_7',      true],
  ['a_7',       'sp_armor', true],
  ['a_10',      'a_0',      true],
  ['armour',    'a_0',      true],
  [undefined,   'a_0',      true],
])('armour %s looks like %s: %s', (one, other, alike) => {
  // Tiers 0 and 1 share a look, as do 2 and 4, and 5 and 7 together with sp_armor. An id of two
  // digits, a_10, looks like a_0 and not like a high tier.
  for (const slot of ['armor', 'helm', 'boot', 'neck'])
    expect(picture(slot, one, RED) === picture(slot, other, RED), slot).toBe(alike)
})

test('a weapon is of the metal of its tier, and better ones bear gems', () => {
  // The first point lies on the metal, the other two where gems may sit.
  const axe = (id: string) => [
    at(37, 34, 'weapon', id, 'axe'),
    at(13, 14, 'weapon', id, 'axe'),
    at(20, 13, 'weapon', id, 'axe'),
  ]
  const { jade, gold, gold2 } = Art.PAL
  const [jadeGem, goldGem, goldGem2] = [jade, gold, gold2].map((color) => color.toLowerCase())
  expect(axe('axe')).toEqual(['#b8bec4', 'nothing', 'nothing'])
  expect(axe('w_axe_3')).toEqual(['#d9dee6', 'nothing', 'nothing'])
  expect(axe('w_axe_4')).toEqual(['#e8c878', jadeGem, 'nothing'])
  expect(axe('w_axe_7')).toEqual(['#f2e6b8', jadeGem, 'nothing'])
  expect(axe('sp_axe')).toEqual(['#f2e6b8', goldGem, goldGem2])
  // A tier of two digits helps no more than a name that means nothing.
  expect(picture('weapon', 'w_axe_12')).toBe(picture('weapon', 'constructor'))
})

test('the type word that weapons carry as a colour leaves their ornaments plain', () => {
  // Here the third argument is the word 'staff', which is no colour; the same pixel takes on a
  // real colour when one is given.
  expect(at(28, 21, 'weapon', 'w_staff_0', 'staff')).toBe('#6e4b2c')
  expect(at(28, 21, 'weapon', 'w_staff_0', JADE)).toBe(JADE)
})

test('a bow stands whole in the middle of its picture', () => {
  const { data } = context(Art.icon('weapon', 'w_bow_0', 'bow')).getImageData(0, 0, 56, 56)
  // The alpha of pixel i is at 4 * i + 3; what is fainter than half is not counted as part of the
  // bow.
  const drawn = Array.from({ length: 56 * 56 }, (_, i) => i).filter((i) => (data[4 * i + 3] ?? 0) > 128)
  // Counts the clear pixels before and behind: a bow from 8 to 47 has 8 on both sides.
  const margins = (at: number[]) => [Math.min(...at), 55 - Math.max(...at)] as const
  // Pixel 1500 lies in column 44 and row 26. The columns are judged first, then the rows; a
  // difference of one is allowed, since an odd gap cannot be halved.
  for (const [before, behind] of [margins(drawn.map((i) => i % 56)), margins(drawn.map((i) => Math.floor(i / 56)))]) {
    expect(before).toBeGreaterThan(5)
    expect(Math.abs(before - behind)).toBeLessThanOrEqual(1)
  }
})

test('the dashes of the halo end with it', () => {
  const bow = (id: string) => [...context(Art.icon('weapon', id, 'bow')).getImageData(18, 20, 20, 16).data]
  // A dash pattern stays set on the context until it is changed, so one left over from the halo
  // would break up the strokes painted after it. This part of the bow must match one of tier 6
  // exactly.
  expect(bow('sp_bow')).toEqual(bow('w_bow_6'))
})

test('a gem is cut by its name, and each level is darker and has one more star', () => {
  const gold = Art.PAL.gold.toLowerCase()
  // Gives the colour of the stone and whether each of the two star places is gold.
  const gem = (id?: string) => [
    at(28, 36, 'gem', id, JADE),
    ...[at(45, 11, 'gem', id, JADE), at(37, 16, 'gem', id, JADE)].map((color) => color === gold),
  ]
  expect(gem('g_yaogu1')).toEqual([JADE, false, false])
  // The red channel goes from 95 to 82 and then 68, which fits 14 % less of the asked colour with
  // each level.
  expect(gem('g_yaogu2')).toEqual(['#529b86', true, false])
  expect(gem('g_yaogu3')).toEqual(['#448270', true, true])
  expect(picture('gem', 'g_yaogu')).toBe(picture('gem', 'g_yaogu1'))
  // Only the last digit counts, so 12 is level 2. No digit means level 1, and an unknown name is
  // cut like g_ningbo.
  expect(picture('gem', 'g_yaogu12')).toBe(picture('gem', 'g_yaogu2'))
  expect(picture('gem', 'constructor1')).toBe(picture('gem', 'g_ningbo1'))
  expect(picture('gem')).toBe(picture('gem', 'g_ningbo'))
})

test('only scrolls of advanced passives bear the badge', () => {
  const badge = (id?: string) => at(48, 12, 'scroll', id, JADE)
  const shown = badge('mj_glingyun')
  expect(shown).toBe('#8a5a18')
  expect(badge('mj_shenyou')).toBe(shown)
  // The first two are pet skills of another sort; the rest name no advanced passive at all, and
  // looking them up must not fail.
  for (const id of ['mj_bite', 'mj_yanbao', 'mj_nobody', 'mj_constructor', undefined]) expect(badge(id)).not.toBe(shown)
})

test('medicines without a picture come in a bottle', () => {
  for (const id of [undefined, 'jc4', 'constructor'])
    expect(picture('potion', id, RED)).toBe(picture('potion', '', RED))
  // Without this line the test would also pass if every potion came in the bottle.
  expect(picture('potion', 'jc1', RED)).not.toBe(picture('potion', '', RED))
})
