/*
 * Loading this publishes the audio functions on `YT` and starts following the device.
 */
import { YT } from '../namespace'
import { audio } from './audio'
import { combatBgm } from './battle-tracks'
import { sfx, sfxSpec } from './playing'
import { music, stopMusic } from './sequencer'
import { followDevice } from './waking'

Object.assign(YT, { audio, music, stopMusic, combatBgm, sfx, sfxSpec })
// Needs no tap beforehand: its handlers wake nothing until `engine.unlocked` is set.
followDevice()

export { audio }
