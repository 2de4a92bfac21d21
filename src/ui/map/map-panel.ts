export function openMap(): void {}
