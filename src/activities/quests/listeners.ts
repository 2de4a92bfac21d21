import { on } from '../../core'
import { digTreasure, finishSpot } from './digging'
import { countCapture, countKill } from './progress'

// Quests listen before the screens do, so that these show how far a quest has come.

on('kill', countKill)
on('spot:done', finishSpot)
on('treasure:dig', digTreasure)
on('capture', countCapture)
