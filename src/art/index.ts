/*
 * Puts the exports of the art modules on one object, reached by import or as `YT.Art`.
 */
import { YT } from '../namespace'
import { Art } from './art'
import * as caches from './caches'
import * as effects from './effects'
import * as figures from './figures'
import * as icons from './icons'
import * as light from './light'
import * as material from './material'
import * as palette from './palette'
import * as scenery from './scenery'
import * as shading from './shading'
import * as tokens from './tokens'

// Copies once, at load; where two modules export one name, the later argument wins.
YT.Art = Object.assign(Art, palette, tokens, light, shading, material, scenery, figures, icons, effects, caches)

export { Art }
