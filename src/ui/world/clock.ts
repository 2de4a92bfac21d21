export function updateDayNight(): void {}
