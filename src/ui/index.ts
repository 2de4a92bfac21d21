// What all screens share comes first, since each screen's own sheet refines it.
import './style.css'
import { YT } from '../namespace'
import * as contents from './contents'
import './shell/listeners'
import './world/red-dots'
import { UI } from './ui'

YT.UI = Object.assign(UI, contents)

export { UI }
