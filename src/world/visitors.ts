/** The ghost king of a hunt shows himself. */
export function updateGhost(_dt: number): void {}

/** Tells a hero who has outgrown the map. */
export function checkLevelHint(_dt: number): void {}
