import { YT } from '../namespace'
import * as contents from './contents'
import { MAPDEFS } from './definitions'
import { Maps } from './maps'
import { applyLayoutOfPage } from './overrides'

YT.MAPDEFS = MAPDEFS
YT.Map = Object.assign(Maps, contents)
// At once: names and places of people are read before any map is made.
applyLayoutOfPage()

export { MAPDEFS, Maps }
