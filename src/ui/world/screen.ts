export function buildWorldUI(): void {}

export function showStick(_x: number, _y: number): void {}

export function moveStickKnob(_dx: number, _dy: number): void {}

export function hideStick(): void {}
