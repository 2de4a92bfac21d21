import type { Direction, HumanLook, PosedLook } from '../../art/figures/human/look'
import { BakeBudget, CachePins } from '../../core'
import type { DynamicNpc } from '../../data/people/person'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../world'
import { perKey } from './caches'
import { type FeetShadow, HUMAN_BUCKETS, HUMAN_CYCLE } from './figures'

/** A figure that stands or walks: what is painted, and the key of each of its moments, written once. */
interface Posture {
  look: PosedLook
  shadow: FeetShadow
  keyOf(moment: number): string
}

const posture = (name: string, look: PosedLook, shadow: FeetShadow): Posture => ({
  look,
  shadow,
  keyOf: perKey((moment: number) => `${name}|${moment}`),
})

/** The picture of a phase. As long as the figure is in view, none of its moments is forgotten. */
export function pictureOf(figure: Posture, phase: number): HTMLCanvasElement {
  for (let moment = 0; moment < HUMAN_BUCKETS; moment++) CachePins.pin('human', figure.keyOf(moment))
  return paint(figure, World.phaseBucket(phase))
}

/** Paints a phase before it is needed, unless this frame has painted enough. Tells whether it did. */
export function paintAhead(figure: Posture, phase: number): boolean {
  const moment = World.phaseBucket(phase)
  if (World._humanBakes.entries.has(figure.keyOf(moment)) || !BakeBudget.allow()) return false
  paint(figure, moment)
  return true
}

function paint({ look, shadow, keyOf }: Posture, moment: number): HTMLCanvasElement {
  const key = keyOf(moment)
  const phase = (moment / HUMAN_BUCKETS) * HUMAN_CYCLE
  return World.bakeTouch(key) ?? World.bakeHuman(key, { ...look, phase }, shadow)
}

const PLAIN: HumanLook = {}
const people = new WeakMap<HumanLook, Posture>()

/** People stand with empty hands and look at the player. */
export function postureOf({ art = PLAIN }: DynamicNpc): Posture {
  let known = people.get(art)
  if (!known) {
    const look: PosedLook = { ...art, scale: 1, dir: 'down', weapon: 'none', moving: false }
    known = posture(JSON.stringify(art), look, [12, 3.8, 2.2, 1, 0.28])
    people.set(art, known)
  }
  return known
}

/** What shapes the hero's look, besides the rules. */
type Dress = Pick<PlayerRecord, 'sect' | 'gender' | 'equip'>

const VISIBLE = ['weapon', 'armor', 'helm', 'boot'] as const

const isSame = (a: Dress, b: Dress) =>
  a.sect === b.sect && a.gender === b.gender && VISIBLE.every((slot) => a.equip[slot] === b.equip[slot])

/** The hero as last seen, with his postures by direction: standing, and walking. */
let seen: (Dress & { look: HumanLook; postures: { [dir in Direction]: Posture[] } }) | undefined

export function heroPosture(hero: PlayerRecord): Posture {
  if (!seen || !isSame(seen, hero)) {
    const { sect, gender, equip } = hero
    const postures = { down: [], up: [], left: [], right: [] }
    seen = { sect, gender, equip: { ...equip }, look: E.look(hero), postures }
  }
  const { look, postures } = seen
  const { dir, moving } = World
  const step = Number(moving)
  postures[dir][step] ??= posture(
    `P|${JSON.stringify(look)}|${dir}|${step}`,
    { ...look, scale: 1.06, dir, moving },
    [13.5, 4.4, 3, 1.4, 0.34],
  )
  return postures[dir][step]
}
