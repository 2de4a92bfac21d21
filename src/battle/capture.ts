import type { Battle } from './battle'
import type { Fighter } from './fighter'

/** Whether a throw is possible, and how it will end. */
export type CaptureCheck =
  { invalid: true; success: false; msg: string } | { invalid: false; success: boolean; rate: number; itemId: string }

export function computeCapture(
  _battle: Battle,
  _actor: Fighter,
  _target?: Fighter | null,
  _itemId?: string,
): CaptureCheck {
  return { invalid: true, success: false, msg: '' }
}

export function doCapture(
  _battle: Battle,
  _actor: Fighter,
  _target?: Fighter | null,
  _forced?: boolean,
  _itemId?: string,
): void {}
