import { Tutorial } from '../../activities'
import { $, $$ } from '../../core'
import { YT } from '../../namespace'
import type { Game, GameState } from '../../shell/game'
import { UI } from '../ui'
import { learnLetters } from './letters'
import { flushNotices } from './notices'

/** The full-screen layer of each state. */
const LAYERS: { [state in GameState]: string } = {
  title: 'scr-title',
  create: 'scr-create',
  world: 'world-ui',
  battle: 'battle-ui',
}

let isBuilt = false

/** Milliseconds after which the title has settled. */
const SETTLED = 1500

/** Builds every screen, once. Their order is that of their stacking. */
export function init(game: Game): void {
  Tutorial.init(game)
  if (!isBuilt) {
    isBuilt = true
    UI.buildHUD()
    UI.buildWorldUI()
    UI.buildBattleUI()
    UI.buildModal()
    UI.buildToastBox()
    UI.buildMessageBox()
    UI.buildScreens()
    UI.buildGMDebug()
    setTimeout(learnLetters, SETTLED)
  }
  UI.setState('title')
}

/** Shows the screens of a state. */
export function setState(state: GameState): void {
  const { Game } = YT
  if (state !== 'battle') {
    // First: the battle's screen comes up to date once more, and shows itself.
    Game.battle?.cancelTarget()
    UI.closeBattleSheets()
    UI.setAutoFight(false)
  }
  UI.closeSheets()
  for (const screen of $$('.screen')) screen.classList.remove('on')
  for (const [of, id] of Object.entries(LAYERS)) show(id, of === state)
  // The world falls to pieces first.
  if (Game.battle?._shatter) show('battle-ui', false)
  show('hud', state === 'world' || state === 'battle')
  // In battle the commands stand where the messages are.
  show('sys-msg-box', state === 'world')
  Game.state = state
  if (state === 'title') UI.refreshTitle()
  if (state === 'world') flushNotices()
  else if (state === 'battle') UI.holdGainBubble()
  else UI.hideGainBubble()
}

function show(id: string, on: boolean): void {
  $(`#${id}`)?.classList.toggle('on', on)
}
