/*
 * Copies the layers into Human on import, where compose looks them up.
 */
import { Human } from './human'
import * as layers from './layers'

Object.assign(Human, layers)

export { human } from './compositor'
export { avatar, drawPortrait } from './portrait'
export { drawWeapon } from './weapons'
export { Human }
