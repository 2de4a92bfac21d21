import { Art } from '../../art'
import { clamp, context, fmt, round } from '../../core'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { button, h, write } from '../parts/elements'
import { sharpIcon } from '../parts/icon'
import { UI } from '../ui'
import { root } from './modal'
import './hud.css'

declare module '../ui' {
  interface Remembered {
    /** The player was told of low health. */
    _lowWarned: boolean
    /** The power that was shown last. */
    _lastPower: number | null
  }
}
UI._lowWarned = false
UI._lastPower = null

/** The side of the portrait. */
const PORTRAIT = 62

/** Health below the first part is told of, once, until it has risen above the second. */
const LOW = 0.25
const RECOVERED = 0.35

const portrait = h('canvas', { class: 'hud-avatar' })
const level = h('div', { class: 'hud-lv hud-lv-under' })
const name = h('div', { class: 'hud-name one-line' })
const silver = h('span', { text: 0 })
const health = bar('hp')
const mana = bar('mp')
const experience = bar('exp')

/** What the portrait was drawn from. */
let portrayed = ''

export function buildHUD(): void {
  const hero = button('hud-avawrap', [portrait, level], () => UI.openStatus())
  hero.ariaLabel = '人物状态'
  const coin = sharpIcon('coin', '', '#E9B84B', 20)
  const figures = h('div', { class: 'hud-figures' }, [
    h('div', { class: 'hud-head' }, [name, h('div', { class: 'hud-money' }, [coin, silver])]),
    ...[health, mana, experience].map(({ node }) => node),
  ])
  root().append(h('div', { id: 'hud', class: 'hud' }, h('div', { class: 'hud-board plaque' }, [hero, figures])))
}

function bar(kind: 'hp' | 'mp' | 'exp') {
  const fill = h('div', { class: 'fill' })
  const text = h('div', { class: 'txt' })
  return { node: h('div', { class: `bar ${kind}` }, [fill, text]), fill, text, part: -1 }
}

/** Shows the hero as he is now. In battle this runs every frame, so it writes only what changed. */
export function updateHUD(): void {
  const { battle, player } = YT.Game
  if (!player) return
  const { lv } = player
  // The record learns of a round's blows at its end.
  const { hp, mp } = battle?.phase === 'resolve' ? battle.playerUnit : player
  const { maxHp, maxMp } = E.derived(player)
  write(name, player.name)
  write(level, lv >= E.LV_CAP ? `Lv.${lv} MAX` : `Lv.${lv}`)
  showBar(health, hp / maxHp, `气血 ${Math.max(0, round(hp))}/${maxHp}`)
  showBar(mana, mp / (maxMp || 1), `魔法 ${round(mp)}/${maxMp}`)
  showExperience(player)
  write(silver, fmt(player.money))
  warnOfLowHealth(hp / maxHp)
  showPortrait(player)
  UI.updateGMDebug()
  watchPower(player)
}

function showBar(of: ReturnType<typeof bar>, part: number, text: string): void {
  const shown = clamp(part, 0, 1)
  if (shown !== of.part) of.fill.style.width = `${100 * shown}%`
  of.part = shown
  write(of.text, text)
}

function showExperience({ lv, exp }: PlayerRecord): void {
  if (lv >= E.LV_CAP) {
    showBar(experience, 1, '经验 MAX')
    return
  }
  const part = clamp(exp / (E.expNeed(lv) || 1), 0, 1)
  showBar(experience, part, `经验 ${Math.floor(100 * part)}%`)
}

function warnOfLowHealth(part: number): void {
  const isLow = part > 0 && part <= LOW
  health.node.classList.toggle('low', isLow)
  if (isLow && !UI._lowWarned) {
    UI._lowWarned = true
    UI.toast('气血告急！回客栈休息或使用药品')
    YT.sfx('warn')
  } else if (part > RECOVERED) UI._lowWarned = false
}

function showPortrait(player: PlayerRecord): void {
  const worn = DATA.SLOTS.map(({ id }) => E.normInst(player.equip[id])?.id)
  const look = [player.sect, player.gender, ...worn].join()
  if (look === portrayed) return
  portrayed = look
  // As many pixels as the display has, or the face would blur.
  const side = round(PORTRAIT * Math.max(1, devicePixelRatio))
  portrait.width = portrait.height = side
  context(portrait).drawImage(Art.avatar(E.look(player), side), 0, 0)
}

/** Tells of a change in the world. One in battle is only remembered. */
function watchPower(player: PlayerRecord): void {
  const before = UI._lastPower
  const power = E.power(player)
  UI._lastPower = power
  if (before !== null && before !== power && YT.Game.state === 'world') UI.powerChanged(before, power)
}
