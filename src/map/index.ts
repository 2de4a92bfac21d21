import { YT } from '../namespace'
import * as contents from './contents'
import { MAPDEFS } from './definitions'
import { Maps } from './maps'

YT.MAPDEFS = MAPDEFS
YT.Map = Object.assign(Maps, contents)

export { MAPDEFS, Maps }
