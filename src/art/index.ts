import { YT } from '../namespace'
import * as light from './light'
import { obj } from './scenery/sprites'
import * as street from './scenery/street'
import { TOK } from './tokens'

/** Every painter of the game. */
export const Art = { TOK, obj, ...light, ...street }
export type Art = typeof Art

YT.Art = Art
