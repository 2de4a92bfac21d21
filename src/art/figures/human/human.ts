import type * as layers from './layers'
import type { HumanPose } from './pose'

export type Layer = (ctx: CanvasRenderingContext2D, c: HumanPose) => void

/** The parts of a human figure. Each is looked up when it is drawn, so one can be replaced while the game runs. */
export type Human = typeof layers
export const Human = {} as Human
