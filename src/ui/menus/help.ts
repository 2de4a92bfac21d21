import { knowsTouch } from '../../core'
import { E } from '../../rules'
import { UI } from '../ui'
import { dotted } from './lines'

/** A computer has keys as well. */
const [WALKING, ANSWERING] = knowsTouch()
  ? ['按住画面拖动，摇杆便浮到指下，推向哪边就走哪边', '']
  : ['按方向键或 WASD 走动，按住画面拖动也行', '按空格键也行。']

const LINES = [
  `${WALKING}；点开右上角的地图选个去处，会自动寻路。`,
  `走近人物、传送阵或 BOSS，身边会浮出按钮，上面的字随对象而变：交谈、前往、挑战。${ANSWERING}`,
  '野外草深，走着走着便会遇上妖物，开始回合制战斗。',
  '战斗有攻击、法术、道具、防御、捕捉、召唤、逃跑七种指令；想收灵宠，先到杂货铺备好捕捉道具。',
  '点「自动」便会自行出招，练级时最是省心；再点一下，指挥权还给你。',
  `每升一级得 ${E.POINTS_PER_LEVEL} 点属性，点左上角的头像，由你亲手分配。`,
  `灵宠都从战斗里捕来，随身最多 ${E.PET_ROOM} 只，出战最多 ${E.TEAM_SIZE} 只。`,
  '走累了就找客栈老板，疗伤、存档都不收钱。',
  '游戏会自动存档，下回在标题点「继续游戏」，便从原处接着走。',
  '若是卡住走不动，或人物不见了踪影，点「更多」打开「系统」，选「脱离卡死」。',
]

/** Explains the controls. `onClose` leads back to where the help was asked for. */
export function openHelp(onClose?: () => void): void {
  UI.openPanel('操作帮助', (body) => body.append(...LINES.map(dotted)), 'help', onClose)
}
