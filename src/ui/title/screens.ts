export function buildScreens(): void {}

/** Offers to go on with a game when there is one. */
export function refreshTitle(): void {}

/** Lets the player make a hero for a slot. */
export function showCreate(_slot: number | null): void {}
