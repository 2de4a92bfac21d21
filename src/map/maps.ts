import type * as contents from './contents'

/** The places of the world. */
export type Maps = typeof contents
export const Maps = {} as Maps
