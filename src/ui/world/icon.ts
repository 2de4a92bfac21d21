import { iconCanvas } from '../elements'

/** An icon for a button that is always in view: it holds twice the pixels that it shows, since phones are dense. */
export function sharpIcon(kind: string, id: string, color: string, size: number): HTMLCanvasElement {
  const icon = iconCanvas(kind, id, color, 2 * size)
  icon.style.width = icon.style.height = `${size}px`
  return icon
}
