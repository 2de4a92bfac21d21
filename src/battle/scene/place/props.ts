import { box, lettering, line, oval, shape, table, tones } from '../../../core'
import { HORIZON } from './land'

type Ctx = GameContext
/** Paints what stands on the far edge of the ground, at the height y. */
type Props = (ctx: Ctx, w: number, y: number) => void

/** Something round that rests on the ground. */
function mound(ctx: Ctx, color: string, x: number, y: number, rx: number, ry: number): void {
  ctx.beginPath()
  ctx.ellipse(x, y, rx, ry, 0, Math.PI, 2 * Math.PI)
  ctx.fillStyle = color
  ctx.fill()
}

function willow(ctx: Ctx, x: number, y: number): void {
  box(ctx, 'rgba(52,74,56,0.5)', x - 2, y - 66, 4, 66)
  for (let n = -6; n <= 6; n++) {
    const reach = 5 * n
    const tip = y - 14 - 5 * (n % 3) ** 2 - 0.6 * n ** 2
    line(ctx, 'rgba(64,92,60,0.5)', 2, [x, y - 66], [x + reach, y - 92 + 0.5 * n ** 2, x + 1.2 * reach, tip])
  }
}

/** A pole with a cloth that tells what is sold. */
function signPole(ctx: Ctx, x: number, y: number, sign: string): void {
  const wood = 'rgba(52,38,26,0.55)'
  box(ctx, wood, x - 2, y - 74, 4, 74)
  box(ctx, wood, x + 2, y - 74, 18, 3)
  box(ctx, 'rgba(140,60,44,0.55)', x + 16, y - 71, 12, 26)
  lettering(ctx, 'rgba(240,226,190,0.7)', 10, sign, x + 22, y - 58)
  oval(ctx, 'rgba(226,182,80,0.5)', x, y - 78, 5)
}

/** A trunk that frames the view, with vines around it. The side is -1 for the right one. */
function trunk(ctx: Ctx, x: number, y: number, side: number): void {
  const bark = tones(ctx, [x - 14 * side, 0], [x + 14 * side, 0], { 0: 'rgba(48,64,42,0.7)', 1: 'rgba(64,84,54,0.45)' })
  box(ctx, bark, x - 12, 0, 24, y)
  for (let top = y - 120; top < y - 40; top += 30) {
    line(ctx, 'rgba(56,78,48,0.5)', 2, [x + 12 * side, top], [x - 16 * side, top + 12, x - 10 * side, top + 36])
  }
}

function ghostLamp(ctx: Ctx, x: number, y: number): void {
  box(ctx, 'rgba(42,34,58,0.7)', x - 2, y - 52, 4, 52)
  oval(ctx, 'rgba(127,224,200,0.16)', x, y - 56, 9)
  oval(ctx, 'rgba(190,247,232,0.65)', x, y - 56, 3.4)
}

function flagPole(ctx: Ctx, x: number, y: number): void {
  box(ctx, 'rgba(70,62,44,0.55)', x - 2, y - 70, 4, 70)
  box(ctx, 'rgba(150,80,60,0.45)', x + 2, y - 68, 10, 30)
  box(ctx, 'rgba(150,80,60,0.45)', x - 12, y - 62, 10, 26)
}

/** A share of the width, and a size. */
// biome-ignore format: a table
const ROCKS = [[0.16, 34], [0.24, 20], [0.78, 40], [0.88, 22]] as const

const PROPS = table<Props>({
  jiang(ctx, w, y) {
    willow(ctx, 0.12 * w, y)
    willow(ctx, 0.85 * w, y)
    // A sail on the river behind the bank.
    shape(ctx, 'rgba(236,230,214,0.5)', [0.6 * w, y - 24], [0.6 * w, y - 52], [0.67 * w, y - 24])
  },

  tang(ctx, w, y) {
    signPole(ctx, 0.14 * w, y, '茶')
    signPole(ctx, 0.86 * w, y, '酒')
  },

  /** Rocks and coral. */
  sea(ctx, w, y) {
    for (const [at, size] of ROCKS) mound(ctx, 'rgba(40,52,60,0.55)', at * w, y + 2, 1.4 * size, 0.6 * size)
    ctx.lineCap = 'round'
    for (let n = 0; n < 4; n++) {
      const [root, lean] = [0.32 * w, 9 * (n - 1.5)]
      line(ctx, 'rgba(190,96,110,0.6)', 3, [root, y], [root + 0.2 * lean, y - 12, root + lean, y - 17 - 4 * n])
    }
  },

  /** Haystacks, and a hut. */
  plain(ctx, w, y) {
    for (const at of [0.2, 0.3, 0.72]) mound(ctx, 'rgba(150,124,58,0.5)', at * w, y + 2, 17, 19)
    const [wood, x] = ['rgba(96,88,70,0.55)', 0.6 * w]
    box(ctx, wood, x - 13, y - 36, 26, 16)
    shape(ctx, wood, [x - 20, y - 36], [x, y - 50], [x + 20, y - 36])
  },

  forest(ctx, w, y) {
    trunk(ctx, 0.06 * w, y, 1)
    trunk(ctx, 0.94 * w, y, -1)
  },

  /** Graves between lamps. */
  ghost(ctx, w, y) {
    mound(ctx, 'rgba(30,22,44,0.6)', 0.18 * w, y + 2, 45, 20)
    mound(ctx, 'rgba(30,22,44,0.6)', 0.82 * w, y + 2, 54, 20)
    ghostLamp(ctx, 0.24 * w, y)
    ghostLamp(ctx, 0.78 * w, y)
  },

  /** A balustrade. */
  heaven(ctx, w, y) {
    const stone = 'rgba(236,226,196,0.55)'
    box(ctx, stone, 0, y - 18, w, 4)
    for (let n = 0; n < 9; n++) {
      const x = w * (0.04 + 0.115 * n)
      box(ctx, stone, x, y - 34, 5, 20)
      oval(ctx, stone, x + 2.5, y - 37, 3)
    }
    box(ctx, 'rgba(236,226,196,0.35)', 0, y - 16, w, 8)
  },

  /** A flowering branch that reaches into the view. */
  moontwig(ctx, w, y) {
    const bark = 'rgba(70,66,52,0.6)'
    ctx.lineCap = 'round'
    line(ctx, bark, 5, [1.02 * w, y - 20], [0.8 * w, y - 66, 0.62 * w, y - 72])
    line(ctx, bark, 2.6, [0.74 * w, y - 58], [0.68 * w, y - 44, 0.66 * w, y - 34])
    for (let n = 0; n < 7; n++) oval(ctx, 'rgba(214,196,120,0.5)', w * (0.63 + 0.035 * n), y - 70 + 5 * (n % 3), 2)
  },

  /** Flags, and the pagoda between them. */
  temple(ctx, w, y) {
    flagPole(ctx, 0.16 * w, y)
    flagPole(ctx, 0.84 * w, y)
    const [stone, x] = ['rgba(90,82,58,0.35)', 0.46 * w]
    box(ctx, stone, x, y - 84, 34, 84)
    for (let n = 0; n < 4; n++) box(ctx, stone, x - 4 * n, y - 84 + 20 * n, 34 + 8 * n, 5)
  },
})

export function drawMid(ctx: Ctx, w: number, h: number, kind: string | null): void {
  PROPS[kind ?? '']?.(ctx, w, HORIZON * h)
}
