import { canvas, context, kept, lettered, round } from '../../core'

type Ctx = GameContext

/** Pixels for each pixel of the logical screen, so that small texts stay sharp where the display is finer. */
const FINENESS = 2

/** A small picture over the fight that is painted anew only when it has something else to tell. */
class Sign {
  private readonly w: number
  private readonly h: number
  private readonly picture: HTMLCanvasElement
  private told: string | undefined

  constructor(w: number, h: number) {
    this.w = w
    this.h = h
    this.picture = canvas(FINENESS * w, FINENESS * h)
  }

  /** Shows the sign with its upper left corner at a point. `tells` stands for all that shapes the picture. */
  show(ctx: Ctx, x: number, y: number, tells: string, paint: (ctx: Ctx) => void): void {
    const { w, h, picture } = this
    if (tells !== this.told) {
      this.told = tells
      const on = context(picture)
      on.clearRect(0, 0, picture.width, picture.height)
      kept(on, () => {
        on.scale(FINENESS, FINENESS)
        paint(on)
      })
    }
    ctx.drawImage(picture, round(x), round(y), w, h)
  }
}

/** One sign for each fighter or battle, which goes with it. */
export function signs(w: number, h: number): (owner: object) => Sign {
  let known = new WeakMap<object, Sign>()
  lettered({
    clear() {
      known = new WeakMap()
    },
  })
  return (owner) => {
    const sign = known.get(owner) ?? new Sign(w, h)
    known.set(owner, sign)
    return sign
  }
}
