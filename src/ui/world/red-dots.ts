import { $ } from '../../core'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { h } from '../parts/elements'
import { moreEntry } from './more-menu'
import './red-dots.css'

type Place = () => HTMLElement | null | undefined

/** Something that may wait for the player. */
export interface RedDotSource {
  key: string
  /** What has to be opened first: it is marked as well. */
  parent: keyof typeof PARENTS | null
  /** Whether it waits. */
  poll(p: PlayerRecord | null): boolean
  /** Where the dot stands. */
  el: Place
}

const PARENTS: { more: Place } = { more: () => $('.qbtn-more') }

const SOURCES: RedDotSource[] = [
  { key: 'points', parent: null, poll: (p) => Math.trunc(p?.points ?? 0) > 0, el: () => $('.hud-avawrap') },
  { key: 'ach', parent: 'more', poll: hasPrize, el: () => moreEntry('openAchievements') },
  { key: 'checkin', parent: 'more', poll: hasCheckin, el: () => moreEntry('openCheckin') },
]

/** Red dots on whatever leads to something that waits. A new one is a row of `SOURCES`. */
export const RedDot = { SOURCES, update, reset }

YT.RedDot = RedDot

/** The dots by the key of their source or parent, and which of them were lit at the last look. */
const dots = new Map<string, HTMLElement>()
let shown: string | null = null

function hasPrize(p: PlayerRecord | null): boolean {
  return DATA.ACHIEVEMENTS.some(({ id }) => p?.ach?.[id] === 'ready')
}

function hasCheckin(p: PlayerRecord | null): boolean {
  return p !== null && E.hasUnclaimedCheckin(p)
}

/** Looks at every source, several times a second. Whether anything has changed. */
function update(): boolean {
  const { player } = YT.Game
  const lit = new Set<string>()
  for (const source of SOURCES) {
    if (!waits(source, player)) continue
    lit.add(source.key)
    if (source.parent) lit.add(`parent:${source.parent}`)
  }
  const now = SOURCES.map(({ key }) => `${key}:${lit.has(key)}`).join('|')
  if (now === shown) return false
  shown = now
  for (const { key, el } of SOURCES) mark(key, el(), lit.has(key))
  for (const [key, el] of Object.entries(PARENTS)) mark(`parent:${key}`, el(), lit.has(`parent:${key}`))
  return true
}

/** A source that fails has nothing to tell. */
function waits({ poll }: RedDotSource, p: PlayerRecord | null): boolean {
  try {
    return poll(p)
  } catch {
    return false
  }
}

/** Puts the one dot of a key where it belongs, and lights it or not. */
function mark(key: string, place: ReturnType<Place>, isLit: boolean): void {
  if (!place) return
  let dot = dots.get(key)
  if (dot?.parentElement !== place) {
    dot?.remove()
    dot = h('i', { class: 'red-dot' })
    dots.set(key, dot)
    place.classList.add('has-dot')
    place.append(dot)
  }
  dot.classList.toggle('on', isLit)
}

/** Takes all dots away. The next look puts them up anew. */
function reset(): void {
  for (const dot of dots.values()) dot.remove()
  dots.clear()
  shown = null
}
