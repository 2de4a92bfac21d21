import { H, kept, path, placed, shape, stroke, W } from '../../core'
import { World } from '../world'

type Ctx = GameContext

const EDGE = '#163A24'

/** Shows where the autopilot's quest leads: a mark on the place, or an arrow at the edge of the screen. */
export function drawPointer(ctx: Ctx): void {
  const quest = World.autoQuest?.q
  const goal = quest && World.goalTarget(quest.id)
  if (!goal || goal.kind === 'hunt') return
  const [x, y] = [goal.x - World.camX, goal.y - World.camY]
  const isOut = x < -24 || x > W + 24 || y < -24 || y > H + 24
  kept(ctx, () => (isOut ? drawEdgeArrow(ctx, x, y) : drawGoalMarker(ctx, x, y)))
}

function drawGoalMarker(ctx: Ctx, x: number, y: number): void {
  const swing = Math.sin(4 * World.time)
  path.ellipse(ctx, x, y + 2, 30, 11)
  stroke(ctx, `rgba(120,235,165,${0.7 + 0.1 * swing})`, 3)
  const top = y - 92 + 4 * swing
  shape(ctx, '#8FF0B0', [x - 9, top], [x + 9, top], [x, top + 12])
  stroke(ctx, EDGE, 1.5)
}

function drawEdgeArrow(ctx: Ctx, x: number, y: number): void {
  const angle = Math.atan2(y - H / 2, x - W / 2)
  const [across, down] = [Math.cos(angle), Math.sin(angle)]
  // As far as the nearer edge allows.
  const way = Math.min((W / 2 - 26) / Math.max(0.001, Math.abs(across)), (H / 2 - 26) / Math.max(0.001, Math.abs(down)))
  placed(ctx, W / 2 + way * across, H / 2 + way * down, angle, () => {
    shape(ctx, 'rgba(120,235,165,0.95)', [16, 0], [-9, -11], [-9, 11])
    stroke(ctx, EDGE, 1.5)
  })
}
