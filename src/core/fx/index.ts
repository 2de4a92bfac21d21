import * as decoration from './decoration'
import { fx } from './fx'
import * as lettering from './lettering'
import * as list from './list'

export type { FxRecord, ScreenEffects } from './fx'

Object.assign(fx, list, lettering, decoration)

export { fx }
