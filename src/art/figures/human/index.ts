import { Human } from './human'
import * as layers from './layers'

Object.assign(Human, layers)

export { drawWeapon } from './weapons'
export { Human }
