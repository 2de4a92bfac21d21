import { Tower } from '../../activities'
import { Art } from '../../art'
import { baked } from '../../core'
import { DATA } from '../../data'
import { picture } from '../parts/picture'

/** The picture's size on the stage, and how many pixels each of its points has: phones are dense. */
const WIDTH = 446
const HEIGHT = 150
const DENSITY = 2

/** Who waits on a floor, looking up out of the dark. */
export function guards(floor: number): HTMLCanvasElement {
  const waiting = Tower.battleRefs(floor).map(({ mid }) => mid)
  const [width, height] = [DENSITY * WIDTH, DENSITY * HEIGHT]
  const made = picture(waiting, width, height, () =>
    baked(width, height, (ctx) => {
      ctx.scale(DENSITY, DENSITY)
      for (const [i, monster] of waiting.entries()) {
        const { art } = DATA.monster(monster)
        const { w, h } = Art.measureCreature(art)
        const scale = Math.min((HEIGHT - 30) / h, 150 / w)
        Art.creature(ctx, WIDTH / 2 + 150 * (i - (waiting.length - 1) / 2), HEIGHT - 14, art, 0, scale)
      }
    }),
  )
  made.className = 'well-guards'
  return made
}
