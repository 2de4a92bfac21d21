import { Art } from '../../src/art'
import { type Picture, picture } from './sheet'

const types = 'sword blade spear staff fan whip ring claw hammer axe umbrella bow gourd flag'.split(' ')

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
