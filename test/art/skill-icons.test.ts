/*
 * Reads skill icons pixel by pixel to prove that each skill can be told from the others, that ids
 * without a drawing fall back in a fixed way, and that callers get canvases of their own. Pixels
 * are numbered row by row from 0 to 3135, and the helpers turn such a number into a place, a
 * distance or a difference between two icons. Skills invented for the fallback cases go into the
 * shared SKILLS table.
 */
import { expect, test } from 'vitest'
import { Art } from '../../src/art'
import { context } from '../../src/core'
import '../../src/data'
import { S, SKILLS, type SkillDefinition } from '../../src/data/skills'

/** The skills of the game, without those that tests invent. */
const catalogue = Object.values(SKILLS).filter((skill) => skill !== undefined)

const pixels = (icon: HTMLCanvasElement) => context(icon).getImageData(0, 0, icon.width, icon.height).data

/** The colour of an icon at one pixel; nothing where it is clear. */
function at(id: string, x: number, y: number): string {
  const [r = 0, g = 0, b = 0, alpha] = context(Art.skillIcon(id)).getImageData(x, y, 1, 1).data
  return alpha ? `#${[r, g, b].map((channel) => channel.toString(16).padStart(2, '0')).join('')}`.toUpperCase() : ''
}

const places = [...Array(56 * 56).keys()]
/**
 * Measured from the centre of the pixel: place 1596 is column 28 of row 28, so its centre is
 * (28.5, 28.5), about 0.71 from the point (28, 28).
 */
const distance = (place: number, x: number, y: number) =>
  Math.hypot((place % 56) + 0.5 - x, Math.floor(place / 56) + 0.5 - y)

/** The places where two icons differ. */
function differences(one: string, other: string): number[] {
  const [a, b] = [pixels(Art.skillIcon(one)), pixels(Art.skillIcon(other))]
  return places.filter((place) => [0, 1, 2, 3].some((channel) => a[4 * place + channel] !== b[4 * place + channel]))
}

const [LIME, GOLD, BADGE] = ['#00FF00', '#E9B84B', '#8A5A18']

/** Adds a skill that nobody has drawn a picture for. */
function invent(id: string, more: object): string {
  // This runs while the table of cases is built, before any test does. The catalogue above is a
  // list already taken by then, so the invented skills do not enter its count. An fx of undefined
  // in the extra fields replaces 'slash', as a spread copies undefined too.
  SKILLS[id] = { ...S(id, '新招', 1, 'phys', 0, 'enemy', 1, 1, 'slash', LIME, ''), ...more } as SkillDefinition
  return id
}

test('each skill has a picture of its own, whatever its colour', () => {
  // Advanced passives are left out because they share the picture of the basic one; the next test
  // deals with them.
  const ids = catalogue.filter((skill) => skill.pvTier !== 2).map((skill) => skill.id)
  // A radius of 21 leaves out the outer part, where a ring says nothing about the picture.
  const inside = places.filter((place) => distance(place, 28, 28) < 21)
  const shapes = ids.map((id) => {
    const icon = pixels(Art.skillIcon(id))
    // A pixel is lit when its brightest channel exceeds 110. This keeps the shape and drops the
    // colour, so two skills cannot pass by their hue alone.
    return inside.map((place) => Math.max(...icon.slice(4 * place, 4 * place + 3)) > 110)
  })
  // Each pair is compared once. Fewer than 20 differing pixels make twins, and their ids are
  // listed for the failure message.
  const twins = shapes.flatMap((shape, i) =>
    shapes
      .slice(0, i)
      .flatMap((other, j) => (shape.filter((lit, k) => lit !== other[k]).length < 20 ? `${ids[i]} = ${ids[j]}` : [])),
  )
  // The count has to be raised with each skill that is added outside the advanced passives.
  expect([ids.length, twins]).toEqual([89, []])
})

test('the advanced passive of a pet differs from the basic one by its badge', () => {
  for (const { id } of catalogue.filter((skill) => skill.pvTier === 2)) {
    // The id of an advanced passive is the basic one's with a letter in front. The two must differ
    // in more than 100 pixels, all within 10 of the badge's centre.
    const badge = differences(id, id.slice(1))
    expect(badge.length, id).toBeGreaterThan(100)
    expect(badge.filter((place) => distance(place, 45, 12) > 10)).toEqual([])
  }
})

test.each([
  ['a torn charm is paper, whatever the skill’s colour', 'jf', 22, 20, '#EFE3C4'],
  ['the dark half of the taiji has a light eye', 'ryqk', 28, 20, '#F3EAD6'],
  ['its light half has a dark eye', 'ryqk', 28, 36, '#D8E8B0'],
  ['the web spans the ring and ends at the edge', 'qingwang', 0, 28, '#FF9AD0'],
  ['a flame has a hot core', 'flame', 28, 34, '#FFE8A0'],
  ['what nobody knows is a golden cut', 'unknown', 31, 18, GOLD],
  ['without a second ring', 'unknown', 54, 29, ''],
  ['a new healing skill is a cross in its own colour', invent('herbs', { fx: 'heal' }), 28, 14, LIME],
  ['a new seal is a talisman', invent('curse', { fx: 'seal' }), 20, 16, '#EFE3C4'],
  ['an effect without a picture is a dot', invent('odd', { fx: 'atk' }), 28, 36, LIME],
  ['and so is a skill without an effect', invent('plain', { fx: undefined }), 28, 36, LIME],
  ['a passive without a picture is a dot', invent('aura', { type: 'passive', pvMech: 'odd', pvTier: 2 }), 28, 20, LIME],
  ['with a second ring', 'aura', 54, 29, LIME],
  ['and the badge of its tier', 'aura', 39, 12, BADGE],
])('%s', (_, id, x, y, color) => {
  expect(at(id, x, y)).toBe(color)
})

test('an id finds the picture of a skill, not that of an effect, a mechanism or a part of every object', () => {
  // An effect, a mechanism and two names found on every object must all miss the table of skills.
  // The empty id is the exception and shows the plain attack.
  for (const id of ['heal', 'physMul', 'constructor', '__proto__']) expect(differences(id, 'unknown'), id).toEqual([])
  expect(differences('', 'atk')).toEqual([])
})

test('every place of the screen gets an element of its own', () => {
  // An element can stand in one place of a page at a time, so a shared one would vanish from its
  // former place.
  const [one, other] = [Art.skillIcon('hsqj'), Art.skillIcon('hsqj', 56)]
  expect(one).not.toBe(other)
  expect(pixels(one)).toEqual(pixels(other))
  // Wiping one copy must not spoil those handed out later.
  context(one).clearRect(0, 0, 56, 56)
  expect(pixels(Art.skillIcon('hsqj'))).toEqual(pixels(other))
  // No size, 0 and 56 give the full canvas without styles; 44 sets the canvas and its style alike.
  const sizes = [undefined, 0, 56, 44].map((size) => {
    const { width, height, style } = Art.skillIcon('hsqj', size)
    return [width, height, style.width, style.height]
  })
  const full = [56, 56, '', '']
  expect(sizes).toEqual([full, full, full, [44, 44, '44px', '44px']])
})
