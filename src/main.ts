/*
 * Loads the lent methods before the modules that may need them, then boots once the page is
 * parsed.
 */
import './lent'
import './core'
import './render'
import './audio'
import './data'
import './rules'
import './art'
import './map'
import './world'
import './battle'
import './activities'
import './ui'
import './shell'
import { YT } from './namespace'

if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', YT.Game.boot)
else YT.Game.boot()
