/*
 * Remembers what a 2D context knows between drawing calls, for the drawing code to read from
 * `state` and `path`. Setters write into the current state; path methods go through `add`. `save`
 * and `restore` use a stack of shallow copies, so transforms, dashes and clip lists are shared
 * between states and have to be replaced, not changed in place. The path belongs to no state, so
 * it outlives a `restore`.
 */
import type { Picture } from './dirty'
import { IDENTITY, type Matrix, product } from './geometry'
import type { Path, Step } from './paths'
import { stats } from './stats'
import { Gradient, Pattern, type Style } from './styles'

/** Drawing stays within it until the state from before is restored. */
export interface Clip {
  /**
   * Each step brings its own transform, so the clip stays where it is when the transform changes
   * later.
   */
  readonly path: Path
  readonly rule: CanvasFillRule
}

/** What `save` keeps and `restore` brings back. */
export interface State {
  transform: Matrix
  alpha: number
  mode: GlobalCompositeOperation
  isSmooth: boolean
  fill: Style
  stroke: Style
  lineWidth: number
  lineCap: CanvasLineCap
  lineJoin: CanvasLineJoin
  miterLimit: number
  font: string
  textAlign: CanvasTextAlign
  textBaseline: CanvasTextBaseline
  blur: number
  shadowColor: string
  dash: readonly number[]
  clips: readonly Clip[]
}

/** That of a new context. */
export const FRESH: State = {
  transform: IDENTITY,
  alpha: 1,
  mode: 'source-over',
  isSmooth: true,
  fill: '#000000',
  stroke: '#000000',
  lineWidth: 1,
  lineCap: 'butt',
  lineJoin: 'miter',
  miterLimit: 10,
  font: '10px sans-serif',
  textAlign: 'start',
  textBaseline: 'alphabetic',
  blur: 0,
  shadowColor: 'rgba(0,0,0,0)',
  dash: [],
  clips: [],
}

/**
 * The half of a 2D context that draws nothing: its state, and the path being built. Nothing is checked or computed until
 * something is drawn, and every value reads as it was set.
 */
export class Recorder {
  /**
   * A copy, because the setters write into it. `applyState` skips whatever equals FRESH, so a
   * change to FRESH itself would go unnoticed there.
   */
  state: State = { ...FRESH }
  /** Filling and stroking leave the path as it is. */
  path: Step[] = []
  private readonly saved: State[] = []

  save(): void {
    this.saved.push({ ...this.state })
  }

  restore(): void {
    // One restore too many changes nothing: the empty stack gives undefined, and the current state
    // stays.
    this.state = this.saved.pop() ?? this.state
  }

  get globalAlpha(): number {
    return this.state.alpha
  }
  set globalAlpha(v: number) {
    this.state.alpha = Number(v) || 0
  }
  get globalCompositeOperation(): GlobalCompositeOperation {
    return this.state.mode
  }
  set globalCompositeOperation(v: GlobalCompositeOperation) {
    this.state.mode = v || 'source-over'
  }
  get imageSmoothingEnabled(): boolean {
    return this.state.isSmooth
  }
  set imageSmoothingEnabled(v: boolean) {
    this.state.isSmooth = Boolean(v)
  }
  get fillStyle(): Style {
    return this.state.fill
  }
  set fillStyle(v: Style) {
    this.state.fill = v
  }
  get strokeStyle(): Style {
    return this.state.stroke
  }
  set strokeStyle(v: Style) {
    this.state.stroke = v
  }
  get lineWidth(): number {
    return this.state.lineWidth
  }
  set lineWidth(v: number) {
    // Zero counts as missing: both 0 and NaN give 1, whatever the width was before.
    this.state.lineWidth = Number(v) || 1
  }
  get lineCap(): CanvasLineCap {
    return this.state.lineCap
  }
  set lineCap(v: CanvasLineCap) {
    this.state.lineCap = v
  }
  get lineJoin(): CanvasLineJoin {
    return this.state.lineJoin
  }
  set lineJoin(v: CanvasLineJoin) {
    this.state.lineJoin = v
  }
  get miterLimit(): number {
    return this.state.miterLimit
  }
  set miterLimit(v: number) {
    this.state.miterLimit = Number(v) || 10
  }
  get font(): string {
    return this.state.font
  }
  set font(v: string) {
    this.state.font = String(v)
  }
  get textAlign(): CanvasTextAlign {
    return this.state.textAlign
  }
  set textAlign(v: CanvasTextAlign) {
    this.state.textAlign = v
  }
  get textBaseline(): CanvasTextBaseline {
    return this.state.textBaseline
  }
  set textBaseline(v: CanvasTextBaseline) {
    this.state.textBaseline = v
  }
  get shadowBlur(): number {
    return this.state.blur
  }
  set shadowBlur(v: number) {
    // NaN gives 0. A negative number is kept but counts as no shadow, since the drawing code asks
    // for more than 0.
    this.state.blur = Number(v) || 0
  }
  get shadowColor(): string {
    return this.state.shadowColor
  }
  set shadowColor(v: string) {
    this.state.shadowColor = String(v)
  }
  /** Dashes always begin at their start. */
  get lineDashOffset(): number {
    return 0
  }
  /**
   * Empty but needed: with a getter alone, assigning would throw in strict code.
   */
  set lineDashOffset(_: number) {}

