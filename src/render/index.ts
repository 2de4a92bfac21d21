/*
 * Importing this module hooks the canvas drawing methods and hangs the renderer's entry points on
 * the shared `YT` object.
 */
import { YT } from '../namespace'
import { attach, prepare, rendererInfo } from './attach'
import { Backend } from './backend'
import { colorToRgba } from './colors'
import { installDirtyHook, markDirty } from './dirty'
import { WebGLProbe } from './probe'
import { BATCH_F32 } from './quads'
import { stats } from './stats'

/** The game's canvas, drawn by the GPU. */
export const GLBackend = {
  stats,
  markDirty,
  prepare,
  attach,
  // A getter, so `rendererInfo` runs at each read instead of once at import.
  get info() {
    return rendererInfo()
  },
  Backend,
  _BATCH: BATCH_F32,
}

export type GLBackend = typeof GLBackend

// Drawing done before this call leaves no mark; a repeated call changes nothing.
installDirtyHook()
Object.assign(YT, { GLBackend, WebGLProbe, _glColorToRgba: colorToRgba })
