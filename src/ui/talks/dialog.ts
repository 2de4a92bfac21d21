import { Quests } from '../../activities'
import { Art } from '../../art'
import { baked, clamp } from '../../core'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'
import { button, h } from '../parts/elements'
import { picture } from '../parts/picture'
import { UI } from '../ui'
import type { Speaker } from './lines'
import { doRole, ROLE_ACTS } from './services'
import './talks.css'

/** The size of the portrait. A large screen stretches the stage, so there are more pixels than the device asks for. */
const [WIDTH, HEIGHT] = [132, 168]
const MIN_DENSITY = 2

/** Talks to somebody. The autopilot, which comes for a quest, reads by itself and is offered nothing else. */
export function openDialog(npc: Speaker, wanted?: string): void {
  const { player } = YT.Game
  if (!player) return
  const lines = UI.dialogLines(npc, countTalk(player, npc))
  const request = Quests.pickQuestAt(player, npc)?.desc
  const isAuto = World.autoQuest?.dialogNpc === npc.id
  const choices = isAuto ? null : choicesOf(player, npc, (choice) => end(choice))
  const speech = h('div', { class: 'dlg-speech' })
  const more = h('div', { class: 'dlg-next' })
  const sheet = h('div', { class: 'dlg' }, [
    portrait(npc),
    h('div', { class: 'dlg-name plaque', text: npc.name }),
    speech,
    more,
    choices,
  ])
  let shown = 0
  let timer: ReturnType<typeof setTimeout> | undefined

  const show = () => {
    const line = lines[shown] ?? ''
    speech.replaceChildren(line === request ? told(line) : spoken(line))
    more.classList.toggle('over', choices !== null && shown === lines.length - 1)
    YT.sfx('dialog')
    clearTimeout(timer)
    if (isAuto) timer = setTimeout(advance, clamp(75 * line.length, 1300, 3000))
  }
  const advance = () => {
    // Another panel may have taken the place of the talk.
    if (!sheet.isConnected) return
    shown++
    if (shown < lines.length) show()
    else if (isAuto) end(() => UI.handleQuest(npc, wanted))
    else end(choices ? undefined : () => goOn(npc))
  }
  const end = (then?: () => void) => {
    // A second finger may still lie on a button.
    if (!sheet.isConnected) return
    UI.closePanel()
    Quests.questVisit(npc)
    if (!UI.isPanelOpen()) then?.()
  }

  UI.openPanel(npc.name, (body) => body.append(sheet), 'dlg-sheet')
  UI._dlgAdvance = advance
  show()
}

/** How often the hero has talked to somebody before this talk. */
function countTalk(player: PlayerRecord, { id }: Speaker): number {
  player.npcMet ??= {}
  const met = player.npcMet[id] ?? 0
  player.npcMet[id] = met + 1
  return met
}

/** Two buttons, where somebody has a service and a quest on his mind. */
function choicesOf(player: PlayerRecord, npc: Speaker, choose: (act: () => void) => void): HTMLElement | null {
  const service = ROLE_ACTS[npc.role]
  const { q, phase } = Quests.pickQuestInfo(player, npc)
  if (!service || (phase !== 'offer' && phase !== 'ready')) return null
  return h('div', { class: 'btn-row' }, [
    button('btn primary', service.label, () => choose(() => doRole(npc))),
    button('btn', q?.name ?? '任务', () => choose(() => UI.handleQuest(npc))),
  ])
}

/** After the last line. Who bears the mark of a quest comes to that first, everyone else to his service. */
function goOn(npc: Speaker): void {
  if (!npc.quest || !UI.handleQuest(npc)) doRole(npc)
}

/** A line, in which gestures are told from words. A bracket that opens it hangs out, since its sign is half empty. */
function spoken(line: string): HTMLElement {
  const parts = line.split(/(（.*?）)/).map((text) => (text.startsWith('（') ? h('i', { text }) : text))
  return h('p', { class: `spoken ${/^[（「]/.test(line) ? 'hanging' : ''}` }, parts)
}

/** A line that nobody speaks: a request calls its giver by name, also in his presence. It looks like a gesture. */
function told(text: string): HTMLElement {
  return h('p', { class: 'spoken' }, h('i', { text }))
}

/** Who speaks. */
function portrait({ art, festBoss }: Speaker): HTMLCanvasElement {
  const density = Math.max(MIN_DENSITY, devicePixelRatio)
  const [width, height] = [Math.round(WIDTH * density), Math.round(HEIGHT * density)]
  const made = festBoss
    ? picture(festBoss, width, width, () => Art.petAvatar(DATA.monster(festBoss).art, width))
    : picture(art, width, height, () =>
        baked(width, height, (ctx) => {
          ctx.scale(density, density)
          Art.drawPortrait(ctx, 0, 0, WIDTH, HEIGHT, art)
        }),
      )
  made.classList.add('dlg-portrait')
  return made
}
