export function updateBattleLog(): void {}

export function openBattleLog(): void {}
