import { Fest } from '../../../activities'
import type { FestivalBoss, FestivalDefinition, FestivalState } from '../../../activities/festivals/festival'
import { fmt } from '../../../core'
import { DATA } from '../../../data'
import { Maps } from '../../../map'
import { YT } from '../../../namespace'
import { E } from '../../../rules'
import type { PlayerRecord } from '../../../rules/records'
import { button, h } from '../../parts/elements'
import { goodsIcon } from '../../parts/goods'
import { UI } from '../../ui'
import { wares } from './exchange'
import { bonusRow, taskRows } from './tasks'
import './festival.css'

/** A hero at a festival. `act` does something there, and shows the page anew if that has changed it. */
export interface Visit {
  p: PlayerRecord
  fest: FestivalDefinition
  act(deed: () => boolean): void
}

/** Opens the page of a festival. Without a name it is the one that is held, or a choice between several. */
export function openFest(id?: string): void {
  const { player } = YT.Game
  if (!player) return
  const held = Fest.all()
  const fest = held.find((one) => one.id === id) ?? Fest.current()
  if (!fest) UI.toast('眼下没有进行中的节日活动')
  else if (!id && held.length > 1) openPicker(held)
  else UI.openPanel(fest.name, (body) => fill(body, player, fest), `fest-panel ${fest.deco.theme}`)
}

function openPicker(held: FestivalDefinition[]): void {
  const choices = held.map(({ id, name }) => button('btn big', name, () => UI.openFest(id)))
  UI.openPanel(
    '节日活动',
    (body) =>
      body.append(
        h('p', { class: 'note', text: '当前有多个活动进行中，请选择要查看的活动。' }),
        h('div', { class: 'btn-list' }, choices),
      ),
    'fest-picker-panel',
  )
}

/** What has been read stays where it is: the list isn't scrolled back. */
function fill(body: HTMLElement, p: PlayerRecord, fest: FestivalDefinition): void {
  const act = (deed: () => boolean) => {
    if (deed()) show()
    else if (!Fest.active(fest.id)) {
      // Its last midnight has passed since the panel was opened.
      UI.closePanel()
      UI.openFest()
    }
  }
  const show = () => body.replaceChildren(...page({ p, fest, act }))
  show()
}

function page(visit: Visit): HTMLElement[] {
  const { p, fest } = visit
  // A new day changes what is left of today.
  const state = Fest.ensure(p, fest.id)
  const token = DATA.item(fest.coin)?.name ?? ''
  const bonus = Fest.bonusClaimable(p, fest, state) && bonusRow(visit)
  return [
    banner(fest),
    purse(p, fest, token),
    heading(fest.taskLabel ?? '限时任务'),
    ...taskRows(visit, state),
    ...(bonus ? [bonus] : []),
    heading(`${token}兑换`),
    ...wares(visit, state, token),
    ...(fest.boss
      ? [heading('限时妖王'), h('div', { class: 'card spoken', text: bossText(fest.boss, state, token) })]
      : []),
  ]
}

const heading = (text: string) => h('div', { class: 'chapter', text: `—— ${text} ——` })

function banner({ name, start, end, intro }: FestivalDefinition): HTMLElement {
  return h('div', { class: 'fest-banner' }, [
    h('b', { class: 'name', text: `${name}（${start} ~ ${end}）` }),
    h('p', { class: 'spoken', text: intro }),
  ])
}

function purse(p: PlayerRecord, { coin }: FestivalDefinition, token: string): HTMLElement {
  const goods = DATA.item(coin)
  return h('div', { class: 'fest-purse purse' }, [
    goods && goodsIcon(goods, 26),
    ` 持有${token}：`,
    h('b', { text: fmt(E.bagCount(p, coin)) }),
  ])
}

function bossText({ monId, map }: FestivalBoss, { bossKilled }: FestivalState, token: string): string {
  const { name } = DATA.monster(monId)
  return bossKilled
    ? `已降服「${name}」。此后每日首胜可再得${token}。`
    : `「${name}」夜间现身${Maps.nameOf(map)}，降服可得丰厚${token}与贺礼。`
}
