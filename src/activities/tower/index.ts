/*
 * Fills the Tower object that its modules already import, then forwards battle results.
 */
import { on } from '../../core'
import { YT } from '../../namespace'
import * as contents from './contents'
import { Tower } from './tower'

YT.Tower = Object.assign(Tower, contents)

on('battle:end', (result) => Tower.onBattleEnd(result))

export { Tower }
