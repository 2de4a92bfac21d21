export interface SkyTint {
  r: number
  g: number
  b: number
  a: number
}

export function skyTint(): SkyTint {
  return { r: 0, g: 0, b: 0, a: 0 }
}

export function drawNight(_ctx: CanvasRenderingContext2D): void {}
