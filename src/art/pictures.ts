import { lettered } from '../core'

/** A finished picture of the scenery. It is shared: nobody paints into it. */
export interface Sprite extends HTMLCanvasElement {
  /** Names the picture: equal keys, equal pixels. */
  _objKey: string
}

/** All pictures that are painted once and kept, by a key that holds whatever shapes them. */
export const pictures = {
  tiles: new Map<string, HTMLCanvasElement>(),
  objects: lettered(new Map<string, Sprite>()),
  icons: lettered(new Map<string, HTMLCanvasElement>()),
  clouds: new Map<string, HTMLCanvasElement>(),
}
