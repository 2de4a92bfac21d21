export function buildHUD(): void {}

/** Shows the hero as he is now. */
export function updateHUD(): void {}
