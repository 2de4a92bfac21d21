import type * as contents from './contents'

/**
 * What the screens remember while the page is open; nothing of it is saved. Whoever remembers something declares it here
 * from his own file, as events are declared, and sets it there when the file loads.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the screens
export interface Remembered {}

export type UI = Remembered & typeof contents

/** The screens and panels above the canvas. */
export const UI = {} as UI
