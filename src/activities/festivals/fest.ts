import type * as contents from './contents'

/** What testers may set; nothing of it is saved. */
interface State {
  /** Holds every festival at once, and keeps its boss out by day. */
  force: boolean
  /** Today's date as "MM-DD", and as the records keep it, in place of the real one. */
  _today: string | null
  _dayKey: string | null
}

export type Fest = State & typeof contents

const state: State = { force: false, _today: null, _dayKey: null }

/** The festivals of the calendar. */
export const Fest = state as Fest
