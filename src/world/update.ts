import { World } from './world'

/** One step of the world, so many seconds long. */
export function update(dt: number): void {
  World.time += dt
}
