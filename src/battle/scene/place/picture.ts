import { Bakes, baked, box, kept, lettered, tones } from '../../../core'
import type { Battle } from '../../battle'
import { HORIZON } from './land'
import { lightOf } from './light'
import { environmentOf, stageOf } from './stages'

/** The last place: the next fight is mostly there too. */
const places = lettered(new Bakes('place', 1, 1))

/** Everything of the place that does not move: the sky, the land, and what stands on it. */
export function placeOf(battle: Battle, w: number, h: number): HTMLCanvasElement {
  const light = lightOf(battle)
  const name = [battle.theme, battle.tint, w, h, light].join()
  return places.once(name, () => painted(battle, w, h, light))
}

function painted(battle: Battle, w: number, h: number, light: string): HTMLCanvasElement {
  const { far, mid, groundK } = stageOf(battle)
  const { sky, ground } = environmentOf(battle)
  const [high, middle, low] = sky
  return baked(w, h, (ctx) => {
    box(ctx, tones(ctx, [0, 0], [0, HORIZON * h], { 0: high, 0.5: middle, 1: low }), 0, 0, w, h)
    kept(ctx, () => battle.drawFar(ctx, w, h, far))
    kept(ctx, () => battle.drawStage(ctx, w, h, groundK, ground))
    kept(ctx, () => battle.drawMid(ctx, w, h, mid))
    ctx.globalCompositeOperation = 'multiply'
    box(ctx, light, 0, 0, w, h)
  })
}
