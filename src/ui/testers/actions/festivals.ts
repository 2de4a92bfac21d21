import { Fest } from '../../../activities'
import { DATA } from '../../../data'
import { E } from '../../../rules'
import type { PlayerRecord } from '../../../rules/records'
import { UI } from '../../ui'
import { type ActionGroup, action, deed } from './action'

/** A day of each festival. After the last one comes the real date again. */
const DAYS = ['10-04', '11-01', '12-25', '09-20']

// biome-ignore format: a table
export const FESTIVALS: ActionGroup = {
  title: '🏮 节日',
  acts: [
    action('fest',   '强开节日活动（切）', force),
    action('festday', '节日日期轮播（裸测用）', turnCalendar),
    deed('festcoin', '+99 活动代币', addTokens),
  ],
}

function force(): string {
  Fest.force = !Fest.force
  return `节日活动强开：${Fest.force ? '开' : '关'}`
}

function turnCalendar(): string {
  const today = DAYS[DAYS.indexOf(Fest._today ?? '') + 1] ?? null
  Object.assign(Fest, { force: false, _today: today })
  // At once, whenever the last refresh was.
  UI._worldUiLast = -1
  UI.updateWorldUI()
  return today ? `注入活动日期 ${today} → 当前开启：${Fest.current()?.name ?? '无'}` : '已还原真实日历'
}

function addTokens(p: PlayerRecord): string {
  const festival = Fest.current()
  if (!festival) return '当前无开启中的节日（可先强开）'
  Fest.ensure(p, festival.id)
  E.bagAdd(p, festival.coin, 99)
  return `${DATA.itemName(festival.coin)} +99`
}
