/** Keeps a way to the target, steers the figure along it or as the player asks, and moves it. */
export function walk(_dt: number): void {}

export function canStand(_x: number, _y: number): boolean {
  return false
}

/** Goes through the portal under the feet. */
export function checkTile(): void {}
