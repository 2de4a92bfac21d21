/*
 * Fills the shared Game object with the shell's functions and publishes it as YT.Game.
 */
import { YT } from '../namespace'
import * as battles from './battles'
import { boot } from './boot'
import * as flow from './flow'
import { Game } from './game'
import * as places from './places'
import { applyDisplayOpts, takeGpu } from './resolution'
import './saves'
import * as saving from './saving'
import { setState } from './states'

// Modules that imported Game earlier hold this same object, so they gain the methods too.
YT.Game = Object.assign(Game, { boot, setState, applyDisplayOpts }, flow, saving, battles, places)
// As a getter, takeGpu runs at each read of `_gl`, not here.
Object.defineProperty(Game, '_gl', { get: takeGpu })
