import type { Element } from '../data/words'

/** What each element overcomes. */
export const ELEM_CYCLE: { [element: string]: string | undefined } = {}

export const ELEM_CHAR: { [element: string]: string | undefined } = {}

export const ELEM_OF_FX: { [family: string]: Element | undefined } = {}

export function elemMul(_attacking?: string, _defending?: string): number {
  return 1
}

export function elemCounterOf(_element?: string): string {
  return 'none'
}
