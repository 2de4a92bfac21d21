import { baked } from '../../src/core'

/** One picture of a contact sheet. */
export interface Picture {
  name: string
  canvas: HTMLCanvasElement
}

/** A picture drawn for the sheet. */
export function picture(name: string, w: number, h: number, draw: (ctx: CanvasRenderingContext2D) => void): Picture {
  return { name, canvas: baked(w, h, draw) }
}
