/*
 * Puts the functions of the effect modules onto the shared `fx` object and passes it on.
 */
import * as flying from './flying'
import { fx } from './fx'
import * as lettering from './lettering'
import * as list from './list'
import * as spreading from './spreading'
import * as standing from './standing'

export type { FxRecord, ScreenEffects } from './fx'

Object.assign(fx, list, lettering, spreading, flying, standing)

export { fx }
