import { YT } from '../namespace'
import * as contents from './contents'

export * from './contents'
export type Core = typeof contents

Object.assign(YT, contents)
// Silence until the audio brings its own.
YT.sfx ??= () => {}
YT.sfxSpec ??= () => {}
