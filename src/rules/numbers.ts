/** Records come from saved games: what isn't a finite number counts as nothing. */
export function finite(value: unknown): number {
  return typeof value === 'number' && Number.isFinite(value) ? value : 0
}
