import { Art } from '../../art'
import { Battle } from '../../battle'
import type { Fighter } from '../../battle/fighter'
import { baked } from '../../core'
import { DATA } from '../../data'
import { E } from '../../rules'
import { h, press } from '../parts/elements'
import { tiles } from '../parts/figures'
import { root } from '../shell/modal'
import { UI } from '../ui'
import { elemBadge, elementChar } from './badge'
import './cards.css'

declare module '../ui' {
  interface Remembered {
    /** The card of a fighter that is open. */
    _unitCard: HTMLElement | null
  }
}
UI._unitCard = null

/** The side of the portrait, and how many times more pixels it has: phones are dense. */
const PORTRAIT = 96
const DENSITY = 2

/** Tells all about a fighter as he is at this moment. */
export function showUnitCard(unit?: Fighter | null): void {
  UI.closeUnitCard()
  if (!unit) return
  const { name, lv, side, element, skills } = unit
  const card = h('div', { class: 'unit-card-ov' }, [
    h('div', { class: `uc-card ${side}` }, [
      h('div', { class: 'uc-head' }, [
        portrait(unit),
        h('div', { class: 'uc-who' }, [
          h('div', { class: 'uc-name', text: unit.isPlayer ? name : `${name}  Lv${lv}` }),
          h('span', { class: 'uc-side', text: side === 'ally' ? '我方' : '敌方' }),
          element !== 'none' && elementLine(element),
        ]),
      ]),
      stats(unit),
      h('div', { class: 'uc-skills', text: `技能：${skills.map((skill) => skill.name).join('、') || '—'}` }),
      h('div', { class: 'note', text: '点按任意处关闭' }),
    ]),
  ])
  press(card, () => UI.closeUnitCard(), '')
  root().append(card)
  UI._unitCard = card
}

export function closeUnitCard(): void {
  UI._unitCard?.remove()
  UI._unitCard = null
}

/** What it overcomes, and what it has to fear. */
function elementLine(element: string): HTMLElement {
  const [own, beaten, feared] = [element, Battle.ELEM_CYCLE[element], Battle.elemCounterOf(element)].map(elementChar)
  return h('div', { class: 'uc-elem' }, [elemBadge(element), `${own}系 · 克${beaten} · 惧${feared}`])
}

function stats({ hp, maxHp, mp, maxMp, atk, def, spd, spr }: Fighter): HTMLElement {
  // biome-ignore format: a table
  const rows: [name: string, value: string | number][] = [
    ['气血', `${Math.max(0, Math.ceil(hp))} / ${maxHp}`],
    ['魔法', maxMp === 0 ? '' : `${mp} / ${maxMp}`],
    ['攻击', atk],
    ['防御', def],
    ['速度', spd],
    ['灵力', spr],
  ]
  return tiles(
    rows.filter(([, value]) => value !== ''),
    'uc-stats',
  )
}

/** The figure, or nothing when it can't be drawn. */
function portrait(unit: Fighter): HTMLCanvasElement {
  const side = PORTRAIT * DENSITY
  return baked(side, side, (ctx) => {
    ctx.scale(DENSITY, DENSITY)
    try {
      drawFigure(ctx, unit)
    } catch (error) {
      console.error(error)
    }
  })
}

function drawFigure(ctx: CanvasRenderingContext2D, { ref, side, boss }: Fighter): void {
  const scale = 0.85
  if (ref.kind === 'player') Art.human(ctx, 48, 76, { ...E.look(ref), scale, dir: side === 'ally' ? 'up' : 'down' })
  else Art.creature(ctx, 48, 68, DATA.monster(ref.mid).art, 0, scale, boss)
}
