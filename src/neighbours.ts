/** What the panels that stand ask of those still to come. When one is built, its own type takes the place of the one here. */
export interface Panels {
  openGM(): void
  buildGMDebug(): void
  updateGMDebug(): void
}
