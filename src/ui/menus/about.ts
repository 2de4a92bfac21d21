/*
 * Fills one panel with fixed texts: the title, the version from APP_VER, a tagline and the
 * advisory, which stands apart as a constant because of its length.
 */
import { h } from '../parts/elements'
import { UI } from '../ui'
import { APP_VER } from '../version'

const ADVISORY =
  '抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。'

export function openAbout(): void {
  UI.openPanel(
    '关于',
    (body) =>
      body.append(
        h('div', { class: 'heading large', text: '《岚汐幽谭》' }),
        h('div', { class: 'note', text: `版本 v${APP_VER}` }),
        h('p', { class: 'about-tagline', text: '岚汐有灵，百妖夜行——执剑三界，录尽幽谭。' }),
        h('p', { class: 'about-advisory spoken', text: ADVISORY }),
      ),
    'about',
  )
}
