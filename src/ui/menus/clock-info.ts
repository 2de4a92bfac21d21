/*
 * Builds the panel about day and night from what World holds. The lines on the current stage and
 * on the market are made at each opening, while those on the four stages are made once, when the
 * module loads.
 */
import { pad, round } from '../../core'
import { World } from '../../world'
import type { Stage } from '../../world/clock'
import { UI } from '../ui'
import { dotted, line } from './lines'

/**
 * World.STAGE_MODS has to be filled before this module loads, and a later change to it won't show
 * here.
 */
const STAGES = [
  '☀ 白天：妖物蛰伏，一切如常',
  `🌇 ${afterDark('黄昏', '更频')}`,
  `🌙 ${afterDark('夜晚')}`,
  `🌌 ${afterDark('深夜')}`,
]

/**
 * A hit of 0.1 is a share taken off and reads -10%, while an exp of 1.2 is a factor and reads
 * +20%. A given `often` replaces the factor for encounters.
 */
function afterDark(stage: Stage, often = ` ×${World.STAGE_MODS[stage].enc}`): string {
  const { hit, exp } = World.STAGE_MODS[stage]
  return `${stage}：命中 -${round(100 * hit)}% · 遇敌${often} · 经验 +${round(100 * (exp - 1))}%`
}

/** Tells what the night changes, and where the night market is. */
export function openClockInfo(): void {
  UI.openPanel(
    '昼夜与夜战',
    (body) =>
      body.append(
        line(now(), 'card clock-now'),
        line('三界昼夜流转，夜越深，妖物越活跃。黑暗里出手容易落空，可熬过一场夜战，学到的远比白天多。'),
        ...STAGES.map(dotted),
        line('命中的折扣只落在我方身上。想歇脚，不论什么时辰，客栈老板都留着床铺，分文不取。'),
        line(market()),
      ),
    'clock-info',
  )
}

function now(): string {
  const { name, secs } = World.nextStage()
  // 125 seconds are split into 2 minutes and 5 seconds.
  const left = `${Math.floor(secs / 60)} 分 ${pad(secs % 60, 2)} 秒`
  return `现在：${World.skyIcon()} ${World.skyName()} ${World.clockHM().text} · 距${name}还有 ${left}`
}

function market(): string {
  const { blackActive, blackSpot } = World
  return blackActive && blackSpot
    ? `🌒 黑市商人今晚正在「${blackSpot.label}」出摊，货物稀有、价钱不菲，天亮便收摊走人。`
    : '🌒 传闻入夜后，会有黑市商人在城中暗巷出没，售卖稀有货——到时再来此处，便知他的去向。'
}
