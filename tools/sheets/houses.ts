/*
 * Shows buildings and landmarks on the colour of the ground they stand on. Art returns each as a
 * finished canvas; the sheets gather these under names, and onGround turns every entry into two
 * pictures. The names are object keys, so within one group they must differ, or a later sprite
 * would replace an earlier one.
 */
import { Art } from '../../src/art'
import { type Picture, picture } from './sheet'

/** Each sprite on its ground, as a player sees it and three times as large. */
const onGround = (color: string, sprites: { [name: string]: HTMLCanvasElement }): Picture[] =>
  Object.entries(sprites).flatMap(([name, sprite]) =>
    [1, 3].map((scale) =>
      picture(`${name} × ${scale}`, (sprite.width + 12) * scale, (sprite.height + 8) * scale, (ctx) => {
        // From here on all counts in sprite pixels, with a margin of 6 at the sides and 4 above
        // and below. A sprite of 100 × 80 needs 112 × 88, and 336 × 264 at three times the size.
        ctx.scale(scale, scale)
        ctx.fillStyle = color
        ctx.fillRect(0, 0, sprite.width + 12, sprite.height + 8)
        ctx.drawImage(sprite, 6, 4)
      }),
    ),
  )

/**
 * Paints the same thing once for each sign. Functions such as Art.gate are passed bare, so they
 * run without Art as their this.
 */
const signed = (name: string, signs: string[], paint: (sign: string) => HTMLCanvasElement) =>
  Object.fromEntries(signs.map((sign) => [`${name} ${sign}`, paint(sign)]))

const SLATE = '#7E9296'
const PAVING = '#A08B6A'

/** Every trade in its three tones. */
export const trades = (): Picture[] =>
  [0, 1, 2].flatMap((v) =>
    onGround(SLATE, {
      [`inn ${v}`]: Art.house(5, 4, 'inn', '客栈', 'jiangnan', v),
      [`shop ${v}`]: Art.house(6, 4, 'shop', '铁匠铺', 'jiangnan', v),
      [`temple ${v}`]: Art.house(5, 4, 'temple', '临江府', 'jiangnan', v),
      [`home ${v}`]: Art.house(4, 3, 'home', '', 'jiangnan', v),
    }),
  )

/**
 * Size, trade, sign and tone stay the same, so whatever differs comes from the palette.
 */
export const palettes = (): Picture[] =>
  onGround(
    PAVING,
    signed('shop', ['generic', 'jiangnan', 'tang', 'dragon', 'ghost', 'heaven', 'moon', 'temple'], (arch) =>
      Art.house(6, 4, 'shop', '长安药铺', arch, 1),
    ),
  )

export const city = (): Picture[] =>
  onGround(PAVING, {
    ...signed('gate', ['', '临江', '长安'], Art.gate),
    ...signed('palace', ['', '皇宫', '凌霄宝殿'], Art.palace),
    arena: Art.arena(),
    pagoda: Art.pagoda('大雁塔'),
    tower: Art.tower('钟鼓楼'),
    pavilion: Art.pavilion('雪亭'),
    ...signed('stele', ['', '天兵', '西岭界'], Art.statue),
  })

export const shore = (): Picture[] => [
  ...onGround('#EAD9A8', { lighthouse: Art.lighthouse() }),
  ...onGround('#3A8AB0', { boat: Art.boat(), 'covered boat': Art.boat('wupeng'), bridge: Art.bridge() }),
]

/**
 * One call knows one colour, so the palace appears in two groups, for its two grounds.
 */
export const wilds = (): Picture[] => [
  ...onGround('#E7D9C0', {
    ...signed('sea palace', ['龙王殿'], Art.dragonPalace),
    ...Object.fromEntries([0, 1, 2].map((v) => [`coral ${v}`, Art.coral(v)])),
    pearl: Art.pearl(),
  }),
  ...onGround('#5FB83E', { cave: Art.cave() }),
  ...onGround('#4E4552', { ...signed('sea palace', ['阎罗殿'], Art.dragonPalace), redFlower: Art.redFlower() }),
]
