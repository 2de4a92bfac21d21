/**
 * Exports four functions that do nothing; openHelp never runs its callback.
 */
export function openSystem(): void {}

export function openHelp(_onClose?: () => void): void {}

export function openClockInfo(): void {}

export function openWelcome(): void {}
