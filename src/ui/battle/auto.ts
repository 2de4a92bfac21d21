/** Has the hero fight by himself, or not. */
export function setAutoFight(_on: boolean): void {}
