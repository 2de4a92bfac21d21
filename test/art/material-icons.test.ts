/*
 * Compares icons as whole pictures to find out which drawings differ and which fall back to a
 * common one. Materials are taken from the item catalogue, so a new one without a drawing of its
 * own fails here.
 */
import { expect, test } from 'vitest'
import { Art } from '../../src/art'
import { context } from '../../src/core'
import { DATA } from '../../src/data'

const { gold } = Art.PAL
/**
 * The colour in which icons are asked for when their goal is not reached yet.
 */
const DULL = '#5A5048'

const picture = (kind: string, id?: string, color = gold) => Art.icon(kind, id, color).toDataURL()

test('every material of the catalogue shows a thing of its own, in its own colour', () => {
  const ids = Object.values(DATA.ITEMS).flatMap((item) => (item?.icon === 'mat' ? item.id : []))
  // An empty list would let the checks below pass without testing anything.
  expect(ids).not.toEqual([])
  // The extra one is the picture for unknown materials, which no real material may share.
  expect(new Set(['unheard-of', ...ids].map((id) => picture('mat', id))).size).toBe(ids.length + 1)
  for (const id of ids) expect(picture('mat', id, DULL), id).not.toBe(picture('mat', id))
})

test.each([
  ['mat', 'unheard-of'],
  ['essence', 'ess_kl'],
  ['menu', 'pet'],
])('an icon of the kind "%s" without a drawing of its own looks like "%s"', (kind, same) => {
  for (const id of [undefined, '', 'constructor']) expect(picture(kind, id)).toBe(picture(kind, same))
})

test('an unknown kind shows, whatever it is asked for', () => {
  const { data } = context(Art.icon('item')).getImageData(11, 28, 1, 1)
  expect([...data]).toEqual([0x2a, 0x21, 0x18, 255])
  // Neither the id nor the colour changes this picture.
  for (const kind of ['', 'constructor']) expect(picture(kind, 'guike', DULL)).toBe(picture('item'))
})

// biome-ignore format: a table
test.each([
  ['coin',  'rich',  true],
  ['sword', '',      true],
  ['menu',  'medal', true],
  ['menu',  'moon',  false],
  ['map',   '',      false],
  ['flag',  '',      false],
])('a %s %s that is not reached yet looks like one that is: %s', (kind, id, alike) => {
  expect(picture(kind, id, DULL) === picture(kind, id)).toBe(alike)
})
