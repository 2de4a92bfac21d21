import { iconCanvas } from './elements'

/** An icon with every pixel that it was painted with, shown in another size: phones are dense. */
export function sharpIcon(kind: string, id: string, color: string, size: number): HTMLCanvasElement {
  const icon = iconCanvas(kind, id, color, iconCanvas(kind, id, color).width)
  icon.style.width = icon.style.height = `${size}px`
  return icon
}
