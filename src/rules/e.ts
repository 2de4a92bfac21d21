import type * as contents from './contents'

/** The rules: what happens to heroes, pets and equipment. Each operation does the whole thing, or refuses and changes nothing. */
export type Rules = typeof contents
export const E = {} as Rules
