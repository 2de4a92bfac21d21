export function openTitleSettings(): void {}

export function openPerfOpts(_back?: () => void): void {}

export function openFxOpts(_back?: () => void): void {}

export function openAbout(): void {}
