import { Art } from '../../src/art'
import type { Direction, PosedLook, RobeStyle } from '../../src/art/figures/human/look'
import { type Picture, picture } from './sheet'

const directions: Direction[] = ['down', 'up', 'left', 'right']

/** The looks of a few people, so that every style appears in colours that suit it. */
const people: { [style in RobeStyle]: PosedLook } = {
  guangxiu: { robe: '#3E6EA8', hairStyle: 5, outfit: { style: 'guangxiu', boots: 'buxie' } },
  jinzhuang: { robe: '#A83232', weapon: 'blade', outfit: { style: 'jinzhuang', boots: 'zhanyu' } },
  daopao: { robe: '#5A6E8E', hairStyle: 4, hatColor: '#2E3B4E', robeStyle: 'daopao' },
  sengpao: { robe: '#C8862A', trim: '#8E2018', hairStyle: 0, robeStyle: 'sengpao' },
  lieshu: { robe: '#6A7A3A', weapon: 'bow', outfit: { style: 'lieshu', boots: 'bangtui' } },
  qunju: { robe: '#D87A9A', hairStyle: 3, robeStyle: 'qunju', skin: '#FBE4CC' },
}

function figure(name: string, look: PosedLook): Picture {
  const { scale = 2 } = look
  return picture(name, 70 * scale, 76 * scale, (ctx) => Art.human(ctx, 30 * scale, 64 * scale, { ...look, scale }))
}

/** Every robe at the sizes of the map, of a battle and of a portrait. */
export const robes = (): Picture[] =>
  [1, 2, 4].flatMap((scale) => Object.entries(people).map(([style, look]) => figure(style, { ...look, scale })))

/** Boots at rest and in the middle of a step. */
export const boots = (): Picture[] =>
  Art.Human.BOOTS.flatMap((style) =>
    [0, Math.PI / 2, -Math.PI / 2].map((phase) =>
      figure(`${style} ${phase.toFixed(1)}`, {
        ...people.jinzhuang,
        outfit: { style: 'lieshu', boots: style },
        scale: 4,
        moving: phase !== 0,
        phase,
      }),
    ),
  )

/** Every way to look, standing and through one walking cycle. */
export const walking = (): Picture[] =>
  directions.flatMap((dir) => [
    figure(`${dir}, standing`, { ...people.guangxiu, dir }),
    ...[0, 1, 2, 3, 4, 5].map((i) => {
      const phase = (i * Math.PI) / 3
      return figure(`${dir} ${phase.toFixed(1)}`, { ...people.guangxiu, cape: '#8E2018', dir, moving: true, phase })
    }),
  ])

/** What happens to figures in a battle. */
export const battle = (): Picture[] =>
  Object.values(people).flatMap((look) => [
    ...[-0.4, 0.5, 1].map((atkPose) => figure(`strike ${atkPose}`, { ...look, atkPose })),
    ...(['cast', 'hurt', 'downed'] as const).flatMap((pose) =>
      [0.5, 1].map((amount) => figure(`${pose} ${amount}`, { ...look, phase: 1, [pose]: amount })),
    ),
  ])

/** Builds from a child to an old man. */
export const builds = (): Picture[] => [
  figure('plain', people.guangxiu),
  figure('child', { ...people.guangxiu, build: { kid: true } }),
  figure('stout', { ...people.guangxiu, build: { w: 1.12, h: 0.94 } }),
  figure('tall', { ...people.guangxiu, build: { w: 0.94, h: 1.08 } }),
  figure('old', { ...people.guangxiu, build: { hunch: 0.25 } }),
]

export const portraits = (): Picture[] => [
  picture('nobody', 132, 168, (ctx) => Art.drawPortrait(ctx, 0, 0, 132, 168)),
  ...Object.entries(people).map(([style, look]) =>
    picture(style, 132, 168, (ctx) => Art.drawPortrait(ctx, 0, 0, 132, 168, look)),
  ),
  ...Object.entries(people).flatMap(([style, look]) =>
    [58, 62, 112, 150].map((size) => ({ name: `${style} ${size}`, canvas: Art.avatar(look, size) })),
  ),
]