  setLineDash(dash?: Iterable<number>): void {
    // Copied, so the caller may reuse its array without changing this state or a saved one.
    // Without an argument, lines become solid.
    this.state.dash = dash ? [...dash] : []
  }

  getLineDash(): number[] {
    return [...this.state.dash]
  }

  setTransform(a: number, b: number, c: number, d: number, e: number, f: number): void {
    this.state.transform = { a, b, c, d, e, f }
  }

  resetTransform(): void {
    this.state.transform = IDENTITY
  }

  transform(a: number, b: number, c: number, d: number, e: number, f: number): void {
    // The order of the factors matters: swapped, a translation after a scale would no longer be
    // scaled.
    this.state.transform = product(this.state.transform, { a, b, c, d, e, f })
  }

  translate(x: number, y: number): void {
    this.transform(1, 0, 0, 1, x, y)
  }

  scale(x: number, y: number): void {
    this.transform(x, 0, 0, y, 0, 0)
  }

  rotate(angle: number): void {
    const cos = Math.cos(angle)
    const sin = Math.sin(angle)
    // With y pointing down, a positive angle turns clockwise: a quarter turn takes the point (1,
    // 0) to (0, 1).
    this.transform(cos, sin, -sin, cos, 0, 0)
  }

  createLinearGradient(...args: [x0: number, y0: number, x1: number, y1: number]): Gradient {
    return new Gradient('linear', args)
  }

  createRadialGradient(...args: [x0: number, y0: number, r0: number, x1: number, y1: number, r1: number]): Gradient {
    return new Gradient('radial', args)
  }

  createPattern(picture: Picture | null, repetition: string | null): Pattern {
    stats.patterns++
    return new Pattern(picture, repetition)
  }

  beginPath(): void {
    this.path = []
  }

  private add(name: Step['name'], args: number[]): void {
    // The transform of this moment goes with the step, so later changes move only later points:
    // from the identity, moveTo(0, 0), translate(10, 0) and lineTo(5, 0) give a line that ends at
    // x = 15.
    this.path.push({ name, args, at: this.state.transform })
  }

  moveTo(...args: [x: number, y: number]): void {
    this.add('moveTo', args)
  }

  lineTo(...args: [x: number, y: number]): void {
    this.add('lineTo', args)
  }

  quadraticCurveTo(...args: [bendX: number, bendY: number, x: number, y: number]): void {
    this.add('quadraticCurveTo', args)
  }

  bezierCurveTo(...args: [x1: number, y1: number, x2: number, y2: number, x: number, y: number]): void {
    this.add('bezierCurveTo', args)
  }

  arc(x: number, y: number, r: number, from: number, to: number, isBack = false): void {
    // A step holds numbers only, so the direction goes in last, as 0 or 1.
    this.add('arc', [x, y, r, from, to, Number(isBack)])
  }

  arcTo(...args: [x1: number, y1: number, x2: number, y2: number, r: number]): void {
    this.add('arcTo', args)
  }

  ellipse(x: number, y: number, rx: number, ry: number, turn: number, from: number, to: number, isBack = false): void {
    this.add('ellipse', [x, y, rx, ry, turn, from, to, Number(isBack)])
  }

  rect(...args: [x: number, y: number, w: number, h: number]): void {
    this.add('rect', args)
  }

  closePath(): void {
    // The one step without numbers: whoever looks for the first point of a path has to pass over
    // it.
    this.add('closePath', [])
  }

  /** Later drawing stays within the path, which is used up. A path without a point restricts nothing. */
  clip(rule: CanvasFillRule = 'nonzero'): void {
    // A new list instead of a push, since saved states may share the old one and would be clipped
    // too. The clip takes over the path's array, so the path needs another one, or later steps
    // would widen the clip.
    this.state.clips = [...this.state.clips, { path: this.path, rule }]
    this.path = []
  }

  /** The renderer knows its paths as pictures only. */
  isPointInPath(): boolean {
    return false
  }
}
