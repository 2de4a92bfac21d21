/** Something that drifts through the air, at a place of the screen. */
export interface AmbientParticle {
  kind: string
  x: number
  y: number
  /** Pixels per second. */
  vx: number
  vy: number
  /** A factor of its size. */
  s: number
  /** Radians, and radians per second. */
  rot: number
  vr: number
  /** Radians of its own animation. */
  ph: number
  c: string
  /** Seconds left, and in all. */
  life: number
  max: number
  a: number
  /** The length of a raindrop. */
  len?: number
  /** The size of a bank of fog or of a cloud. */
  w?: number
  h?: number
}
