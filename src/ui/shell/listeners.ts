import { Ach } from '../../activities'
import { on } from '../../core'
import { YT } from '../../namespace'
import { UI } from '../ui'
import { tellOfEquipment, tellOfLevel, tellOfLevelCap } from './notices'

// What the screens answer to. The order of registration is that of the answers.

on('equip:gain', ({ inst }) => tellOfEquipment(inst))
on('levelup', ({ p, ups }) => ups > 0 && tellOfLevel(p))
on('levelCap', tellOfLevelCap)
on('npc:talk', (npc) => {
  YT.sfx('talk')
  UI.openDialog(npc)
})
on('battle:target', () => UI.updateBattleUI())
on('battle:command', () => UI.updateBattleUI())
on('battle:log', () => UI.updateBattleLog())
on('quest:done', () => YT.sfx('questdone'))

// What has been achieved shows when everybody else has counted.
const lookForAchievements = () => Ach.check(YT.Game.player)
on('kill', lookForAchievements)
on('battle:end', lookForAchievements)
on('map:enter', lookForAchievements)
on('quest:done', lookForAchievements)
