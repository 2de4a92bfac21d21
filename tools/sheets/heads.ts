import { Art } from '../../src/art'
import type { PosedLook } from '../../src/art/figures/human/look'
import { type Picture, picture } from './sheet'

const three = [0, 1, 2]
const types = 'sword blade spear staff fan whip ring claw hammer axe umbrella bow gourd flag'.split(' ')

/** A head alone, in the light that falls on a whole figure. */
function head(name: string, look: PosedLook, s = 4): Picture {
  return picture(name, 34 * s, 36 * s, (ctx) => {
    ctx.translate(17 * s, 67 * s)
    Art._sr = [-46 * s, 2 * s]
    Art.Human.head(ctx, Art.Human.pose({ scale: s, ...look }))
    Art._sr = null
  })
}

/** Every way to wear the hair, under every hat. */
export const hair = (): Picture[] =>
  Art.Human.HATS.flatMap((style) =>
    [0, 1, 2, 3, 4, 5].map((hairStyle) =>
      head(`${style} ${hairStyle}`, { hairStyle, outfit: { hat: { style, col: '#3E6E8E' } } }),
    ),
  )

/** Every hat in light, strong and dark colours, with trims that suit them. */
export const hats = (): Picture[] =>
  [
    ['#D8CFB8', '#8E2018'],
    ['#C8352B', '#E9B84B'],
    ['#5FB49C', '#E8FFF6'],
    ['#2E3B4E', '#BFE4FF'],
  ].flatMap(([col, trim]) =>
    Art.Human.HATS.slice(1).map((style) => head(`${style} ${col}`, { trim, outfit: { hat: { style, col } } })),
  )

/** Eyes, brows and mouths; the shapes of the head take turns. */
export const faces = (): Picture[] =>
  three.flatMap((eyes) =>
    three.flatMap((brow) =>
      three.map((mouth) =>
        head(`${eyes} ${brow} ${mouth}`, { hairStyle: 1, face: { eyes, brow, mouth, shape: (brow + mouth) % 3 } }),
      ),
    ),
  )

/** Every weapon in iron, steel, gilt and divine metal. */
export const weapons = (): Picture[] =>
  [0, 2, 4, 6].flatMap((tier) =>
    types.map((type) =>
      picture(`${type} ${tier}`, 100, 130, (ctx) => {
        ctx.translate(50, 95)
        Art.drawWeapon(ctx, type, 3, undefined, tier)
      }),
    ),
  )
