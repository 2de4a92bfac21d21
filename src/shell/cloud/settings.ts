/** The members of `YT.cloudSave` that may change; its chapters read them here. */
export const settings = {
  active: true as const,
  /** Milliseconds from a save to its upload, and whether games are entered only after a login. */
  _config: { gap: 10000, gate: true },
  /** The account button of the title, whose label follows the login. */
  _titleBtn: null as HTMLElement | null,
}
