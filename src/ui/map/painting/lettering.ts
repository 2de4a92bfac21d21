/** Writes so that it can be read on any ground. Face and alignment are the caller's. */
export function outlined(
  ctx: CanvasRenderingContext2D,
  color: string,
  text: string,
  x: number,
  y: number,
  rim: string,
  rimWidth: number,
): void {
  ctx.lineJoin = 'round'
  ctx.strokeStyle = rim
  ctx.lineWidth = rimWidth
  ctx.strokeText(text, x, y)
  ctx.fillStyle = color
  ctx.fillText(text, x, y)
}
