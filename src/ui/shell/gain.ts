export interface GainBubbleOptions {
  title?: string
  desc?: string
  btnText?: string
  onBtn?(): void
  /** Milliseconds. */
  dur?: number
}

export function showGainBubble(_options: GainBubbleOptions): void {}

export function hideGainBubble(): void {}

/** Shows a notice that had to wait for the end of a battle. */
export function flushNotices(): void {}
