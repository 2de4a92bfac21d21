import { Tower } from '../../activities'
import { Art } from '../../art'
import { baked } from '../../core'
import { DATA } from '../../data'

/** The picture's size on the stage, and how many pixels each of its points has: phones are dense. */
const WIDTH = 446
const HEIGHT = 150
const DENSITY = 2

/** Who waits on a floor, looking up out of the dark. */
export function guards(floor: number): HTMLCanvasElement {
  const waiting = Tower.battleRefs(floor).map(({ mid }) => DATA.monster(mid).art)
  const picture = baked(DENSITY * WIDTH, DENSITY * HEIGHT, (ctx) => {
    ctx.scale(DENSITY, DENSITY)
    for (const [i, art] of waiting.entries()) {
      const { w, h } = Art.measureCreature(art)
      const scale = Math.min((HEIGHT - 30) / h, 150 / w)
      Art.creature(ctx, WIDTH / 2 + 150 * (i - (waiting.length - 1) / 2), HEIGHT - 14, art, 0, scale)
    }
  })
  picture.className = 'well-guards'
  return picture
}
