/**
 * The faces for texts that are painted. Both end in a face that surely has the game's characters, since the game ships
 * it.
 */
export const BRUSH_FACE = '"KaiTi", "STKaiti", "LXGW WenKai", "Microsoft YaHei", serif'
export const HEAVY_FACE = '"STHeiti", "Microsoft YaHei", sans-serif, "LXGW WenKai"'
