export type SlotsMode = 'continue' | 'new' | 'manage'

export function openSlots(_options: { mode?: SlotsMode } = {}): void {}
