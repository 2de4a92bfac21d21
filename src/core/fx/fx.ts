import { H, W } from '../numbers'
import type * as flying from './flying'
import type * as lettering from './lettering'
import type * as list from './list'
import type * as spreading from './spreading'
import type * as standing from './standing'

/** One effect on the screen. */
export interface FxRecord {
  /** Age in seconds; below 0 the record waits. */
  t: number
  /** Seconds for which it is drawn, from 0.05 to 6. */
  life: number
  /** Where it is anchored, if anywhere. */
  x?: number
  y?: number
  /** Paints the effect at a progress from 0 to 1 and leaves the context as it was. */
  draw(ctx: GameContext, p: number): void
  /** Drawn below or above the units; absent means above. */
  layer?: 'behind' | 'front'
  /** Decoration, which players can switch off. */
  deco?: boolean
  /** Tells what happened in the battle: never refused. */
  core?: boolean
  /** Called once when the record has run out. */
  onHit?(): void
  /** Called once when the record has run out and has no `onHit`. */
  onDone?(): void
  /** Lives and calls back, but is never drawn. */
  noDraw?: boolean
  /** Never drawn again, and gone without a call at the next update. */
  dead?: boolean
}

interface State {
  /** In the order of admission, which is the order of drawing. */
  list: FxRecord[]
  /** The banners that show, oldest first: a banner's place here is its place on the screen. */
  bannerSlots: FxRecord[]
  /** The size that the latest drawing was for. */
  view: { w: number; h: number }
}

export type ScreenEffects = State & typeof list & typeof lettering & typeof spreading & typeof flying & typeof standing

/** The short-lived effects over the battle. The frame loop ages them in every state; only the battle draws them. */
export const fx = { list: [], bannerSlots: [], view: { w: W, h: H } } as unknown as ScreenEffects
