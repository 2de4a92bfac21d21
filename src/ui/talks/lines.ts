import { Quests } from '../../activities'
import { DATA } from '../../data'
import type { DynamicNpc, NpcDefinition } from '../../data/people/person'
import { YT } from '../../namespace'
import { progressText } from '../quests/texts'

/** Whoever can be talked to. People who come and go have no quest mark and no ferry. */
export type Speaker = DynamicNpc & Pick<Partial<NpcDefinition>, 'quest' | 'warp' | 'idle'>

/** What somebody says to a hero who has talked to him `met` times before: a greeting, then what is on his mind. */
export function dialogLines(npc: Speaker, met = YT.Game.player?.npcMet?.[npc.id] ?? 0): string[] {
  return [greeting(npc, met), ...matter(npc, met)].filter(Boolean)
}

function greeting({ id, role }: Speaker, met: number): string {
  const own = DATA.NPC_HI[id]
  const { first, hi } = DATA.TALK
  if (met === 0) return own?.first ?? first[role] ?? first.quest
  return pickLine(own?.again.length ? own.again : (hi[role] ?? hi.quest), met - 1)
}

function matter(npc: Speaker, met: number): string[] {
  const { player } = YT.Game
  if (!player) return []
  const { urge, ready, after } = DATA.TALK
  const { q, phase, done } = Quests.pickQuestInfo(player, npc)
  const state = q && player.quests[q.id]
  if (!q) {
    const memory = done ? pickLine(after, met).replace('{q}', done.name) : ''
    return [memory, ...rotLines(npc.idle ?? npc.dialog ?? [], met)]
  }
  // Nobody asks a stranger whether it is done, although the first quest of a new hero is.
  if (!state || (phase === 'ready' && met === 0)) return [...(npc.dialog ?? []), q.id === npc.quest ? '' : q.desc]
  if (phase === 'ready') return [pickLine(ready, met), `「${q.name}」——办妥了吧？快说与我听。`]
  return [`「${q.name}」办得如何了？`, `（${progressText(q, state)}）`, pickLine(urge, met)]
}

/** The line whose turn it is. */
export function pickLine(pool: readonly string[], met: number, fallback = ''): string {
  return pool.at(met % pool.length) ?? fallback
}

/** Begins a long talk at another line each time. Two lines are question and answer, and stay in their order. */
export function rotLines(lines: readonly string[], met: number): string[] {
  const from = lines.length < 3 ? 0 : met % lines.length
  return [...lines.slice(from), ...lines.slice(0, from)]
}
