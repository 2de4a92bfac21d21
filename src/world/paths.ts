import type { Waypoint } from './world'

export function findPath(_gx: number, _gy: number): Waypoint[] | null {
  return null
}

export function lineClear(_x0: number, _y0: number, _x1: number, _y1: number): boolean {
  return false
}

export function simplifyPath(path: Waypoint[] | null): Waypoint[] | null {
  return path
}
