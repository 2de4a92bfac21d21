/*
 * Passes kills and captures on to the festivals, and drops them without a player.
 */
import { on } from '../../core'
import { YT } from '../../namespace'
import { Fest } from './fest'

on('kill', (monster) => {
  const { player } = YT.Game
  if (player) Fest.onKill(player, monster)
})
on('capture', () => {
  const { player } = YT.Game
  if (player) Fest.onCapture(player)
})
