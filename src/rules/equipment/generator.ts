import { hashText } from '../../core'
import type { PlayerRecord } from '../records'
import type { Draw } from './draws'

/**
 * Numbers in [0, 1) from a linear congruential generator. Equipment has random numbers of its own, which follow from the
 * record and a salt: the same piece comes out of the same state, and battles and pets never notice. Nothing here may
 * change, or players' next pieces change with it.
 */
export function lcg(seed: number): Draw {
  let s = seed >>> 0 || 0x2f6e2b1
  return () => {
    s = (Math.imul(1664525, s) + 1013904223) >>> 0
    return s / 4294967296
  }
}

export function seedOf(record: Pick<PlayerRecord, 'lv' | 'eqSeq'> | null | undefined, salt = ''): number {
  const lv = Math.imul(record?.lv || 1, 0x85ebca6b)
  const pieces = Math.imul(record?.eqSeq || 0, 0xc2b2ae35)
  return (0x9e3779b9 ^ lv ^ pieces ^ Math.imul(hashText(salt), 0x27d4eb2f)) >>> 0
}
