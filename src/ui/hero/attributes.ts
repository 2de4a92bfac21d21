/*
 * Fills the status view with the hero's identity, power, figures and attribute points. It keeps no
 * state: everything is read from the player's record as the view is built, and a change to the
 * points runs through the rules and then `rebuild`, which opens the view again. Single points are
 * spent or taken back at once, while the recommended plan and the reset ask first.
 */
import { Art } from '../../art'
import type { SoundName } from '../../audio/effects'
import { fmt, round } from '../../core'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { button, h } from '../parts/elements'
import { gauge, tiles } from '../parts/figures'
import { statLabel } from '../parts/labels'
import { squarePicture } from '../parts/picture'
import { refuse, tell } from '../parts/tell'
import { UI } from '../ui'
import { openRename } from './rename'
import './attributes.css'

/** Who the hero is, how strong he is, and what he makes of his points. */
export function buildAttrView(stage: HTMLElement): void {
  const { player } = YT.Game
  // Without a player the stage stays empty.
  if (!player) return
  stage.append(identity(player), power(player), stats(player), allocation(player))
  stage.append(...E.ATTRIBUTES.map((name) => attribute(player, name)))
}

function identity(p: PlayerRecord): HTMLElement {
  const { name: sect, role } = DATA.sect(p.sect)
  const need = E.expNeed(p.lv)
  // At the level cap the gauge is full and a fixed text replaces the numbers. Below it, 30 of 120
  // experience fills 25 percent; the divisor is kept at 1 or more so that a need of 0 can't divide
  // by zero.
  const isComplete = p.lv >= E.LV_CAP
  return h('div', { class: 'identity card' }, [
    portrait(p),
    h('div', { class: 'identity-main' }, [
      h('div', { class: 'identity-name' }, [
        h('b', { class: 'one-line', text: p.name }),
        h('span', { text: `Lv.${p.lv}` }),
        button('btn', '✎ 改名', openRename),
      ]),
      h('div', { class: 'identity-sect', text: `${sect}·${role}` }),
      gauge('mid', isComplete ? 100 : (100 * p.exp) / Math.max(1, need)),
      h('div', { class: 'note', text: isComplete ? '修为已臻圆满' : `经验 ${p.exp} / ${need}` }),
    ]),
  ])
}

/** Drawn with as many pixels as the display has, or the face would blur. */
function portrait(p: PlayerRecord): HTMLCanvasElement {
  const look = E.look(p)
  // On a display with ratio 2 the face is drawn 224 pixels wide and shown at 112. A ratio below 1
  // still draws the full 112.
  const edge = round(112 * Math.max(1, devicePixelRatio))
  return squarePicture(look, edge, 112, () => Art.avatar(look, edge))
}

function power(p: PlayerRecord): HTMLElement {
  return h('div', { class: 'power' }, [
    h('span', { text: '战力' }),
    h('b', { text: E.power(p) }),
    h('div', { class: 'power-chips' }, [
      h('span', { text: `银两 ${fmt(p.money)}` }),
      h('span', { text: `门派贡献 ${p.sectRep ?? 0}` }),
    ]),
  ])
}

function stats(p: PlayerRecord): HTMLElement {
  const derived = E.derived(p)
  // Rounded and kept from going below zero: −3 of 120 reads 0/120.
  const pool = (now: number, max: number) => `${Math.max(0, round(now))}/${max}`
  // `as const` keeps the exact names, so that each can index `derived` and a misspelt one fails to
  // compile.
  const others = ['atk', 'def', 'spd', 'spr', 'hit', 'dodge'] as const
  return tiles([
    [statLabel('hp'), pool(p.hp, derived.maxHp)],
    [statLabel('mp'), pool(p.mp, derived.maxMp)],
    ...others.map((key) => [statLabel(key), derived[key]] as const),
  ])
}

function allocation(p: PlayerRecord): HTMLElement {
  const isFree = p.points > 0
  // The plan is offered only with points left, the reset only when some have been spent.
  return h('div', { class: 'allocation' }, [
    h('div', { class: 'name' }, ['剩余属性点：', h('b', { class: isFree ? 'blink' : '', text: p.points })]),
    isFree && button('btn primary', '⚡ 一键加点（门派推荐）', () => askForPlan(p)),
    E.spentPoints(p) > 0 && button('btn', `↺ 重置（${fmt(E.RESET_COST)} 银两）`, () => askForReset(p)),
  ])
}

function attribute(p: PlayerRecord, name: (typeof E.ATTRIBUTES)[number]): HTMLElement {
  // The rule has already run when this is called, as its result is the first argument. Only a
  // success plays the sound and rebuilds; a refusal leaves the view as it is.
  const step = (isDone: boolean, sound: SoundName, refusal: string) => {
    if (!isDone) refuse(refusal)
    else {
      YT.sfx(sound)
      rebuild()
    }
  }
  // They never move: whichever of them a finger finds, that one is meant.
  const minus = button('step', '−', () => step(E.takeBackPoint(p, name), 'click', '不能低于初始值'), '', ['−', p])
  const plus = button('step plus', '＋', () => step(E.addPoint(p, name), 'levelup', '没有剩余属性点'), '', ['＋', p])
  // Only the look changes. Without points the button still answers, with a refusal.
  plus.classList.toggle('ready', p.points > 0)
  // The value is shown to one decimal: 12.34 becomes 123.4, then 123, then 12.3.
  return h('div', { class: 'attribute' }, [
    h('div', { class: 'attribute-name name', text: E.statName[name] }),
    h('b', { text: round(10 * p.base[name]) / 10 }),
    h('div', { class: 'note', text: E.statDesc[name] }),
    minus,
    plus,
  ])
}

function askForPlan(p: PlayerRecord): void {
  // This only works out the shares for the question. Nothing is spent until the player confirms.
  const { total, list } = E.allocPlan(p)
  if (!total) {
    refuse('没有剩余属性点')
    return
  }
  const shares = list.map(({ name, add }) => `${name} +${add}`).join('、')
  const text = `即将按「${DATA.sect(p.sect).name}」推荐方案分配 ${total} 点：${shares}。确定执行？`
  const spend = () => {
    // The points are shared out anew at this moment, so the message gives the number that was
    // really spent and not the total from the question.
    const spent = E.autoAllocate(p)
    YT.sfx('levelup')
    UI.toast(`已按门派推荐分配 ${spent} 点`)
    rebuild()
  }
  UI.confirm(text, spend, '确 定')
}

function askForReset(p: PlayerRecord): void {
  const cost = fmt(E.RESET_COST)
  // Checked before asking, so that nobody confirms a reset that he can't pay for.
  if (p.money < E.RESET_COST) {
    refuse(`银两不足（重置需 ${cost}）`)
    return
  }
  const text =
    `将五项属性恢复为「${DATA.sect(p.sect).name}」入门数值，已分配的 ${E.spentPoints(p)} 点将全部退回。` +
    `需花费 ${cost} 银两（当前持有 ${fmt(p.money)}）。确定重置？`
  const reset = () => {
    // The rules may still refuse after the question, so their outcome decides what is told.
    const isDone = tell(E.resetAlloc(p), ({ refunded }) => `已重置加点，退回 ${refunded} 点`, 'craft', {
      'no-money': '银两不足',
      other: '没有可重置的属性点',
    })
    // After a refusal nothing has changed, and the view stays.
    if (isDone) rebuild()
  }
  UI.confirm(text, reset, '确 定')
}

/**
 * Opening the status again replaces the view, so elements and values held from before must not be
 * used after this call.
 */
function rebuild(): void {
  UI.updateHUD()
  UI.openStatus()
}
