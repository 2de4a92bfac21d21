import type { Fighter } from '../../battle/fighter'

export function showUnitCard(_unit?: Fighter | null): void {}

export function closeUnitCard(): void {}
