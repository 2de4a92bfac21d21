export interface Settings {
  active: true
  _config: {
    /** Milliseconds from a save to its upload. */
    gap: number
    /** Whether games are entered only after a login. */
    gate: boolean
  }
  /** The account button of the title, whose label follows the login. */
  _titleBtn: HTMLElement | null
}

/** The members of `YT.cloudSave` that may change; its chapters read them here. */
export const settings: Settings = { active: true, _config: { gap: 10000, gate: true }, _titleBtn: null }
