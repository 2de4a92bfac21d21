import { Art } from '../../art'
import { $ } from '../../core'
import { DATA } from '../../data'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import type { Save, SlotMeta } from '../../shell/saves'
import { paintOnArrival } from '../parts/arrivals'
import { button, h, heading, press } from '../parts/elements'
import { refuse } from '../parts/tell'
import { UI } from '../ui'
import { mayEnter } from './login'
import './slots.css'

/** What the player wants of the slots: a game to go on with, a place for a new one, or order among them. */
export type SlotsMode = 'continue' | 'new' | 'manage'

const TITLES: { [mode in SlotsMode]: string } = { continue: '选择存档', new: '选择存档位（新建）', manage: '存档管理' }

/** Shows the twenty slots. */
export function openSlots({ mode = 'continue' }: { mode?: SlotsMode } = {}): void {
  const { Save } = YT
  if (!Save) return
  // After a deletion the list is built anew, and stays where it was.
  const scrolled = $('#modal .slot-grid')?.scrollTop
  const latest = Save.latest()
  const used = Save.count()
  const lastPlayed = latest < 0 ? '' : ` · 上次游玩 #${latest + 1}`
  UI.openPanel(TITLES[mode], (body) => {
    body.append(h('div', { class: 'slots-head', text: `已用 ${used} / ${Save.SLOTS} 个档位${lastPlayed}` }))
    if (mode === 'continue' && used === 0) {
      body.append(invitation())
      return
    }
    if (mode === 'new' && used === Save.SLOTS) body.append(h('p', { class: 'slots-full', text: Save.ALL_TAKEN }))
    const cards = Save.listMeta().map((meta) => meta && (meta.exists ? taken(meta, mode, latest) : empty(meta, mode)))
    const grid = h('div', { class: 'slot-grid scroll' }, cards)
    body.append(grid)
    // What the player came for is in view: the last game, or the first free place. So is the edge of what is above.
    const wanted = $(mode === 'new' ? '.empty' : '.last', grid) ?? grid
    grid.scrollTop = scrolled ?? wanted.offsetTop - grid.offsetTop - 30
  })
}

/** In place of the cards for whoever has no game yet. */
function invitation(): HTMLElement {
  return h('div', { class: 'nothing slots-none' }, [
    h('div', { class: 'slots-none-icon', text: '📜' }),
    heading('暂无存档'),
    h('p', { text: '点击下方按钮，开启你的三界之旅' }),
    button('btn big primary', '开始新的旅程', () => UI.openSlots({ mode: 'new' })),
  ])
}

function empty({ slot }: SlotMeta, mode: SlotsMode): HTMLElement {
  const begin = () => {
    UI.closePanel()
    UI.showCreate(slot)
  }
  const card = h('div', { class: 'slot-card empty' }, [
    h('div', { class: 'slot-number', text: `空档 #${slot + 1}` }),
    mode === 'new' && button('btn', '＋ 新建', begin),
  ])
  if (mode === 'new') press(card, begin)
  return card
}

function taken(meta: SlotMeta, mode: SlotsMode, latest: number): HTMLElement {
  const { slot, level, sect, map, timeText } = meta
  const isLatest = slot === latest
  const read = () => readSlot(slot, mode)
  const card = h('div', { class: isLatest ? 'slot-card occupied last' : 'slot-card occupied' }, [
    isLatest && h('div', { class: 'slot-flag', text: '上次游玩' }),
    portrait(meta),
    h('div', { class: 'slot-facts' }, [
      h('div', { class: 'slot-number', text: `#${slot + 1}` }),
      h('div', { class: 'slot-name' }, [
        h('span', { class: 'one-line', text: meta.name || '无名' }),
        ` · ${level || 1}级`,
      ]),
      h('div', { text: `${DATA.sect(sect).name} · ${Maps.def(map ?? '')?.name ?? (map || '—')}` }),
      h('div', { text: timeText }),
    ]),
    h('div', { class: 'slot-actions' }, [
      mode === 'new'
        ? h('div', { class: 'note', text: '（已有存档）' })
        : button('btn', mode === 'continue' ? '▶ 读取' : '读取', read),
      button('btn slot-delete', '🗑', () => deleteSlot(slot, mode)),
    ]),
  ])
  if (mode === 'continue') press(card, read)
  return card
}

/** The portrait follows once the panel is open: twenty of them take a phone a while. */
function portrait({ look }: SlotMeta): HTMLElement {
  const place = h('div', { class: 'slot-portrait' })
  paintOnArrival(place, () => place.append(painted(look)))
  return place
}

function painted(look: SlotMeta['look']): HTMLCanvasElement | string {
  try {
    // Twice as large as it is shown: phones have the pixels.
    if (look) return Art.avatar(look, 116)
  } catch {
    // Looks are stored with the games, and those may come from anywhere.
  }
  return '👤'
}

/** Goes on with the game of a slot. */
export function readSlot(slot: number, mode: SlotsMode = 'continue'): void {
  const isPlaying = mode === 'manage' && YT.Game.player !== null
  const read = () => {
    if (!mayEnter(read)) return
    if (!YT.Game.continueFrom(slot)) {
      UI.toast('读取失败')
      return
    }
    UI.closePanel()
    if (isPlaying) UI.toast('读取成功')
  }
  if (isPlaying) UI.confirm(`读取第 ${slot + 1} 个存档？当前未保存的进度将丢失。`, read, '读取')
  else read()
}

function deleteSlot(slot: number, mode: SlotsMode): void {
  const { Save } = YT
  if (!Save || isRefused(Save, slot)) return
  const meta = Save.getMeta(slot)
  const question = `确定删除第 ${slot + 1} 个存档 「${meta?.name || '无名'}（${meta?.level || 1}级）」吗？`
  const remove = () => {
    Save.clear(slot)
    YT.sfx('save')
    UI.toast(`已删除第 ${slot + 1} 个存档`)
    UI.refreshTitle()
    UI.openSlots({ mode })
  }
  UI.confirm(`${question}\n删除后无法恢复，该角色将永远消失！`, remove, '删除', { danger: true })
}

/** The game that is played would write its slot again at the next save. */
function isRefused(Save: Save, slot: number): boolean {
  if (!Save.isPlayed(slot)) return false
  refuse('正在使用的存档不能删除')
  return true
}
