/*
 * Puts the exports of `contents` on `World` and publishes it.
 */
import { YT } from '../namespace'
import * as contents from './contents'
import { World } from './world'

// `Object.assign` returns `World` itself, so both names share state.
YT.World = Object.assign(World, contents)

export { World }
