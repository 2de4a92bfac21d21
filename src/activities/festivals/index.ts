/*
 * Merges the contents into Fest itself, which the listeners share, and publishes it.
 */
import { YT } from '../../namespace'
import { FEST_DATA } from './catalogue'
import * as contents from './contents'
import { Fest } from './fest'
import './listeners'

YT.Fest = Object.assign(Fest, contents)
YT.FEST_DATA = FEST_DATA

export { FEST_DATA, Fest }
