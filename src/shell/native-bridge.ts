import type { CloudPlugin } from './cloud/plugin'

/** What the phone app's shell offers the page. It is there before the page's first script; in a browser there is none. */
export interface NativeBridge {
  /** A game is entered. */
  complianceEnter?(): void
  cloudSave?: CloudPlugin
}
