import type * as contents from './contents'

interface State {
  /** The hero has just won a floor, and is offered the next. */
  _resume: boolean
  /** Takes the place of the calendar's week. */
  _weekKey: string | null
}

export type Tower = State & typeof contents

const state: State = { _resume: false, _weekKey: null }

/** The endless way down the well that holds the demons. */
export const Tower = state as Tower
