import { World } from './world'

export function updateCamera(_snap: boolean): void {
  Object.assign(World, { camX: World.px - 270, camY: World.py - 480 })
}
