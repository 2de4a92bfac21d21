type Ctx = CanvasRenderingContext2D

export function cloud(_ctx: Ctx, _x: number, _y: number, _s: number, _alpha: number, _t: number): void {}

export function panel(
  _ctx: Ctx,
  _x: number,
  _y: number,
  _w: number,
  _h: number,
  _opt: { base?: string; edge?: string; r?: number } = {},
): void {}

export function bar(
  _ctx: Ctx,
  _x: number,
  _y: number,
  _w: number,
  _h: number,
  _ratio: number,
  _color: string,
  _bg?: string,
): void {}

export function cloudBand(_ctx: Ctx, _x: number, _y: number, _w: number, _color: string, _flip = false): void {}
