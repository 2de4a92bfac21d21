/*
 * Shows the opening story with two ways on: the help, which gets a callback that opens this
 * greeting again, or setting out, which hands over to the tutorial.
 */
import { Tutorial } from '../../activities'
import { button, h } from '../parts/elements'
import { UI } from '../ui'
import { line } from './lines'

/** Greets a new hero with the beginning of the story. */
export function openWelcome(): void {
  UI.openPanel(
    '欢迎来到三界',
    (body) =>
      body.append(
        line('三界之间，魔气一日浓过一日。', 'welcome-lead'),
        line('临江城的晨钟把你敲醒。你身无长物，没有名号，只有一副胆量。'),
        line('海上起了一场怪雾，黑得像研开的墨。鱼群翻了肚，海龟红了眼，渔船一条也不敢出港。'),
        line('码头边有位老人见过那雾，还知道它从哪里升起。'),
        line('先去城南找陈阿福聊聊。', 'welcome-goal'),
        h('div', { class: 'btn-row' }, [
          button('btn', '操作说明', () => UI.openHelp(() => UI.openWelcome())),
          button('btn primary', '就此启程', setOut),
        ]),
      ),
    'welcome',
  )
}

function setOut(): void {
  // The panel goes first, so that anything the tutorial might open isn't closed along with it.
  UI.closePanel()
  Tutorial.onWelcomeClose()
}
