export function updateWorldUI(): void {}

export function updatePathChip(): void {}

export function setAutoQuestIndicator(_on: boolean): void {}
