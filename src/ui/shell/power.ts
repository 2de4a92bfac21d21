export function powerChanged(_from: number, _to: number): void {}
