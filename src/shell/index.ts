import { YT } from '../namespace'
import { boot } from './boot'
import { Game } from './game'
import { applyDisplayOpts } from './resolution'
import './saves'
import { setState } from './states'

YT.Game = Object.assign(Game, { boot, setState, applyDisplayOpts })
