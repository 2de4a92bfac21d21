/*
 * Gives testers shortcuts for the hero's health, experience, points, silver and level. Each deed
 * gets the current player, changes the record directly or through the rules in E, and returns the
 * text that GM.act shows.
 */
import { Ach } from '../../../activities'
import { DATA } from '../../../data'
import { E } from '../../../rules'
import type { PlayerRecord } from '../../../rules/records'
import { World } from '../../../world'
import { type ActionGroup, deed } from './action'

const AT_THE_TOP = '已是最高等级，经验不再增长'

// biome-ignore format: a table
export const HERO: ActionGroup = {
  title: '⚔ 角色',
  acts: [
    deed('heal',    '满血满蓝（含灵宠）', heal),
    deed('exp',     '+10000 经验', (p) => learn(p, 10000, '经验 +10000')),
    deed('points',  '+5 属性点', addPoints),
    deed('money',   '+10000 银两', addSilver),
    deed('levelup', '直接升 1 级', (p) => learn(p, E.expNeed(p.lv), '升 1 级')),
    deed('maxlv',   `设为满级 (Lv.${E.LV_CAP})`, toTheTop),
    deed('jumplv',  '跳至本图带顶等级（真机验卡点）', toTheBand),
    deed('enh',     '全部装备强化 +10', (p) => `装备强化 +10（${E.enhanceAll(p)} 件）`),
  ],
}

function heal(p: PlayerRecord): string {
  for (const ref of [p, ...E.team(p)]) E.fillPools(ref)
  return '气血 / 魔法已回满'
}

function learn(p: PlayerRecord, exp: number, told: string): string {
  // Read before gainExp, which may raise the level: a hero who reaches the cap through this very
  // gain is still told of the gain, and only one who was there already gets AT_THE_TOP.
  const isAtTop = p.lv >= E.LV_CAP
  E.gainExp(p, exp)
  return isAtTop ? AT_THE_TOP : told
}

function addPoints(p: PlayerRecord): string {
  p.points += 5
  return '属性点 +5（状态界面分配）'
}

function addSilver(p: PlayerRecord): string {
  p.money += 10000
  return '银两 +10000'
}

function toTheTop(p: PlayerRecord): string {
  E.setLevel(p, E.LV_CAP)
  return `已设为满级 Lv.${E.LV_CAP}`
}

/** To the level at which the story leaves the map. */
function toTheBand(p: PlayerRecord): string {
  const band = DATA.LADDER[World.map?.id ?? '']
  if (!band) return '当前地图无等级带'
  const [, top] = band.player
  // With a band of 10 to 20, a hero at 12 is readied for 20, while one at 20 or above is left
  // alone, so this never lowers a level.
  if (p.lv >= top) return `已达本图带顶 Lv.${p.lv}`
  E.readyFor(p, top)
  Ach.check(p)
  return `已跳至 ${band.name} 带顶 Lv.${top}（+20000 银两，灵宠同步）`
}
