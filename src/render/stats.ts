/** What the renderer has done since the page was opened. */
export const stats = {
  attached: false,
  /** Pictures drawn by `drawImage`. */
  draws: 0,
  quads: 0,
  /** Runs of quads that share a texture and a composite mode. */
  batches: 0,
  textureUploads: 0,
  drawCalls: 0,
  vboUploads: 0,
  /** Operations that were drawn in plain 2D, and how often what they had drawn went to the GPU. */
  fallback2d: 0,
  fallback2dMerges: 0,
  bakes: 0,
  bakeCacheHits: 0,
  patterns: 0,
  contextRestores: 0,
  /** Discs, boxes, lines and rings that needed no picture of their own. */
  prims: 0,
}
