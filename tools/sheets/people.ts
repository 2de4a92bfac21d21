import { Art } from '../../src/art'
import type { HumanLook } from '../../src/art/figures/human/look'
import { DATA } from '../../src/data'
import { E } from '../../src/rules'
import { type Picture, picture } from './sheet'

const standing = (name: string, look: HumanLook, scale: number): Picture =>
  picture(name, 74 * scale, 74 * scale, (ctx) => Art.human(ctx, 33 * scale, 70 * scale, { ...look, scale }))

/** Who a player can become: each sect's man and woman with the first weapon. */
export const sects = (): Picture[] =>
  DATA.SECTS.flatMap(({ id, name, weapon }) =>
    (['m', 'f'] as const).map((gender) =>
      standing(name, E.look({ sect: id, gender, equip: { weapon: `w_${weapon}_0` } }), 2.4),
    ),
  )

/** A hero in the armour of every tier. */
export const armour = (): Picture[] =>
  [0, 1, 2, 3, 4, 5, 6, 7].map((tier) => {
    const equip = { weapon: `w_blade_${tier}`, armor: `a_${tier}`, helm: `h_${tier}`, boot: `b_${tier}` }
    return standing(DATA.EQUIPS[equip.armor]?.name ?? '', E.look({ sect: 'datang', gender: 'm', equip }), 2)
  })

/** Everyone who lives on the maps. */
export const everyone = (): Picture[] => DATA.NPCS.map(({ name, art }) => standing(name, art, 1.5))
