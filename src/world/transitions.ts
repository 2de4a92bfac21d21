/** Darkens and clears the screen; at full black the map changes. */
export function updateFade(_dt: number): void {}

/** Begins a queued battle as soon as the last frame of the world is kept. */
export function beginBattle(): void {}

export function doPending(): void {}

export function snapForBattle(): void {}

export function capturePendingSnap(): void {}
