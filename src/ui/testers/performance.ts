/*
 * Lets testers reset the performance figures, play, then come back to read or copy a report, and
 * switch the picture quality. The labels are fixed when the page is built, so whatever changes a
 * setting opens the toolbox again to show the new state.
 */
import { Art } from '../../art'
import { fx, GM, Quality } from '../../core'
import { YT } from '../../namespace'
import { World } from '../../world'
import { chapter, h } from '../parts/elements'
import { UI } from '../ui'
import { line } from './lines'

/**
 * The keys are the tiers that setQuality accepts, and Quality.get() must return one of them for
 * the heading to have a name.
 */
const NAMES = { high: '高画质', mobile: '移动画质' }

/** Measures how fast the game runs, and sets how much it draws. */
export function performancePage(): Node[] {
  // Stays hidden until a report is asked for.
  const shown = h('pre', { class: 'card gm-report', hidden: '' })
  return [
    chapter('📈 性能复测'),
    h('p', {
      class: 'note',
      text: '① 开始记录 → ② 去游玩（长安移动 / 连续战斗 / 10 分钟混合）→ ③ 回来查看报告 → 截图或复制发开发者',
    }),
    line('① 开始记录（重置统计）', () => {
      YT.Game.perf.reset()
      UI.toast('已重置 —— 现在去游玩吧')
    }),
    line('② 查看报告', () => {
      // A snapshot: it stays as it is until the button is tapped again.
      shown.textContent = report()
      shown.hidden = false
    }),
    line('复制报告文本（失败请截图）', copyReport),
    shown,
    chapter(`⚙ 画质档位（当前：${NAMES[Quality.get()]}）`),
    line('高画质（完整阴影 / 更多粒子 / 2x 清晰度）', () => setQuality('high')),
    line('移动画质（窄屏优先帧率）', () => setQuality('mobile')),
    line(`帧率 / 坐标浮层：${GM.showDebug ? '开' : '关'}`, () => {
      GM.showDebug = !GM.showDebug
      UI.updateHUD()
      UI.openGM()
    }),
  ]
}

function report(): string {
  const { fps, frameMs, logicMs, drawMs, cleanupMs, presentMs, max, canvas } = YT.Game.perf.report()
  const { tiles, objects, icons, clouds } = Art.cacheStats()
  return [
    `FPS ${fps}｜单帧 ${frameMs}ms`,
    `逻辑 ${logicMs}ms（峰值 ${max.logicMs}）`,
    `绘制 ${drawMs}ms（峰值 ${max.drawMs}）`,
    `清理 ${cleanupMs}ms｜呈现 ${presentMs}ms`,
    `画布 ${canvas.width}x${canvas.height} @${canvas.scale}x｜档位 ${Quality.get()}`,
    `缓存 瓦${tiles} 物${objects} 图${icons} 云${clouds}`,
    `粒子 天气${World.amb.length}｜特效${fx.list.length}`,
  ].join('\n')
}

async function copyReport(): Promise<void> {
  // Covers both a missing clipboard, which throws at once, and a refused write, which is caught
  // only because it is awaited. The text is a fresh report, so it may differ from the one on show.
  try {
    // Not every page has a clipboard.
    await navigator.clipboard.writeText(report())
    UI.toast('已复制，可直接粘贴发送')
  } catch {
    UI.toast('复制未成功，请截图发送')
  }
}

function setQuality(tier: keyof typeof NAMES): void {
  Quality.set(tier)
  UI.toast(`已切换：${NAMES[tier]}`)
  UI.openGM()
}
