/*
 * Copies the exports of contents onto E and publishes it as YT.E.
 */
import { YT } from '../namespace'
import * as contents from './contents'
import { E } from './e'

YT.E = Object.assign(E, contents)

export { E }
